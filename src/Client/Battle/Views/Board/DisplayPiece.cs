using Game.Battle.Effects;
using Game.InGame.Battle;

namespace Game.Battle.Views;

/// <summary>
/// A piece as the player sees it, on the board or on its way to an enemy. The playback moves its node; reactions to the finger move only the picture
/// on it.
/// </summary>
public sealed class DisplayPiece : Component
{
    const float NormalSize = 192, SpecialSize = 170;
    const float HeldScale = 1.16f, MaxLean = 26, FlyingScale = .75f, Tremble = 6;
    const float AttentionStrength = .3f, AttentionTime = .5f;

    Picture picture = null!;
    EffectView? glow;

    public PieceColor Color { get; private set; }
    public PieceType Type { get; private set; }

    public static string GetAssetKey(PieceColor color, PieceType type) => $"UI/Core/core_piece_{(int)color}_{(int)type}";

    protected override void Build() => picture = Node.Add("Picture").Add<Picture>();

    public void Show(PieceColor color, PieceType type, VfxBehaviorManager effects)
    {
        if (color == Color && type == Type) return;
        Color = color;
        Type = type;
        picture.Node.Size = new(type == PieceType.Normal ? NormalSize : SpecialSize);
        picture.Show(GetAssetKey(color, type));
        if (type != PieceType.Normal) glow ??= Node.Add<EffectView>();
        glow?.Effect = type == PieceType.Normal ? null : effects.Find(VfxKey.PieceIdle(type, color));
    }

    /// <summary>Raises the piece when a finger touches it.</summary>
    public void Lift()
    {
        Node.MoveLast();
        Host.Tweens.Kill(picture.Node);
        picture.Node.Scale = new(HeldScale);
    }

    /// <summary>Moves the picture a little with the finger, along the row or the column.</summary>
    public void Lean(Vector2 drag)
    {
        var way = Math.Abs(drag.X) > Math.Abs(drag.Y) ? drag with { Y = 0 } : drag with { X = 0 };
        picture.Node.Position = Vector2.Clamp(way / 2, new(-MaxLean), new(MaxLean));
    }

    public void LetGo()
    {
        picture.Node.DoScale(1, .12);
        picture.Node.DoMove(default, .12);
    }

    public void DOMove(Vector2 to, Action end, double duration) => Node.DoMove(to, duration).With(Eases.InSine).OnComplete(end);

    public void DOMove(Vector2 from, Vector2 to, Action end, double duration)
    {
        Node.Position = from;
        Node.DoMove(to, duration).OnComplete(end);
    }

    /// <summary>Moves up the column and bounces against the piece above.</summary>
    public void Settle(Vector2 to, Action end, double duration) => DOMove(to, () =>
    {
        picture.Node.Scale = new(1.12f, .86f);
        picture.Node.DoScale(1, .16).With(Eases.OutBack);
        end();
    }, duration);

    /// <summary>
    /// Flies up to a point of the canvas with a trail, and disappears there. It turns towards the point only near the end. The picture is neither
    /// rotated nor scaled, which makes it many times faster to draw.
    /// </summary>
    public void Fly(Vector2 to, double duration, VfxBehaviorManager effects, Action end)
    {
        var from = Node.CanvasPosition;
        var vfxRoot = Node.Add("VfxRoot");
        effects.Track(VfxKey.AttackTrail(Color), vfxRoot);
        picture.Node.Size *= FlyingScale;
        picture.DoTint(SKColors.White.WithAlpha(0), duration).With(Eases.InQuart);
        glow?.DoTint(SKColors.White.WithAlpha(0), duration).With(Eases.InQuart);
        Host.Tweens.Start(Node, duration, Show).With(Eases.InSine).OnComplete(() => Vanish(end));

        void Show(float done)
        {
            var way = to - from;
            Node.CanvasPosition = from + new Vector2(way.X * done * done, way.Y * done);
            vfxRoot.Turn = VfxBehavior.TurnAlong(new(2 * way.X * done, way.Y));
        }
    }

    public void DoAppearance(Action end, double duration) => Node.DoPop(from: 0, duration).OnComplete(end);

    /// <summary>Grows, lights up and shrinks to nothing.</summary>
    public void DoErase(Action end, double duration)
    {
        Flash(.75f, .2f, duration);
        Node.DoScale(0, duration).With(Eases.InBack).OnComplete(() => Vanish(end));
    }

    /// <summary>Lights up and trembles until it is erased, because a special piece has hit it.</summary>
    public void Charge()
    {
        glow?.Effect = null;
        Flash(1, .35f, .25);
        picture.Node.Position = new(-Tremble, 0);
        picture.Node.DoMove(new(Tremble, 0), .05).With(Eases.Linear).Swing();
    }

    /// <summary>Shakes the piece to draw the player's attention.</summary>
    public void Attention(Action? end = null)
    {
        Flash(.6f, 0, AttentionTime);
        Node.DoShakeScale(AttentionStrength, AttentionTime, swings: 4).OnComplete(() => end?.Invoke());
    }

    void Flash(float from, float to, double seconds) => Host.Tweens.Start(picture, from, to, seconds, flash => picture.Flash = flash).As("flash");

    void Vanish(Action end)
    {
        Node.Destroy();
        end();
    }
}
