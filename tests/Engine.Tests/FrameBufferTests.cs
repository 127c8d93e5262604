/*
 * Compares the pixels left by FrameBuffer.Show, which repaints what has changed, with those of a
 * buffer that draws the same scene from nothing. The first test builds one scene in a HeadlessGame
 * and applies a list of changes to it, letting the game run on after each change before both
 * pictures are made. The second test resizes a window step by step and uses the Noted drawing to
 * record the widths at which it is really painted. In both tests the caller owns the pixels, and
 * the buffer writes into them by address and row length.
 */
using SkiaSharp;

namespace Tavix.Engine.Tests;

public sealed class FrameBufferTests
{
    [Theory]
    [InlineData(400, 480), InlineData(1200, 2200), InlineData(3000, 1500)]
    public void A_window_that_is_drawn_only_where_it_changes_shows_all_that_a_new_one_would(int width, int height)
    {
        using var fonts = Played.Fonts();
        using var game = new HeadlessGame(fonts, _ => { });
        var root = game.Host.Root;
        var sky = root.Box(SKColors.Navy, 0, 0, Canvas.Width, Canvas.Height).Get<Fill>()!;
        // Lets the sky cover the part of the window outside the canvas too, since the three window
        // sizes have different proportions.
        sky.FillsMargins = true;
        var group = root.Add("Group").FromTop(100, 100, 600, 600);
        var box = group.Box(SKColors.Red, 0, 0, 500, 500);
        var over = group.Box(SKColors.Green, 200, 200, 900, 900);
        var picture = root.Add("Picture").FromTop(100, 1300, 300, 300).Add<Picture>();
        picture.Sprite = Played.Stripes();
        var label = root.Add("Label").FromTop(600, 1300, 300, 0).Add<Label>();
        label.Style = new(60, SKColors.White, SKColors.Red);
        label.Wraps = true;
        var effect = root.Add("Effect").At(500, 1000).Add<EffectView>();
        // The changes add up: each works on the scene left by those before it, so their order
        // matters. The effect, for instance, takes its image from the picture's sprite, and the
        // empty text clears a label that has just been scaled.
        Action[] changes =
        [
            () => box.Position += new System.Numerics.Vector2(0, -300),
            () => box.Turn = 30,
            () => over.MoveFirst(),
            () => group.Alpha = .5f,
            () => group.Alpha = .7f,
            () => group.Mask = new(),
            () => group.Mask = new(200),
            () => group.Grey = 1,
            () => over.Active = false,
            () => sky.Color = SKColors.Teal,
            () => picture.Flash = .5f,
            () => picture.FillAmount = .5f,
            () => picture.FillAmount = .8f,
            () => picture.Gradient = Gradient.Down(SKColors.White, SKColors.Black),
            () => label.Text = "Many more lines than its node has room for, jumpy",
            () => label.Node.Scale = new(1.2f),
            () => label.Text = "",
            () => effect.Effect = new(new("burst", 9, false, new Emitter("spark", 9, 9, Speed: 900, Size: 90, End: 90)),
                picture.Sprite.Image, [new(0, 0, 30, 30)]),
            () => effect.Node.Destroy(),
        ];

        using var frameBuffer = new FrameBuffer();
        using SKBitmap window = new(width, height, Bands.Colors, SKAlphaType.Opaque), whole = new(window.Info);
        // Returns true if something was drawn, which the assertions below rely on.
        bool Show(FrameBuffer buffer, SKBitmap into) => buffer.Show(game.Host.Painter, into.GetPixels(), into.RowBytes, width, height);
        // Fills the window once, so that from here on it holds old pixels that a change could
        // wrongly leave behind.
        Show(frameBuffer, window);
        for (int i = 0; i < changes.Length; i++)
        {
            changes[i]();
            game.Step(.5);
            Assert.True(Show(frameBuffer, window), $"Change {i} is not seen.");
            Show(frameBuffer, window); // draws the last change of the motion
            // With nothing moving any more, a further call has to find no work. A buffer that
            // simply redrew on each call would pass the pixel comparison but fail here.
            Assert.False(Show(frameBuffer, window), $"It goes on drawing after change {i}.");

            // A buffer without any history has to draw the whole scene, so its picture is the
            // measure for the window.
            using var fresh = new FrameBuffer();
            Show(fresh, whole);
            Assert.True(window.GetPixelSpan().SequenceEqual(whole.GetPixelSpan()), $"Change {i} leaves old pixels.");
        }
    }

    [Fact]
    public void A_resized_window_repaints_its_drawings_only_after_the_release()
    {
        using var game = Played.Game();
        List<int> paintedWidths = [];
        game.Host.Root.Add("Ground").CoverCanvas().Add<Sketch>().Drawing = new Noted(paintedWidths);
        using var frameBuffer = new FrameBuffer();
        void Show(int width)
        {
            using var window = new SKBitmap(width, width * 16 / 9, Bands.Colors, SKAlphaType.Opaque);
            frameBuffer.Invalidate(); // the new pixels may have the same address as the old ones
            frameBuffer.Show(game.Host.Painter, window.GetPixels(), window.RowBytes, window.Width, window.Height);
            // Looks close to the right edge, where a drawing kept at its old width would leave a
            // gap in the wider window.
            Assert.Equal(SKColors.Red, window.GetPixel(width - 2, 2));
        }

        // Shows 21 widths, 90, 99 and so on up to 270, yet the drawing is painted once, at 90; the
        // pixel check still has to hold at the other widths.
        for (int width = 90; width <= 270; width += 9) Show(width);
        Assert.Equal([90], paintedWidths);
        // Thirty frames at the same width count as the release, after which one repaint at 270
        // follows.
        for (int frame = 0; frame < 30; frame++) Show(270);
        Assert.Equal([90, 270], paintedWidths);
    }

    sealed record Noted(List<int> Widths) : Drawing
    {
        public override void Draw(SKCanvas canvas, float width, float height)
        {
            // The clip is measured in device pixels, so it gives the width of the surface painted
            // on, not the width in canvas units.
            Widths.Add(canvas.DeviceClipBounds.Width);
            canvas.Clear(SKColors.Red);
        }
    }
}
