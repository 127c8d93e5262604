/*
 * Drives the cycle of a battle: the opening, the player's turn and the handling of cascade steps.
 * BeginPlayback sends a waiting step to Special, and the states after it lead to EndPlayback,
 * which removes the step. That repeats until no step is left; then Buff follows. With no steps
 * waiting, BeginPlayback chooses between shuffle, result, next wave and Idle.
 */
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
        // Places in the team can be empty, and get no view.
        foreach (var hero in owner.Combat.Heroes)
            if (hero is not null) owner.CreateHero(hero);
        var done = Async.Passive(() => owner.Playback.ChangeState(PlaybackState.Wave), owner.BattleCore.Board.Pieces.Count);
        foreach (var piece in owner.BattleCore.Board.Pieces)
        {
            var cell = BoardView.CellOf(piece);
            // With a width of 7, a piece in the middle column 3 starts 2 rows below its place and
            // one in column 0 starts 8 below. All take .2 seconds, so the outer ones move faster.
            int way = 2 * (Math.Abs(piece.PosX - BattleUtility.Width / 2) + 1);
            owner.Board.CreatePiece(piece).DOMove(BoardView.PlaceOf(cell with { Y = cell.Y - way }), BoardView.PlaceOf(cell), done, .2);
        }
    }

    public override void End(CoreGameController owner) => owner.RandomHero(aliveOnly: true)?.Speak(VoiceType.BattleStart);
}

/// <summary>The player's turn. The automatic mode acts for him; if he does nothing, a move is shown to him.</summary>
public sealed class Idle : IState<CoreGameController>
{
    const float AutoWaitTime = .5f, DurationForViability = 3;

    (Cell First, Cell Second)? viability;
    /// <summary>
    /// Seconds since the turn began, or since the last automatic action or hint.
    /// </summary>
    float currentTime;

    public override void Begin(CoreGameController owner)
    {
        owner.BlockInput = false;
        currentTime = 0;
        // Looked up once for the turn, as the hint and the automatic swap both use it. It is null
        // if no swap is possible.
        viability = owner.Board.CheckViability();
        foreach (DisplayChara view in (IEnumerable<DisplayChara>)[.. owner.EnemyDict.Values, .. owner.HeroDict.Values])
        {
            view.Report();
            view.Check();
        }
        owner.SetPiecesAtkUp(show: false);
        owner.ShowTargets();
    }

    public override void Update(CoreGameController owner, float deltaTime)
    {
        currentTime += deltaTime;
        if (owner.BlockInput) return; // a swap is on its way
        if (owner.IsAuto)
        {
            if (currentTime <= AutoWaitTime) return;
            // Starting again from zero leaves another half second before the next attempt if this
            // one had no effect. The hint below repeats every three seconds in the same way.
            currentTime = 0;
            Act(owner);
        }
        else if (currentTime > DurationForViability && viability is var (first, second))
        {
            currentTime = 0;
            owner.Board.Piecies[first].Attention();
            owner.Board.Piecies[second].Attention();
        }
    }

    void Act(CoreGameController owner)
    {
        // Skills come first, then special pieces, then the known swap. A tap that returns false
        // was not accepted, and the next candidate is tried.
        foreach (var hero in owner.HeroDict.Values)
            if (owner.Combat.CanUseSkill(hero.Chara) && owner.TapHero(hero.Chara.Index)) return;
        foreach (var piece in owner.BattleCore.Board.Pieces)
            if (piece.IsSpecial && owner.TapPiece(BoardView.CellOf(piece))) return;
        // BeginPlayback lets a board without a swap through only if it holds a special piece, so a
        // tap must have been accepted above, or this throws.
        if (viability is var (first, second)) owner.SwapPiece(first, second);
        else throw new InvalidOperationException("The board has no move, and was not shuffled.");
    }

    /// <summary>
    /// Input stays blocked until the next Idle begins.
    /// </summary>
    public override void End(CoreGameController owner) => owner.BlockInput = true;
}

/// <summary>Looks at what is still to be shown, and when there is nothing, at how the battle stands.</summary>
public sealed class BeginPlayback : IState<CoreGameController>
{
    public override void Begin(CoreGameController owner) => owner.Playback.ChangeState(Next(owner));

    static PlaybackState Next(CoreGameController owner)
    {
        if (owner.Steps.Count > 0) return PlaybackState.Special;
        // A special piece can be set off without a swap, so it keeps the board playable. Shuffle
        // returns to BeginPlayback, which then looks at the result.
        if (owner.Board.CheckViability() is null && owner.Board.Piecies.Values.All(piece => piece.Type == PieceType.Normal)) return PlaybackState.Shuffle;
        return owner.CurrentBattleResult switch
        {
            { GameSet: not 0 } => PlaybackState.Result,
            { IsWaveSet: true } => PlaybackState.Wave,
            _ => PlaybackState.Idle,
        };
    }
}

/// <summary>One step of the cascade is over: the board is shown as it is, and the next step or the end of the turn follows.</summary>
public sealed class EndPlayback : IState<CoreGameController>
{
    public override void Begin(CoreGameController owner)
    {
        // The other states only peek at the step; it leaves the queue here, once its animations
        // are over.
        owner.Board.Synchronise(owner.Steps.Dequeue().NewBoard);
        if (owner.Steps.Count > 0)
        {
            owner.Playback.ChangeState(PlaybackState.BeginPlayback);
            return;
        }
        // EnemyMpRecover needs an entry for every displayed enemy.
        foreach (var (index, enemy) in owner.EnemyDict) enemy.ChangeMana(owner.CurrentBattleResult.EnemyMpRecover[index]);
        owner.Playback.ChangeState(PlaybackState.Buff);
    }
}
