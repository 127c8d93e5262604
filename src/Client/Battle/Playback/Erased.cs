/*
 * Bursts the matched pieces of the current step, with either the combo display or a match sound,
 * and then moves on to PieceAttack. The step is only peeked at, because later states still need
 * it.
 */
using Game.Battle.Effects;
using Game.Battle.Views;
using Game.InGame.Battle;
using Tavix.StateMachine;

namespace Game.Battle.Playback;

/// <summary>Lets all matched pieces burst.</summary>
public sealed class Erased : IState<CoreGameController>
{
    const double EraseTime = .3;

    /// <summary>The hero who began to cheer in this cascade.</summary>
    DisplayHero? hero;

    public override void Begin(CoreGameController owner)
    {
        var matched = owner.Steps.Peek().Matched;
        // Counts from 1, as the current step is still queued: with four steps in the result and
        // two left in the queue, this is combo 3.
        int combo = owner.CurrentBattleResult.MatchAndBoard.Count - owner.Steps.Count + 1;
        Cheer(owner, combo);
        // The first combo always gives 1 and so gets the match sound. With a coefficient of a
        // fifth of Magnificiant, combo 4 gives 1.6.
        float ratio = owner.ComboCoefficient / (float)BattleUtility.Magnificiant * (combo - 1) + 1;
        if (ratio > 1) owner.ShowCombo(combo, ratio);
        else if (matched.MatchingErased.Count > 0) owner.Sounds.PlayMatch(matched.MatchingErased.Max(line => line.Count));

        var erased = matched.GetAllErased();
        // Takes the number of pieces because each calls done once, at the end of its own burst.
        var done = Async.Passive(() => owner.Playback.ChangeState(PlaybackState.PieceAttack), erased.Count);
        foreach (var piece in erased)
        {
            var view = owner.Board.Take(piece.GetGridPosition());
            owner.VfxBehaviorManager.Play(VfxKey.Match(view.Color), view.Node.CanvasPosition);
            view.DoErase(done, EraseTime);
        }
    }

    /// <summary>Makes a hero cheer at a long cascade, louder as it goes on.</summary>
    void Cheer(CoreGameController owner, int combo)
    {
        switch (combo)
        {
            case 3:
                hero = owner.RandomHero(aliveOnly: true);
                hero?.Speak(VoiceType.Attack1);
                break;
            case 5: hero?.Speak(VoiceType.Attack2); break;
            case 7: hero?.Speak(VoiceType.Attack3); break;
        }
    }
}
