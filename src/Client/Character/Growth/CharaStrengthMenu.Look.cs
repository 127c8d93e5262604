/*
 * Builds the hero growth screen and puts a hero's state into it. Build creates the stage and,
 * apart from it, nested layers that can be blocked, faded or hidden as groups. Set then calls
 * UpdateLayout to choose between growth and mere viewing. After that, Show fills the title, cards,
 * costs and button at each refresh, and also in the middle of a growth animation, when the numbers
 * count up. What it shows depends on mode, isLessonOver and the hero on the current page.
 */
using Game.UI;
using Tavix.Language;

namespace Game.Character;

partial class CharaStrengthMenu
{
    const float CardWidth = Canvas.Width - 2 * Look.Margin, Feet = 800, StatusTop = 872, StepTop = 1362, StepHeight = 322;
    const float CostWidth = 402, ButtonWidth = 574, ButtonTop = 1730;
    /// <summary>Where messages appear: they rise from below the hero's feet, and disappear before they reach the face.</summary>
    const float MessageTop = Feet + 50;
    /// <summary>The large letters lie over the hero's feet, so that a jumping hero has all the space above them.</summary>
    const float TriumphMiddle = Feet - 10, TriumphScale = .64f, TriumphTime = 1.5f;
    /// <summary>How much lower the cards are without the controls for growth. The hero uses the free space.</summary>
    const float StatusSink = 290, StepSink = 200, ViewZoom = 1.25f;

    static readonly Symbol Books = Symbol.Of(ink => Art.Icons.Picture(ink, "books", 74));

    /// <summary>
    /// Everything except the stage; the controls in it that are blocked during an animation; those of them that only serve growth; and the arrows.
    /// </summary>
    Node ui = null!, controls = null!, growth = null!, arrows = null!;
    Node stepCard = null!;
    CharacterSpineDrawer spineDrawer = null!;
    Bar bar = null!;
    GradeIconUI gradeIcon = null!;
    CharaStrengthStatusPanel charaStatusPanel = null!;
    CharaStrengthUIBase[] charaStrengthUI = [];
    Tabs tabs = null!;
    Cost manaCost = null!, riceCost = null!;
    Label warning = null!;
    GelButton btnStrength = null!;
    IconButton btnInfo = null!, btnStory = null!, btnLook = null!, btnLookClose = null!;
    TurnButton btnPrevChara = null!, btnNextChara = null!;
    /// <summary>
    /// Kept so that Slide can remove the letters early. They also destroy themselves, so the field
    /// is read through Alive.
    /// </summary>
    Shout? triumph;

    static Node AddLayer(Node parent, string name) => parent.Add(name).CoverCanvas();

    protected override void Build()
    {
        base.Build();
        // The stage is a sibling of the ui layer, not a child, so the hero stays visible when
        // ShowLarge fades that layer out and switches it off.
        spineDrawer = AddLayer(Node, "Drawer").Add<CharacterSpineDrawer>();
        ui = AddLayer(Node, "Ui");
        ui.AddMarginStars(top: 1240);
        bar = ui.Add("Bar").FromTop(0, 0, Canvas.Width, Bar.Height).Add<Bar>();
        bar.HasClose = true;
        bar.Close.Node.MoveTo(ui); // It stays when the bar is hidden.
        bar.Close.Node.At(996, 70);
        gradeIcon = ui.Add("Rank").At(104, 252, 124, 124).Add<GradeIconUI>();

        controls = AddLayer(ui, "Controls");
        btnInfo = controls.Add("ButtonInfo").At(884, 70).Add<InfoButton>();
        btnStory = IconButton.Make(controls, "ButtonStory", Role.Primary, Books);
        btnStory.Node.At(992, 244, 104, 104);
        btnLook = IconButton.Make(controls, "ButtonLook", Role.Secondary, Symbols.Search);
        btnLook.Node.At(992, 372, 104, 104);
        charaStatusPanel = controls.Add("Status").FromTop(Look.Margin, StatusTop, CardWidth, CharaStrengthStatusPanel.Height).Add<CharaStrengthStatusPanel>();
        BuildGrowth();
        BuildStepCard();

        // The arrows are outside the controls layer, so blocking that layer does not block them. A
        // click during growth can thus reach Turn, which keeps it in waitingTurn.
        arrows = AddLayer(ui, "Arrows");
        btnPrevChara = arrows.Add("ButtonPrevious").At(88, 620).Add<TurnButton>();
        btnPrevChara.Back = true;
        btnNextChara = arrows.Add("ButtonNext").At(992, 620).Add<TurnButton>();

        // Added to the root, as the ui layer is inactive while this button is needed.
        btnLookClose = Node.Add("ButtonLookClose").At(996, 70).Add<CloseButton>();
        // ShowLarge activates the button and then waits until it is inactive again, so this flag
        // is also the signal to leave the large view.
        btnLookClose.Node.Active = false;
    }

