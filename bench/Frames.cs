/*
 * Compares four ways of making frames: the scene by hand, the same scene as nodes with and without
 * changing text, and a battle. Run prepares them all, warms each up, then measures them in
 * alternating rounds and prints medians. All of them draw to the same display.
 */
using SkiaSharp;
using Tavix.Engine;

namespace Bench;

/// <summary>
/// What a frame costs: a busy screen of nodes beside the same one drawn by hand, in short turns, so that both meet the same load of the machine.
/// </summary>
static class Frames
{
    const int Rounds = 25, Warm = 120, FramesInRound = 60;

    static readonly TimeSpan FrameTime = TimeSpan.FromSeconds(1 / 60d);

    sealed record Contender(string Name, Action Frame)
    {
        public List<Cost> Costs { get; } = [];
    }

    public static void Run(string[] args)
    {
        using var fonts = Game.Start.LoadFonts();
        using var atlas = Load("atlas.png");
        using var background = Load("bg.png");
        using var display = new Display();
        using var recorder = new SKPictureRecorder();
        using var busy = NewGame(fonts);
        using var battle = NewGame(fonts);
        var nodes = busy.Run(busy.Scenes.Persistent.Add<NodeScene>);
        busy.Run(() => nodes.Fill(atlas, background));
        battle.Run(battle.Scenes.Persistent.Add<BattleScene>);
        var bare = new BareScene(Folders.Fonts, atlas, background);
        int bareFrames = 0;

        Contender byHand = new("by hand", DrawByHand), ofNodes = new("nodes", () => PlayNodes(counts: true));
        Contender[] all = [byHand, ofNodes, new("nodes, no new text", () => PlayNodes(counts: false)), new("a battle", () => Play(battle))];
        foreach (var contender in all)
        {
            Cost.Of(contender.Frame, Warm);
            // A picture is saved only when exactly one argument, the folder, is given. It shows
            // the last warm-up frame.
            if (args is [var folder]) display.Save(Path.Combine(Directory.CreateDirectory(folder).FullName, contender.Name + ".png"));
        }
        for (int round = 0; round < Rounds; round++)
            foreach (var contender in all) contender.Costs.Add(Cost.Of(contender.Frame, FramesInRound));

        foreach (var contender in all)
        {
            var costs = contender.Costs;
            var median = new Cost(
                Median(costs.Select(cost => cost.Milliseconds)),
                Median(costs.Select(cost => cost.ProcessorMilliseconds)),
                Median(costs.Select(cost => cost.Bytes)));
            Console.WriteLine($"{contender.Name,-20} {median}");
        }
        // The ratio is taken within each round before the median, so a slow spell that hits both
        // neighbours largely cancels out: 3 ms against 2 ms counts as 1.5, and so does 6 against
        // 4.
        double ratio = Median(ofNodes.Costs.Zip(byHand.Costs, (own, hand) => own.ProcessorMilliseconds / hand.ProcessorMilliseconds));
        Console.WriteLine($"nodes take {ratio:F2} times the processor time of drawing by hand");

        void DrawByHand()
        {
            bareFrames++;
            bare.Draw(recorder.BeginRecording(new SKRect(0, 0, Scene.Width, Scene.Height), useRTree: true), bareFrames, bareFrames / 60f);
            using var frame = recorder.EndRecording();
            display.Show(frame);
        }

        void PlayNodes(bool counts)
        {
            // Set before each frame because two contenders share this scene and take turns.
            nodes.Counts = counts;
            Play(busy);
        }

        void Play(GameHost game)
        {
            game.Step(FrameTime);
            display.Show(game);
        }
    }

    /// <summary>
    /// Expects one value per round: the middle of 25 sorted values is at index 12.
    /// </summary>
    static double Median(IEnumerable<double> values) => values.Order().ElementAt(Rounds / 2);

    /// <summary>
    /// A line that reaches the log callback throws, so the benchmark stops instead of measuring a
    /// game in trouble. The fixed start time makes runs comparable.
    /// </summary>
    static GameHost NewGame(FontStack fonts) => new(fonts, new(line => throw new InvalidOperationException(line.Text)), DateTimeOffset.UnixEpoch);

    static SKImage Load(string file)
    {
        using var data = SKData.Create(Path.Combine(Folders.Scene, file));
        using var image = SKImage.FromEncodedData(data);
        // Decodes the pixels now, so that the first frame that draws the image does not pay for
        // it.
        return image.ToRasterImage(true);
    }
}
