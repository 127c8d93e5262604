using Game.Battle.Views;
using Game.InGame.Battle;
using Tavix;
using Tavix.Engine;
using Tavix.StateMachine;
using VoiceType = Game.Master.Core.CharacterTableRecord.VoiceType;

namespace Game.Battle.Playback;

/// <summary>The first pieces slide into their places, the outer ones last.</summary>
public sealed class InitBoard : IState<CoreGameController>
{
    public override void Begin(CoreGameController owner)
    {
        foreach (var hero in owner.Combat.Heroes)
            if (hero is not null) owner.CreateHero(hero);
        var done = Async.Passive(() => owner.Playback.ChangeState(PlaybackState.Wave), owner.BattleCore.Board.Pieces.Count);
        foreach (var piece in owner.BattleCore.Board.Pieces)
        {
            var cell = BoardView.CellOf(piece);
            int way = 2 * (Math.Abs(piece.PosX - BattleUtility.Width / 2) + 1);
            owner.Board.CreatePiece(piece).DOMove(BoardView.PlaceOf(cell with { Y = cell.Y - way }), BoardView.PlaceOf(cell), done, .2);
        }
    }

    public override void End(CoreGameController owner) => owner.RandomHero(aliveOnly: true)?.Speak(VoiceType.BattleStart);
}
