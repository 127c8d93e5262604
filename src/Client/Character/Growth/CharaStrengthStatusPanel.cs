/*
 * Builds the hero's card once and refills it for each hero or step. Build places the emblem,
 * texts, numbers and stars, and Set then writes the hero's values into them, so Set relies on
 * Build having run. The stars and the numbers are components of their own, which Set hands the
 * data on to.
 */
using Game.UI;

namespace Game.Character;

/// <summary>The hero's card on the growth screen: name, numbers, and what the chosen step adds to them.</summary>
public sealed class CharaStrengthStatusPanel : Component
{
    public const float Height = 366;
    const float Inset = 24, NameLeft = 104, NameRoom = 350;

    Sketch emblem = null!;
    Label nameText = null!, cvText = null!;
    StrengthMark typeText = null!;

    public Rarity Rarity { get; private set; } = null!;
    public CharaNumbers Numbers { get; private set; } = null!;

    protected override void Build()
    {
        float width = Node.Size.X;
        Node.Add<TouchArea>();
        Node.AddSketch(new Card());
        emblem = Node.Add("Attribute").At(58, 58, 72, 72).AddSketch();
        nameText = Node.Add("Name").FromTop(NameLeft, 14, NameRoom, 62).AddLabel(Styles.Title.Left());
        cvText = Node.Add("Voice").FromTop(NameLeft, 74, 560, 36).AddLabel(Styles.SoftSmall.Left());
        typeText = Node.Add("Type").Add<StrengthMark>();
        typeText.Node.Pivot = new(0, .5f);
        Numbers = Node.Add("Numbers").FromTop(Inset, 116, width - 2 * Inset, CharaNumbers.Height).Add<CharaNumbers>();
        Rarity = Node.Add("Rarity").FromTop(width - Inset - 300, 26, 300, 62).Add<Rarity>();
        Rarity.Align = 1;
    }

    /// <param name="hasGrown">Whether the numbers count up to the new values.</param>
    public void Set(CharaData chara, CharacterTableRecord kind, CharaStrengthMode mode, bool hasGrown)
    {
        emblem.Drawing = new Emblem(kind.Attribute);
        nameText.Text = Localize(kind.NameId);
        cvText.Text = CharaTexts.Voice(kind);
        typeText.Text = CharaTexts.Type(kind);
        // The mark follows the name, so the name's text must be set before its width is measured
        // here. A name 200 wide puts the mark's left edge at 104 + 200 + 20 = 324, and one wider
        // than 350 stops it at 474.
        typeText.Node.At(NameLeft + Math.Min(NameRoom, nameText.PreferredSize.X) + 20, 46);
        Rarity.Set(chara.Rarity);
        Numbers.Set(chara, kind, mode, hasGrown);
    }
}
