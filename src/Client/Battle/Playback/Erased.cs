using Game.Battle.Effects;
using Game.Battle.Views;
using Game.InGame.Battle;
using Tavix;
using Tavix.Engine;
using Tavix.StateMachine;
using VoiceType = Game.Master.Core.CharacterTableRecord.VoiceType;

namespace Game.Battle.Playback;

/// <summary>All matched pieces burst.</summary>
public sealed class Erased : IState<CoreGameController>
{
    const double EraseTime = .3;

    DisplayHero? speaker;

    public override void Begin(CoreGameController owner)
    {
        var step = owner.Steps.Peek();
        int combo = owner.CurrentBattleResult.MatchAndBoard.Count - owner.Steps.Count + 1;
        Speak(owner, combo);
        float ratio = owner.ComboCoefficient / (float)BattleUtility.Magnificiant * (combo - 1) + 1;
        if (ratio > 1) owner.ShowCombo(combo, ratio);
        else if (step.Matched.MatchingErased.Count > 0) owner.PlaySE($"block_piece_{Math.Clamp(step.Matched.MatchingErased.Max(line => line.Count), 3, 5)}match");

        var erased = step.Matched.GetAllErased();
        var done = Async.Passive(() => owner.Playback.ChangeState(PlaybackState.PieceAttack), erased.Count);
        foreach (var piece in erased)
        {
            owner.Board.Piecies.Remove(BoardView.CellOf(piece), out var view);
            owner.VfxBehaviorManager.Play(VfxKey.Match(view!.Color), view.Node.CanvasPosition);
            view.DoErase(() =>
            {
                view.Node.Destroy();
                done();
            }, EraseTime);
        }
    }

    /// <summary>Long combos make a hero cheer, always the same one.</summary>
    void Speak(CoreGameController owner, int combo)
    {
        if (combo == 3) speaker = owner.RandomHero(aliveOnly: true);
        if (combo is 3 or 5 or 7) speaker?.Speak(combo switch { 3 => VoiceType.Attack1, 5 => VoiceType.Attack2, _ => VoiceType.Attack3 });
    }
}
