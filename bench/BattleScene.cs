/*
 * Fills a canvas with a sky, ten animated figures, a grid of 35 pieces and 24 effects. Build
 * creates all nodes once and keeps the pieces and effects in lists, and OnFrame then moves the
 * pieces and restarts effects that have ended, so the load stays up however long the scene runs.
 */
using Art;
using SkiaSharp;
using Tavix.Engine;
using Canvas = Tavix.Engine.Canvas;
using Sky = Tavix.Widgets.Sky;

namespace Bench;

/// <summary>A battle at its fullest: 35 pieces that fall, 5 monsters and 5 heroes in motion, and effects with about 600 particles at any time.</summary>
sealed class BattleScene : Component
{
    const int Effects = 24;

    static readonly string[] Shown = ["blast", "bomb", "hit", "strike", "cast", "wave", "heal", "match"];

    readonly List<Node> pieces = [];
    readonly List<EffectView> effects = [];

    protected override void Build()
    {
        Node.Add("Sky").CoverCanvas().Add<Sketch>().Drawing = new Sky(Ink.Hex("4a6fb4"), Ink.Hex("c4e9fb"));
        // Indices 0 to 4 are heroes and 5 to 9 are monsters, each five spread from x 120 to 960.
        for (int i = 0; i < 10; i++)
        {
            bool isHero = i < 5;
            var figure = Node.Add("Figure").FromTop(120 + i % 5 * 210, isHero ? 1860 : 700, 0, 0).Add<FigureView>();
            figure.Figure = isHero ? Baking.Bake(Roster.Heroes[i]) : Baking.Bake(Monsters.All[i * 3 % Monsters.All.Length]);
            figure.Play(i % 2 == 0 ? "attack" : "idle", true);
        }
        for (int i = 0; i < 35; i++)
        {
            pieces.Add(Node.Add("Piece").FromTop(70 + i % 7 * 136, 850 + i / 7 * 136, 124, 124));
            // The colour index steps by 2 modulo 5 along a row and by 4 down a column, so
            // neighbours differ.
            pieces[i].Add<Sketch>().Drawing = new Piece(i * 7 % 5);
        }
        for (int i = 0; i < Effects; i++)
        {
            var effect = Node.Add("Effect").Add<EffectView>();
            effect.Effect = Baking.Bake(Art.Effects.Of(Shown[i % Shown.Length]), i % 5);
            effects.Add(effect);
        }
    }

    protected override void OnFrame()
    {
        float time = (float)Host.Time.Now.TotalSeconds;
        // The base point is the centre of the rectangle given in Build: 70 + 62 = 132 and 850 + 62
        // = 912. Adding i to the phase keeps the pieces from bobbing in step.
        for (int i = 0; i < pieces.Count; i++) pieces[i].At(132 + i % 7 * 136, 912 + i / 7 * 136 + 8 * MathF.Sin(time * 4 + i));
        for (int i = 0; i < effects.Count; i++)
        {
            if (effects[i].IsPlaying) continue;
            // The place depends only on the index, so runs are repeatable: effect 3 is at 411,
            // 1133.
            effects[i].Node.At(100 + i * 397 % 880, 500 + i * 211 % 1000);
            effects[i].Play();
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
