/*
 * Builds the home button and the line beside it, and switches the line between a glass look and a
 * gold one for a finished mission. The gold look is a stack of layers over the glass: a glow, a
 * bar, a brighter bar that fades in and out, and a masked window through which a shine passes.
 * Setup calls ApplyStyle once the type is known, and each Refresh calls
 * EnableMissionCompleteEffect.
 */
using Art;
using static Art.Ink;

namespace Game.Mission;

partial class MissionHome
{
    const float LineHeight = 86, Radius = 30, ShineWidth = 180, BreathTime = .8f, ShineTime = 2.4f;
    /// <summary>How far the line continues behind the button.</summary>
    const float Tucked = 48;

    static readonly Symbol Scroll = Symbol.Of(ink => Icons.Picture(ink, "scroll", 86));
    static readonly TextStyle OnGlass = Styles.Body.Left() with { Color = Look.White }, OnGold = Styles.Body.Left() with { Color = Hex("6a3010") };

    IconButton btnMission = null!;
    PressArea btnLine = null!;
    Label txtNormal = null!;
    Node clearEffect = null!, clearShiny = null!;

    protected override void Build()
    {
        // The round button takes a square on the left and the line gets the rest, but at least one
        // more square. A node of 500 by 120 gives a line of 380.
        float side = Node.Size.Y, width = Math.Max(side, Node.Size.X - side);
        btnLine = Node.Add("ButtonLine").FromTop(side, (side - LineHeight) / 2, width, LineHeight).Add<PressArea>();
        var ground = btnLine.Node.Add("Ground").FromTop(-Tucked, 0, width + Tucked, LineHeight);
        ground.AddSketch(new Glass(Radius));
        clearEffect = Cover(ground, "Clear");
        clearEffect.AddSketch(new Halo(Radius));
        Cover(clearEffect, "Under").AddSketch(new GoldBar(Hex("ffc93c")));
        var above = Cover(clearEffect, "Above");
        above.AddSketch(new GoldBar(Hex("ffe27a")));
        above.DoFade(0, BreathTime).With(Eases.Linear).Swing();
        // The mask cuts the shine off at the rounded ends, also while it waits outside the line.
        var window = Cover(clearEffect, "Window");
        window.Mask = new(Radius);
        clearShiny = window.Add("Shine");
        clearShiny.AddSketch(new Shine());
        clearEffect.Active = false;
        txtNormal = btnLine.Node.Add("Text").FromTop(20, 0, width - 40, LineHeight).Add<Label>();
        // Added last, so that it covers the tucked end of the line.
        btnMission = Node.Add("ButtonMission").FromTop(0, 0, side, side).Add<IconButton>();
    }

    /// <summary>
    /// Copies the parent's size once, so the parent must already have its final size.
    /// </summary>
    static Node Cover(Node parent, string name) => parent.Add(name).FromTop(0, 0, parent.Size.X, parent.Size.Y);

    void ApplyStyle()
    {
        // Reads missionType, so Setup has to store the type first.
        bool isWeek = missionType == MissionType.Week;
        btnMission.Tint = Hex(isWeek ? "58b8a8" : "ffb43c");
        btnMission.Symbol = isWeek ? new CalendarLeaf(7) : Scroll;
    }

    /// <summary>Shows or hides the shine on the line. It moves twice as far as the line is long, which makes a pause before it returns.</summary>
    void EnableMissionCompleteEffect(bool enabled)
    {
        // Set before the early return, because the effect starts inactive and a first call with
        // false would otherwise leave the text without its style.
        txtNormal.Style = enabled ? OnGold : OnGlass;
        if (enabled == clearEffect.Active) return;
        clearEffect.Active = enabled;
        Host.Tweens.Kill(clearShiny);
        // Puts the shine back just outside the left end, since the killed tween may have left it
        // anywhere.
        clearShiny.FromTop(-ShineWidth, 0, ShineWidth, LineHeight);
        // With a ground of 428 it travels 856 in 2.4 seconds. It has left the line after 608,
        // about 1.7 seconds, and the rest is the pause.
        if (enabled) clearShiny.DoMoveBy(new(2 * clearEffect.Size.X, 0), ShineTime).With(Eases.Linear).Repeat();
    }

    sealed record GoldBar(SKColor Color) : Drawing
    {
        public override float Margin => 6;

        public override void Draw(SKCanvas canvas, float width, float height)
        {
            var ink = new Ink(canvas);
            var bar = Box(0, 0, width, height, Radius);
            // The stroke comes first and the fill hides its inner half, which leaves 4.5 outside
            // the bar, within the margin of 6.
            ink.Stroke(bar, Line, 9);
            ink.Fill(bar, Down(bar.Bounds, Light(Color), Color, Mix(Color, Look.Primary, .7f)));
            ink.Inside(bar, () => ink.Fill(Box(0, 4, width, 30, 15), Look.White.WithAlpha(80)));
        }
    }

    sealed record Shine : Drawing
    {
        /// <summary>
        /// Two slanted bands, a broad and a narrow one, reach from 0 to 172 and so fit into
        /// ShineWidth.
        /// </summary>
        public override void Draw(SKCanvas canvas, float width, float height) =>
            new Ink(canvas).Fill(Path($"M44,0 L124,0 L80,{height} L0,{height}Z M148,0 L172,0 L128,{height} L104,{height}Z"), Look.White.WithAlpha(140));
    }
}
