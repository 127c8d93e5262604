using Tavix.Language;

namespace Game.Character;

/// <summary>
/// Shows again what a hero's next star costs, and what it brings, and requests the star from the server. It stays open if the server refuses.
/// </summary>
public sealed class DialogCharaRarityUp : DialogBehaviour
{
    const float Height = 770, Width = 980, Edge = 44, RiceWidth = 402;

    CostItemRows materials = null!;
    Cost rice = null!;
    Label gain = null!;
    GelButton noBtn = null!, yesBtn = null!;

    protected override void Build()
    {
        base.Build();
        var panel = AddPanel(Height, Width);
        panel.Title = Localize("Label_star_question");
        materials = Root.Add("Materials").FromTop(Edge, 110, Width - 2 * Edge + 12, CostItemRows.Height).Add<CostItemRows>();
        rice = Root.Add("Rice").FromTop((Width - RiceWidth) / 2, 376, RiceWidth, Cost.Height).Add<Cost>();
        gain = Root.Add("Gain").FromTop(Edge, 466, Width - 2 * Edge, 56).AddLabel(Styles.Large);
        noBtn = panel.AddButton("ButtonNo", Role.Secondary, Localize("Label_growth_not_yet"));
        yesBtn = panel.AddButton("ButtonYes", Role.Primary, CharaStrengthMode.RarityUp.Description());
    }

    protected override void Init() => noBtn.OnClickExt(CloseDialog, UiSound.Cancel);

    /// <param name="onRarityUp">Runs when the hero has the star and the dialog has closed.</param>
    public void Set(CharaData charaData, Action onRarityUp)
    {
        materials.Set(charaData);
        var (owned, needed, enough) = CostItemInfoUI.Describe(Player.BaseComp.Rice, Player.GetRarityUpInfo(charaData)?.RequiredRice ?? 0);
        rice.Show(Symbols.Rice, owned, needed, enough);
        int stars = charaData.Rarity + 1, levels = Player.Tables.Core.CharaRarity.GetLevelWith(charaData, stars) - charaData.Level;
        gain.Text = DescribeGain(levels, charaData.CharaRank, charaData.Rarity, stars);
        yesBtn.OnClickExt(() =>
        {
            var cmd = new RarityUpCharaCmd { MasterId = charaData.MasterId };
            if (cmd.Passes(Manager)) cmd.Request(Manager, _ => Answer(onRarityUp));
        }, UiSound.Select);
    }

    /// <summary>Says what new stars bring to a hero of this rank, who gains these levels with them.</summary>
    public static string DescribeGain(int levels, int rank, int rarity, int newRarity)
    {
        var growth = Player.Tables.Chara;
        return Localize("Label_star_gain", levels, growth.GetCharaMaxLevel(rarity, rank), growth.GetCharaMaxLevel(newRarity, rank), rarity, newRarity);
    }
}
