/*
 * Looks for asset addresses, sound names and text ids in the source code and reports those that
 * the content does not have. CodeString supplies the strings along with the method that each is
 * passed to. Three filters, one for each kind of name, first choose the strings that count as such
 * a name and then drop those that match a known one. The known names are read once into static
 * fields from the packed catalogs, the text files and the tables. One more test follows the
 * pictures and links of the HTML pages.
 */
using System.Text.RegularExpressions;
using Tavix.Engine;

namespace Pack.Tests;

/// <summary>
/// Checks that everything that the code requests by name exists in the content. A string counts as a name if it is passed to a method that takes names,
/// or if it begins like one.
/// </summary>
public class AskedForTests
{
    const string SoundPrefix = "Sound/";

    /// <summary>
    /// A string passed to one of these is checked as a sound even if its beginning belongs to no
    /// known family, as with "click".
    /// </summary>
    static readonly string[] TakeSounds = ["OnClickExt", "OnValueChangedExt", "PlayBGM", "PlaySE", "Play", "PlayOnce"];

    /// <summary>Figures play their clips with methods of the same names, and the clip of the reveal is named like its sounds.</summary>
    static readonly string[] Clips = [.. Art.MonsterClips.All.Keys, .. new Art.HeroClips(Art.Roster.Heroes[0]).All.Keys, "gacha_result"];

    /// <summary>Leaves out the names of external services, which only look like ids.</summary>
    static readonly CodeString[] ClientStrings = [.. CodeString.In("Framework", "Client").Where(found => !found.Place.Contains("ZovADVendor.Words"))];
    static readonly CodeString[] RulesStrings = [.. CodeString.In("Rules")];
    /// <summary>
    /// These come from the packed catalogs and not from the source folders, so the content must be
    /// packed before the tests run.
    /// </summary>
    static readonly string[] Addresses = Project.Addresses();
    /// <summary>
    /// The code asks for sounds without their folder, so "Sound/ui_error" is kept as "ui_error".
    /// The cut goes by length alone and relies on each sound address beginning with the prefix.
    /// </summary>
    static readonly string[] Sounds = [.. Project.Addresses(typeof(SoundClip)).Select(address => address[SoundPrefix.Length..])];

    /// <summary>
    /// The first line of each file is its header, and the id is the first column of the others.
    /// </summary>
    static readonly string[] TextIds =
        [.. Directory.GetFiles(Project.PathOf("content/texts"), "*.tsv").SelectMany(file => File.ReadLines(file).Skip(1)).Select(line => line.Split('\t')[0])];

    /// <summary>
    /// Table names such as item_material contain underscores like ids do, so the sound and text
    /// checks let them pass.
    /// </summary>
    static readonly string[] Tables =
        [.. Directory.GetFiles(Project.PathOf("content/tables"), "*.tsv").Select(file => Path.GetFileNameWithoutExtension(file))];

    [Fact]
    public void Every_address_in_the_code_is_packed() => AssertNone(UnknownAddresses([.. ClientStrings, .. RulesStrings]), "content/assets.txt");

    [Fact]
    public void Every_sound_in_the_code_is_packed() => AssertNone(UnknownSounds(ClientStrings), "content/sound");

    [Fact]
    public void Every_text_id_in_the_code_is_written() => AssertNone(UnknownTexts([.. ClientStrings, .. RulesStrings]), "content/texts");

    [Fact]
    public void Every_picture_and_link_of_a_page_leads_somewhere()
    {
        foreach (string page in Directory.GetFiles(Project.PathOf("content/pages"), "*.html", SearchOption.AllDirectories))
        {
            string text = File.ReadAllText(page);
            foreach (Match picture in Regex.Matches(text, "src=\"([^\"]+)\"")) Assert.Contains(picture.Groups[1].Value, Addresses);
            // The pattern admits no colon, so links with a scheme, such as https or mailto, are
            // left out. The others are resolved from the folder of their own page.
            foreach (Match link in Regex.Matches(text, "href=\"([^\":]+)\""))
                Assert.True(File.Exists(Path.Combine(Path.GetDirectoryName(page)!, link.Groups[1].Value)), $"{page}: {link}");
        }
    }

