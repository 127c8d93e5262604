/*
 * Shows a piece as a picture with an optional glow, and offers the motions from which the board's
 * animations are put together. Show picks the picture and glow from colour and type. The motions
 * act on the whole node, while selection scales only the picture inside it, so the two scales
 * multiply and do not overwrite each other. Each motion takes an optional callback that runs when
 * it completes.
 */
using System.Numerics;
using Game.Battle.Effects;
using Game.InGame.Battle;
using Tavix.Asset;
using Tavix.Engine;

namespace Game.Battle.Views;

/// <summary>A piece as the player sees it, on the board or on its way to an enemy.</summary>
public sealed class DisplayPiece : Component
{
    const float NormalSize = 192, SpecialSize = 164, SelectedScale = 1.14f, AttentionStrength = .22f, AttentionTime = .5f;

    Picture picture = null!;
    EffectView glow = null!;

    public PieceColor Color { get; private set; }
    public PieceType Type { get; private set; }

    /// <summary>
    /// The numeric values of both enums are part of the asset name: colour 2 with type 1 gives
    /// core_piece_2_1. Renumbering either enum would point to other pictures.
    /// </summary>
    public static string GetAssetKey(PieceColor color, PieceType type) => $"UI/Core/core_piece_{(int)color}_{(int)type}";

    /// <summary>The finger is on it, or the next tap will swap it.</summary>
    public bool IsSelected { set => picture.Node.DoScale(value ? SelectedScale : 1, .08); }

    protected override void Build()
    {
        glow = Node.Add("Glow").Add<EffectView>();
        picture = Node.Add("Picture").Add<Picture>();
    }

    public void Show(PieceColor color, PieceType type, VfxBehaviorManager effects)
    {
        // An unchanged piece keeps its picture and its running glow.
        if ((color, type) == (Color, Type)) return;
        (Color, Type) = (color, type);
        picture.Node.Size = new(type == PieceType.Normal ? NormalSize : SpecialSize);
        picture.Show(GetAssetKey(color, type));
        glow.Effect = type switch
        {
            PieceType.Bomb => effects.Find(VfxKey.BombIdle(color)),
            PieceType.Blast => effects.Find(VfxKey.BlastIdle(color)),
            _ => null,
        };
    }

    /// <summary>
    /// Starts from wherever the piece is now and gathers speed; the overload below first jumps to a
    /// given start.
    /// </summary>
    public void DOMove(Vector2 to, Action? end, double duration) => Node.DoMove(to, duration).With(Eases.InSine).OnComplete(() => end?.Invoke());

    public void DOMove(Vector2 from, Vector2 to, Action? end, double duration)
    {
        Node.Position = from;
        Node.DoMove(to, duration).OnComplete(() => end?.Invoke());
    }

    public void DoFadeout(Action? end, double duration) => Node.DoFade(0, duration).With(Eases.InQuart).OnComplete(() => end?.Invoke());

    public void DoAppearance(Action? end, double duration)
    {
        Node.Scale = Vector2.Zero;
        Node.DoScale(1, duration).With(Eases.OutBack).OnComplete(() => end?.Invoke());
    }

    /// <summary>
    /// The node stays at scale 0 afterwards; DoAppearance brings it back to 1.
    /// </summary>
    public void DoErase(Action? end, double duration) => Node.DoScale(0, duration).OnComplete(() => end?.Invoke());

    /// <summary>Shakes it, so that the player looks at it.</summary>
    public void Attention(Action? end = null) => Node.DoShakeScale(AttentionStrength, AttentionTime, 4).OnComplete(() =>
    {
        // Sets the exact size again before the callback, so that whatever follows starts from
        // scale 1.
        Node.Scale = Vector2.One;
        end?.Invoke();
    });
}
