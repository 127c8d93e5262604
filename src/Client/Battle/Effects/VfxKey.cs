/*
 * Builds the address strings under which battle effects are loaded and played. The battle states
 * pass a colour, and where needed a piece type, and hand the resulting string to the
 * VfxBehaviorManager, while All gathers the same strings for loading ahead. Enum names go straight
 * into the addresses, so renaming a member of PieceType or PieceColor changes the address that is
 * asked for.
 */
using Game.InGame.Battle;

namespace Game.Battle.Effects;

/// <summary>The addresses of the effects that every battle shows.</summary>
public static class VfxKey
{
    const string Core = "VFX/Particle/Kq7/UI/CoreGame/";

    public const string EnemyAppear = Core + "Enemy/FxEnemyAppear11", EnemyDefeat = Core + "Enemy/FxEnemyDefeat11";
    public const string BossLanding = Core + "Enemy/FxBossLanding11", BossDefeat = Core + "Enemy/FxBossDefeat11", LastBlow = Core + "Enemy/FxLastBlow11";

    /// <summary>
    /// The type is used twice, for the folder and for the effect: PieceType.Bomb gives Core, then
    /// BombPiece/FxBombPieceExplosion, the colour's name and 11.
    /// </summary>
    public static string Explosion(PieceType type, PieceColor color) => $"{Core}{type}Piece/Fx{type}PieceExplosion{color}11";
    public static string PieceIdle(PieceType type, PieceColor color) => $"{Core}{type}Piece/Fx{type}PieceIdle{color}11";
    public static string BlastTrail(PieceColor color) => $"{Core}BlastPiece/FxBlastPieceTrail{color}11";
    public static string Match(PieceColor color) => $"{Core}FxPieceMatch{color}11";
    public static string AttackTrail(PieceColor color) => $"{Core}FxPieceAttackTrail{color}11";
    public static string PowerReturn(PieceColor color) => $"{Core}FxSPReturn{color}11";
    public static string EnemyHit(PieceColor color) => $"{Core}Enemy/FxEnemy{color}Hit11";
    public static string HeroManaFull(PieceColor color) => $"{Core}Player/FxPlayerSkillMax{color}11";
    public static string EnemyManaFull(PieceColor color) => $"{Core}Enemy/FxEnemySkillFull{color}11";
    public static string SkillTrigger(PieceColor color) => $"VFX/Particle/Kq7/Skill/{color}/FxPlayerSkillTrigger{color}11";
    /// <summary>
    /// Takes the number of the colour instead of its name, so reordering PieceColor changes this
    /// address.
    /// </summary>
    public static string Cutin(PieceColor color) => $"VFX/Skill/cutin_{(int)color}";

    /// <summary>Returns all of them, so that they can be loaded before the first move.</summary>
    public static IEnumerable<string> All()
    {
        List<string> all = [EnemyAppear, EnemyDefeat, BossLanding, BossDefeat, LastBlow];
        // Each colour adds 13 addresses to the five fixed ones. An address method added above must
        // be listed here too, or its effect is not among those loaded ahead.
        foreach (var color in BattleUtility.Colors)
        {
            all.AddRange(Explosion(PieceType.Bomb, color), Explosion(PieceType.Blast, color), BlastTrail(color));
            all.AddRange(PieceIdle(PieceType.Bomb, color), PieceIdle(PieceType.Blast, color));
            all.AddRange(Match(color), AttackTrail(color), PowerReturn(color), EnemyHit(color));
            all.AddRange(HeroManaFull(color), EnemyManaFull(color), SkillTrigger(color), Cutin(color));
        }
        return all;
    }
}
