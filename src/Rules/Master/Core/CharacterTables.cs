using Msg;

namespace Game.Master.Core;

public partial class CharacterTableRecord
{
    public enum VoiceType
    {
        Gacha, Awake, Ascension, Skill, DeckSet, Damage, BattleStart, BattleClear, GameOver, Attack1, Attack2, Attack3, Etc1, Etc2, Etc3, Etc4,
    }

    /// <summary>The skill at a level; a hero's rarity is the level of the skill.</summary>
    public int ActiveSkillId(int level) =>
        NumberedColumns.Pick(level, [Lv1ActiveSkillId, Lv2ActiveSkillId, Lv3ActiveSkillId, Lv4ActiveSkillId, Lv5ActiveSkillId]);

    /// <summary>What the hero gains by reaching a rank.</summary>
    public int HpBase(int rank) => NumberedColumns.Pick(rank, [Hp1Base, Hp2Base, Hp3Base, Hp4Base, Hp5Base]);
    public int AtkBase(int rank) => NumberedColumns.Pick(rank, [Atk1Base, Atk2Base, Atk3Base, Atk4Base, Atk5Base]);
    public int DefBase(int rank) => NumberedColumns.Pick(rank, [Def1Base, Def2Base, Def3Base, Def4Base, Def5Base]);

    /// <summary>The clip for an occasion; empty if the hero has none.</summary>
    public string GetVoice(VoiceType voice) => voice switch
    {
        VoiceType.Gacha => GachaVoice,
        VoiceType.Awake => AwakeVoice,
        VoiceType.Ascension => AscensionVoice,
        VoiceType.Skill => SkillVoice,
        VoiceType.DeckSet => DeckSetVoice,
        VoiceType.Damage => DamageVoice,
        VoiceType.BattleStart => BattleStartVoice,
        VoiceType.BattleClear => BattleClearVoice,
        VoiceType.GameOver => GameOverVoice,
        VoiceType.Attack1 => AttackVoice1,
        VoiceType.Attack2 => AttackVoice2,
        VoiceType.Attack3 => AttackVoice3,
        VoiceType.Etc1 => EtcVoice1,
        VoiceType.Etc2 => EtcVoice2,
        VoiceType.Etc3 => EtcVoice3,
        VoiceType.Etc4 => EtcVoice4,
        _ => "",
    };
}

public partial class CharaRarity
{
    /// <summary>The highest rarity that a hero can reach, and the highest level of a skill.</summary>
    public int Highest => field > 0 ? field : field = Records.Keys.DefaultIfEmpty().Max();

    public int GetRarityMaxLevel(int rarity) => Find(rarity)?.MaxLevel ?? 0;

    /// <summary>The level at which a new hero begins.</summary>
    public int GetFirstLevel(int rarity) => Math.Max(1, Find(rarity)?.FirstLevel ?? 1);

    /// <summary>The levels that a hero gains together with new stars: as many as new heroes with these stars are ahead.</summary>
    public int GetGainedLevels(int rarity, int newRarity) => GetFirstLevel(newRarity) - GetFirstLevel(rarity);

    /// <summary>The level that a hero has after getting more stars. Heroes of earlier versions can be below the first level of their stars.</summary>
    public int GetLevelWith(CharaData hero, int stars) => Math.Max(hero.Level + GetGainedLevels(hero.Rarity, stars), GetFirstLevel(stars));
}
