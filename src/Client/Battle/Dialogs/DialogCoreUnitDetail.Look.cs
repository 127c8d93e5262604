/*
 * Adds the parts that only a hero's dialog has: a head with attribute, stars and rank, a row of
 * values, and a skill card with icon and level. Each goes below the previous one through the base
 * class, so the order of the calls is the order on screen.
 */
using static Art.Ink;

namespace Game.Battle.Dialogs;

partial class DialogCoreUnitDetail
{
    const float HeadHeight = 98, StarSize = 78, StarStep = 66, ValuesHeight = 124, StatWidth = 206;

    void AddHead(int attribute, int rarity, int rank)
    {
        var head = AddPart("Head", HeadHeight);
        head.Add("Attribute").At(54, HeadHeight / 2, HeadHeight, HeadHeight).AddSketch(new Emblem(attribute));
        var stars = new Stars(rarity);
        // The first star takes its full size and each further one a step of 66, so three stars are
        // 78 + 2 * 66 = 210 wide.
        head.Add("Stars").FromTop(116, (HeadHeight - StarSize) / 2, StarSize + (stars.Count - 1) * StarStep, StarSize).AddSketch(stars);
        head.Add("Rank").At(Width - 56, HeadHeight / 2, 96, 96).AddSketch(new RankCrest(rank));
    }

    void AddValues(string hp, Stat atk, Stat def)
    {
        // The hit points get what the two narrower wells and their gaps leave.
        const float hpWidth = Width - 2 * (StatWidth + Look.Gap);
        var values = AddPart("Values", ValuesHeight);
        AddValue(values.Add("Hp").FromTop(0, 0, hpWidth, ValuesHeight), Symbols.Life, hp);
        AddStat(values.Add("Atk").FromTop(hpWidth + Look.Gap, 0, StatWidth, ValuesHeight), Symbols.Attack, atk);
        AddStat(values.Add("Def").FromTop(Width - StatWidth, 0, StatWidth, ValuesHeight), Symbols.Defence, def);
    }

    /// <summary>Adds a value. A second line shows how much effects have added or taken.</summary>
    static void AddStat(Node well, Symbol symbol, Stat stat)
    {
        var value = AddValue(well, symbol, $"{stat.Current}").Node;
        // An unchanged value stays where AddValue put it; otherwise it moves to make room for the
        // second line.
        if (stat.Change == 0) return;
        value.Position += new Vector2(0, 22);
        bool isBetter = stat.Change > 0;
        // The wording gives the direction, so the number loses its sign: 80 instead of 100 is
        // shown as lowered by 20.
        string change = Localize(isBetter ? Words.ValueRaised : Words.ValueLowered, Math.Abs(stat.Change));
        well.Add("Change").FromTop(86, 68, value.Size.X, 46).AddLabel(Styles.Body.Left() with { Color = isBetter ? Look.Good : Look.Bad }, change);
    }

    void AddSkill(CharacterSkillMainRecord skill, string level)
    {
        // The icon is 140 wide around 94 and so ends at 164, which leaves 16 before the name.
        const float nameLeft = 180;
        var card = AddSkill(Localize(skill.SkillName), Localize(skill.SkillInfo), nameLeft, headHeight: 172);
        card.Add("Icon").At(94, 94, 140, 140).Add<Picture>().Show(AssetAddress.SkillIcon(skill));
        card.Add("Level").FromTop(nameLeft, 92, 300, 48).AddLabel(Styles.Body.Left() with { Color = Look.Soft }, level);
    }
}
