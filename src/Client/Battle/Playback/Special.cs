/*
 * Plays the special pieces of the current step in the order of their levels. PlayNext takes one
 * level from the queue, starts all its specials together, and is called again when the last of
 * them has finished. An empty queue leads to Erased, at once if the step has no specials.
 */
using Game.Battle.Effects;
using Game.Battle.Views;
using Game.InGame.Battle;
using Tavix.StateMachine;

namespace Game.Battle.Playback;

/// <summary>
/// Sets off the special pieces level by level, as each can trigger others. The pieces that they hit light up, and stay until they are erased.
/// </summary>
public sealed class Special : IState<CoreGameController>
{
    const float TrailTime = .2f, BombTime = .5f;

    public override void Begin(CoreGameController owner)
    {
        var levels = owner.Steps.Peek().Matched.SpecialErased.GroupBy(special => special.Level).OrderBy(level => level.Key);
        PlayNext(owner, new(levels));
    }

    static void PlayNext(CoreGameController owner, Queue<IEnumerable<SpecialErasedPiece>> levels)
    {
        if (!levels.TryDequeue(out var level))
        {
            owner.Playback.ChangeState(PlaybackState.Erased);
            return;
        }
        // A level lasts as long as its slowest special, so one with a bomb takes at least the
        // bomb's half second.
        var done = Async.Passive(() => PlayNext(owner, levels), level.Count());
        foreach (var special in level)
        {
            var trigger = ViewOf(owner, special.Trigger);
            owner.VfxBehaviorManager.Play(VfxKey.Explosion(special.Trigger.Type, trigger.Color), trigger.Node.CanvasPosition);
            trigger.Charge();
            // Any trigger type other than Blast is played as a bomb.
            if (special.Trigger.Type == PieceType.Blast) Blast(owner, special, done);
            else Bomb(owner, special, done);
        }
    }

    static void Blast(CoreGameController owner, SpecialErasedPiece blast, Action end)
    {
        owner.PlaySE("block_piece_a");
        var from = ViewOf(owner, blast.Trigger).Node.CanvasPosition;
        var arrived = Async.Passive(end, blast.Pieces.Count);
        foreach (var piece in blast.Pieces)
        {
            var target = ViewOf(owner, piece);
            // Each piece lights up when its own trail reaches it, while a bomb lights all of its
            // pieces at once.
            owner.VfxBehaviorManager.Shoot(VfxKey.BlastTrail(blast.Trigger.Color), new(from, target.Node.CanvasPosition, TrailTime)).OnMoved(() =>
            {
                target.Charge();
                arrived();
            });
        }
    }

    /// <summary>Plays a bomb. Its duration does not depend on the speed of the battle.</summary>
    static void Bomb(CoreGameController owner, SpecialErasedPiece bomb, Action end)
    {
        owner.PlaySE("block_piece_b");
        owner.Board.Shake();
        foreach (var piece in bomb.Pieces) ViewOf(owner, piece).Charge();
        owner.Node.DoSequence().Interval(BombTime).Call(end).InRealTime();
    }

    /// <summary>
    /// The lookup throws if the cell has no view, so triggers and hit pieces must keep their views
    /// until all levels have been played.
    /// </summary>
    static DisplayPiece ViewOf(CoreGameController owner, BattlePiece piece) => owner.Board.Piecies[piece.GetGridPosition()];
}
