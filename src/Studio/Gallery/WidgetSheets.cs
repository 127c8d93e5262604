/*
 * Turns the page builders into pictures and sheets. Picture and Sheets both go through Show, which
 * builds a page on a new node inside a running game and then lets time pass. The helpers below it
 * create the named nodes that the builders fill, placed by centre or by top left corner.
 */
using Art;

namespace Game.Gallery;

/// <summary>The widgets as the game shows them, laid out by kind.</summary>
sealed partial class WidgetSheets : IScreenSheets
{
    /// <summary>
    /// Words is not listed here, as Sheets shows it in a sample game.
    /// </summary>
    public static readonly (string Name, Action<Node> Build)[] All =
    [
        ("widgets-controls", Controls), ("widgets-dialogs", Dialogs), ("widgets-icons", Things), ("widgets-stages", Stages),
        ("widgets-symbols", SignsAndSymbols), ("widgets-played", Played), ("widgets-states", States),
    ];

    // The controls on these pages are only shown, and connected to nothing.
    public IEnumerable<ScreenSheet> Sheets =>
        [ScreenSheet.OfSample("widgets-words", game => Show(game, Words)) with { Top = "Gallery", ExpectedFaults = ["^dead"] }];

    public static SKBitmap Picture(HeadlessGame game, Action<Node> build)
    {
        Show(game, build);
        return game.Picture(Canvas.Width, Canvas.Height);
    }

    /// <summary>Shows a page above everything else in a game.</summary>
    static void Show(HeadlessGame game, Action<Node> build)
    {
        game.Run(() =>
        {
            // The sheet in Sheets names this node as its Top, so both names must change together.
            var page = game.Host.Root.Add("Gallery").CoverCanvas();
            page.Sorting = new(int.MaxValue);
            build(page);
        });
        // Must outlast what the builders start, such as the fade of .3 in States, or the picture
        // comes too early.
        game.Step(.5);
    }

    static Bar AddPage(Node page, string title)
    {
        var bar = page.Add<Page>().Bar;
        bar.Title = title;
        return bar;
    }

    /// <summary>
    /// An unknown address makes this throw, so a builder can't go on without its picture.
    /// </summary>
    static Sprite SpriteOf(string address) => (Catalogue.Find(address)! with { Detail = 2 }).ToSprite();

    static void Write(Node page, string text, float x, float y, float size) =>
        page.Add("Text").At(x, y, 800, 120).AddLabel(new(size, Look.Dark), text);

    static void Draw(Node page, Drawing drawing, float x, float y, float width, float height) =>
        page.Add(drawing.GetType().Name).FromTop(x, y, width, height).AddSketch(drawing);

    static T At<T>(Node page, float x, float y, float size = 0) where T : Component, new() =>
        page.Add(typeof(T).Name).At(x, y, size, size).Add<T>();

    static T Add<T>(Node page, float x, float y, float width, float height) where T : Component, new() =>
        page.Add(typeof(T).Name).FromTop(x, y, width, height).Add<T>();

    static GelButton Button(Node page, Role role, string text, float x, float y, float width, float height) =>
        page.Add(nameof(GelButton)).FromTop(x, y, width, height).AddButton(role, text);
}
