/*
 * Draws an animated loading sign around its node's origin. Build creates the ring, the figure and
 * the pieces once; OnFrame then only moves the pieces, computing their places from the real-time
 * clock, so no animation state is kept between frames.
 */
using System.Numerics;
using Art;
using Game.Asset;
using SkiaSharp;
using Tavix.Asset;
using Tavix.Engine;
using Tavix.Widgets;
using static Art.Ink;

namespace Tavix.Dialog;

/// <summary>The loading sign: a hero runs on the spot while the five pieces move in a circle.</summary>
public sealed class LoadingSign : Component
{
    /// <summary>
    /// Radius is shared by the drawn ring and the path of the pieces, which keeps them on its line.
    /// Turn is the seconds per revolution.
    /// </summary>
    const float Radius = 206, Turn = 1.6f;
    const int Momo = 10025;

    readonly Node[] pieces = new Node[5];

    protected override void Build()
    {
        Node.Add("Ring").FromTop(-300, -300, 600, 600).AddSketch(new Ring());
        var momo = Node.Add("Hero").FromTop(0, 100, 0, 0).Add<FigureView>();
        momo.Node.Scale = new(.8f);
        momo.Show(AssetAddress.CharacterModel(Momo), "win");
        for (int i = 0; i < pieces.Length; i++)
        {
            pieces[i] = Node.Add("Piece").FromTop(-60, -60, 120, 120);
            // Each piece is smaller than the one before: 1.02, .92, .82, .72 and .62.
            pieces[i].Scale = new(1.02f - .1f * i);
            pieces[i].AddSketch(new Piece(i));
        }
        // Places the pieces at once; until a first frame ran they would all lie at the centre.
        OnFrame();
    }

    protected override void OnFrame()
    {
        float turned = (float)Host.RealTime.Now.TotalSeconds / Turn;
        for (int i = 0; i < pieces.Length; i++)
        {
            // SinCos returns the sine first, hence (y, x). The angle is counted in turns: pieces
            // are 1/5 turn (72 degrees) apart, and .8 seconds add half a turn.
            var (y, x) = MathF.SinCos((turned + i / 5f - .15f) * MathF.Tau);
            pieces[i].Position = new Vector2(x, -y) * Radius;
        }
    }

    sealed record Ring : Drawing
    {
        public override void Draw(SKCanvas canvas, float width, float height)
        {
            var ink = new Ink(canvas);
            // Moves the origin to the middle of the node, so the shapes below are given relative
            // to the sign's centre.
            canvas.Translate(width / 2, height / 2);
            ink.Glow(0, 0, 300, Hex("8a6fe0").WithAlpha(120), add: false);
            ink.Stroke(Oval(0, 0, Radius, Radius), Hex("8a6fe0").WithAlpha(90), 6);
            ink.Fill(Oval(0, 100, 62, 12), SKColors.Black.WithAlpha(110));
        }
    }

    sealed record Piece(int Color) : Drawing
    {
        public override void Draw(SKCanvas canvas, float width, float height)
        {
            canvas.Translate(width / 2, height / 2);
            Pieces.Draw(new Ink(canvas), Color, Pieces.Kind.Normal);
        }
    }
}
