using System.Numerics;
using Game.Battle.Effects;
using Game.Battle.Views;
using Game.InGame.Battle;
using Tavix;
using Tavix.Engine;
using Tavix.StateMachine;
using VoiceType = Game.Master.Core.CharacterTableRecord.VoiceType;

namespace Game.Battle.Playback;

/// <summary>The erased pieces fly at the enemies, or give their power to the heroes of their colour.</summary>
public sealed class PieceAttack : IState<CoreGameController>
{
    const double RowTime = .12;
    /// <summary>Where pieces go that meet nobody.</summary>
    const int LastRow = 8;

    static readonly string[] HitSounds = ["enemy_hit", "enemy_hit_rnd01", "enemy_hit_rnd02", "enemy_hit_rnd03", "enemy_hit_rnd04", "enemy_hit_rnd05", "enemy_hit_rnd06"];

    public override void Begin(CoreGameController owner)
    {
        var attacks = owner.Steps.Peek().CombatResult;
        var hits = attacks.SelectMany(attack => attack.Results).ToArray();
        owner.PlaySE("block_piece_shoot");
        Async.Waterflow(() => owner.Playback.ChangeState(PlaybackState.RespawnSpawned),
            end => Async.Parallel(end, [.. attacks.Select(attack => (Action<Action>)(done => Fly(owner, attack, done)))]),
            end => owner.SkillVfx.PlayReactions(hits, end),
            end =>
            {
                foreach (var hit in hits) owner.Counter(hit);
                foreach (var hit in hits)
                    if (hit.Reaction.HasFlag(DamageReaction.HpShare)) owner.Share(owner.EnemyDict.Values, hit.Damage);
                end();
            });
    }

    static void Fly(CoreGameController owner, BattlePieceAttack attack, Action end)
    {
        var start = BoardView.CellOf(attack.Piece);
        var to = start with { Y = LastRow };
        if (attack.Results.FirstOrDefault(hit => hit.HitEnemy >= 0) is { } first && owner.EnemyDict.TryGetValue(first.HitEnemy, out var enemy))
            to = start with { Y = owner.Board.WorldPositionToCell(enemy.Center).Y };
        var copy = owner.Board.CreateAttack(attack.Piece with { Type = PieceType.Normal });
        owner.VfxBehaviorManager.Track(VfxKey.AttackTrail(copy.Color), copy.Node);
        double duration = (to.Y - start.Y) * RowTime;
        copy.DoFadeout(null, duration);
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
            owner.VfxBehaviorManager.Play(VfxKey.PowerReturn(copy.Color), hero.ManaPosition, MathF.Atan2(way.X, way.Y) * -180 / MathF.PI);
        }
        if (owner.HeroDict.Values.Any(hero => !hero.Chara.IsKilled)) owner.PlaySE("sp_increase");
    }

    public override void End(CoreGameController owner) => owner.SweepEnemies();
}
