using Game.Battle.Effects;
using Game.Battle.Playback;
using Game.Battle.Views;
using Game.InGame.Battle;

namespace Game.Battle;

/// <summary>The player's actions, and those of the automatic mode.</summary>
partial class CoreGameController
{
    const double SwapTime = .2;

    /// <summary>The chosen item, while the player has yet to choose its target.</summary>
    BattleItemInfo? currentBattleItem;

    public bool IsItemChosen => currentBattleItem is not null;

    /// <summary>Swaps two neighbouring pieces. They go back if that makes no line.</summary>
    public void SwapPiece(Cell src, Cell dst)
    {
        BlockInput = true; // until the next Idle state, or until both pieces are back
        CurrentBattleResult = BattleCore.DoSwapPiece(src.X, src.Y, dst.X, dst.Y);
        var moved = Board.Piecies[src];
        var other = Board.Piecies[dst];
        Board.HideHint();
        moved.Node.MoveLast();
        if (CurrentBattleResult.MatchAndBoard.Count == 0)
        {
            Move(dst, src, () => Move(src, dst, () => BlockInput = false));
            return;
        }
        Board.Piecies[dst] = moved;
        Board.Piecies[src] = other;
        PlaySE("block_piece_swipe");
        Move(dst, src, () => Playback.ChangeState(PlaybackState.BeginPlayback));

        void Move(Cell movedTo, Cell otherTo, Action end)
        {
            var done = Async.Passive(end, 2);
            moved.DOMove(BoardView.PlaceOf(movedTo), done, SwapTime);
            other.DOMove(BoardView.PlaceOf(otherTo), done, SwapTime);
        }
    }

    /// <summary>Sets off a special piece. Returns false for any other piece.</summary>
    public bool TapPiece(Cell cell)
    {
        CurrentBattleResult = BattleCore.TapPiece(cell.X, cell.Y);
        if (CurrentBattleResult.MatchAndBoard.Count == 0) return false;
        Playback.ChangeState(PlaybackState.BeginPlayback);
        return true;
    }

    /// <summary>Uses the chosen item on a hero, or the hero's skill if no item is chosen. Returns false if neither was possible.</summary>
    public bool TapHero(int index)
    {
        var hero = HeroDict[index];
        if (currentBattleItem is { } item) return UseItem(item, hero.Chara);
        CurrentBattleResult = BattleCore.TapHeroSkill(index);
        if (CurrentBattleResult.HeroSkillResult is null)
        {
            PlaySE(UiSound.Error);
            hero.ShakeObstacle();
            return false;
        }
        PlaySE("player_energy_release");
        VfxBehaviorManager.Play(VfxKey.SkillTrigger(hero.Chara.Color), hero.Center);
        hero.ManaMaxVfx(false);
        Playback.ChangeState(PlaybackState.HeroSkill);
        return true;
    }

    /// <summary>Uses the chosen item on an enemy, or makes that enemy the target of skills.</summary>
    public void TapEnemy(DisplayEnemy enemy)
    {
        if (Combat.Enemies[enemy.Chara.Index] != enemy.Chara) return; // the enemy belongs to a wave that is already beaten
        if (currentBattleItem is { } item) UseItem(item, enemy.Chara);
        else if (BattleCore.TapEnemyTarget(enemy.Chara.Index)) ShowTargets();
    }

    /// <summary>Uses an item on a fighter. If the item is not meant for that fighter, it is only deselected.</summary>
    bool UseItem(BattleItemInfo item, BattleChara target)
    {
        HideItemInfo();
        if (BlockInput || !CanTarget(item, target)) return false;
        CurrentBattleResult = BattleCore.TapItem(item.Index, useOnEnemy: !target.IsHero, target.Index);
        if (CurrentBattleResult.ItemResult is not { } used) return false;
        LogItem(used);
        Reporter.Track("Battle_Item", ("item_id", item.Master.Id));
        PlaySE(item.Master.Se);
        Playback.ChangeState(PlaybackState.UseBattleItem);
        return true;
    }

    void LogItem(BattleItemResult used)
    {
        if (used.Info.TargetType is TargetType.MySelf or TargetType.None) Host.Log.Debug("Item target cannot be self");
        if (used.PieceAtkUp <= 0) return;
        float share = (float)used.PieceAtkUp / BattleUtility.Magnificiant;
        Host.Log.Debug($"_combat.PieceAtkUp({Combat.PieceAtkUp}) _combat.PieceAtkUpTurn({Combat.PieceAtkUpTurn}) result.PieceAtkUp({share})");
    }

    static bool CanTarget(BattleItemInfo item, BattleChara target) =>
        target.IsHero ? item.TargetType.IsForAllies && !target.IsKilled : item.TargetType.IsForOpponents;

    void ShowItemInfo(BattleItemInfo item)
    {
        if (IsBlocked) return;
        currentBattleItem = item;
        PlaySE(UiSound.Select);
        iteminfo.Setup(item);
        ShowTargets();
    }

    public void HideItemInfo()
    {
        if (currentBattleItem is null) return;
        currentBattleItem = null;
        iteminfo.Node.Active = false;
        ShowTargets();
    }

    /// <summary>Marks the chosen item and its possible targets or, if no item is chosen, the enemy that skills will hit.</summary>
    public void ShowTargets()
    {
        foreach (var (slot, view) in ItemDict) view.IsChosen = slot == currentBattleItem?.Index;
        foreach (var view in Fighters) view.ShowTarget(MarkOf(view.Chara));
    }

    TargetMark MarkOf(BattleChara chara)
    {
        if (currentBattleItem is { } item) return CanTarget(item, chara) ? TargetMark.Select : TargetMark.None;
        return !chara.IsHero && chara.Index == Combat.TargetIndex ? TargetMark.SkillTarget : TargetMark.None;
    }
}