    void BuildGrowth()
    {
        growth = AddLayer(controls, "Growth");
        tabs = growth.Add("Tabs").FromTop(60, StepTop - Tabs.Height, 960, Tabs.Height).Add<Tabs>();
        // A tab's index is cast to CharaStrengthMode when it is selected, so the tabs must keep
        // the order of the enum.
        for (var step = CharaStrengthMode.LevelUp; step < CharaStrengthMode.None; step++) tabs.AddTab(step.Description());
        tabs.Selected = 0;
        manaCost = growth.Add("Mana").FromTop(Look.Margin, 1716, CostWidth, Cost.Height).Add<Cost>();
        riceCost = growth.Add("Rice").FromTop(Look.Margin, 1800, CostWidth, Cost.Height).Add<Cost>();

        // All steps share one button. The tutorial finds it by this path.
        var button = TargetNames.LevelUpButton.Split('/').Aggregate(growth, AddLayer);
        // Each name in the path is a layer inside the one before, so a path "A/B" would put the
        // button on B, within A, within the growth layer.
        btnStrength = button.FromTop(0, ButtonTop, ButtonWidth, GelButton.Large).AddButton(Role.Primary);
    }

    void BuildStepCard()
    {
        stepCard = controls.Add("Step").FromTop(Look.Margin, StepTop, CardWidth, StepHeight);
        stepCard.Add<TouchArea>();
        stepCard.AddSketch(new Card());
        warning = stepCard.Add("Warning").FromTop(Look.Margin, StepHeight - 54, CardWidth - 2 * Look.Margin, 44).AddLabel(Styles.Body);
        // Indexed by the value of mode, so the order must be that of the enum: level, rank, star.
        // Explanations follows the same order.
        charaStrengthUI = [AddStep<CharaLevelUpUI>(), AddStep<CharaRankUpUI>(), AddStep<CharaRarityUpUI>()];

        // The steps all fill the same area of the card, and Show leaves only the one for the
        // current mode active.
        T AddStep<T>() where T : CharaStrengthUIBase, new() => stepCard.Add(typeof(T).Name).FromTop(0, 0, CardWidth, StepHeight).Add<T>();
    }

    /// <summary>
    /// Call this once for each menu, after Build: without growth it shifts the cards from where
    /// they are, so a second call would lower them again.
    /// </summary>
    void UpdateLayout(bool canStrength)
    {
        growth.Active = arrows.Active = bar.Node.Active = warning.Node.Active = canStrength;
        spineDrawer.Set(heroes, canStrength ? Feet : Feet + StatusSink - Look.Space, canStrength ? 1 : ViewZoom);
        if (canStrength) return;
        // Positions count upwards, so subtracting moves a card down: the status card's top goes
        // from 872 to 1162, and the step card's from 1362 to 1562.
        charaStatusPanel.Node.Position -= new Vector2(0, StatusSink);
        stepCard.Position -= new Vector2(0, StepSink);
    }

