/*
 * Shows one sample message in three styles and switches the whole game to the language chosen in
 * the list. Build makes the labels, and OnLanguageDropdownChanged fills them, first from OnReady
 * and then at each change. Quitting restores the language of the player's options.
 */
using Game.Option;
using Tavix.Language;

namespace Game.Debug;

/// <summary>Shows a text in the fonts of each language: plain, with tags, and as it appears over the game world.</summary>
public sealed class TextTestController : ToolScene
{
    const float SampleHeight = 324;

    /// <summary>
    /// Needs an entry for each language in the drop-down list, since looking up a missing one
    /// throws an exception.
    /// </summary>
    static readonly Dictionary<AppLanguageType, string> Message = new()
    {
        [AppLanguageType.En] = "Buy Growth Fund Pack",
        [AppLanguageType.Ja] = "クエストパスを購入",
        [AppLanguageType.ZhHans] = "购买成长基金",
        [AppLanguageType.ZhHant] = "購買成長基金",
    };

    Picker languageDropdown = null!;
    Label messageText = null!, richText = null!, worldText = null!;

    public override SceneType CurrScene => SceneType.UiTextTest;
    protected override string Title => "Text test";

    protected override void Build()
    {
        base.Build();
        AddCard(rows: 1);
        languageDropdown = AddControl<Picker>("Language", "Language");
        messageText = AddSample("Plain", "Plain text", new Tray(), Styles.Title);
        messageText.IsPlain = true;
        richText = AddSample("Rich", "Rich text", new Tray(), Styles.Title);
        worldText = AddSample("World", "Rich text over the world", new Glass(), Styles.LightHuge);
    }

    /// <summary>
    /// Makes a card with a heading row and a sample area below it. AddPart takes the gap of 24 off
    /// the 324, so the label fills the remaining 300.
    /// </summary>
    Label AddSample(string name, string heading, Drawing ground, TextStyle style)
    {
        AddCard(rows: 1, more: SampleHeight);
        AddRow(heading);
        var part = AddPart(name, SampleHeight);
        part.AddSketch(ground);
        return part.Add("Label").FromTop(0, 0, Room, part.Size.Y).AddLabel(style);
    }

    protected override void OnReady()
    {
        languageDropdown.OfferLanguages();
        languageDropdown.Changes.Listen(this, _ => OnLanguageDropdownChanged());
        OnLanguageDropdownChanged();
    }

    void OnLanguageDropdownChanged()
    {
        LanguageManager.Instance.Switch(languageDropdown.Language);
        messageText.Text = Message[languageDropdown.Language];
        // Takes the message back from the plain label, so that label must be set first.
        richText.Text = $"<color=#e8554a><b>{messageText.Text}</b></color>";
        worldText.Text = $"<color=#ffcf6a>{messageText.Text}</color>";
    }

    /// <summary>
    /// LanguageManager is shared by the whole game, so without this the tested language would stay
    /// on after the scene.
    /// </summary>
    protected override void OnQuit() => LanguageManager.Instance.Switch(OptionUtility.OptionLanguage);
}
