using Game.InGame.Battle;

namespace Game.Balance;

/// <summary>What a skill or an item can do to a fighter for some turns. BattleKnobs.Effects has their numbers.</summary>
enum Effect
{
    AttackUp, Rage, AttackDown, DefenceUp, DefenceDown, CriticalUp, HitUp, HitDown, DodgeUp, Poison, Regrowth, HealingUp, HealingDown,
    Untouchable, Confusion, Sleep, Stun, Taunt, Silence, LongSilence, ShortStun, Counter, Mirror, HandInHand, Purge, Cleanse, GaugeUp, GaugeDown,
}

/// <summary>A part of a skill: a blow, something that is given or taken at once, or an effect that lasts.</summary>
/// <param name="Percent">Of the attack for a blow, of the hit points for healing, else of the skill gauge.</param>
/// <param name="Drain">Per cent of the damage that the attacker regains.</param>
/// <param name="Strength">The strength of the effect, from 1 to 5. It is 0 in heroes' skills, whose strength depends on the stars.</param>
sealed record SkillPart(SkillPart.Kind What, TargetType Who, int Percent = 0, int Drain = 0, Effect Effect = default, int Strength = 0)
{
    public enum Kind { Blow, Healing, Filling, Sapping, Effect }

    public static SkillPart Hits(TargetType who, int percent, int drain = 0) => new(Kind.Blow, who, percent, drain);
    public static SkillPart Heals(TargetType who, int percent) => new(Kind.Healing, who, percent);
    public static SkillPart Fills(TargetType who, int percent) => new(Kind.Filling, who, percent);
    public static SkillPart DrainsGauge(TargetType who, int percent) => new(Kind.Sapping, who, percent);
    public static SkillPart Gives(Effect effect, TargetType who, int strength = 0) => new(Kind.Effect, who, Effect: effect, Strength: strength);

    /// <summary>The percentage at a hero's number of stars, rounded to tens for a blow. A monster's skill has no stars and stays as it is.</summary>
    public int PercentAt(int stars)
    {
        if (stars == 0) return Percent;
        int step = What == Kind.Blow ? 10 : 1;
        return Math.Max(step, (int)Math.Round(Percent * BattleKnobs.StarFactors[stars - 1] / step) * step);
    }

    public int StrengthAt(int stars) => stars == 0 ? Strength : stars;
}
