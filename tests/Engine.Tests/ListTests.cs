/*
 * Checks that a ListView gets by with few cells, reusing them as it scrolls, and that a reused
 * cell shows nothing of its former entry. Sections supplies a long mixed list through IListSource,
 * while the other tests fill rows through Show with a callback. Created adds "new" to the list
 * heard when a cell is made, so its count tells new cells from refilled ones. Swipes, jumps and
 * steps of the headless game then move the list, and the tests look at its ActiveCells.
 */
using System.Numerics;
using R3;

namespace Tavix.Engine.Tests;

public sealed class ListTests : IDisposable
{
    sealed class Row : ListCell
    {
        /// <summary>
        /// Set by Build, which has run by the time listeners of Created use it.
        /// </summary>
        public Node Mark = null!;
        public string Text = "";

        protected override void Build() => Mark = Node.Add("Mark");
    }

    sealed class Heading : ListCell
    {
        public string Text = "";
    }

    /// <summary>A heading before every ten entries, which are in two columns.</summary>
    sealed class Sections(int count) : IListSource
    {
        /// <summary>
        /// Counts the requests for a filled cell, to show that the work stays far below the 10,000
        /// entries.
        /// </summary>
        public int Filled;

        public int GetNumberOfCells(ListView list) => count;
        /// <summary>
        /// Heights differ on purpose: a heading has 60, and entries 1, 2 and 3 have 120, 140 and
        /// 100.
        /// </summary>
        public float GetCellViewSize(ListView list, int dataIndex) => dataIndex % 11 == 0 ? 60 : 100 + dataIndex % 3 * 20;
        public int GetColumns(ListView list, int dataIndex) => dataIndex % 11 == 0 ? 1 : 2;

        public ListCell GetCellView(ListView list, int dataIndex)
        {
            Filled++;
            if (dataIndex % 11 == 0)
            {
                // Take may hand out a cell that has shown another entry, so its text has to be set
                // on each request.
                var heading = list.Take<Heading>();
                heading.Text = $"{dataIndex}";
                return heading;
            }
            var row = list.Take<Row>();
            row.Text = $"{dataIndex}";
            return row;
        }
    }

    readonly HeadlessGame game = Played.Game();
    readonly ListView list;
    readonly List<string> heard = [];

    public ListTests()
    {
        list = game.Host.Root.Add("List").FromTop(0, 0, 400, 500).Add<ListView>();
        list.Created.Listen(list, c => heard.Add("new"));
    }

    string InView => string.Join(' ', list.ActiveCells.Select(c => c.DataIndex));

    [Fact]
    public void A_long_list_has_only_its_visible_cells_and_each_shows_its_own_entry()
    {
        var sections = new Sections(10_000);
        list.Source = sections;
        list.Spacing = 10;
        list.Reload();
        // A row is as high as its tallest cell. The heading takes 60 and the three rows 140, 120
        // and 140, and with a gap of 10 after each that makes exactly 500, so entry 7 begins just
        // outside the list.
        Assert.Equal("0 1 2 3 4 5 6", InView);
        for (int i = 0; i < 30; i++)
        {
            game.Swipe(Played.Point(100, 450), Played.Point(100, 50), .05);
            game.Step(.2);
            Assert.All(list.ActiveCells, c => Assert.Equal($"{c.DataIndex}", c is Row row ? row.Text : ((Heading)c).Text));
            // The visible entries have to follow one another without gaps or repeats, in ascending
            // order.
            Assert.Equal(Enumerable.Range(list.ActiveCells[0].DataIndex, list.ActiveCells.Count), list.ActiveCells.Select(c => c.DataIndex));
        }
        // Far more entries than this have passed by, so the cells must have been reused.
        Assert.InRange(heard.Count, 10, 16);
        Assert.True(sections.Filled < 1000);

        list.JumpTo(5000, 1, 1, done: () => heard.Add("there"));
        // No step lies between, so the jump is over and has called back before it returns.
        Assert.Equal("there", heard[^1]);
        Assert.Contains(list.ActiveCells, c => c.DataIndex == 5000);
        float place = list.Offset.Y;
        list.Reload();
        Assert.Equal(place, list.Offset.Y);
        list.Source = new Sections(20);
        list.Reload();
        // The old offset lies far beyond the end of the short list, so the reload has to bring it
        // back to the furthest possible one.
        Assert.Equal(list.Overflow, list.Offset);
        list.Reload(0);
        Assert.Equal(0, list.ActiveCells[0].DataIndex);
        list.Source = new Sections(0);
        list.Reload();
        Assert.Empty(list.ActiveCells);
    }

    /// <summary>
    /// Runs without end, so it stops only if its row stops it.
    /// </summary>
    static IEnumerator<Wait> Count(List<string> heard, string what)
    {
        while (true)
        {
            yield return Wait.Seconds(.1);
            heard.Add(what);
        }
    }

