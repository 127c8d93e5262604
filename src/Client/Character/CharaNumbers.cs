using Game.UI;

namespace Game.Character;

/// <summary>A hero's level, power, hit points, attack, defence and skill, without what he wears.</summary>
public sealed class CharaNumbers : Component
{
    public const float Height = 230;
    const float TrayHeight = 62, ValuesTop = 70, ValuesHeight = 56, SkillTop = 134, SkillHeight = 96, Inset = 32;

    Label level = null!, power = null!, hp = null!, atk = null!, def = null!, skillName = null!, skillLevel = null!;
    Picture skillIcon = null!;

    public PressArea SkillButton { get; private set; } = null!;

    protected override void Build()
    {
        float width = Node.Size.X, third = width / 3;
        var tray = Node.Add("Tray").FromTop(0, 0, width, TrayHeight);
        tray.AddSketch(new Tray(TrayHeight / 2));
        level = tray.Add("Level").FromTop(Inset, 0, 330, TrayHeight).AddLabel(Styles.Large.Left());
        power = AddValue(tray.Add("Power").FromTop(width - 480, 0, 456, TrayHeight), Symbols.Power);
        hp = AddValue(Node.Add("Hp").FromTop(Look.Gap, ValuesTop, third - Look.Gap, ValuesHeight), Symbols.Life);
        atk = AddValue(Node.Add("Atk").FromTop(third + Look.Gap, ValuesTop, third - Look.Gap, ValuesHeight), Symbols.Attack);
        def = AddValue(Node.Add("Def").FromTop(2 * third + Look.Gap, ValuesTop, third - Look.Gap, ValuesHeight), Symbols.Defence);

        var skill = Node.Add("ButtonSkill").FromTop(0, SkillTop, width, SkillHeight);
        skill.AddSketch(new Row());
        SkillButton = skill.Add<PressArea>();
        skillIcon = skill.Add("Icon").At(58, SkillHeight / 2, 88, 88).Add<Picture>();
        skillName = skill.Add("Name").FromTop(120, 0, width - 330, SkillHeight).AddLabel(Styles.Large.Left());
        skillLevel = skill.Add("Level").FromTop(width - 200 - Inset, 0, 200, SkillHeight).AddLabel(Styles.SoftBody.Right());
    }

    static Label AddValue(Node place, Symbol symbol)
    {
        place.Add("Symbol").At(24, place.Size.Y / 2, 62, 62).AddSketch(symbol);
        return place.Add("Value").FromTop(62, 0, place.Size.X - 62, place.Size.Y).AddLabel(Styles.Large.Left());
    }

    /// <param name="mode">The step whose gains stand beside the values.</param>
    public void Set(CharaData chara, CharacterTableRecord kind, CharaStrengthMode mode = CharaStrengthMode.None)
    {
        var tables = Player.Tables.Core;
        var status = CharacterUtility.GetStatus(tables, chara);
        var gain = Player.GetGain(chara, mode);
        int? morePower = gain is { } more ? CharacterUtility.GrowCharaPower(tables, chara, more.Atk, more.Def, more.Hp) : null;
        level.Text = CharaTexts.Level(chara.Level, Player.GetCharaMaxLevel(chara)) + CharaTexts.Gain(mode == CharaStrengthMode.RankUp ? gain?.MaxLevel : null);
        string word = Need.Colored(Localize("Label_power"), Look.Soft);
        power.Text = $"<size=80%>{word}</size>  {CharacterUtility.CalcCharaPower(tables, chara)}{CharaTexts.Gain(morePower)}";
        hp.Text = status.Hp + CharaTexts.Gain(gain?.Hp);
        atk.Text = status.Atk + CharaTexts.Gain(gain?.Atk);
        def.Text = status.Def + CharaTexts.Gain(gain?.Def);

        var skill = tables.CharacterSkillMain.Find(kind.ActiveSkillId(chara.Rarity));
        skillIcon.Show(skill is null ? [] : AssetAddress.SkillIcon(skill));
        skillName.Text = skill is null ? "" : Localize(skill.SkillName);
        skillLevel.Text = $"{Localize("Label_level")} {chara.Rarity}/{tables.CharaRarity.Highest}";
    }
}
