/*
 * Builds the card of a hero once in Build and holds the drawings it is made of. The panel and the
 * emblem stay without a drawing until Set supplies the hero's colour. After that, ShowReady and
 * ShowHp switch the halo, tag, danger and killed layers through Active, and OnFrame pulses their
 * alpha.
 */
using Game.InGame.Battle;
using static Art.Ink;

namespace Game.Battle.Views;

partial class DisplayHero
{
    public const float Width = 192, Height = 204;
    const float Rim = 9, FaceWidth = Width - 2 * Rim, FaceHeight = 124, FaceRadius = 20;

    Sketch panel = null!, emblem = null!;
    Picture icon = null!;
    Node halo = null!, face = null!, danger = null!, killed = null!, readyTag = null!;
    PressArea button = null!;

    protected override void Build()
    {
        halo = Hidden(Node.Add("Halo").FromTop(0, 0, Width, Height), new Halo(28));
        panel = Node.Add("Panel").FromTop(0, 0, Width, Height).AddSketch();
        face = Node.Add("Face").FromTop(Rim, Rim, FaceWidth, FaceHeight);
        face.Mask = new(FaceRadius);
        // The picture is 174 wide and about 233 high, but the face is only 124 high. Starting 50
        // above the face, it relies on the mask to crop it at both ends.
        icon = face.Add("Icon").FromTop(0, -50, FaceWidth, FaceWidth * 220 / 164).Add<Picture>();
        danger = Hidden(Node.Add("Danger").FromTop(Rim, Rim, FaceWidth, FaceHeight), new Danger());
        killed = Hidden(Node.Add("Killed").FromTop(Rim, Rim, FaceWidth, FaceHeight), new Killed());
        emblem = Node.Add("Emblem").At(24, 108, 48, 48).AddSketch();
        HpBar = Node.Add("Hp").FromTop(13, 139, Width - 26, 29).Add<Gauge>();
        MpBar = Node.Add("Mp").FromTop(13, 178, Width - 26, 13).Add<Gauge>();
        MpBar.Color = Look.Mana;
        Buffs = Node.Add("Buffs").FromTop(5, 0, Width - 10, DisplayBuffs.Size).Add<DisplayBuffs>();
        // Gets no position here, because OnFrame places it anew on each frame while the halo or
        // the danger glow is active.
        readyTag = Node.Add("Ready");
        readyTag.Add<ReadyTag>().Text = Localize("Label_battle_skill_ready");
        readyTag.Active = false;
        Target = Node.Add("Target").At(Width / 2, -40).Add<DisplayTarget>();
        button = Node.Add<PressArea>();
    }

    /// <summary>
    /// Layers must start inactive: ShowReady compares the new state with halo.Active and returns
    /// early if they match.
    /// </summary>
    static Node Hidden(Node node, Drawing drawing)
    {
        node.AddSketch(drawing);
        node.Active = false;
        return node;
    }

    sealed class ReadyTag : Plate
    {
        static readonly PlateStyle Orange =
            new(new Gel(Look.Primary, 20, Gel.Out), new(Look.Small, Look.White, Look.Deep(Look.Primary)), 44, 40, MaxWidth: Width);

        protected override PlateStyle Style => Orange;
    }

    sealed record Panel(PieceColor Color, bool IsReady) : Drawing
    {
        public override float Margin => 8;

        public override void Draw(SKCanvas canvas, float width, float height)
        {
            var ink = new Art.Ink(canvas);
            var color = Look.OfAttribute((int)Color);
            ink.Shape(Box(0, 0, width, height, 28), IsReady ? Hex("ffd24a") : Dark(color, .3f), Look.Outline, 6, 3);
            var face = Box(Rim, Rim, FaceWidth, FaceHeight, FaceRadius);
            ink.Stroke(face, Line, 6);
            // Filled after the stroke, so the fill covers whatever part of the line lies inside
            // the face.
            ink.Fill(face, Down(face.Bounds, Light(color, 1.2f), color));
        }
    }

    /// <summary>A red glow from the edges of the portrait inwards.</summary>
    sealed record Danger : Drawing
    {
        public override void Draw(SKCanvas canvas, float width, float height)
        {
            SKColor[] colors = [Look.Alert.WithAlpha(30), Look.Alert.WithAlpha(235)];
            // On a face of 174 by 124 the radius is about 101. The glow starts to strengthen some
            // 40 from the middle, and the corners, about 107 away, are clamped to the strongest
            // red.
            using var red = SKShader.CreateRadialGradient(new(width / 2, height / 2), width * .58f, colors, [.4f, 1], SKShaderTileMode.Clamp);
            new Art.Ink(canvas).Fill(Box(0, 0, width, height, FaceRadius), red);
        }
    }

    sealed record Killed : Drawing
    {
        public override void Draw(SKCanvas canvas, float width, float height)
        {
            var ink = new Art.Ink(canvas);
            ink.Fill(Box(0, 0, width, height, FaceRadius), Look.Glass.WithAlpha(130));
            // The plus is turned by 45 degrees to form a cross.
            ink.At(width / 2, height / 2, () => Art.Things.Plus(ink, Look.Disabled), 1.25f, turn: 45);
        }
    }
}
