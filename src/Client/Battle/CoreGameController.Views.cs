using Game.Battle.Effects;
using Game.Battle.Views;
using Game.InGame.Battle;

namespace Game.Battle;

/// <summary>The fighters on the field, and the banners over it.</summary>
partial class CoreGameController
{
    /// <summary>All visible fighters, heroes first.</summary>
    public IEnumerable<DisplayChara> Fighters => HeroDict.Values.Concat<DisplayChara>(EnemyDict.Values);

    public void CreateHero(BattleHero hero)
    {
        float left = BoardLeft + hero.Index * (DisplayHero.Width + Gap);
        var view = heroes.Add($"Hero{hero.Index}").FromTop(left, HeroesTop, DisplayHero.Width, DisplayHero.Height).Add<DisplayHero>();
        view.Set(this, hero);
        HeroDict.Add(hero.Index, view);
    }

    /// <param name="shown">Called when the enemy has appeared.</param>
    public void CreateEnemy(BattleChara enemy, Action shown)
    {
        var view = enemies.Add($"Enemy{enemy.Index}").Add<DisplayEnemy>();
        view.Rewards = enemy is BattleEnemyQuest ? ParameterManager.Instance.QuestParameter.GetRewardForEnemy() : null;
        EnemyDict.Add(enemy.Index, view);
        view.Set(this, enemy, plates, shown);
        // Enemies further back are drawn first.
        view.Node.Index = enemies.Children.Count(other => other.Position.Y > view.Node.Position.Y);
    }

    /// <summary>Returns the view of a fighter, or null if the fighter has left the field or has not appeared yet.</summary>
    public DisplayChara? ViewOf(BattleChara chara) => Fighters.FirstOrDefault(view => view.Chara == chara);

    /// <summary>Returns all fighters on the field that a skill or an item affected, heroes first.</summary>
    public IEnumerable<(DisplayChara View, BattleSkillCharaResult Result)> Touched(BattleEffectResult result)
    {
        foreach (var view in Fighters)
        {
            var side = view.Chara.IsHero ? result.HeroResults : result.EnemyResults;
            if (side[view.Chara.Index] is { } own) yield return (view, own);
        }
    }

    /// <summary>Returns a random hero, for a voice or a picture. It does not use the battle's own random numbers, which the server replays.</summary>
    public DisplayHero? RandomHero(bool aliveOnly)
    {
        DisplayHero[] all = [.. HeroDict.Values.Where(hero => !aliveOnly || hero.HP > 0)];
        return all.Length == 0 ? null : all[Host.Random.Next(all.Length)];
    }

    /// <summary>Removes the enemies that are beaten and have been shown falling.</summary>
    public void RemoveBeatenEnemies() => RemoveEnemies(static enemy => enemy.Chara.IsKilled && enemy.HP <= 0);

    /// <summary>Removes all enemies before the next wave.</summary>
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
        PlaySE("enemy_last_blow");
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

    /// <summary>Shows by how much all pieces are strengthened, and for how many turns.</summary>
    /// <param name="show">Whether the bonus is new, and announced over the board.</param>
    public void SetPiecesAtkUp(bool show)
    {
        int percent = (int)MathF.Round(Combat.PieceAtkUp * 100f / BattleUtility.Magnificiant);
        if (show) piecesEffect.Show(percent);
        piecesAtkUp.Show(percent, Combat.PieceAtkUpTurn);
    }
}
