/*
 * Builds a row with a range of trophies on the left and the reward items on the right. Build
 * creates the nodes once and Set fills them, so Build has to come first; Set can run again, as it
 * replaces the earlier items. LeagueRankingReward extends both through base calls, and overrides
 * RangeAt to make room for the shield and the name.
 */
using Game.Item;

namespace Game.Ranking;

/// <summary>A row with the rewards for a range of trophies.</summary>
public class RankingReward : Component
{
    public const float Height = 200;
    const float ItemSize = 132, ItemStep = 144;

    Label rangeText = null!;
    Node itemContent = null!;

    /// <summary>The position of the range's text.</summary>
    protected virtual Vector2 RangeAt => new(34, Height / 2);

    protected override void Build()
    {
        Node.AddSketch(new Row());
        Node.Add("Trophy").At(RangeAt.X + 24, RangeAt.Y, 60, 60).AddSketch(Symbols.Trophy);
        rangeText = Node.Add("Range").FromTop(RangeAt.X + 58, RangeAt.Y - 28, 280, 56).AddLabel(Styles.Body.Left());
        itemContent = Node.Add("Items").FromTop(0, 0, Node.Size.X, Height);
    }

    /// <param name="toPt">Null for a range without an upper limit.</param>
    public virtual void Set(int fromPt, int? toPt, IReadOnlyList<ObjData> rewards)
    {
        // FormatNumber would turn null into "--", so an open range is handled here and reads
        // "1,000 ~ ".
        rangeText.Text = $"{RankingUtility.FormatNumber(fromPt)} ~ {(toPt is null ? "" : RankingUtility.FormatNumber(toPt))}";
        itemContent.DestroyChildren();
        foreach (var (i, reward) in rewards.Index())
        {
            // Counts from the right edge, so that the last item keeps its place however many there
            // are. With three items the centres lie 384, 240 and 96 from that edge.
            float x = Node.Size.X - 24 - (rewards.Count - i - .5f) * ItemStep;
            itemContent.Add("Item").At(x, Height / 2, ItemSize, ItemSize).Add<ItemInfoUI>().Set(reward.Type, reward.Id, reward.Num);
        }
    }
}

/// <summary>The same for a whole league, with its shield and name.</summary>
public sealed class LeagueRankingReward : RankingReward
{
    Picture leagueIcon = null!;
    Label leagueNameText = null!;

    protected override Vector2 RangeAt => new(180, 132);

    protected override void Build()
    {
        base.Build();
        leagueIcon = Node.Add("League").At(92, Height / 2, 150, 150).Add<Picture>();
        leagueNameText = Node.Add("LeagueName").FromTop(180, 36, 400, 60).AddLabel(Styles.Large.Left());
    }

    public override void Set(int fromPt, int? toPt, IReadOnlyList<ObjData> rewards)
    {
        base.Set(fromPt, toPt, rewards);
        // The lower limit decides which league is shown, so it must itself belong to that league.
        RankingUtility.LoadLeagueIcon(fromPt, leagueIcon);
        leagueNameText.Text = RankingUtility.GetLeagueString(fromPt);
    }
}
