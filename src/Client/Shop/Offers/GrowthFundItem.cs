/*
 * Shows one step of the fund in one of several states, using nodes that Build creates once and
 * RefreshCellView switches on and off. Set stores the record, writes the texts and then refreshes,
 * so a reused cell takes on the state of its new step. The state depends on IsBuy, on the cleared
 * area and on whether the reward is recorded as taken.
 */
using Game.Master.Shop;

namespace Game.Shop;

/// <summary>
/// A step of the growth fund with its gems. It is locked unless the fund has been bought and the step's area is cleared, and dark once the gems are
/// taken.
/// </summary>
public sealed class GrowthFundItem : ListCell
{
    public const float Height = 136;

    const float RewardWidth = 296;

    Label text = null!, lockedNum = null!;
    GelButton getBtn = null!, gotBtn = null!;
    Node noClearGo = null!, gotMaskGo = null!;
    GrowthFundRecord record = null!;
    ShopUI shopUi = null!;

    /// <summary>Whether the fund has been bought. Nothing in the game can buy it.</summary>
    public bool IsBuy { get; set; }

    protected override void Build()
    {
        // The column for the reward ends 22 before the right edge. In a row 1000 wide it starts at
        // 682, and the condition's text gets 682 - 110 = 572.
        float left = Node.Size.X - RewardWidth - 22;
        Node.AddSketch(new Row());
        text = Node.Add("Condition").FromTop(34, 0, left - 110, Height).AddLabel(Styles.Large.Left());
        getBtn = AddButton(Node, "ButtonGet", left);
        noClearGo = Node.Add("Locked").FromTop(left, 0, RewardWidth, Height);
        noClearGo.Add("Lock").At(30, Height / 2, 60, 60).AddSketch(Symbols.Padlock);
        noClearGo.Add("Gem").At(120, Height / 2, 70, 70).AddSketch(Symbols.Gem);
        lockedNum = noClearGo.Add("Num").FromTop(160, 0, 130, Height).AddLabel(Styles.Large.Left() with { Color = Look.Soft });
        // The cover spans the whole row and is added after the other nodes. Inside it the shade
        // comes after the button and the tick comes last.
        gotMaskGo = Node.Add("Got").FromTop(0, 0, Node.Size.X, Height);
        gotBtn = AddButton(gotMaskGo, "ButtonGot", left);
        gotBtn.Interactable = false;
        gotMaskGo.Add("Shade").FromTop(0, 0, Node.Size.X, Height).AddSketch(new Glass(24, 110, Rim: false));
        gotMaskGo.Add("Tick").At(left - 50, Height / 2, 70, 70).AddSketch(new Done());
    }

    static GelButton AddButton(Node parent, string name, float left)
    {
        var button = parent.Add(name).FromTop(left, 16, RewardWidth, GelButton.Medium).AddButton(Role.Secondary);
        button.Symbol = Symbols.Gem;
        return button;
    }

    protected override void OnCreated() => getBtn.OnClickExt(OnGetBtnClicked, UiSound.Select);

    public GrowthFundItem Set(GrowthFundRecord record, ShopUI shopUi)
    {
        this.record = record;
        this.shopUi = shopUi;
        // Type 1 names the area to clear and type 2 is the goal of joining. Another type leaves
        // the text empty.
        text.Text = record.TextType switch { 1 => Localize(Words.FundGoalAreas, record.Area), 2 => Localize(Words.FundGoalJoining), _ => "" };
        getBtn.Text = gotBtn.Text = lockedNum.Text = CommonFunc.Grouped(record.ItemNum);
        // The record and the texts must be in place by now, because the refresh reads the record's
        // id and area.
        RefreshCellView();
        return this;
    }

    /// <summary>
    /// Assigning IsBuy does not call this, so a change shows only after the next refresh.
    /// </summary>
    public override void RefreshCellView()
    {
        gotMaskGo.Active = ShopUtility.IsGrowthFundRewardTake(record.Id);
        noClearGo.Active = !IsBuy || record.Area > ShopUtility.ClearArea;
        // This reads the two nodes set above, so it has to come last. With the fund bought, a step
        // for area 5 is locked while ClearArea is 4, and at 5 the button appears unless the gems
        // are taken.
        getBtn.Node.Active = !noClearGo.Active && !gotMaskGo.Active;
    }

    void OnGetBtnClicked()
    {
        if (!IsBuy) shopUi.ShowMessage(Localize(Words.JoinFundFirst));
    }
}

/// <summary>The text between the fund's banner and its steps.</summary>
public sealed class GrowthFundInfoItem : ListCell
{
    public const float Height = 72;

    protected override void Build() => Node.AddLabel(Styles.Body, Localize(Words.FundInfo));
}
