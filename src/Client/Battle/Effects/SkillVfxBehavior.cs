using Game.Battle.Views;
using Game.InGame.Battle;
using BuffType = Game.InGame.Battle.BuffType;

namespace Game.Battle.Effects;

/// <summary>
/// The effects of skills, items and buffs, as the tables describe them. The playback waits for the time given in the table, while the effect itself
/// may last longer. An effect that is not in the table ends at once.
/// </summary>
public sealed class SkillVfxBehavior(CoreGameController battle, CoreTables tables)
{
    enum PlayPosition { World, Board, Side, Fighter }

    /// <summary>The effect id of a colour's plain hit is this number plus the colour's.</summary>
    const int HitVfxOffset = 5000;
    const int NoVfx = -1;

    static readonly (DamageReaction Reaction, BuffType Cause)[] Causes =
    [
        (DamageReaction.Void, BuffType.Invincible),
        (DamageReaction.Reflect, BuffType.Reflect),
        (DamageReaction.Counter, BuffType.Counter),
        (DamageReaction.HpShare, BuffType.HpLink),
    ];

    /// <summary>Loads the effects and sounds of this battle's skills and items, and of all hits and buffs.</summary>
    public void Prepare()
    {
        var skills = battle.Combat.SkillInfos.Values.SelectMany(skill => new[] { skill.Master.VFXStartId, skill.Master.VFXEndId });
        var items = battle.Combat.ItemInfos.OfType<BattleItemInfo>().SelectMany(item => new[] { item.Master.VFXStartId, item.Master.VFXEndId });
        var buffs = tables.BuffLibrary.Records.Values.Select(buff => buff.BuffVfxId);
        var hits = Enum.GetValues<PieceColor>().Select(color => HitVfxOffset + (int)color);
        int[] all = [.. skills, .. items, .. buffs, .. hits];
        var records = all.Distinct().Select(tables.SkillVfxMaster.Find).OfType<SkillVfxMasterRecord>().ToList();
        battle.VfxBehaviorManager.Prepare(records.Select(record => record.AssetKey));
        battle.Sounds.Prepare(AudioType.SE, records.Select(record => record.SeKey));
    }

    /// <summary>Plays the effect that starts a skill, or the one on its targets.</summary>
    public void Play(BattleSkillResult result, bool isStart, Action end)
    {
        var skill = battle.Combat.SkillInfos[result.SkillUser.SkillId];
        int vfxId = isStart ? skill.Master.VFXStartId : skill.Master.VFXEndId;
        battle.Host.Log.Trace($"[IsHero:{result.SkillUser.IsHero}] Valid(True) Index({result.SkillUser.Index})");
        Play(vfxId, battle.ViewOf(result.SkillUser), skill.SubSkills[0].TargetType, result, isStart, end);
    }

    /// <summary>
    /// Plays the same for an item. The effect starts from the hero who receives the item or, if it is used on enemies, from a random one.
    /// </summary>
    public void Play(BattleItemResult result, bool isStart, Action end)
    {
        var item = result.Info;
        var user = item.TargetType.IsForOpponents ? battle.RandomHero(aliveOnly: true) : battle.HeroDict.GetValueOrDefault(result.TargetIndex);
        Play(isStart ? item.Master.VFXStartId : item.Master.VFXEndId, user, item.TargetType, result, isStart, end);
    }

    void Play(int vfxId, DisplayChara? user, TargetType type, BattleEffectResult result, bool isStart, Action end)
    {
        if (tables.SkillVfxMaster.Find(vfxId) is not { } record || user is null)
        {
            end();
            return;
        }
        battle.PlaySE(record.SeKey);
        Play(record, GetPositions(record, user, type, result, isStart), end);
    }

    void Play(SkillVfxMasterRecord record, IEnumerable<Vector2> positions, Action end)
    {
        foreach (var at in positions) battle.VfxBehaviorManager.Play(record.AssetKey, at, isOneRound: true);
        battle.Node.DoSequence().Interval(record.VfxEndTime).Call(end);
    }