    /// <summary>
    /// The number is the sum over all three checks, so a string that two of them reject would count
    /// twice. In the line with "heel" and "dance" those are the two faults, since "heal" and "win"
    /// are known. The last line shows that names of nodes are ignored, even with slashes in them.
    /// </summary>
    [Theory]
    [InlineData("""picture.Show("UI/Core/core_piece_9_9")""", 1)]
    [InlineData("""picture.Show($"UI/Core/core_peace_{colour}_{kind}", $"UI/Core/core_piece_{colour}_{kind}")""", 1)]
    [InlineData("""picture.Show(Core + "FxNothing" + colour, Core + "FxPieceMatch" + colour + "11")""", 1)]
    [InlineData("""assets.LoadAssetAsync<Sprite>("Nowhere/Sky", show)""", 1)]
    [InlineData("""button.OnClickExt(Close, isLast ? "click" : "ui_cancel")""", 1)]
    [InlineData("""(PlaySE("heel"), sound.Play(AudioType.SE, "heal"), figure.Play("win"), figure.Play("dance"))""", 2)]
    [InlineData("""new[] { "ui_select_z", $"enemy_hit_rnd{number:00}" }""", 1)]
    [InlineData("""Localize(won ? "Hooray" : "Label_battle_won")""", 1)]
    [InlineData("""Localize("Hooray", $"{size} MB")""", 1)]
    [InlineData("""dialogs.Ask("Label_nothing", "Unheard_text_01", $"Hero_{id}_name", "Common_btn_ok")""", 2)]
    [InlineData("""Node.Add("ButtonOk").FindChild("LevelUp/Up/on")""", 0)]
    public void Unknown_addresses_sounds_and_texts_in_code_are_found(string expression, int faults)
    {
        // The code is only parsed, not compiled, so the undeclared names do no harm. The constant
        // Core lets the cases join it to other strings; its own value ends with a slash and so
        // passes as the beginning of an address.
        string code = $$"""class Screen { const string Core = "VFX/Particle/Kq7/UI/CoreGame/"; object Asked => {{expression}}; }""";
        CodeString[] strings = [.. CodeString.Parse(code, "Screen.cs")];
        Assert.Equal(faults, UnknownAddresses(strings).Concat(UnknownSounds(strings)).Concat(UnknownTexts(strings)).Count());
    }

    /// <summary>
    /// A string counts as an address if its first folder is a packed one, so a misspelt first
    /// folder is noticed only in a call of LoadAssetAsync, as with "Nowhere/Sky". A string that
    /// begins with a hole has no known folder and is not checked elsewhere.
    /// </summary>
    static IEnumerable<CodeString> UnknownAddresses(IEnumerable<CodeString> strings)
    {
        var folders = Beginnings(Addresses, '/');
        return strings
            .Where(asked => folders.Contains(Beginning(asked.Text, '/')) || asked.Method is "LoadAssetAsync" && !IsTemplate(asked.Text))
            .Where(asked => !asked.IsAmong(Addresses));

        static bool IsTemplate(string address) => Beginning(address, '/') is "Menu/" or "Dialog/";
    }

    /// <summary>
    /// "enemy_hit_rnd{number:00}" is chosen by its family "enemy_" and passes if any sound fits
    /// around the hole. The empty string has to be dropped by hand, because the list of methods
    /// would let it in.
    /// </summary>
    static IEnumerable<CodeString> UnknownSounds(IEnumerable<CodeString> strings)
    {
        var families = Beginnings(Sounds, '_');
        return strings
            .Where(asked => asked.Method != "Track") // the names of tracked events look like ids
            .Where(asked => families.Contains(Beginning(asked.Text, '_')) || TakeSounds.Contains(asked.Method))
            .Where(asked => asked.Text != "" && !asked.IsAmong(Sounds) && !asked.IsAmong(Clips) && !asked.IsAmong(Tables));
    }

    /// <summary>
    /// Localize marks its string as an id whatever it looks like, so "Hooray" is a fault. Elsewhere
    /// a known family or "_text_" is needed, which is how "Unheard_text_01" is caught although its
    /// family is unknown.
    /// </summary>
    static IEnumerable<CodeString> UnknownTexts(IEnumerable<CodeString> strings)
    {
        var families = Beginnings(TextIds, '_');
        return strings
            .Where(asked => families.Contains(Beginning(asked.Text, '_')) || asked.Text.Contains("_text_") || asked.Method is "Localize")
            .Where(asked => asked.Method != "Track" && !asked.IsAmong(TextIds) && !asked.IsAmong(Tables) && !asked.IsAmong(Addresses));
    }

    /// <summary>
    /// Keeps the separator: "Sound/ui_error" gives "Sound/". Without a separator IndexOf is -1, so
    /// the result is empty.
    /// </summary>
    static string Beginning(string name, char end) => name[..(name.IndexOf(end) + 1)];

    /// <summary>
    /// The empty beginning must stay out, or every string without the separator would count as a
    /// name.
    /// </summary>
    static HashSet<string> Beginnings(string[] names, char end) =>
        [.. names.Select(name => Beginning(name, end)).Where(beginning => beginning != "")];

    static void AssertNone(IEnumerable<CodeString> unknown, string home)
    {
        string places = string.Join('\n', unknown);
        Assert.True(places == "", $"The code asks for what is not in {home}:\n{places}");
    }
}
