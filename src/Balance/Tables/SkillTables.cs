/*
 * Builds the tables of skills, of their parts, of the effects they give and of the visual effects.
 * AddSkills describes the skills of heroes and monsters, and meanwhile collects their parts in two
 * dictionaries that AddParts writes at the end. Other code can add parts of its own through
 * AddPart in between. Ids are composed from digits (hero and stars, skill and part, effect and
 * target), so each component must keep to its range for them to stay unique.
 */
using Game.InGame.Battle;
using static Game.Balance.BattleKnobs;

namespace Game.Balance;

/// <summary>The visual effects of skills and items. The id of an effect is this number plus that of its colour.</summary>
enum SkillVfx { Cast = 10, Strike = 20, Wave = 30, Heal = 40, Bless = 50, Curse = 60, Shimmer = 70 }

/// <summary>The columns that the skills of heroes and of monsters share.</summary>
interface ISkillLine
{
    /// <summary>
    /// The partial declarations below add no members, so these names must match the columns that
    /// the two classes already have. The shared Describe can then fill either.
    /// </summary>
    int ID { set; }
    string IconId { set; }
    int VFXStartId { set; }
    int VFXEndId { set; }
    /// <summary>
    /// Runs parallel to SkillIdN: entry i tells whether id i is that of an effect given or of a
    /// part that changes health or mana.
    /// </summary>
    IReadOnlyList<int> SkillTypeN { set; }
    IReadOnlyList<int> SkillIdN { set; }
}

partial class CharacterSkillMainLine : ISkillLine;
partial class EnemySkillMainLine : ISkillLine;

/// <summary>Skills with their parts, and the effects that they and items give.</summary>
sealed class SkillTables
{
    /// <summary>
    /// Colours are added to HitVfx, but an effect's Shown is subtracted from BearerVfx, so Shown 2
    /// gets 118.
    /// </summary>
    const int HitVfx = 5000, BearerVfx = 120;
    const int OnSide = 2, OnFighters = 3; // where an effect is shown

    /// <summary>
    /// DescribeVfx repeats each row for all colours. A new SkillVfx needs a row here, or its ids
    /// would have no line.
    /// </summary>
    static readonly (SkillVfx Vfx, int Position, float Seconds, string Sound)[] Vfx =
    [
        (SkillVfx.Cast, OnFighters, 0.5f, "reveal"),
        (SkillVfx.Strike, OnFighters, 0.3f, "slash"),
        (SkillVfx.Wave, OnSide, 0.45f, "bomb"),
        (SkillVfx.Heal, OnFighters, 0.4f, "heal"),
        (SkillVfx.Bless, OnFighters, 0.5f, "collect"),
        (SkillVfx.Curse, OnFighters, 0.5f, "cancel"),
        (SkillVfx.Shimmer, OnSide, 0.4f, "reveal"),
    ];

    /// <summary>
    /// Keyed by SkillId and sorted, so that the order of adding does not matter to the written
    /// table.
    /// </summary>
    readonly SortedDictionary<int, SkillDamageHealLine> parts = [];
    /// <summary>
    /// Skills that give the same effect at the same strength to the same targets share one entry.
    /// </summary>
    readonly SortedDictionary<int, SkillBuffLine> given = [];

    /// <summary>
    /// Hero 12 with 3 stars gets 123.
    /// </summary>
    public static int GetId(Hero hero, int stars) => hero.Id * 10 + stars;

    public static int GetVfx(SkillVfx vfx, PieceColor color) => (int)vfx + (int)color;

    public static EffectKind Find(Effect effect) =>
        Effects.FirstOrDefault(kind => kind.Effect == effect) ?? throw new InvalidDataException($"Effects lacks {effect}.");

    /// <summary>Effects of one type follow each other, the good ones first. The last digits are the strength.</summary>
    public static int GetBuffId(Effect effect, int strength)
    {
        var kind = Find(effect);
        int place = Effects.Where(other => other.Type == kind.Type && other.IsGood == kind.IsGood).Index().First(other => other.Item == kind).Index;
        // The second bad effect of a type with value 2 gets 300 + 20 + 50 + 3 = 373 at strength 3.
        // With up to nine strengths, a type has room for three good and three bad effects. More
        // stars than strengths give the last strength.
        return ((int)kind.Type + 1) * 100 + place * 20 + (kind.IsGood ? 0 : 50) + Math.Min(strength, CountStrengths(kind));
    }

    /// <summary>
    /// An effect without any numbers still counts as one strength, so that it gets a line.
    /// </summary>
    static int CountStrengths(EffectKind kind) => Math.Max(1, kind.Rates.Length + kind.Values.Length);