    IEnumerable<Vector2> GetPositions(SkillVfxMasterRecord record, DisplayChara user, TargetType type, BattleEffectResult result, bool isStart)
    {
        var anchor = (Anchor)record.SingleAnchor;
        return (PlayPosition)record.PlayPosition switch
        {
            PlayPosition.World => [new(Canvas.Width / 2f, Canvas.Height / 2f)],
            PlayPosition.Board => [battle.Board.GetCellCenterWorld(new(0, BattleUtility.Height / 2))],
            PlayPosition.Side when isStart => [SideOf(user.Chara.IsHero)],
            PlayPosition.Side when type != TargetType.None => [SideOf(user.Chara.IsHero != type.IsForOpponents)],
            PlayPosition.Fighter when isStart => [user.VFXPosition(anchor)],
            PlayPosition.Fighter => battle.Touched(result).Where(met => met.Result.IsTarget).Select(met => met.View.VFXPosition(anchor)),
            _ => [],
        };
    }

    Vector2 SideOf(bool heroes) => (heroes ? battle.HeroVFX : battle.MonsterVFX).CanvasPosition;

    /// <summary>Plays the effects of the buffs that explain how fighters reacted to a skill or an item, such as invincibility.</summary>
    public void PlayReactions(BattleEffectResult result, Action end) =>
        PlayBuffs(battle.Touched(result).Select(met => (met.View, GetReactionBuffs(met.Result.Reaction, met.View))), end);

    /// <summary>Plays the effects of the buffs that explain how enemies reacted to pieces: once for each enemy, however many pieces hit it.</summary>
    public void PlayReactions(IEnumerable<BattleCombatPieceResult> hits, Action end)
    {
        var answered = hits.Where(hit => hit.Reaction != DamageReaction.None && battle.EnemyDict.ContainsKey(hit.HitEnemy));
        PlayBuffs(answered.DistinctBy(hit => hit.HitEnemy).Select(Explain), end);

        (DisplayChara, BattleBuff[]) Explain(BattleCombatPieceResult hit)
        {
            var enemy = battle.EnemyDict[hit.HitEnemy];
            return (enemy, GetReactionBuffs(hit.Reaction, enemy));
        }
    }

    /// <summary>Plays the effect of a hero's reaction to an attack. Without a reaction, the hit has the attacker's colour.</summary>
    public void PlayReaction(BattleEnemyAttackResult result, DisplayHero defender, Action end)
    {
        if (FindBuffVfx(GetReactionBuffs(result.Reaction, defender)) is { } answer) PlayOn(defender, answer, end);
        else if (tables.SkillVfxMaster.Find(HitVfxOffset + (int)result.Attacker.Color) is { } hit)
        {
            battle.PlaySE(hit.SeKey);
            PlayOn(defender, hit, end);
        }
        else end();
    }

    /// <summary>Plays the effects of the buffs that fighters are shown with.</summary>
    public void PlayBuffs(IEnumerable<DisplayChara> views, Action end) => PlayBuffs(views.Select(view => (view, view.ShownBuffs)), end);

    void PlayBuffs(IEnumerable<(DisplayChara View, BattleBuff[] Buffs)> holders, Action end)
    {
        var all = holders.ToList();
        var done = Async.Passive(end, all.Count);
        foreach (var (view, buffs) in all)
        {
            if (FindBuffVfx(buffs) is { } record) PlayOn(view, record, done);
            else done();
        }
    }

    void PlayOn(DisplayChara view, SkillVfxMasterRecord record, Action end) => Play(record, [view.VFXPosition((Anchor)record.SingleAnchor)], end);

    /// <summary>Returns the shown buffs that caused a reaction. In the rules, the fighter may have lost them since.</summary>
    static BattleBuff[] GetReactionBuffs(DamageReaction reaction, DisplayChara view)
    {
        var causes = Causes.Where(known => reaction.HasFlag(known.Reaction)).Select(known => known.Cause);
        return [.. causes.Select(cause => Array.Find(view.ShownBuffs, buff => buff.Type == cause)).OfType<BattleBuff>()];
    }

    /// <summary>Returns the effect of the most important buff; of equally important ones, the first.</summary>
    SkillVfxMasterRecord? FindBuffVfx(IEnumerable<BattleBuff> buffs)
    {
        var master = buffs.Select(buff => buff.Master).Where(buff => buff.BuffVfxId != NoVfx).MaxBy(buff => buff.BuffVfxPriority);
        return master is null ? null : tables.SkillVfxMaster.Find(master.BuffVfxId);
    }
}
