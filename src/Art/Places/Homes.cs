using SkiaSharp;
using static Art.Ink;

namespace Art;

/// <summary>
/// The landscapes behind a hero, one for each of the five colours. They are shown at three quarters of their size, and then fill a window that is twice as
/// wide as high.
/// </summary>
static class Homes
{
    const float Width = 5120, Height = 1920, Horizon = .55f, Detail = .6f;
    const int Sparks = 74;

    static readonly (string Place, Places.Hour Hour)[] All =
        [("castle", Places.Hour.Dusk), ("lake", Places.Hour.Day), ("meadow", Places.Hour.Day), ("dunes", Places.Hour.Day), ("woods", Places.Hour.Night)];

    /// <param name="name">The number of a colour, from 1.</param>
    public static Picture? Find(string name)
    {
        int colour = PictureName.NumberOf(name) - 1;
        return colour < 0 || colour >= All.Length ? null : Picture.Scene(Width, Height, ink => Draw(ink, colour)) with { Detail = Detail };
    }

    /// <summary>Draws a landscape with a soft light in the centre, so that the hero stands out from it.</summary>
    static void Draw(Ink ink, int colour)
    {
        Places.Draw(ink, All[colour].Place, Width, Height, Horizon, All[colour].Hour);
        ink.Glow(Width / 2, Height / 2, Height * .375f, Light(Pieces.All[colour].Color, 1.5f).WithAlpha(150), add: false);
        for (int i = 0; i < Sparks; i++)
        {
            float size = 10 + 20 * View.Chance(i, 3);
            ink.At(Width * (.05f + .9f * View.Chance(i, 1)), Height * .7f * View.Chance(i, 2), () => Fx.Spark(ink, SKColors.White.WithAlpha(170), size));
        }
    }
}