    public void AddSkills(MadeFiles files)
    {
        // The lines are made lazily, and making them fills the dictionaries. They must be
        // enumerated before AddParts, and only once, as a second pass would add the same parts
        // again and throw.
        files.Add(Heroes.SelectMany(DescribeSkill), nameof(Heroes), nameof(StarFactors));
        files.Add(MonsterSkills.Select(DescribeSkill), nameof(MonsterSkills), nameof(Monsters));
        // Effects of one type need not be neighbours in Effects, so the lines are sorted by their
        // computed ids.
        files.Add(Effects.SelectMany(Describe).OrderBy(line => line.SkillId), nameof(Effects));
        files.Add(DescribeVfx(), nameof(Effects));
    }

    /// <summary>Must be called last, after all skills and items have added their parts.</summary>
    public void AddParts(MadeFiles files)
    {
        files.Add(parts.Values, nameof(Heroes), nameof(MonsterSkills), nameof(BattleItems));
        files.Add(given.Values, nameof(Heroes), nameof(MonsterSkills));
    }

    public void AddPart(SkillDamageHealLine part)
    {
        // Heroes, monsters and items share these ids. A monster's skill 123 would clash with hero
        // 12 at 3 stars, as the first part of both would be 1231.
        if (!parts.TryAdd(part.SkillId, part)) throw new InvalidDataException($"Two skills or items have the same id: both have a part {part.SkillId}.");
    }

    IEnumerable<CharacterSkillMainLine> DescribeSkill(Hero hero) => Enumerable.Range(1, StarFactors.Length).Select(stars =>
    {
        var line = Describe<CharacterSkillMainLine>(GetId(hero, stars), hero.Icon, hero.Color, hero.Skill, stars);
        line.SkillName = $"Skill_{hero.Id}_name";
        line.SkillInfo = $"Skill_{hero.Id}_info_{stars}";
        return line;
    });

    EnemySkillMainLine DescribeSkill(MonsterSkill skill)
    {
        // A monster's skill has no colour of its own. It takes that of the first monster that uses
        // it, or yellow if none does.
        var color = Monsters.FirstOrDefault(monster => monster.Skill == skill.Id)?.Color ?? PieceColor.Yellow;
        var line = Describe<EnemySkillMainLine>(skill.Id, skill.Icon, color, skill.Parts);
        line.SkillName = $"Skill_{skill.Id}_name";
        line.SkillInfo = $"Skill_{skill.Id}_info";
        return line;
    }

    /// <param name="stars">0 for a monster's skill, which has none.</param>
    T Describe<T>(int id, string icon, PieceColor color, SkillPart[] skill, int stars = 0) where T : ISkillLine, new()
    {
        // ChooseVfx reads the first part, so an empty skill has to stop here.
        if (skill is []) throw new InvalidDataException($"Skill {id} does nothing.");
        CheckTargets(id, skill);
        // Effects count in the numbering too: if skill 123 has an effect and then a blow, the blow
        // gets 1232. More than nine parts would run into the ids of the next skill.
        int[] ids = [.. skill.Select((part, i) => part.What == SkillPart.Kind.Effect ? Give(part, stars) : AddPart(id * 10 + i + 1, part, stars))];
        return new()
        {
            ID = id,
            IconId = $"Icons/Skill/{icon}_{(int)color}",
            VFXStartId = GetVfx(SkillVfx.Cast, color),
            VFXEndId = GetVfx(ChooseVfx(skill), color),
            SkillTypeN = [.. skill.Select(part => (int)(part.What == SkillPart.Kind.Effect ? SubSkillType.SkillBuff : SubSkillType.SkillDamage))],
            SkillIdN = ids,
        };
    }

    /// <summary>Throws if a part would get the wrong targets, since later parts reuse those of the first part on the same side.</summary>
    static void CheckTargets(int id, SkillPart[] skill)
    {
        // Values from OpSingle on are the enemies. A later part passes if it has the first one's
        // targets, or if it widens them to the whole side: OpSingle before OpAll is fine, but
        // OpAll before OpSingle throws.
        foreach (var side in skill.GroupBy(part => part.Who >= TargetType.OpSingle))
            foreach (var part in side)
                if (part.Who != side.First().Who && (part.Who < side.First().Who || part.Who is not (TargetType.MyAll or TargetType.OpAll)))
                    throw new InvalidDataException($"Skill {id}: the part for {part.Who} would get the targets of the part for {side.First().Who}.");
    }

    int Give(SkillPart part, int stars)
    {
        int buff = GetBuffId(part.Effect, part.StrengthAt(stars)), id = buff * 10 + (int)part.Who;
        // May overwrite an entry, which changes nothing, because the id already contains
        // everything that the line holds.
        given[id] = new() { SkillId = id, BuffId = buff, TargetType = (int)part.Who };
        return id;
    }

