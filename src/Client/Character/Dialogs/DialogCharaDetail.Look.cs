/*
 * Lays out the hero dialog and fills it for one hero at a time. Build creates the stage window,
 * the turn buttons, the page mark and the numbers once, and Show overwrites their contents. Show
 * also reads charaDataList, charaIndex and isFullyGrown, so these must be up to date before it is
 * called.
 */
using Game.UI;

namespace Game.Character;

partial class DialogCharaDetail
{
    const float Width = 960, Height = 1590, Edge = 50, WindowTop = 84, WindowHeight = 780, Radius = 30;
    /// <summary>With more heroes than this, a number replaces the dots, which would not fit.</summary>
    const int MaxDots = 18;

    DialogPanel panel = null!;
    CharaStage stage = null!;
    GradeIconUI gradeIcon = null!;
    Sketch emblem = null!, dots = null!;
    Rarity rarity = null!;
    Label pageText = null!, cvText = null!;
    CharaNumbers numbers = null!;
    TurnButton leftBtn = null!, rightBtn = null!;
    GelButton okBtn = null!;

    protected override void Build()
    {
        base.Build();
        const float inner = Width - 2 * Edge;
        panel = AddPanel(Height, Width);
        var window = Root.Add("Window").FromTop(Edge, WindowTop, inner, WindowHeight);
        window.AddSketch(new Well(Radius));
        stage = window.Add("Stages").FromTop(0, 0, inner, WindowHeight).Add<CharaStage>();
        // The mask has the same radius as the well, so the stage does not stick out at the rounded
        // corners.
        stage.Node.Mask = new(Radius);
        stage.Stance = (700, 1.08f);
        gradeIcon = window.Add("Rank").At(88, 100, 124, 124).Add<GradeIconUI>();
        emblem = window.Add("Attribute").At(inner - 72, 76, 92, 92).AddSketch();
        leftBtn = Root.Add("ButtonPrevious").At(Edge - 4, 500).Add<TurnButton>();
        leftBtn.Back = true;
        rightBtn = Root.Add("ButtonNext").At(Width - Edge + 4, 500).Add<TurnButton>();
        // Centred on the window's lower edge, at 84 + 780 = 864, so the rarity overlaps it.
        rarity = Root.Add("Rarity").At(Width / 2, WindowTop + WindowHeight, inner, 74).Add<Rarity>();
        dots = Root.Add("Dots").At(Width / 2, 938, inner, 40).AddSketch();
        // The page number shares the node of the dots; Show fills only one of the two.
        pageText = dots.Node.AddLabel(Styles.Body);
        cvText = Root.Add("Voice").At(Width / 2, 992, inner, 44).AddLabel(Styles.SoftSmall);
        numbers = Root.Add("Numbers").FromTop(Edge + 6, 1036, inner - 12, 300).Add<CharaNumbers>();
        okBtn = panel.AddButton("ButtonOk", Role.Primary, Localize("Common_btn_ok"));
    }

    /// <summary>
    /// Rank and rarity come from the hero's own data; name, attribute and voice come from the table
    /// record.
    /// </summary>
    void Show(CharaData chara, CharacterTableRecord hero)
    {
        panel.Title = Localize(hero.NameId);
        stage.Show(hero);
        gradeIcon.Set(chara.CharaRank);
        emblem.Drawing = new Emblem(hero.Attribute);
        rarity.Set(chara.Rarity);
        // With 18 heroes there are still dots; with 19 the first page reads 1/19, as charaIndex
        // counts from 0.
        bool hasDots = charaDataList.Count <= MaxDots;
        dots.Drawing = hasDots ? new Dots(charaDataList.Count, charaIndex) : null;
        pageText.Text = hasDots ? "" : $"{charaIndex + 1}/{charaDataList.Count}";
        cvText.Text = isFullyGrown ? $"{CharaTexts.Voice(hero)}  ·  {Localize("Label_hero_fully_grown")}" : CharaTexts.Voice(hero);
        numbers.Set(chara, hero);
    }
}
