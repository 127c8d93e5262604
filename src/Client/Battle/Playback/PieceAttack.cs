/*
 * Plays the attack stage of the current cascade step in three parts that wait for each other: the
 * flights, the reactions, then counterattacks and shared damage. Begin only peeks at the step,
 * because RespawnSpawned, which follows, reads the same one. Each attack flies as a copy of its
 * piece, and its hits are applied on arrival.
 */
using Game.Battle.Effects;
using Game.Battle.Views;
using Game.InGame.Battle;
using Tavix.StateMachine;

namespace Game.Battle.Playback;

/// <summary>Lets the erased pieces fly at the enemies, or give mana to the heroes of their colour.</summary>
public sealed class PieceAttack : IState<CoreGameController>
{
    /// <summary>Seconds of flight for each row.</summary>
    const double RowTime = .12;
    /// <summary>The row where pieces that hit no enemy end.</summary>
    const int LastRow = 8;
    /// <summary>How far a piece turns from its column towards the middle of the enemy, which may cover several columns.</summary>
    const float Homing = .8f;

    public override void Begin(CoreGameController owner)
    {
        var attacks = owner.Steps.Peek().CombatResult;
        var hits = attacks.SelectMany(attack => attack.Results).ToList();
        Async.Waterflow(() => owner.Playback.ChangeState(PlaybackState.RespawnSpawned),
            end => Shoot(owner, attacks, end),
            end => owner.SkillVfx.PlayReactions(hits, end),
            end => ShowCounterattacks(owner, hits, end));
    }

    /// <summary>
    /// Beaten enemies stay until the state is left, so that reactions and counterattacks can still
    /// be shown on them.
    /// </summary>
    public override void End(CoreGameController owner) => owner.RemoveBeatenEnemies();

    static void Shoot(CoreGameController owner, IReadOnlyList<BattlePieceAttack> attacks, Action end)
    {
        owner.PlaySE("block_piece_shoot");
        // The flights share one completion: end runs when the last of them has landed.
        var done = Async.Passive(end, attacks.Count);
        foreach (var attack in attacks) Fly(owner, attack, done);
    }

    static void Fly(CoreGameController owner, BattlePieceAttack attack, Action end)
    {
        var start = attack.Piece.GetGridPosition();
        int row = LastRow;
        var target = owner.Board.GetCellCenterWorld(start with { Y = row });
        // A hit whose enemy has no view gives null, which OfType drops. If nothing remains, the
        // piece flies straight up its column to LastRow.
        var struck = attack.Results.Select(hit => owner.EnemyDict.GetValueOrDefault(hit.HitEnemy)).OfType<DisplayEnemy>().ToList();
        if (struck.Count > 0)
        {
            row = owner.Board.WorldPositionToCell(struck[0].Node.CanvasPosition).Y;
            // The piece covers four fifths of the way sideways: from x 100 towards enemies
            // averaging 200 it lands at 180. The height comes from the first struck enemy alone.
            target = new(float.Lerp(target.X, struck.Average(enemy => enemy.Center.X), Homing), struck[0].Center.Y);
        }
        var copy = owner.Board.CreateAttack(attack.Piece);
        // From row 3 to row 8 the flight takes (8 - 3) * .12 = .6 seconds.
        copy.Fly(target, (row - start.Y) * RowTime, owner.VfxBehaviorManager, () =>
        {
            foreach (var hit in attack.Results) Arrive(owner, hit, copy.Color, target);
            end();
        });
    }

    static void Arrive(CoreGameController owner, BattleCombatPieceResult hit, PieceColor color, Vector2 at)
    {
        if (hit.HitEnemy < 0) ReturnPower(owner, color, at);
        else
        {
            owner.Sounds.PlayHit();
            if (owner.EnemyDict.TryGetValue(hit.HitEnemy, out var enemy)) owner.Damage(enemy, hit, color);
        }
        // Mana is recovered for every hit, whether it met an enemy or not.
        owner.ManaRecover(hit);
    }

    static void ReturnPower(CoreGameController owner, PieceColor color, Vector2 from)
    {
        foreach (var hero in owner.HeroDict.Values.Where(hero => hero.HP > 0))
        {
            owner.PlaySE("sp_increase");
            if (hero.Chara.Color != color) continue;
            owner.VfxBehaviorManager.Play(VfxKey.PowerReturn(color), hero.ManaPosition, VfxBehavior.TurnAlong(from - hero.ManaPosition));
        }
    }

    /// <summary>Shows the counterattacks on the heroes, and the damage that the enemies shared.</summary>
    static void ShowCounterattacks(CoreGameController owner, List<BattleCombatPieceResult> hits, Action end)
    {
        // All counters come before the first shared damage. Neither call takes a callback, so end
        // follows at once.
        foreach (var hit in hits) owner.Counter(hit);
        foreach (var hit in hits) owner.Share(hit.Sharers, hit.Damage);
        end();
    }
}
