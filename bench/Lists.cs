/*
 * Measures a long list in a game without a window. Run times the first fill, then throws the list
 * twice over, first only stepping the game and then also drawing each frame, so the difference
 * between the two lines is the cost of drawing. Heroes supplies the rows and counts how often one
 * is filled, and Row is the cell it fills.
 */
using System.Diagnostics;
using Tavix.Engine;
using Tavix.Widgets;
using Switch = Tavix.Widgets.Switch;

namespace Bench;

/// <summary>A list of 10,000 rows of several heights, thrown upwards by a finger again and again.</summary>
static class Lists
{
    const int Swipes = 100;

    sealed class Row : ListCell
    {
        Label name = null!;
        GelButton button = null!;
        Switch favourite = null!;

        protected override void Build()
        {
            name = Node.Add("Name").Add<Label>();
            button = Node.Add("Button").Add<GelButton>();
            favourite = Node.Add("Favourite").Add<Switch>();
        }

        protected override void Arrange()
        {
            name.Node.FromTop(0, 0, 500, Node.Size.Y);
            button.Node.At(680, Node.Size.Y / 2, 240, GelButton.Small);
            favourite.Node.At(920, Node.Size.Y / 2);
        }

        /// <summary>
        /// Sets all three parts on each call, because a row taken from the list may have shown
        /// another index before.
        /// </summary>
        public void Show(int index)
        {
            name.Text = $"Hero {index}";
            button.Text = $"{index % 100}";
            favourite.SetSilently(index % 3 == 0);
        }
    }

    sealed class Heroes : IListSource
    {
        public int Filled { get; private set; }

        public int GetNumberOfCells(ListView list) => 10_000;
        /// <summary>
        /// Heights cycle through 100, 120, 140, 160 and 180, which average 140, so the list is
        /// 1,400,000 high.
        /// </summary>
        public float GetCellViewSize(ListView list, int dataIndex) => 100 + dataIndex % 5 * 20;

        public ListCell GetCellView(ListView list, int dataIndex)
        {
            Filled++;
            var row = list.Take<Row>();
            row.Show(dataIndex);
            return row;
        }
    }

    public static void Run()
    {
        using var fonts = Game.Start.LoadFonts();
        using var game = new HeadlessGame(fonts, _ => { });
        using var display = new Display();
        var heroes = new Heroes();
        var list = game.Host.Root.Add("List").FromTop(36, 184, 1008, 1700).Add<ListView>();
        list.Source = heroes;
        var watch = Stopwatch.StartNew();
        game.Run(() => list.Reload());
        Console.WriteLine($"first rows  {watch.Elapsed.TotalMilliseconds,6:F2} ms");
        foreach (bool draws in new[] { false, true })
        {
            // Ten throws as a warm-up. The counters are read only after them, so the printed
            // averages leave them out.
            Throw(10, draws);
            int filled = heroes.Filled;
            long bytes = GC.GetTotalAllocatedBytes(true);
            watch.Restart();
            int frames = Throw(Swipes, draws);
            Console.WriteLine($"{(draws ? "and drawn" : "scrolled"),-10}  {watch.Elapsed.TotalMilliseconds / frames,6:F2} ms   "
                + $"{(GC.GetTotalAllocatedBytes(true) - bytes) / frames,6} bytes a frame   {(heroes.Filled - filled) / (double)frames:F1} rows a frame");
        }

        // Returns the number of frames played, 30 for each throw: 100 throws give 3,000.
        int Throw(int times, bool draws)
        {
            int frames = 0;
            for (int i = 0; i < times; i++)
            {
                for (int at = 0; at < 30; at++, frames++)
                {
                    // The finger is down for frames 0 to 7 and moves from y 300 to 1350. The other
                    // 22 frames let the list run on by itself.
                    if (at < 8) game.Touch(at == 0 ? TouchPhase.Began : at == 7 ? TouchPhase.Ended : TouchPhase.Moved, new(500, 300 + 150 * at));
                    game.Step();
                    if (draws) display.Show(game.Host);
                }
            }
            return frames;
        }
    }
}