    int AddPart(int id, SkillPart part, int stars)
    {
        // Percentages are stored in hundredths, so 25 percent becomes 2500.
        int rate = part.PercentAt(stars) * 100;
        // The first number is 1 for health and 2 for mana, the second is 0 for taking and 1 for
        // giving. The default case is sapping, which takes mana.
        var line = new SkillDamageHealLine { SkillId = id, TargetType = (int)part.Who };
        (line.HpOrMana, line.DamageOrHeal) = part.What switch
        {
            SkillPart.Kind.Blow => (1, 0),
            SkillPart.Kind.Healing => (1, 1),
            SkillPart.Kind.Filling => (2, 1),
            _ => (2, 0),
        };
        // Each kind fills different columns: a blow its damage and the share it drains, sapping a
        // plain value, and healing and filling a percentage of the target.
        if (part.What == SkillPart.Kind.Blow) (line.SkillAttribute, line.DamagePercentage, line.AbsorbPercentage) = (1, rate, part.Drain * 100);
        else if (part.What == SkillPart.Kind.Sapping) line.DamageValue = rate;
        else line.HealTargetPercent = rate;
        AddPart(line);
        return id;
    }

    /// <summary>Chooses the effect by the first part, but prefers that of a blow if there is one on the same targets.</summary>
    static SkillVfx ChooseVfx(SkillPart[] skill)
    {
        var first = skill[0];
        // The blow may come later in the skill: a curse followed by a blow on the same single
        // enemy shows Strike, but a blow on other targets does not count.
        if (skill.Any(part => part.What == SkillPart.Kind.Blow && part.Who == first.Who))
            return first.Who == TargetType.OpAll ? SkillVfx.Wave : SkillVfx.Strike;
        return first.What switch
        {
            SkillPart.Kind.Healing or SkillPart.Kind.Filling => SkillVfx.Heal,
            SkillPart.Kind.Effect when Find(first.Effect).IsGood => SkillVfx.Bless,
            _ => SkillVfx.Curse,
        };
    }

    static IEnumerable<BuffLibraryLine> Describe(EffectKind kind)
    {
        // Types that can go either way get a name for each direction, the others a single name.
        bool hasOpposite = kind.Type is <= BuffType.DdgChange or BuffType.HealChange or BuffType.MpHealChange;
        // Strengths count from 1, the lists from 0. Where Rates or Values has no entry, the column
        // becomes 0.
        return Enumerable.Range(1, CountStrengths(kind)).Select(strength => new BuffLibraryLine
        {
            SkillId = GetBuffId(kind.Effect, strength),
            BuffName = $"Buff_{kind.Icon}" + (hasOpposite ? kind.IsGood ? "_up" : "_down" : ""),
            BuffJudge = kind.IsGood ? 1 : 0,
            BuffIcon = kind.Icon,
            BuffType = (int)kind.Type,
            ChangePercentage = kind.Rates.ElementAtOrDefault(strength - 1),
            ChangeValue = kind.Values.ElementAtOrDefault(strength - 1),
            Turn = kind.Turns,
            EachTurn = kind.ActsEachTurn ? 1 : 0,
            BuffVfxId = kind.Shown > 0 ? BearerVfx - kind.Shown : -1,
            BuffVfxPriority = kind.Shown,
        });
    }

    static IEnumerable<SkillVfxMasterLine> DescribeVfx() =>
    [
        .. from vfx in Vfx from color in ItemTables.AllColors
           select new SkillVfxMasterLine
           {
               Id = GetVfx(vfx.Vfx, (PieceColor)color),
               AssetKey = $"VFX/Skill/{vfx.Vfx.ToString().ToLowerInvariant()}_{color}",
               PlayPosition = vfx.Position,
               VfxEndTime = vfx.Seconds,
               SeKey = vfx.Sound,
           },
        .. from kind in Effects.DistinctBy(kind => kind.Shown) where kind.Shown > 0 orderby kind.Shown descending
           select new SkillVfxMasterLine
           {
               // Effects with the same Shown share one line, with the icon of the first of them.
               // The descending order makes the ids ascend.
               Id = BearerVfx - kind.Shown,
               AssetKey = $"VFX/Buff/{kind.Icon}",
               PlayPosition = OnFighters,
               SingleAnchor = kind.IsAboveHead ? 1 : 0,
               VfxEndTime = 0.6f,
           },
        .. from color in ItemTables.AllColors
           select new SkillVfxMasterLine
           {
               Id = HitVfx + color, AssetKey = $"VFX/Skill/hit_{color}", PlayPosition = OnFighters, VfxEndTime = 0.4f, SeKey = "slash",
           },
    ];
}
