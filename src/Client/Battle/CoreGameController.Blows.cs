using Game.Battle.Effects;
using Game.Battle.Views;
using Game.InGame.Battle;

namespace Game.Battle;

/// <summary>Shows damage, healing and mana on the fighters, each with its number. All amounts come from the rules.</summary>
partial class CoreGameController
{
    static bool IsNegated(DamageReaction reaction) => reaction.IsVoid || reaction.IsReflect;

    /// <summary>Shows a piece hitting an enemy.</summary>
    public void Damage(DisplayEnemy view, BattleCombatPieceResult result, PieceColor color)
    {
        if (IsNegated(result.Reaction) || result.Reaction.IsShare) return;
        if (!result.IsHit)
        {
            if (result.IsNoHero) popups.CreatePopupText(view, 0, TextSetting.NoHero);
            else Miss(view);
            return;
        }
        view.Damage(result.Damage, anime: true);
        popups.CreatePopupText(view, result.Damage, TextSetting.Of(result.IsHit, result.IsCritical, result.StrongWeak));
        VfxBehaviorManager.Play(VfxKey.EnemyHit(color), view.Center);
    }

    /// <summary>Shows an enemy hitting a hero. The hit points drop at once; the flash and the number follow.</summary>
    public void Damage(DisplayHero view, BattleEnemyAttackResult result)
    {
        if (IsNegated(result.Reaction)) return;
        if (result.Reaction.IsShare)
        {
            attackFlash.Show(view.Center, null);
            return;
        }
        if (result.IsHit) view.Damage(result.Damage, anime: true);
        else view.Dodge();
        attackFlash.Show(view.Center, () => popups.CreatePopupText(view, result.Damage, TextSetting.Of(result.IsHit, result.IsCritical, result.StrongWeak)));
    }

    /// <summary>Shows damage as a plain number: from a counterattack, a shared hit or a buff.</summary>
    public void Damage(DisplayChara view, int damage, bool anime = true)
    {
        if (anime) Sounds.PlayHit();
        view.Damage(damage, anime);
        popups.CreatePopupText(view, damage, TextSetting.Normal);
    }

    public void Recovery(DisplayChara view, int amount)
    {
        view.Recovery(amount);
        popups.CreatePopupText(view, amount, TextSetting.Heal);
    }

    /// <summary>Shows the effect of a skill or an item on a fighter.</summary>
    public void Effect(DisplayChara view, BattleSkillCharaResult result)
    {
        // A blocked or reflected hit changes nothing by itself, but another part of the same skill may have.
        if (result.HpChange > 0) Recovery(view, result.HpChange);
        else if (result.HpChange < 0)
        {
            Sounds.PlayHit();
            view.Damage(-result.HpChange, anime: true);
            popups.CreatePopupText(view, -result.HpChange, TextSetting.Of(result.IsHit, result.IsCritical, result.StrongWeak));
        }
        view.ChangeMana(result.MpChange);
    }

    /// <summary>Shows that a hit or a skill had no effect on a fighter.</summary>
    public void Miss(DisplayChara view)
    {
        view.Dodge();
        popups.CreatePopupText(view, 0, TextSetting.Miss);
    }

    public void Counter(BattleCombatPieceResult result)
    {
        foreach (var (index, hero) in HeroDict)
            if (result.CounterDamage[index] > 0) Damage(hero, result.CounterDamage[index]);
    }

    /// <summary>Shows a hit whose damage several fighters share equally.</summary>
    public void Share(IEnumerable<BattleChara> sharers, int share)
    {
        foreach (var sharer in sharers)
            if (ViewOf(sharer) is { } view) Damage(view, share);
    }

    public void ManaRecover(BattleCombatPieceResult result)
    {
        if (EnemyDict.TryGetValue(result.HitEnemy, out var enemy)) enemy.ChangeMana(result.EnemyManaRecover);
        foreach (var (index, hero) in HeroDict)
            if (result.HeroManaRecover[index] != 0) hero.ChangeMana(result.HeroManaRecover[index]);
    }
}
