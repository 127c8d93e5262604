using Game.Battle.Effects;
using Game.Battle.Views;
using Game.InGame.Battle;
using Game.Parameter;
using Tavix.Engine;
using static Game.InGame.Battle.BattleUtility;
using static Tavix.Language.StringLocalization;

namespace Game.Battle;

/// <summary>What the playback shows on fighters: blows, healing, mana, and the numbers and signs that go with them.</summary>
partial class CoreGameController
{
    bool isAttackFlash;

    public void CreateHero(BattleHero hero)
    {
        var view = heroes.Add($"Hero{hero.Index}").FromTop(BoardLeft + hero.Index * (DisplayHero.Width + Gap), HeroesTop, DisplayHero.Width, DisplayHero.Height).Add<DisplayHero>();
        view.Set(this, hero);
        HeroDict.Add(hero.Index, view);
    }

    public void CreateEnemy(BattleChara enemy, Action shown)
    {
        var view = enemies.Add($"Enemy{enemy.Index}").Add<DisplayEnemy>();
        EnemyDict.Add(enemy.Index, view);
        view.Rewards = enemy is BattleEnemyQuest ? ParameterManager.Instance.QuestParameter.GetRewardForEnemy() : null;
        view.Set(this, enemy, shown);
    }

    public DisplayChara? ViewOf(BattleChara chara) =>
        chara.IsHero ? HeroDict.GetValueOrDefault(chara.Index) : EnemyDict.TryGetValue(chara.Index, out var enemy) && enemy.Chara == chara ? enemy : null;

    /// <summary>Someone to speak or to be shown; luck here never touches the battle's own dice.</summary>
    public DisplayHero? RandomHero(bool aliveOnly)
    {
        DisplayHero[] all = [.. HeroDict.Values.Where(hero => !aliveOnly || hero.HP > 0)];
        return all.Length == 0 ? null : all[Random.Shared.Next(all.Length)];
    }

    /// <summary>Takes away whoever is beaten and has been seen to fall.</summary>
    public void SweepEnemies()
    {
        foreach (var (index, enemy) in EnemyDict.ToArray())
            if (enemy.Chara.IsKilled && enemy.HP <= 0) Remove(index, enemy);
    }

    /// <summary>Nobody of an earlier wave may stay.</summary>
    public void ClearEnemies()
    {
        foreach (var (index, enemy) in EnemyDict.ToArray()) Remove(index, enemy);
    }

    void Remove(int index, DisplayEnemy enemy)
    {
        EnemyDict.Remove(index);
        enemy.Defeat();
    }

    static (string Text, TextSetting Setting) Describe(int damage, bool isHit, bool isCritical, int strongWeak)
    {
        var (word, setting) = (isHit, isCritical, strongWeak) switch
        {
            (false, _, _) => ("GameFlow_text_26", TextSetting.Miss),
            (_, true, _) => ("GameFlow_text_11", TextSetting.Critical),
            (_, _, -1) => ("GameFlow_text_10", TextSetting.Weak),
            (_, _, 1) => ("GameFlow_text_09", TextSetting.Strong),
            _ => ("", TextSetting.Normal),
        };
        string number = isHit ? $"{damage}" : "";
        return (word == "" ? number : $"<size=58%>{Localize(word)}</size>\n{number}", setting);
    }

    static bool IsTurnedAway(DamageReaction reaction) => (reaction & (DamageReaction.Void | DamageReaction.Reflect)) != 0;

    /// <summary>A piece strikes an enemy.</summary>
    public void Damage(DisplayEnemy view, BattleCombatPieceResult result, PieceColor color)
    {
        if (IsTurnedAway(result.Reaction) || result.Reaction.HasFlag(DamageReaction.HpShare)) return;
        var (text, setting) = Describe(result.Damage, result.IsHit, result.IsCritical, result.StrongWeak);
        view.Damage(result.Damage, anime: true);
        popups.Show(view, text, setting);
        VfxBehaviorManager.Play(VfxKey.EnemyHit(color), view.Center);
    }

