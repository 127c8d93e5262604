using Game.UI;

namespace Game.Character;

/// <summary>A hero's level, power, hit points, attack, defence and skill, without what he wears.</summary>
public sealed class CharaNumbers : Component
{
    /// <summary>The least that it needs. Its rows share out what it is given beyond that.</summary>
    public const float Height = 230;
    const float ValuesHeight = 56, Inset = 32, SymbolSize = 62;

    Label level = null!, power = null!, hp = null!, atk = null!, def = null!, skillName = null!, skillLevel = null!;
    Picture skillIcon = null!;

    public PressArea SkillButton { get; private set; } = null!;

    protected override void Build()
    {
        float width = Node.Size.X, third = width / 3, air = (Node.Size.Y - Height) / 4;
        float trayHeight = 62 + air, valuesTop = 70 + 2 * air, skillTop = 134 + 3 * air, skillHeight = 96 + air;
        var tray = Node.Add("Tray").FromTop(0, 0, width, trayHeight);
        tray.AddSketch(new Tray(trayHeight / 2));
        level = tray.Add("Level").FromTop(Inset, 0, 330, trayHeight).AddLabel(Styles.Large.Left());
        power = AddValue(tray.Add("Power").FromTop(width - 480, 0, 456, trayHeight), Symbols.Power);
        hp = AddValue(Node.Add("Hp").FromTop(0, valuesTop, third, ValuesHeight), Symbols.Life);
        atk = AddValue(Node.Add("Atk").FromTop(third, valuesTop, third, ValuesHeight), Symbols.Attack);
        def = AddValue(Node.Add("Def").FromTop(2 * third, valuesTop, third, ValuesHeight), Symbols.Defence);

        var skill = Node.Add("ButtonSkill").FromTop(0, skillTop, width, skillHeight);
        skill.AddSketch(new Row());
        SkillButton = skill.Add<PressArea>();
        skillIcon = skill.Add("Icon").At(58, skillHeight / 2, 88, 88).Add<Picture>();
        skillName = skill.Add("Name").FromTop(120, 0, width - 330, skillHeight).AddLabel(Styles.Large.Left());
        skillLevel = skill.Add("Level").FromTop(width - 200 - Inset, 0, 200, skillHeight).AddLabel(Styles.SoftBody.Right());
    }

    static Label AddValue(Node place, Symbol symbol)
    {
        place.Add("Symbol").At(0, 0, SymbolSize, SymbolSize).AddSketch(symbol);
        return place.Add("Value").AddLabel(Styles.Large.Left());
    }

    /// <param name="align">Where symbol and value stand in their place: .5 in its middle, 1 at its right end.</param>
    static void ShowValue(Label value, string text, float align = .5f)
    {
        var place = value.Node.Parent!;
        value.Text = text;
        float left = Math.Max(0, place.Size.X - SymbolSize - value.PreferredSize.X - 2) * align;
        place.Children[0].At(left + 26, place.Size.Y / 2);
        value.Node.FromTop(left + SymbolSize, 0, place.Size.X - SymbolSize - left, place.Size.Y);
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
        ShowValue(power, $"<size=80%>{word}</size>  {CharacterUtility.CalcCharaPower(tables, chara)}{CharaTexts.Gain(morePower)}", align: 1);
        ShowValue(hp, status.Hp + CharaTexts.Gain(gain?.Hp));
        ShowValue(atk, status.Atk + CharaTexts.Gain(gain?.Atk));
        ShowValue(def, status.Def + CharaTexts.Gain(gain?.Def));

        var skill = tables.CharacterSkillMain.Find(kind.ActiveSkillId(chara.Rarity));
        skillIcon.Show(skill is null ? [] : AssetAddress.SkillIcon(skill));
        skillName.Text = skill is null ? "" : Localize(skill.SkillName);
        skillLevel.Text = $"{CommonFunc.FormatLevel(chara.Rarity)}/{tables.CharaRarity.Highest}";
    }
}
