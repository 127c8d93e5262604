/*
 * Shows results that the battle has already worked out: attacks of erased pieces, hero skills,
 * items and lasting effects. Each state reads its result in Begin and goes on through callbacks,
 * the last of which changes the state, so a stage that fails to call end stops the battle.
 * HeroSkill and UseBattleItem build on the stages of EffectState. Enemies are swept when a state
 * is left, after everything has been shown on them.
 */
using System.Numerics;
using Game.InGame.Battle;
using Tavix;
using Tavix.Engine;
using Tavix.StateMachine;
using VoiceType = Game.Master.Core.CharacterTableRecord.VoiceType;

namespace Game.Battle.Playback;

/// <summary>The erased pieces fly at the enemies, or give their power to the heroes of their colour.</summary>
public sealed class PieceAttack : IState<CoreGameController>
{
    /// <summary>
    /// Seconds of flight for each row, so that pieces from lower rows arrive later.
    /// </summary>
    const double RowTime = .12;
    /// <summary>Where pieces go that meet nobody.</summary>
    const int LastRow = 8;

    static readonly string[] HitSounds = ["enemy_hit", "enemy_hit_rnd01", "enemy_hit_rnd02", "enemy_hit_rnd03", "enemy_hit_rnd04", "enemy_hit_rnd05", "enemy_hit_rnd06"];

    public override void Begin(CoreGameController owner)
    {
        // The step is only peeked at and stays in the queue, because the states after this one
        // read it too.
        var attacks = owner.Steps.Peek().CombatResult;
        var hits = attacks.SelectMany(attack => attack.Results).ToArray();
        owner.PlaySE("block_piece_shoot");
        // The flights run in parallel, each with its own completion, and the reactions wait for
        // the last one. Counterattacks and shared damage come at the end.
        Async.Waterflow(() => owner.Playback.ChangeState(PlaybackState.RespawnSpawned),
            end => Async.Parallel(end, [.. attacks.Select(attack => (Action<Action>)(done => Fly(owner, attack, done)))]),
            end => owner.SkillVfx.PlayReactions(hits, end),
            end =>
            {
                foreach (var hit in hits) owner.Counter(hit);
                // Only hits flagged HpShare are shared, and then the damage is shown on all
                // displayed enemies. This second loop keeps the shared damage behind all counters.
                foreach (var hit in hits)
                    if (hit.Reaction.HasFlag(DamageReaction.HpShare)) owner.Share(owner.EnemyDict.Values, hit.Damage);
                end();
            });
    }

    static void Fly(CoreGameController owner, BattlePieceAttack attack, Action end)
    {
        var start = BoardView.CellOf(attack.Piece);
        var to = start with { Y = LastRow };
        // The piece stays in its column and takes only the height of the first enemy that it hits.
        // If there is none, or it has no view, the piece goes to LastRow.
        if (attack.Results.FirstOrDefault(hit => hit.HitEnemy >= 0) is { } first && owner.EnemyDict.TryGetValue(first.HitEnemy, out var enemy))
            to = start with { Y = owner.Board.WorldPositionToCell(enemy.Center).Y };
        // A special piece flies as a normal one of its colour.
        var copy = owner.Board.CreateAttack(attack.Piece with { Type = PieceType.Normal });
        owner.VfxBehaviorManager.Track(VfxKey.AttackTrail(copy.Color), copy.Node);
        double duration = (to.Y - start.Y) * RowTime;
        // Fading takes as long as the move, so the copy is gone from sight when it arrives.
        copy.DoFadeout(null, duration);
        // Adding the difference between two places moves the copy by whole rows from wherever it
        // was created. It is destroyed only after Arrive, which still reads its colour and
        // position.
        copy.DOMove(copy.Node.Position + BoardView.PlaceOf(to) - BoardView.PlaceOf(start), () =>
        {
            Arrive(owner, attack, copy);
            copy.Node.Destroy();
            end();
        }, duration);
    }

    static void Arrive(CoreGameController owner, BattlePieceAttack attack, DisplayPiece copy)
    {
        foreach (var hit in attack.Results)
        {
            if (hit.HitEnemy < 0) ReturnPower(owner, copy);
            else
            {
                owner.PlaySE(HitSounds[Random.Shared.Next(HitSounds.Length)]);
                if (owner.EnemyDict.TryGetValue(hit.HitEnemy, out var enemy)) owner.Damage(enemy, hit, copy.Color);
            }
            owner.ManaRecover(hit);
        }
    }

    static void ReturnPower(CoreGameController owner, DisplayPiece copy)
    {
        foreach (var hero in owner.HeroDict.Values)
        {
            if (hero.Chara.IsKilled || hero.Chara.Color != copy.Color) continue;
            Vector2 way = copy.Node.CanvasPosition - hero.ManaPosition;
            // The angle in degrees is 0 when the piece lies in the direction of positive Y from
            // the hero, -90 for positive X and 90 for negative X.
            owner.VfxBehaviorManager.Play(VfxKey.PowerReturn(copy.Color), hero.ManaPosition, MathF.Atan2(way.X, way.Y) * -180 / MathF.PI);
        }
        // The sound plays once for the piece if any hero is alive, even if none has its colour.
        if (owner.HeroDict.Values.Any(hero => !hero.Chara.IsKilled)) owner.PlaySE("sp_increase");
    }

