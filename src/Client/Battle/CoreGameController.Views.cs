using Game.Battle.Effects;
using Game.Battle.Views;
using Game.InGame.Battle;

namespace Game.Battle;

/// <summary>Who is on the field, and the banners over it.</summary>
partial class CoreGameController
{
    /// <summary>All who can be seen, heroes first.</summary>
    public IEnumerable<DisplayChara> Fighters => HeroDict.Values.Concat<DisplayChara>(EnemyDict.Values);

    public void CreateHero(BattleHero hero)
    {
        float left = BoardLeft + hero.Index * (DisplayHero.Width + Gap);
        var view = heroes.Add($"Hero{hero.Index}").FromTop(left, HeroesTop, DisplayHero.Width, DisplayHero.Height).Add<DisplayHero>();
        view.Set(this, hero);
        HeroDict.Add(hero.Index, view);
    }

    /// <param name="shown">Called when it is there to be seen.</param>
    public void CreateEnemy(BattleChara enemy, Action shown)
    {
        var view = enemies.Add($"Enemy{enemy.Index}").Add<DisplayEnemy>();
        view.Rewards = enemy is BattleEnemyQuest ? ParameterManager.Instance.QuestParameter.GetRewardForEnemy() : null;
        EnemyDict.Add(enemy.Index, view);
        view.Set(this, enemy, plates, shown);
        // Those who stand further back are drawn first.
        view.Node.Index = enemies.Children.Count(other => other.Position.Y > view.Node.Position.Y);
    }

    /// <summary>Nothing for one who has left the field, or has not come yet.</summary>
    public DisplayChara? ViewOf(BattleChara chara) => Fighters.FirstOrDefault(view => view.Chara == chara);

    /// <summary>All on the field whom a skill or an item touched, heroes first.</summary>
    public IEnumerable<(DisplayChara View, BattleSkillCharaResult Result)> Touched(BattleEffectResult result)
    {
        foreach (var view in Fighters)
        {
            var side = view.Chara.IsHero ? result.HeroResults : result.EnemyResults;
            if (side[view.Chara.Index] is { } own) yield return (view, own);
        }
    }

    /// <summary>Someone to speak or to be shown; choosing him never draws from the battle's own random numbers.</summary>
    public DisplayHero? RandomHero(bool aliveOnly)
    {
        DisplayHero[] all = [.. HeroDict.Values.Where(hero => !aliveOnly || hero.HP > 0)];
        return all.Length == 0 ? null : all[Host.Random.Next(all.Length)];
    }

    /// <summary>Takes away whoever is beaten and has been seen to fall.</summary>
    public void SweepEnemies() => RemoveEnemies(static enemy => enemy.Chara.IsKilled && enemy.HP <= 0);

    /// <summary>Nobody of an earlier wave may stay.</summary>
    public void ClearEnemies() => RemoveEnemies(static _ => true);

    void RemoveEnemies(Func<DisplayEnemy, bool> isMeant)
    {
        var beaten = EnemyDict.Values.Where(isMeant).ToList();
        if (beaten.Count == 0) return;
        foreach (var enemy in beaten) EnemyDict.Remove(enemy.Chara.Index);
        bool isLastBlow = IsWon && EnemyDict.Count == 0;
        foreach (var enemy in beaten) enemy.Defeat(isLastBlow);
        if (!isLastBlow) return;
        Quake();
        VfxBehaviorManager.Play(VfxKey.LastBlow, beaten.Aggregate(Vector2.Zero, (sum, enemy) => sum + enemy.Center) / beaten.Count);
    }

    /// <summary>Shakes the board and the enemies.</summary>
    public void Quake()
    {
        Board.Shake();
        Host.Tweens.Complete(enemies);
        enemies.DoShake(16, .35, swings: 6);
    }

    public void ShowWave(string message, Action end) =>
        wave.Show(message, Combat.Enemies.Any(enemy => enemy is BattleEnemyQuest { IsBoss: true }), end);

    public void ShowCombo(int count, float ratio)
    {
        combo.Show(count, ratio);
        Sounds.PlayCombo(count);
    }

    /// <summary>The bonus of all pieces, and for how many turns it lasts.</summary>
    /// <param name="show">Whether it is new, and announced over the board.</param>
    public void SetPiecesAtkUp(bool show)
    {
        int percent = (int)MathF.Round(Combat.PieceAtkUp * 100f / BattleUtility.Magnificiant);
        if (show) piecesEffect.Show(percent);
        piecesAtkUp.Show(percent, Combat.PieceAtkUpTurn);
    }
}
