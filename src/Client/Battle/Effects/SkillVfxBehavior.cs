using System.Numerics;
using Game.Battle.Views;
using Game.InGame.Battle;
using Game.Master.Core;
using Tavix;
using Tavix.Engine;

namespace Game.Battle.Effects;

/// <summary>
/// The effects of skills, items and lasting effects, as the tables describe them. Each part of a playback hears when its effects are over.
/// </summary>
public sealed class SkillVfxBehavior(CoreGameController battle, CoreTables tables)
{
    enum PlayPosition { World, Board, Side, Fighter }

    /// <summary>The plain blow of a colour.</summary>
    const int HitVfxOffset = 5000;

    /// <summary>The effect with which a skill or item begins, or that on those whom it meets.</summary>
    /// <param name="vfxId">One that is not in the tables is over at once.</param>
    public void Play(int vfxId, BattleChara? user, TargetType type, BattleEffectResult result, bool isStart, Action end)
    {
        if (tables.SkillVfxMaster.Find(vfxId) is not { } record)
        {
            end();
            return;
        }
        battle.PlaySE(record.SeKey);
        Play(record, GetPositions(record, user, type, result, isStart), end);
    }

    void Play(SkillVfxMasterRecord record, IEnumerable<Vector2> positions, Action end)
    {
        foreach (var at in positions) battle.VfxBehaviorManager.Play(record.AssetKey, at);
        battle.Node.DoSequence().Interval(record.VfxEndTime).Call(end);
    }

    IEnumerable<Vector2> GetPositions(SkillVfxMasterRecord record, BattleChara? user, TargetType type, BattleEffectResult result, bool isStart)
    {
        switch ((PlayPosition)record.PlayPosition)
        {
            case PlayPosition.World: return [new(Canvas.Width / 2f, Canvas.Height / 2f)];
            case PlayPosition.Board: return [battle.Board.GetCellCenterWorld(new(0, BattleUtility.Height / 2))];
            case PlayPosition.Side when isStart || type != TargetType.None:
                bool isForHeroes = user?.IsHero != false == (isStart || type < TargetType.OpSingle);
                return [(isForHeroes ? battle.HeroVFX : battle.MonsterVFX).CanvasPosition];
            case PlayPosition.Fighter:
                if (!isStart) return GetTargets(result).Select(view => view.VFXPosition(record.SingleAnchor));
                return user is not null && battle.ViewOf(user) is { } own ? [own.VFXPosition(record.SingleAnchor)] : [];
            default: return [];
        }
    }

    IEnumerable<DisplayChara> GetTargets(BattleEffectResult result) => Views(result).Where(met => met.Result.IsTarget).Select(met => met.View);

    /// <summary>All whom it touched and who can be seen, heroes first.</summary>
    public IEnumerable<(DisplayChara View, BattleSkillCharaResult Result)> Views(BattleEffectResult result)
    {
        foreach (var (index, hero) in battle.HeroDict)
            if (result.HeroResults[index] is { } done) yield return (hero, done);
        foreach (var (index, enemy) in battle.EnemyDict)
            if (result.EnemyResults[index] is { } done) yield return (enemy, done);
    }

    /// <summary>What explains how fighters took a skill or an item.</summary>
    public void PlayReactions(BattleEffectResult result, Action end) =>
        Async.Parallel(end, [.. Views(result).SelectMany(met => Reaction(met.Result.Reaction, met.View))]);

    public void PlayReactions(IEnumerable<BattleCombatPieceResult> hits, Action end) =>
        Async.Parallel(end, [.. hits.SelectMany(hit => battle.EnemyDict.TryGetValue(hit.HitEnemy, out var enemy) ? Reaction(hit.Reaction, enemy) : [])]);

    /// <summary>A blow that nothing answers shows the attacker's colour.</summary>
    public void PlayReaction(BattleEnemyAttackResult result, DisplayHero defender, Action end)
    {
        var answer = Reaction(result.Reaction, defender).ToArray();
        if (answer.Length == 0 && tables.SkillVfxMaster.Find(HitVfxOffset + (int)result.Attacker.Color) is { } hit)
        {
            battle.PlaySE(hit.SeKey);
            Play(hit, [defender.VFXPosition(hit.SingleAnchor)], end);
        }
        else Async.Parallel(end, answer);
    }

    /// <summary>The effects that fighters are under now.</summary>
    public void PlayBuffs(IEnumerable<DisplayChara> views, Action end) => Async.Parallel(end, [.. views.SelectMany(view => Strongest(view.Chara.Buffs, view))]);

    IEnumerable<Action<Action>> Reaction(DamageReaction reaction, DisplayChara view) => reaction == DamageReaction.None ? [] : Strongest(GetReactionBuffs(reaction, view.Chara), view);

    static IEnumerable<BattleBuff> GetReactionBuffs(DamageReaction reaction, BattleChara chara)
    {
        (DamageReaction Flag, BuffType Type)[] all =
            [(DamageReaction.Void, BuffType.Invincible), (DamageReaction.Reflect, BuffType.Reflect), (DamageReaction.Counter, BuffType.Counter), (DamageReaction.HpShare, BuffType.HpLink)];
        return all.Where(answer => reaction.HasFlag(answer.Flag)).Select(answer => chara.Find(answer.Type)).OfType<BattleBuff>();
    }

    /// <summary>Only the most important one is seen.</summary>
    IEnumerable<Action<Action>> Strongest(IEnumerable<BattleBuff> buffs, DisplayChara view)
    {
        var master = buffs.Select(buff => buff.Master).Where(buff => buff.BuffVfxId != -1).OrderByDescending(buff => buff.BuffVfxPriority).FirstOrDefault();
        if (master is not null && tables.SkillVfxMaster.Find(master.BuffVfxId) is { } record)
            yield return end => Play(record, [view.VFXPosition(record.SingleAnchor)], end);
    }
}
