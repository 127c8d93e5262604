using Game.InGame.Battle;
using Tavix;
using Tavix.Engine;
using Tavix.StateMachine;
using VoiceType = Game.Master.Core.CharacterTableRecord.VoiceType;

namespace Game.Battle.Playback;

/// <summary>Long lines leave a special piece behind.</summary>
public sealed class RespawnSpawned : IState<CoreGameController>
{
    public override void Begin(CoreGameController owner)
    {
        var spawned = owner.Steps.Peek().Matched.MatchingErased.SelectMany(line => line).Where(entry => entry.SpawnedPiece != PieceType.Normal).ToArray();
        if (spawned.Length > 0) owner.PlaySE("block_superpiece_appear");
        Async.Parallel(() => owner.Playback.ChangeState(PlaybackState.SortAndRespawn),
            [.. spawned.Select(entry => (Action<Action>)owner.Board.CreatePiece(entry.Piece with { Type = entry.SpawnedPiece }).Attention)]);
    }
}
