/*
 * Creates a view for each special piece that the step's matches produced, and moves on to
 * SortAndRespawn once all have drawn attention to themselves, so that they are there before the
 * gaps close.
 */
using Game.InGame.Battle;
using Tavix.StateMachine;

namespace Game.Battle.Playback;

/// <summary>Shows the special pieces that long lines leave behind.</summary>
public sealed class RespawnSpawned : IState<CoreGameController>
{
    public override void Begin(CoreGameController owner)
    {
        var lines = owner.Steps.Peek().Matched.MatchingErased;
        var spawned = lines.SelectMany(line => line).Where(entry => entry.SpawnedPiece != PieceType.Normal).ToList();
        if (spawned.Count > 0) owner.PlaySE("block_superpiece_appear");
        var done = Async.Passive(() => owner.Playback.ChangeState(PlaybackState.SortAndRespawn), spawned.Count);
        // The copy keeps the cell of the erased piece and changes only its type.
        foreach (var entry in spawned) owner.Board.CreatePiece(entry.Piece with { Type = entry.SpawnedPiece }).Attention(done);
    }
}
