using Game.Battle.Effects;
using Game.Battle.Playback;
using Game.Battle.Views;
using Game.InGame.Battle;
using Tavix;
using Tavix.Engine;

namespace Game.Battle;

/// <summary>What the player does, and the automatic mode for him.</summary>
partial class CoreGameController
{
    const double SwapTime = .2;

    BattleItemInfo? currentBattleItem;

    /// <summary>Exchanges two neighbours. Without a line they go back.</summary>
    public void SwapPiece(Cell src, Cell dst)
    {
        BlockInput = true; // until the next Idle, or until both are back
        CurrentBattleResult = BattleCore.DoSwapPiece(src.X, src.Y, dst.X, dst.Y);
        var (first, second) = (Board.Piecies[src], Board.Piecies[dst]);
        first.Node.MoveLast();
        if (CurrentBattleResult.MatchAndBoard.Count > 0)
        {
            (Board.Piecies[src], Board.Piecies[dst]) = (second, first);
            PlaySE("block_piece_swipe");
            Move(() => Playback.ChangeState(PlaybackState.BeginPlayback), dst, src);
        }
        else Move(() => Move(() => BlockInput = false, src, dst), dst, src);

        void Move(Action end, Cell to, Cell from) =>
            Async.Parallel(end, done => first.DOMove(BoardView.PlaceOf(to), done, SwapTime), done => second.DOMove(BoardView.PlaceOf(from), done, SwapTime));
    }

    /// <summary>Sets off a special piece; false for another one.</summary>
    public bool TapPiece(Cell cell)
    {
        CurrentBattleResult = BattleCore.TapPiece(cell.X, cell.Y);
        if (CurrentBattleResult.MatchAndBoard.Count == 0) return false;
        Playback.ChangeState(PlaybackState.BeginPlayback);
        return true;
    }

    /// <summary>Gives a hero the chosen item, or lets him use his skill.</summary>
    public bool TapHero(int index)
    {
        var hero = HeroDict[index];
        if (currentBattleItem is { } item) return UseItem(item, item.TargetType < TargetType.OpSingle && !hero.Chara.IsKilled, useOnEnemy: false, index);
        CurrentBattleResult = BattleCore.TapHeroSkill(index);
        if (CurrentBattleResult.HeroSkillResult is null)
        {
            PlaySE("ui_error");
            return false;
        }
        PlaySE("player_energy_release");
        VfxBehaviorManager.Play(VfxKey.SkillTrigger(hero.Chara.Color), hero.Center);
        hero.ClearMana();
        Playback.ChangeState(PlaybackState.HeroSkill);
        return true;
    }

    /// <summary>Uses the chosen item on an enemy, or makes him the one whom skills strike.</summary>
    public void TapEnemy(DisplayEnemy enemy)
    {
        if (Combat.Enemies[enemy.Chara.Index] != enemy.Chara) return; // he belongs to a wave that is already beaten
        if (currentBattleItem is { } item) UseItem(item, item.TargetType >= TargetType.OpSingle, useOnEnemy: true, enemy.Chara.Index);
        else if (BattleCore.TapEnemyTarget(enemy.Chara.Index)) ShowTargets();
    }

    bool UseItem(BattleItemInfo item, bool isMeant, bool useOnEnemy, int target)
    {
        bool isUsed = false;
        if (isMeant && !BlockInput)
        {
            CurrentBattleResult = BattleCore.TapItem(item.Index, useOnEnemy, target);
            isUsed = CurrentBattleResult.ItemResult is not null;
        }
        HideItemInfo();
        if (!isUsed) return false;
        Reporter.Track("Battle_Item", ("item_id", item.Master.Id));
        PlaySE(item.Master.Se);
        Playback.ChangeState(PlaybackState.UseBattleItem);
        return true;
    }

    void ShowItemInfo(BattleItemInfo item)
    {
        if (IsBlocked) return;
        currentBattleItem = item;
        PlaySE("ui_select_a");
        iteminfo.Setup(item);
        bool isForAllies = item.TargetType < TargetType.OpSingle;
        foreach (var enemy in EnemyDict.Values) enemy.ShowTarget(isForAllies ? TargetMark.None : TargetMark.Select);
        foreach (var hero in HeroDict.Values) hero.ShowTarget(isForAllies && !hero.Chara.IsKilled ? TargetMark.Select : TargetMark.None);
    }

    public void HideItemInfo()
    {
        if (currentBattleItem is null) return;
        currentBattleItem = null;
        iteminfo.Node.Active = false;
        foreach (var hero in HeroDict.Values) hero.ShowTarget(TargetMark.None);
        ShowTargets();
    }

    public void ShowTargets()
    {
        foreach (var enemy in EnemyDict.Values) enemy.ShowTarget(enemy.Chara.Index == Combat.TargetIndex ? TargetMark.SkillTarget : TargetMark.None);
    }
}
