/*
 * Lays out the equipment card and moves what is on it. Build makes the nodes once; after that Set
 * and Grow work out the numbers and hand them to MoveExp, ShowExp and ShowSpecs, which only
 * display them. The bar's tween is keyed by expFill and the growth by the component itself, so
 * either can be stopped alone.
 */
using Game.Character;
using Game.Equip;
using Game.Gacha;

namespace Game.City;

partial class EquipSpecView
{
    public const float Height = 452;

    const float TextLeft = 270, TextWidth = 694, SpecWidth = TextWidth / SpecColumns, SpecHeight = 46;
    const int SpecColumns = 3;
    const double FlightTime = .35, FlightStep = .04;

    /// <summary>
    /// The index is that of the spec shown. ShowSpecs adds a line when an index is first reached,
    /// and later calls reuse it.
    /// </summary>
    readonly List<(Sketch Symbol, Label Value, Node Up)> specLines = [];
    EquipInfoUI equipInfo = null!;
    Label title = null!, levelText = null!, selectedText = null!;
    Gauge expFill = null!;
    CraftResource rice = null!, iron = null!;

    protected override void Build()
    {
        Node.AddSketch(new Card());
        equipInfo = Node.Add("Gear").At(136, 140, 204, 204).Add<EquipInfoUI>();
        equipInfo.HasLevel = false;
        title = Node.Add("Name").FromTop(TextLeft, 20, TextWidth, 62).AddLabel(Styles.Title.Left());
        var level = Node.Add("Level");
        level.Pivot = new(0, .5f);
        levelText = level.FromTop(TextLeft, 84, TextWidth, 56).AddLabel(Styles.Large.Left());
        expFill = Node.Add("Exp").FromTop(TextLeft + 2, 152, TextWidth - 2, 38).Add<Gauge>();
        Node.AddRule(30, 292, ListCard.Width - 60);
        selectedText = Node.Add("Selected").FromTop(40, 340, 420, 64).AddLabel(Styles.Large.Left());
        // Rice gets its place from ShowIron, since that depends on whether iron is needed.
        rice = Node.Add("Rice").Add<CraftResource>();
        iron = Node.Add("Iron").FromTop(730, 338, Cost.Width, Cost.Height).Add<CraftResource>();
    }

    /// <summary>Lets used pieces fly from their tiles into the icon, and celebrates when the last has arrived.</summary>
    /// <returns>The seconds until then.</returns>
    public double Absorb(IReadOnlyList<EquipInfoView> used)
    {
        foreach (var (i, tile) in used.Index())
        {
            var piece = Node.Add("Used");
            piece.Size = new(GearTile.IconSize);
            // The tile belongs to another view, so its place is taken over in canvas coordinates.
            // The flight can end at Position, because piece and icon have the same parent.
            piece.CanvasPosition = tile.IconPosition;
            var look = piece.Add<EquipInfoUI>();
            look.HasLevel = false;
            look.Set(tile.Piece);
            piece.DoScale(.5f, FlightTime).With(Eases.InCubic).After(i * FlightStep);
            piece.DoMove(equipInfo.Node.Position, FlightTime).With(Eases.InQuad).After(i * FlightStep).OnComplete(piece.Destroy);
        }
        // The last piece starts latest: three pieces take .35 + 2 * .04 = .43 seconds. With no
        // pieces the formula would give .31, hence the separate 0.
        double arrival = used.Count == 0 ? 0 : FlightTime + (used.Count - 1) * FlightStep;
        Node.DoSequence().Interval(arrival).Call(Celebrate);
        return arrival;
    }

    void Celebrate()
    {
        SoundEffects.Play("evt_buildup_succeed_a");
        equipInfo.Node.DoPunchScale(.2f, .5);
        Confetti.Throw(equipInfo.Node, count: 20, reach: 300);
    }

    void ShowIron(bool isShown)
    {
        iron.Node.Active = isShown;
        rice.Node.FromTop(isShown ? 478 : 730, 338, Cost.Width, Cost.Height);
    }

    void PopLevel() => levelText.Node.DoPop(1.4f, .35);

    void ShowExp((int Exp, int Required) progress)
    {
        // A tween left over from MoveExp would overwrite the value set below.
        Host.Tweens.Kill(expFill);
        expFill.Text = $"{progress.Exp}/{progress.Required}";
        expFill.Color = IsLimit ? Look.Life : Look.Progress;
        // GetProgress gives 0 as Required when it finds no step. The comparison comes first, so 0
        // of 0 fills the bar without a division; 30 of 120 gives .25.
        expFill.Value = progress.Exp >= progress.Required ? 1 : progress.Exp / (float)progress.Required;
    }

    /// <summary>Shows the experience with a bar that moves from its present value.</summary>
    void MoveExp((int Exp, int Required) progress)
    {
        // Has to be read before ShowExp, which puts the bar at its target at once.
        float from = expFill.Value;
        ShowExp(progress);
        Host.Tweens.Start(expFill, from, expFill.Value, MenuUIBase.FadeTime, value => expFill.Value = value);
    }

    /// <summary>Shows the numbers, with an arrow if they rise. Chances have no arrow.</summary>
    void ShowSpecs(EquipSpec[] specs, bool isRaised)
    {
        float top = specs.Length > SpecColumns ? 196 : 217;
        foreach (var (i, spec) in specs.Index())
        {
            // The division is one of integers: index 4 lands in column 1 of row 1, about 231 to
            // the right and 46 down.
            if (i == specLines.Count) AddSpecLine(TextLeft + i % SpecColumns * SpecWidth, top + i / SpecColumns * SpecHeight);
            var (symbol, value, up) = specLines[i];
            symbol.Drawing = spec.Symbol;
            value.Style = (isRaised ? Styles.Body with { Color = Look.Good } : Styles.Body).Left();
            value.Text = "+" + spec.Percent;
            // The arrow depends on the kind of number alone, while isRaised only changes the
            // colour.
            up.Active = spec.Status is not (EquipSortingMode.Cri or EquipSortingMode.Dgr);
        }
    }

    void AddSpecLine(float left, float top)
    {
        var line = Node.Add("Spec").FromTop(left, top, SpecWidth, SpecHeight);
        var symbol = line.Add("Symbol").At(20, SpecHeight / 2, 42, 42).AddSketch();
        var up = line.Add("Up").At(48, SpecHeight / 2 + 6, 26, 26);
        up.AddSketch(new Better());
        specLines.Add((symbol, line.Add("Value").FromTop(66, 0, SpecWidth - 82, SpecHeight).Add<Label>(), up));
    }
}
