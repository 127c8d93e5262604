/*
 * Presents a ranking entry and centres its rewards on a tray. Build makes the fixed layout and
 * attaches the close button; Set then fills the labels and adds one item for each reward. Set must
 * run after Build, because it measures the tray to place the items.
 */
using Game.Item;
using Game.Social;
using Game.UI;

namespace Game.Ranking;

/// <summary>Shows the player's final rank in a ranking, and the reward.</summary>
public sealed class DialogRankingResult : DialogBehaviour
{
    /// <summary>
    /// Items are 138 wide at steps of 150, which leaves a gap of 12.
    /// </summary>
    const float ItemSize = 138, ItemStep = 150;

    FaceIcon icon = null!;
    Label nameText = null!, rankText = null!, pointText = null!;
    Node rewardParent = null!;

    protected override void Build()
    {
        base.Build();
        var panel = AddPanel(680);
        panel.Title = Localize("Label_ranking_result");
        panel.HasClose = true;
        icon = Root.Add("Icon").At(150, 166, 150, 150).Add<FaceIcon>();
        nameText = Root.Add("Name").FromTop(250, 96, 570, 72).AddPlainLabel(Styles.Title.Left());
        pointText = AddFact("Points", 250, Symbols.Trophy);
        rankText = AddFact("Rank", 480, Symbols.Podium);
        rewardParent = Root.Add("Rewards").FromTop(70, 272, DialogPanel.Width - 140, 186);
        rewardParent.AddSketch(new Tray());
        panel.AddButton("ButtonClose", Role.Secondary, Localize("Label_close")).OnClickExt(CloseDialog, UiSound.Cancel);
    }

    /// <summary>
    /// The label begins 5 right of the symbol and ends at left + 214. The first pair thus ends at
    /// 464, before the second symbol at 473.
    /// </summary>
    Label AddFact(string name, float left, Symbol symbol)
    {
        Root.Add(name + "Icon").At(left + 26, 202, 66, 66).AddSketch(symbol);
        return Root.Add(name).FromTop(left + 64, 172, 150, 60).AddLabel(Styles.Large.Left());
    }

    /// <summary>
    /// Call this once per dialog, because items are added to those already on the tray. Without
    /// rewards the tray stays empty.
    /// </summary>
    public void Set(OtherPlayerInfo entry, IReadOnlyList<ObjData> rewards)
    {
        icon.Setup(entry.Icon);
        nameText.Text = entry.ShownName;
        rankText.Text = RankingUtility.FormatNumber(entry.PvpRanking);
        pointText.Text = RankingUtility.FormatNumber(entry.Trophy);
        foreach (var (i, reward) in rewards.Index())
        {
            // The row is centred on the tray: three rewards are offset by -150, 0 and 150, and two
            // by -75 and 75. The division by 2f keeps the half step for even counts.
            var place = rewardParent.Size / 2 + new Vector2((i - (rewards.Count - 1) / 2f) * ItemStep, 0);
            rewardParent.Add("Item").At(place.X, place.Y, ItemSize, ItemSize).Add<ItemInfoUI>().Set(reward.Type, reward.Id, reward.Num);
        }
    }
}
