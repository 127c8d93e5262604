/*
 * Defines shared symbols as static fields, each holding an action that paints it with the ink it
 * is given. The drawn shapes are centred on the origin, with y growing downwards, and stay within
 * about 47 units of it. Later strokes cover earlier ones, so the order inside each action matters.
 * Static fields are initialized from top to bottom, so TickColor and Gift stand above the symbols
 * that use them.
 */
using Art;
using static Art.Ink;

namespace Game.Social;

/// <summary>The small pictures of chat, mail and profiles.</summary>
static class SocialSymbols
{
    static readonly SKColor TickColor = Hex("9df08a");

    public static readonly Symbol Letter = Symbol.Of(ink => Icons.Picture(ink, "love-letter", 96));
    public static readonly Symbol Garden = Symbol.Of(ink => Icons.Picture(ink, "potted-plant", 84));
    public static readonly Symbol Gift = Symbol.Of(ink => Icons.Picture(ink, "wrapped-gift", 76));
    /// <summary>
    /// Reuses the back sign with a quarter turn, so a change to that sign shows here too.
    /// </summary>
    public static readonly Symbol Down = Symbol.Of(ink => ink.At(0, 0, () => Signs.Back.Paint(ink), turn: -90));

    public static readonly Symbol TakenGift = Symbol.Of(ink =>
    {
        Gift.Paint(ink);
        Signs.Check(ink, 16, 16, .88f, TickColor, edge: true);
    });

    public static readonly Symbol OpenLetter = Symbol.Of(ink =>
    {
        ink.Shape(Path("M-44,-8 L0,-46 L44,-8 L44,36 L-44,36Z"), Hex("e8d4b0"), Look.Outline, 5);
        ink.Shape(Box(-33, -28, 66, 52, 5), Hex("fffdf8"), 3.5f, 0, 0);
        ink.Stroke(Path("M-20,-13 L20,-13 M-20,0 L12,0"), Look.Frame, 5);
        // The front of the envelope comes last, to hide the lower edge of the sheet: its notch
        // reaches down to 22 and the sheet ends at 24.
        ink.Shape(Path("M-44,-4 L0,22 L44,-4 L44,38 L-44,38Z"), Hex("f6e6c8"), Look.Outline, 5);
    });

    public static readonly Symbol Warning = Symbol.Of(ink =>
    {
        ink.Shape(Oval(0, 0, 34, 34), Look.Alert, Look.Outline, 5);
        // The second piece is only 0.1 long; the caps of the wide stroke turn it into the dot of
        // the exclamation mark.
        ink.Stroke(Path("M0,-18 L0,3 M0,18 L0,18.1"), Look.White, 11);
    });

    public static readonly Symbol Forbidden = Symbol.Of(ink =>
    {
        SKPath[] parts = [Oval(0, 0, 28, 28), Path("M-19,-19 L19,19")];
        // All dark edges are drawn before any white. In a single loop, the dark edge of the slash
        // would cut through the white ring.
        foreach (var part in parts) ink.Stroke(part, Line.WithAlpha(150), 20);
        foreach (var part in parts) ink.Stroke(part, Look.White, 11);
    });

    /// <summary>
    /// The circle clips the portrait as well as filling the background, so the face cannot stick
    /// out.
    /// </summary>
    public static readonly Symbol Stickers = Symbol.Of(ink => ink.Inside(Oval(0, 0, 44, 44), () =>
    {
        ink.Fill(Oval(0, 0, 44, 44), Hex("fff3c8"));
        ink.At(0, 2, () => Portraits.Face(ink, Roster.Named("Rosie"), .8f));
    }));

    public static readonly Symbol Pencil = Symbol.Of(ink => ink.At(0, 0, () =>
    {
        var body = Path("M-13,-40 L13,-40 L13,22 L0,44 L-13,22Z");
        ink.Shape(body, Hex("ffd23c"), 5, 5);
        // The coloured bands are 40 wide and the body only 26, so the clip gives them the pencil's
        // outline. The dark tip from 36 down must follow the wood that starts at 22, or it would
        // be covered.
        ink.Inside(body, () =>
        {
            ink.Fill(Box(-20, -44, 40, 17, 0), Hex("ff7f93"));
            ink.Fill(Box(-20, 22, 40, 30, 0), Hex("ffe9c8"));
            ink.Fill(Box(-20, 36, 40, 12, 0), Line);
            ink.Stroke(Path("M-14,-27 L14,-27 M-14,22 L14,22"), Line, 3.5f);
        });
    }, turn: 40));

    /// <summary>Covers the picture that is currently used.</summary>
    public static readonly Symbol Used = Symbol.Of(ink =>
    {
        ink.Fill(Box(-47, -47, 94, 94, 24), Look.Glass.WithAlpha(120));
        Signs.Check(ink, 0, 0, .94f, TickColor, edge: true);
    });
}
