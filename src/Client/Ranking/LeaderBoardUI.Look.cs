/*
 * Lays out the list with a scroll bar at its right and defines the rows. Each time Fetch has
 * loaded the ranking, it hands the filtered players to Show, which gives the scroller their number
 * and a callback that fills a row from the array by index. The array must stay unchanged while the
 * list is shown, since rows read it when they are set up.
 */
using System.Globalization;
using Game.UI;

namespace Game.Ranking;

partial class LeaderBoardUI
{
    const float RowHeight = 112, Edge = 8;

    ListView scroller = null!;

    protected override void Build()
    {
        // The scroll bar's width is taken off the list, so the bar stands beside the rows and not
        // over them.
        var (width, height) = (Node.Size.X - ScrollBar.Width, Node.Size.Y);
        scroller = Node.Add("List").FromTop(0, 0, width, height).Add<ListView>();
        scroller.Padding = Edge;
        scroller.Spacing = Look.Gap;
        Node.Add("ScrollBar").FromTop(width, 0, ScrollBar.Width, height).Add<ScrollBar>().View = scroller;
    }

    /// <summary>Shows the ranking, scrolled to its end.</summary>
    void Show(OtherPlayerInfo[] ranks)
    {
        scroller.Show<LeaderBoardItem>(ranks.Length, RowHeight, (row, i) => row.Set(ranks[i]));
        scroller.RefreshList(scrollRate: 1);
    }

    sealed class LeaderBoardItem : ListCell
    {
        const float RankWidth = 130, ScoreWidth = 160, Inset = 28;

        Label rankText = null!, userNameText = null!, scoreText = null!;

        protected override void Build()
        {
            // The columns are measured from the right edge, and the name takes what is left. In a
            // row 900 wide, the score starts at 712, the trophy covers 656 to 728, and the name
            // runs from 130 to 632.
            float scoreLeft = Node.Size.X - Inset - ScoreWidth;
            Node.AddSketch(new Row());
            rankText = AddLabel("Rank", 0, RankWidth, new(Look.Title, Look.Soft));
            userNameText = AddLabel("Name", RankWidth, scoreLeft - RankWidth - 80, new(Look.Large, Look.Dark, Align: SKTextAlign.Left));
            userNameText.IsPlain = true;
            Node.Add("Icon").At(scoreLeft - 20, RowHeight / 2, 72, 72).AddSketch(Symbols.Trophy);
            scoreText = AddLabel("Score", scoreLeft, ScoreWidth, new(Look.Large, Look.Dark, Align: SKTextAlign.Right));
        }

        Label AddLabel(string name, float left, float width, TextStyle style) => Node.Add(name).FromTop(left, 0, width, RowHeight).AddLabel(style);

        public void Set(OtherPlayerInfo rankData)
        {
            // The invariant culture writes the digits the same way whatever the device's language.
            // Fetch has already dropped players without a positive rank.
            rankText.Text = rankData.PvpRanking.ToString(CultureInfo.InvariantCulture);
            userNameText.Text = rankData.ShownName;
            scoreText.Text = rankData.Trophy.ToString(CultureInfo.InvariantCulture);
        }
    }
}