    /// <summary>An enemy strikes a hero: he suffers at once, the flash and the number follow.</summary>
    public void Damage(DisplayHero view, BattleEnemyAttackResult result)
    {
        if (IsTurnedAway(result.Reaction)) return;
        var (text, setting) = Describe(result.Damage, result.IsHit, result.IsCritical, result.StrongWeak);
        bool isShared = result.Reaction.HasFlag(DamageReaction.HpShare);
        if (!isShared) view.Damage(result.Damage, anime: true);
        if (isAttackFlash)
        {
            if (!isShared) popups.Show(view, text, setting);
            return;
        }
        isAttackFlash = true;
        Node.DoSequence().Interval(.15).Call(() => attackFlash.Active = true).Interval(.1).Call(() =>
        {
            attackFlash.Active = isAttackFlash = false;
            if (!isShared) popups.Show(view, text, setting);
        });
    }

    /// <summary>A plain number: what struck back, was shared or came from a lasting effect.</summary>
    public void Damage(DisplayChara view, int damage, bool anime = true)
    {
        view.Damage(damage, anime);
        popups.Show(view, $"{damage}", TextSetting.Normal);
    }

    public void Recovery(DisplayChara view, int amount)
    {
        view.Recovery(amount);
        popups.Show(view, $"{amount}", TextSetting.Heal);
    }

    /// <summary>What a skill or an item did to a fighter.</summary>
    public void Effect(DisplayChara view, BattleSkillCharaResult result)
    {
        if (!IsTurnedAway(result.Reaction))
        {
            if (result.HpChange > 0) Recovery(view, result.HpChange);
            else if (result.HpChange < 0 || !result.IsHit)
            {
                var (text, setting) = Describe(-result.HpChange, result.IsHit, result.IsCritical, result.StrongWeak);
                if (result.HpChange < 0) view.Damage(-result.HpChange, anime: true);
                popups.Show(view, text, setting);
            }
        }
        view.ChangeMana(result.MpChange);
    }

    public void Counter(BattleCombatPieceResult result)
    {
        foreach (var (index, hero) in HeroDict)
            if (result.CounterDamage[index] > 0) Damage(hero, result.CounterDamage[index]);
    }

    /// <summary>The whole side bears a blow together, except for those whom nothing can hurt.</summary>
    public void Share(IEnumerable<DisplayChara> side, int damage)
    {
        foreach (var view in side)
            if (view is { HP: > 0, IsInvincible: false }) Damage(view, damage);
    }

    public void ManaRecover(BattleCombatPieceResult result)
    {
        if (EnemyDict.TryGetValue(result.HitEnemy, out var enemy)) enemy.ChangeMana(result.EnemyManaRecover);
        foreach (var (index, hero) in HeroDict)
            if (result.HeroManaRecover[index] != 0) hero.ChangeMana(result.HeroManaRecover[index]);
    }

    public void ShowWave(string message, Action end) => wave.Show(message, end);

    public void ShowCombo(int count, float ratio)
    {
        combo.Show(count, ratio);
        PlaySE(count switch { 2 => "block_piece_combo", 3 => "block_piece_combo_rnd01", 4 => "block_piece_combo_rnd02", _ => "block_piece_combo_rnd03" });
    }

    /// <summary>The bonus of all pieces, and for how many turns it lasts.</summary>
    public void SetPiecesAtkUp(bool show)
    {
        int percent = Combat.PieceAtkUp * 100 / Magnificiant;
        if (show) piecesEffect.Show(percent);
        piecesAtkUp.Active = Combat.PieceAtkUpTurn > 0;
        piecesAtkUpText.Text = string.Format(Localize("GameFlow_text_25"), percent, Combat.PieceAtkUpTurn);
    }
}