    [Fact]
    public void Motions_routines_and_subscriptions_of_a_row_end_when_it_is_filled_again()
    {
        heard.Clear();
        Action<string>? picture = null;
        // This subscription has the same kind of owner as those made while filling, but it is made
        // at creation and therefore has to survive when the row is filled again.
        list.Created.Listen(list, c => Observable.Interval(TimeSpan.FromSeconds(1), game.Host.Time).Listen(c, _ => heard.Add("own")));
        list.Show<Row>(50, 500, (row, i) =>
        {
            row.Text = $"{i}";
            // Other entries start nothing, so whatever still runs after the row is reused comes
            // from entry 0.
            if (i != 0) return;
            row.Mark.DoScale(.5f, 1);
            row.Mark.DoFade(0, 1).Swing();
            row.Node.DoFade(0, 1).OnComplete(() => heard.Add("faded"));
            row.StartRoutine(Count(heard, "routine"));
            Observable.Interval(TimeSpan.FromSeconds(.1), game.Host.Time).Listen(row, _ => heard.Add("timer"));
            // Wraps the callback so that a late result, such as a picture that has finished
            // loading, no longer reaches a row that has moved on to another entry.
            picture = row.Life.Bind<string>(text => row.Text = text);
        });
        var first = (Row)list.ActiveCells[0];
        // Long enough for one tick of the timer and the routine, and too short for the motions to
        // end.
        game.Step(.15);
        Assert.Equal(["new", "timer", "routine"], heard);

        // A row fills the whole list, and after these jumps the first one is in use again for
        // another entry.
        list.JumpTo(30);
        list.JumpTo(31);
        list.JumpTo(32);
        Assert.Contains(first, list.ActiveCells);
        string shown = first.Text;
        picture!("late");
        game.Step(1);
        Assert.Equal(shown, first.Text);
        // The mark stands at its target scale of .5 and its swinging fade is back at 1. The row
        // itself is fully visible although its fade led to 0, and "faded" is not heard.
        Assert.Equal((1, 1, .5f), (first.Node.Alpha, first.Mark.Alpha, first.Mark.Scale.X));
        Assert.Equal(["own"], heard.Skip(3).Where(h => h != "new"));
    }

    [Fact]
    public void Filling_a_row_overrides_motions_from_its_creation()
    {
        Node mark = null!;
        list.Created.Listen(list, c => (mark = ((Row)c).Mark).DoMove(new(-5, 0), .1));
        list.Show<Row>(1, 500, (row, _) =>
        {
            // True only at the first filling, so the reload below starts no second motion. The
            // move takes no time and must win over the slower one to -5 that began at creation.
            if (row.Text == "") row.Mark.DoMove(new(5, 0), 0);
            row.Text = "known";
        });
        list.Reload();
        game.Step(1);
        Assert.Equal(5, mark.Position.X);
    }

    [Fact]
    public void A_looping_strip_goes_round_and_comes_to_rest_on_a_cell()
    {
        list.Axes = Axes.Horizontal;
        list.Loops = true;
        list.SnapPoint = .5f;
        list.Spacing = 20;
        list.Snapped.Listen(list, i => heard.Add($"{i}"));
        list.Show<Row>(3, 300, (row, i) => row.Text = $"{i}");
        // Cells are 300 wide with a gap of 20, in a list 400 wide. With entry 0 in the middle from
        // 50 to 350, its neighbours show 30 units each at the sides.
        list.JumpTo(0, .5f, .5f);
        heard.Clear();
        Assert.Equal("2 0 1", InView);

        game.Swipe(Played.Point(100, 100), Played.Point(170, 100));
        game.Step(1);
        game.Swipe(Played.Point(100, 100), Played.Point(170, 100));
        game.Step(1);
        // Slow and shorter than half the 320 units from cell to cell, so the strip falls back to
        // entry 1 and reports it again.
        game.Drag(Played.Point(100, 100), Played.Point(170, 100));
        game.Step(1);
        game.Host.Touches.Enqueue(new Input.Wheel(Played.Point(100, 100), -1));
        game.Step(.2);
        game.Tap(Played.Point(100, 100)); // only stops the motion
        game.Step(1);
        // Entry 2 is at rest already, so this tap must not report it a second time.
        game.Tap(Played.Point(100, 100));
        game.Step(1);
        Assert.Equal(["2", "1", "1", "2"], heard);
        Assert.Equal("1 2 0", InView);
        // The centre of the cell has to lie in the middle of the list, which is 400 wide.
        Assert.Equal(200, list.Find(2)!.Node.ToCanvas(Vector2.Zero).X, 1);
    }

    public void Dispose() => game.Dispose();
}
