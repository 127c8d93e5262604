using Game.UI;

namespace Game.Character;

/// <summary>A hero's level, power, hit points, attack, defence and skill, without equipment.</summary>
public sealed class CharaNumbers : Component
{
    /// <summary>The smallest height that it needs. In a higher node the rows spread out.</summary>
    public const float Height = 230;
    const float ValuesHeight = 56, Inset = 32, PopScale = 1.3f;
    const double PopTime = 1.6;

    Label level = null!, skillName = null!, skillLevel = null!;
    CountedValue power = null!, hp = null!, atk = null!, def = null!;
    Picture skillIcon = null!;
    CharaData chara = null!;
    CharaStrengthMode mode;
    /// <summary>The hero whose new star is being celebrated. The screen shows its state again meanwhile, which must not end that.</summary>
    int risingId;

    public PressArea SkillButton { get; private set; } = null!;

    protected override void Build()
    {
        float width = Node.Size.X, third = width / 3, air = (Node.Size.Y - Height) / 4;
        float trayHeight = 62 + air, valuesTop = 70 + 2 * air, skillTop = 134 + 3 * air, skillHeight = 96 + air;
        var tray = Node.Add("Tray").FromTop(0, 0, width, trayHeight);
        tray.AddSketch(new Tray(trayHeight / 2));
        level = tray.Add("Level").FromTop(Inset, 0, 330, trayHeight).AddLabel(Styles.Large.Left());
        power = tray.Add("Power").FromTop(width - 480, 0, 456, trayHeight).Add<CountedValue>();
        power.Symbol = Symbols.Power;
        power.Word = $"<size=80%>{TextTags.Colored(Localize("Label_power"), Look.Soft)}</size>  ";
        power.Align = 1;
        hp = AddValue("Hp", 0, Symbols.Life);
        atk = AddValue("Atk", 1, Symbols.Attack);
        def = AddValue("Def", 2, Symbols.Defence);

        var skill = Node.Add("ButtonSkill").FromTop(0, skillTop, width, skillHeight);
        skill.AddSketch(new Row());
        SkillButton = skill.Add<PressArea>();
        skillIcon = skill.Add("Icon").At(58, skillHeight / 2, 88, 88).Add<Picture>();
        skillName = skill.Add("Name").FromTop(120, 0, width - 330, skillHeight).AddLabel(Styles.Large.Left());
        skillLevel = skill.Add("Level").FromTop(width - 200 - Inset, 0, 200, skillHeight).AddLabel(Styles.SoftBody.Right());

        CountedValue AddValue(string name, int column, Symbol symbol)
        {
            var value = Node.Add(name).FromTop(column * third, valuesTop, third, ValuesHeight).Add<CountedValue>();
            value.Symbol = symbol;
            return value;
        }
    }

    /// <param name="mode">The step of growth whose gains are shown beside the values.</param>
    /// <param name="hasGrown">Whether the values count up to the new ones.</param>
    public void Set(CharaData chara, CharacterTableRecord kind, CharaStrengthMode mode = CharaStrengthMode.None, bool hasGrown = false)
    {
        var tables = Player.Tables.Core;
        var status = CharacterUtility.GetStatus(tables, chara);
        var gain = Player.GetGain(chara, mode);
        int? morePower = gain is { } more ? CharacterUtility.GrowCharaPower(tables, chara, more.Atk, more.Def, more.Hp) : null;
        (this.chara, this.mode) = (chara, mode);
        if (hasGrown && mode == CharaStrengthMode.RarityUp) PopLevels();
        WriteLevels();
        power.Show(CharacterUtility.CalcCharaPower(tables, chara), morePower, hasGrown);
        hp.Show(status.Hp, gain?.Hp, hasGrown);
        atk.Show(status.Atk, gain?.Atk, hasGrown);
        def.Show(status.Def, gain?.Def, hasGrown);

        var skill = tables.CharacterSkillMain.Find(kind.ActiveSkillId(chara.Rarity));
        skillIcon.Show(skill is null ? [] : AssetAddress.SkillIcon(skill));
        skillName.Text = skill is null ? "" : Localize(skill.SkillName);
    }

    /// <summary>Shows the highest level and the skill's level larger and in green for a moment, since these are what a new star raises.</summary>
    void PopLevels()
    {
        risingId = chara.MasterId;
        level.Node.DoPop(PopScale, PopTime);
        skillLevel.Node.DoPop(PopScale, PopTime).OnComplete(() =>
        {
            risingId = 0;
            WriteLevels();
        });
    }

    void WriteLevels()
    {
        int? gain = mode == CharaStrengthMode.RankUp ? Player.GetGain(chara, mode)?.MaxLevel : null;
        level.Text = CharaTexts.Level(chara.Level, Mark($"{Player.GetCharaMaxLevel(chara)}")) + CharaTexts.Gain(gain);
        skillLevel.Text = $"{Mark(CommonFunc.FormatLevel(chara.Rarity))}/{CharacterUtility.GetCharaMaxSkillLevel(Player.Tables.Core)}";

        string Mark(string text) => chara.MasterId == risingId ? TextTags.Colored(text, Look.Good) : text;
    }
}