    /// <param name="hasGrown">Whether the hero's numbers count up to the new values.</param>
    void Show(CharaData chara, bool hasGrown = false)
    {
        bar.Title = btnStrength.Text = mode.Description();
        gradeIcon.Set(chara.CharaRank);
        charaStatusPanel.Set(chara, Kind, mode, hasGrown);
        foreach (var tab in charaStrengthUI) tab.Node.Active = tab == StrengthUI;
        StrengthUI.Refresh(chara);
        // Must come before the button is placed, because it decides whether the rice line is
        // active.
        ShowCosts(chara);

        var check = Player.CheckGrowth(chara, mode);
        // After the tutorial's level the button looks disabled even if the hero could grow
        // further.
        btnStrength.Role = check == Result.Ok && !isLessonOver ? Role.Primary : Role.Disabled;
        // With a rice cost on the left, the button moves to the right margin. Without one, as for
        // a rank, it is centred.
        float left = riceCost.Node.Active ? Canvas.Width - Look.Margin - ButtonWidth : (Canvas.Width - ButtonWidth) / 2;
        btnStrength.Node.FromTop(left, ButtonTop, ButtonWidth, GelButton.Large);
        warning.Style = Styles.Body with { Color = mode == CharaStrengthMode.RarityUp ? Look.Bad : Look.GrowthShort };
        // Any other result, Ok included, clears the text, so the warning of an earlier hero or
        // step does not remain.
        warning.Text = check switch
        {
            Result.ResourcesNotEnough or Result.CharaShardNotEnough or Result.MaterialNotEnough => Localize(Words.MaterialsAreMissing),
            Result.CharaAlreadyInMaxRank => Localize(Words.HighestRankReached),
            Result.CharaAlreadyInMaxRarity or Result.YouCantRarityUpThisCharaMore => Localize(Words.AllStarsReached),
            _ => "",
        };
    }

    /// <summary>Shows a message in large letters in front of the hero's feet for a moment.</summary>
    void ShowTriumph(string textId)
    {
        var shout = triumph = Node.Add("Shout").At(Canvas.Width / 2, TriumphMiddle).Add<Shout>();
        shout.ShowTriumph(Localize(textId), TriumphScale);
        // The letters stay for 1.5 seconds, fade out, and then remove their own node.
        shout.Node.DoSequence().Interval(TriumphTime).Append(shout.Node.DoFade(0, FadeTime)).OnComplete(shout.Node.Destroy);
        SoundEffects.Play("evt_buildup_succeed_a");
    }

    void ShowCosts(CharaData chara)
    {
        // At the maximum level this is null, and both costs of a level become 0. Their lines stay
        // visible, since only a null cost hides a line.
        var level = chara.Level < Player.GetCharaMaxLevel(chara) ? Player.Tables.Chara.GetCharaLevelUpInfo(chara.Level) : null;
        // A rank costs shards, which its card shows, so both values are null. A star has no mana
        // cost, and its rice is null too if there is no next star.
        var (mana, rice) = mode switch
        {
            CharaStrengthMode.LevelUp => (level?.ReqiredCardExp ?? 0, level?.RequiredRice ?? 0),
            CharaStrengthMode.RarityUp => (null, Player.GetRarityUpInfo(chara)?.RequiredRice),
            _ => default((int?, int?)),
        };
        ShowCost(manaCost, Symbols.Mana, Player.BaseComp.Mana, mana);
        ShowCost(riceCost, Symbols.Rice, Player.BaseComp.Rice, rice);
        // Rice stands below the mana line, or 42 higher if that line is hidden.
        riceCost.Node.At(Look.Margin + CostWidth / 2, mana is null ? 1792 : 1834);
    }

    static void ShowCost(Cost line, Symbol symbol, int ownNum, int? num)
    {
        line.Node.Active = num is not null;
        var (owned, needed, enough) = CostItemInfoUI.Describe(ownNum, num ?? 0);
        line.Show(symbol, owned, needed, enough);
    }
}
