/*
 * Draws a treasure chest from vector shapes and moves it according to a mission state. Build
 * places a turning light behind a square box, and Show changes the drawing, pose and tweens of
 * both when the state differs from the last one. The nested record only paints the state it was
 * given, so all movement belongs to the box's node.
 */
using Art;
using static Art.Ink;

namespace Game.Mission;

/// <summary>
/// A chest in the size of its node. It is dim while points are missing, shines and rocks when it can be opened, and stays open afterwards.
/// </summary>
sealed class Chest : Component
{
    const float ReadyScale = 1.14f, Tilt = 4;

    Node light = null!;
    Sketch box = null!;
    /// <summary>
    /// Null until the first Show, so that call always draws but skips the punch.
    /// </summary>
    MissionState? shown;

    protected override void Build()
    {
        float side = Node.Size.X;
        light = Node.Add("Light").At(side / 2, side / 2, side * 2, side * 2);
        light.AddSketch(new Glow(Hex("ffe27a")));
        // The light is twice as wide as the box, so its own middle is at side, side. With a side
        // of 124 it is 248 wide and the rays sit at 124, 124.
        light.Add("Rays").At(side, side, side * 2, side * 2).AddSketch(new Sunburst(Hex("fff3b0").WithAlpha(130), 10));
        light.DoTurn(-360, 24).With(Eases.Linear).Repeat();
        box = Node.Add("Box").At(side / 2, side / 2, side, side).AddSketch();
    }

    public void Show(MissionState state)
    {
        // Owners call this on every refresh, and going on with an equal state would restart the
        // rocking.
        if (state == shown) return;
        bool isReady = state == MissionState.Complete;
        light.Active = isReady;
        box.Drawing = new Trunk(state);
        // The old swing has to end first, or it would keep turning a chest that should now stand
        // still.
        Host.Tweens.Kill(box.Node);
        box.Node.Scale = new(isReady ? ReadyScale : 1);
        // Starts at one end of the swing, so the chest rocks evenly from -4 to 4.
        box.Node.Turn = isReady ? -Tilt : 0;
        if (isReady) box.Node.DoTurn(Tilt, .45).With(Eases.InOutSine).Swing();
        if (shown is not null) box.Node.DoPunchScale(.25f, .4, swings: 4);
        shown = state;
    }

    sealed record Trunk(MissionState State) : Symbol
    {
        public override float Margin => 12;

        public override void Paint(Ink ink) => ink.At(0, 5, () =>
        {
            var (wood, band) = State == MissionState.Open ? (Hex("c08a62"), Hex("d8c39a")) : (Hex("e8863c"), Hex("ffd24a"));
            if (State == MissionState.Taken)
            {
                // The raised lid and the dark inside come before the body, which then covers their
                // lower edges.
                ink.Shape(Path("M-46,-6 L-40,-50 C-20,-60 20,-60 40,-50 L46,-6Z"), Dark(wood, .5f), Look.Outline, 6);
                ink.Shape(Path("M-40,-6 L-36,-36 L36,-36 L40,-6Z"), Hex("6a3f4a"), 3.5f, 0, 0);
            }
            Banded(Box(-46, -8, 92, 50, 10), wood);
            if (State != MissionState.Taken) Banded(Path("M-50,-4 L-50,-14 C-46,-50 46,-50 50,-14 L50,-4Z"), Light(wood, .5f));
            ink.Shape(Box(-11, -14, 22, 26, 7), band, 3.5f, 3);
            ink.Fill(Oval(0, -1, 4, 5), Line);

            void Banded(SKPath form, SKColor color)
            {
                ink.Shape(form, color, Look.Outline, 7);
                // The strap runs from -60 to 60, taller than either form, and is cut off at the
                // form's outline.
                ink.Inside(form, () => ink.Mirrored(() =>
                {
                    var strap = Box(21, -60, 12, 120, 0);
                    ink.Fill(strap, band);
                    ink.Stroke(strap, Line, 3);
                }));
            }
        }, .86f);
    }
}
