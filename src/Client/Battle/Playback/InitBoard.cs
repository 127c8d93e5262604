using Game.Battle.Views;
using Game.InGame.Battle;
using Tavix.StateMachine;

namespace Game.Battle.Playback;

/// <summary>Lets the first pieces slide into their places, with the outer ones coming from furthest away, and the team line up.</summary>
public sealed class InitBoard : IState<CoreGameController>
{
    const double MoveTime = .2;

    public override void Begin(CoreGameController owner)
    {
        var pieces = owner.BattleCore.Board.Pieces;
        // A battle that was interrupted may have been won already.
        var done = Async.Passive(() => owner.Playback.ChangeState(owner.IsWon ? PlaybackState.Result : PlaybackState.Wave), pieces.Count);
        foreach (var piece in pieces)
        {
            var cell = piece.GetGridPosition();
            int rowsAway = 2 * (Math.Abs(cell.X - BattleUtility.Width / 2) + 1);
            var from = BoardView.PlaceOf(cell with { Y = cell.Y - rowsAway });
            owner.Board.CreatePiece(piece).DOMove(from, BoardView.PlaceOf(cell), done, MoveTime);
        }
        foreach (var hero in owner.Combat.Heroes.OfType<BattleHero>()) owner.CreateHero(hero);
    }

    public override void End(CoreGameController owner) => owner.RandomHero(aliveOnly: true)?.Speak(VoiceType.BattleStart);
}
