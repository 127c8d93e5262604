/*
 * Build lays out an empty plate of fixed size, and SetCharaName then fills it and moves it to the
 * position given by the featured hero's record.
 */
using Game.Master.Gacha;

namespace Game.Gacha;

/// <summary>The name plate of a featured hero, with the hero's colour and stars.</summary>
public sealed class GachaCharaNameUI : Component
{
    const float Width = 260, Height = 108;

    Label charaNameText = null!;
    Sketch charaRarity = null!, charaAttr = null!;

    protected override void Build()
    {
        Node.Size = new(Width, Height);
        Node.AddSketch(new Glass(30, 226));
        // The emblem is centred at 10, so it sticks out 25 beyond the left edge and ends at 45,
        // just before the texts, which begin at 48.
        charaAttr = Node.Add("Attribute").At(10, 44, 70, 70).AddSketch();
        charaNameText = Node.Add("Name").At(Width / 2 + 18, 34, Width - 60, 56).AddLabel(Styles.LightLarge);
        charaRarity = Node.Add("Rarity").At(Width / 2 + 18, 80, Width - 60, 36).AddSketch();
    }

    public void SetCharaName(FeaturedChara featured)
    {
        // The hero must be in the table; GachaBigBanner drops missing ones before it adds plates.
        var hero = Player.Tables.Core.CharacterTable[featured.CharaId];
        Node.Position = new(featured.X, featured.Y);
        charaNameText.Text = Localize(hero.NameId);
        charaRarity.Drawing = new Stars(Math.Max(1, featured.Rarity));
        charaAttr.Drawing = new Emblem(hero.Attribute);
    }
}
