using Game.Battle.Effects;
using Game.Battle.Views;
using Game.InGame.Battle;
using Tavix;
using Tavix.Engine;
using Tavix.StateMachine;
using VoiceType = Game.Master.Core.CharacterTableRecord.VoiceType;

namespace Game.Battle.Playback;

/// <summary>Special pieces go off, level by level: each sets off the next.</summary>
public sealed class Special : IState<CoreGameController>
{
    const double TrailTime = .2, BombTime = .5;

    public override void Begin(CoreGameController owner)
    {
        var levels = owner.Steps.Peek().Matched.SpecialErased.GroupBy(special => special.Level).OrderBy(level => level.Key);
        Async.Waterflow(() => owner.Playback.ChangeState(PlaybackState.Erased), [.. levels.Select(level => (Action<Action>)(end => Explode(owner, [.. level], end)))]);
    }

    static void Explode(CoreGameController owner, SpecialErasedPiece[] all, Action end)
    {
        foreach (var (_, trigger, _) in all) owner.VfxBehaviorManager.Play(VfxKey.Explosion(trigger.Type, trigger.Color), PlaceOf(owner, trigger));
        Async.Parallel(end, done => Blast(owner, all.Where(special => special.Trigger.Type == PieceType.Blast), done),
            done => Bomb(owner, all.Any(special => special.Trigger.Type == PieceType.Bomb), done));
    }

    static void Blast(CoreGameController owner, IEnumerable<SpecialErasedPiece> blasts, Action end)
    {
        var shots = blasts.SelectMany(blast => blast.Pieces, (blast, piece) => (blast.Trigger, Piece: piece)).ToArray();
        if (shots.Length > 0) owner.PlaySE("block_piece_a");
        Async.Parallel(end, [.. shots.Select(shot => (Action<Action>)(arrived =>
            owner.VfxBehaviorManager.Shoot(VfxKey.BlastTrail(shot.Trigger.Color), PlaceOf(owner, shot.Trigger), PlaceOf(owner, shot.Piece), TrailTime, arrived)))]);
    }

    /// <summary>A bomb takes its time whatever the speed of the battle.</summary>
    static void Bomb(CoreGameController owner, bool isThere, Action end)
    {
        if (!isThere)
        {
            end();
            return;
        }
        owner.PlaySE("block_piece_b");
        owner.Board.Node.DoShake(9, .35).InRealTime();
        owner.Node.DoSequence().Interval(BombTime).Call(end).InRealTime();
    }

    static System.Numerics.Vector2 PlaceOf(CoreGameController owner, BattlePiece piece) => owner.Board.GetCellCenterWorld(BoardView.CellOf(piece));
}