    public override void End(CoreGameController owner) => owner.SweepEnemies();
}

/// <summary>What skills and items have in common: what they do is seen first on those whom they meet, then in their numbers.</summary>
public abstract class EffectState : IState<CoreGameController>
{
    protected static void Show(CoreGameController owner, BattleEffectResult result, Action end)
    {
        // The list is completed before the first effect is shown, so that changes made by Effect
        // cannot disturb it. End does not wait for the numbers.
        foreach (var (view, done) in owner.SkillVfx.Views(result).ToArray()) owner.Effect(view, done);
        end();
    }

    /// <summary>What struck the user of a skill himself.</summary>
    protected static void TakeBack(CoreGameController owner, BattleSkillResult result, Action end)
    {
        // Counter and reflection share one damage value, shown once even if both are set. A user
        // without a view is skipped, and the flow goes on.
        if ((result.IsGetCounter || result.IsGetReflect) && owner.ViewOf(result.SkillUser) is { } user) owner.Damage(user, result.CounterDamage);
        end();
    }

    protected static void Play(CoreGameController owner, BattleSkillResult result, bool isStart, Action end)
    {
        var skill = owner.Combat.SkillInfos[result.SkillUser.SkillId];
        // The first sub-skill alone decides the target type of the effect; a skill without any
        // counts as TargetType.None.
        var type = skill.SubSkills.Count > 0 ? skill.SubSkills[0].TargetType : TargetType.None;
        owner.SkillVfx.Play(isStart ? skill.Master.VFXStartId : skill.Master.VFXEndId, result.SkillUser, type, result, isStart, end);
    }

    public override void End(CoreGameController owner) => owner.SweepEnemies();
}

/// <summary>
/// Plays a skill in a fixed order: start effect, voice, end effect, reactions, numbers, and last
/// what came back to the user. BeginPlayback then decides what follows. HeroSkillResult must be set
/// before this state is entered.
/// </summary>
public sealed class HeroSkill : EffectState
{
    public override void Begin(CoreGameController owner)
    {
        var result = owner.CurrentBattleResult.HeroSkillResult!;
        owner.PlaySE("player_skill_active");
        Async.Waterflow(() => owner.Playback.ChangeState(PlaybackState.BeginPlayback),
            end => Play(owner, result, isStart: true, end),
            end =>
            {
                owner.HeroDict[result.SkillUser.Index].Speak(VoiceType.Skill);
                end();
            },
            end => Play(owner, result, isStart: false, end),
            end => owner.SkillVfx.PlayReactions(result, end),
            end => Show(owner, result, end),
            end => TakeBack(owner, result, end));
    }
}

public sealed class UseBattleItem : EffectState
{
    public override void Begin(CoreGameController owner)
    {
        var result = owner.CurrentBattleResult.ItemResult!;
        var item = result.Info;
        // Types that come before OpSingle in the enum use the hero at TargetIndex, the others a
        // random living hero. The comparison depends on the order of TargetType. Either way there
        // may be nobody, and the effect then gets null as its user.
        var user = item.TargetType < TargetType.OpSingle ? owner.HeroDict.GetValueOrDefault(result.TargetIndex) : owner.RandomHero(aliveOnly: true);
        owner.ItemDict[item.Index].ShowCount(item.ItemCount);
        // An item that shuffles goes on to Shuffle, which itself returns to BeginPlayback.
        Async.Waterflow(() => owner.Playback.ChangeState(result.IsShuffle ? PlaybackState.Shuffle : PlaybackState.BeginPlayback),
            end => owner.SkillVfx.Play(item.Master.VFXStartId, user?.Chara, item.TargetType, result, isStart: true, end),
            end => owner.SkillVfx.Play(item.Master.VFXEndId, user?.Chara, item.TargetType, result, isStart: false, end),
            end => owner.SkillVfx.PlayReactions(result, end),
            end => Show(owner, result, end),
            end =>
            {
                if (result.PieceAtkUp > 0) owner.SetPiecesAtkUp(show: true);
                end();
            });
    }
}

/// <summary>Lasting effects do their work at the end of the player's turn.</summary>
public sealed class Buff : IState<CoreGameController>
{
    public override void Begin(CoreGameController owner)
    {
        var result = owner.CurrentBattleResult;
        foreach (var tick in result.EnemiesBuffResult.Concat(result.HeroesBuffResult))
        {
            // A character without a view is skipped. A change of 30 shows a recovery of 30, -30
            // shows damage of 30 without animation, and 0 shows nothing.
            if (owner.ViewOf(tick.BuffChara) is not { } view) continue;
            if (tick.HpChange > 0) owner.Recovery(view, tick.HpChange);
            else if (tick.HpChange < 0) owner.Damage(view, -tick.HpChange, anime: false);
        }
        owner.SkillVfx.PlayBuffs([.. owner.HeroDict.Values, .. owner.EnemyDict.Values], () => owner.Playback.ChangeState(PlaybackState.EnemiesBehaviour));
    }

    public override void End(CoreGameController owner) => owner.SweepEnemies();
}
