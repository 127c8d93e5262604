using SkiaSharp;
using Tavix.Engine;

namespace Tavix.Widgets;

/// <summary>The text styles of all screens, by background. All are centred: see <see cref="Left"/> and <see cref="Right"/>.</summary>
public static class Styles
{
    /// <summary>On paper.</summary>
    public static readonly TextStyle Title = new(Look.Title, Look.Dark), Large = new(Look.Large, Look.Dark), Body = new(Look.Body, Look.Dark),
        Small = new(Look.Small, Look.Dark);

    /// <summary>On paper, for the most important number of a screen.</summary>
    public static readonly TextStyle Huge = new(Look.Huge, Look.Dark);

    /// <summary>On paper, and less important.</summary>
    public static readonly TextStyle SoftBody = new(Look.Body, Look.Soft), SoftSmall = new(Look.Small, Look.Soft);

    /// <summary>White with an edge: on glass, bars and pictures.</summary>
    public static readonly TextStyle LightHuge = Light(Look.Huge), LightTitle = Light(Look.Title), LightLarge = Light(Look.Large),
        LightBody = Light(Look.Body), LightSmall = Light(Look.Small);

    /// <summary>For a few words across the whole screen: a wave, a skill, a new hero.</summary>
    public static readonly TextStyle Banner = Light(Look.Banner);

    public static TextStyle Left(this TextStyle style) => style with { Align = SKTextAlign.Left };
    public static TextStyle Right(this TextStyle style) => style with { Align = SKTextAlign.Right };

    static TextStyle Light(float size) => new(size, Look.White, Look.BarEdge);
}
