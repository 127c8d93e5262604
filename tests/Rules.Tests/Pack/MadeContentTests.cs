/*
 * Checks that the generated content files agree with the lists they are made from, and that the
 * writer does not silently drop lines added by hand. The constructor makes all files in memory
 * from the real content and copies their versions on disk to a temporary folder, where the writer
 * compares and writes. The last tests give the generator faulty input and check the message.
 */
using Game.Balance;

namespace Game.Tests.Pack;

/// <summary>The files of the game's own content that are made from the lists in src/Balance.</summary>
public sealed class MadeContentTests : IDisposable
{
    const string Materials = "tables/item_material.tsv";

    readonly string folder = Directory.CreateTempSubdirectory().FullName;
    readonly IReadOnlyList<MadeFile> made;
    readonly ContentWriter writer;

    public MadeContentTests()
    {
        string content = Path.Combine(AppContext.BaseDirectory, "content");
        made = MadeContent.Make(content);
        writer = new(folder);
        // File.Copy refuses to replace a file, so made.tsv is added by hand only because the list
        // does not contain it.
        foreach (string file in made.Select(file => file.Path).Append("made.tsv"))
        {
            Directory.CreateDirectory(Path.GetDirectoryName(PathOf(file))!);
            File.Copy(Path.Combine(content, file), PathOf(file));
        }
    }

    public void Dispose() => Directory.Delete(folder, recursive: true);

    [Fact]
    public void The_content_is_as_the_lists_make_it() => Assert.Empty(writer.FindDifferences(made));

    [Fact]
    public void A_line_written_by_hand_stays_and_is_named_with_the_list_where_it_belongs()
    {
        const string Added = "99\tMaterial_99_name";
        // Counted before the line is appended, which makes it the number of the new last line.
        int line = File.ReadAllLines(PathOf(Materials)).Length + 1;
        File.AppendAllText(PathOf(Materials), Added + "\n");
        MadeFile[] changed = [.. made.Select(file => file with { Text = file.Text + "1\n" })];

        string lost = $"{Materials}({line}): src/Balance would not write \"{Added}\". Lines of this file come from Materials in src/Balance/BattleKnobs.cs.";
        Assert.Equal([lost], writer.Write(changed));
        // Comparing with the unchanged list shows that the refused Write left all files as they
        // were.
        Assert.Equal([lost], writer.FindDifferences(made));

        Assert.Empty(writer.Write(changed, overwrites: true));
        Assert.Empty(writer.FindDifferences(changed));
        // The extra lines came from the writer itself, so it may remove them without overwrites.
        Assert.Empty(writer.Write(made));
        Assert.Empty(writer.FindDifferences(made));
    }

    [Fact]
    public void A_sentence_that_a_skill_s_description_lacks_is_named()
    {
        const string Sentences = "skill-sentences.tsv", Texts = "texts/battle.tsv";
        foreach (string file in new[] { Sentences, Texts }) File.Copy(Path.Combine(AppContext.BaseDirectory, "content", file), PathOf(file));
        // The lines are collected before writing starts, since ReadLines reads lazily from the
        // same file.
        File.WriteAllLines(PathOf(Sentences), [.. File.ReadLines(PathOf(Sentences)).Where(line => !line.StartsWith("Stun\t"))]);
        Assert.Contains($"{Sentences} lacks Stun", Assert.Throws<InvalidDataException>(() => MadeContent.Make(folder)).Message);
    }

    /// <summary>
    /// A slash parts the waves and a space the monsters. Waves count from 1, so two slashes in a
    /// row leave wave 2 empty.
    /// </summary>
    [Theory]
    [InlineData("1 / x 2", "no monster x")]
    [InlineData("1 / 99! 2", "no monster 99!")]
    [InlineData("1 / 1 1 1 1 1 1", "wave 2 has 6 monsters")]
    [InlineData("1 / / 2", "wave 2 has 0 monsters")]
    public void A_mistake_in_a_wave_is_named_with_its_quest(string waves, string mistake)
    {
        var fault = Assert.Throws<InvalidDataException>(() => new Enemies(204, new(HeroTables.Characters), new(new(1), 1, 1, 1), waves));
        Assert.StartsWith("Quest 204: ", fault.Message);
        Assert.Contains(mistake, fault.Message);
    }

    string PathOf(string file) => Path.Combine(folder, file);
}
