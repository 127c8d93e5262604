/*
 * Updates the item's counter, plays its effects and reactions one after another, then shows the
 * numbers and any attack bonus of the pieces.
 */
using Game.InGame.Battle;

namespace Game.Battle.Playback;

/// <summary>Shows an item's effect. If the item replaces the board, that follows.</summary>
public sealed class UseBattleItem : EffectState
{
    public override void Begin(CoreGameController owner)
    {
        var result = owner.CurrentBattleResult.ItemResult!;
        var item = result.Info;
        owner.ItemDict[item.Index].ShowCount(item.ItemCount);
        // The count is shown first, because the last use takes the item out of ItemDict and it can
        // no longer be looked up there.
        if (item.ItemCount < 1) owner.ItemDict.Remove(item.Index);
        Async.Waterflow(() => owner.Playback.ChangeState(result.IsShuffle ? PlaybackState.Shuffle : PlaybackState.BeginPlayback),
            end => owner.SkillVfx.Play(result, isStart: true, end),
            end => owner.SkillVfx.Play(result, isStart: false, end),
            end => owner.SkillVfx.PlayReactions(result, end),
            end => ShowOutcome(owner, result, end));
    }

    static void ShowOutcome(CoreGameController owner, BattleItemResult result, Action end)
    {
        ShowNumbers(owner, result);
        if (result.PieceAtkUp > 0) owner.SetPiecesAtkUp(show: true);
        // Nothing waits for the numbers: the next state begins while they may still be showing.
        end();
    }
}
