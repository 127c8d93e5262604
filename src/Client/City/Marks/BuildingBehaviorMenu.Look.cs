using Art;
using Game.Item;
using static Art.Ink;

namespace Game.City;

// The node's position is the middle of the circle, and the buttons hang on its lower arc.
partial class BuildingBehaviorMenu
{
    const float Radius = 262, Step = 30, ButtonSize = 112, Thickness = 146;

    /// <summary>A box, since the object is only stored and not thrown away.</summary>
    static readonly Symbol Stow = Symbol.Of(ink =>
    {
        var box = Path("M-32,6 L-32,32 L32,32 L32,6");
        ink.Stroke(box, Line.WithAlpha(150), 20);
        ink.Stroke(box, SKColors.White, 10);
        ink.At(0, -12, () => Signs.Up.Paint(ink), .84f, turn: 180);
    });

    static readonly Symbol Faster = Symbol.Of(ink =>
    {
        ink.At(-14, 0, () => Signs.Next.Paint(ink), .85f);
        ink.At(18, 0, () => Signs.Next.Paint(ink), .85f);
    });

    Sketch imageBG = null!;
    Node buttons = null!;
    IconButton btnInfo = null!, btnUpgrade = null!, btnSkip = null!, btnRemove = null!, btnExpansion1 = null!, btnExpansion2 = null!;
    Countdown textRemoveTime = null!;
    Tag removeGain = null!;
    StrengthMark lastLevel = null!;

    /// <summary>Its width with the buttons that it currently has.</summary>
    public float Width => Math.Max(2 * Radius * MathF.Sin(GetHalfAngle(ButtonCount)) + Thickness, RemovalWidth);

    /// <summary>The width of the time and the gain below the buttons.</summary>
    float RemovalWidth => textRemoveTime.Node.Active ? textRemoveTime.Node.Size.X + (removeGain.Node.Active ? Look.Gap + removeGain.Node.Size.X : 0) : 0;

    int ButtonCount => buttons.Children.Count(button => button.Active);

    protected override void Build()
    {
        imageBG = Node.Add("Ground").FromTop(-Radius - Thickness / 2, 0, 2 * Radius + Thickness, Radius + Thickness / 2).AddSketch();
        buttons = Node.Add("Buttons");
        var layout = buttons.Add<RadialLayout>();
        layout.Radius = Radius;
        layout.Angle = -90;
        layout.Step = Step;

        // From right to left.
        btnInfo = AddButton("ButtonInfo", Role.Tool, Signs.Info);
        btnUpgrade = AddButton(TargetNames.ButtonUpgrade, Role.Secondary, Signs.Up);
        btnUpgrade.Tint = Hex("58b848");
        lastLevel = btnUpgrade.Node.Add("LastLevel").At(ButtonSize / 2, ButtonSize - 14).Add<StrengthMark>();
        btnSkip = AddButton(TargetNames.ButtonSkip, Role.Secondary, Faster);
        btnRemove = AddButton(TargetNames.ButtonRemove, Role.Primary, null);
        btnExpansion1 = AddButton(TargetNames.ButtonExpansion1, Role.Primary, null);
        btnExpansion2 = AddButton("ButtonExpansion2", Role.Secondary, null);
        textRemoveTime = Node.Add("RemoveTime").Add<Countdown>();
        removeGain = Node.Add("RemoveGain").Add<Tag>();
    }

    IconButton AddButton(string name, Role role, Symbol? symbol)
    {
        var button = buttons.Add(name).At(0, Radius, ButtonSize, ButtonSize).Add<IconButton>();
        button.Role = role;
        button.Symbol = symbol;
        return button;
    }

    static void SetIcon(IconButton button, string? name)
    {
        button.Node.Active = name is not null;
        if (name is not null) button.Slot<Sprite>().Load([AssetAddress.RingIcon(name)], sprite => button.Symbol = sprite);
    }

    /// <summary>Shows a hammer for the work of the builders, with its time and what it brings, or else the box of the storage.</summary>
    void ShowRemoval(string? time, ObjData? gain)
    {
        (btnRemove.Role, btnRemove.Symbol) = time is null ? (Role.Secondary, Stow) : (Role.Primary, Symbols.Hammer);
        textRemoveTime.Text = time ?? "";
        removeGain.Symbol = gain is null ? null : ResourceSymbols.Of(gain.Type);
        removeGain.Text = gain is null ? "" : $"+{gain.Num}";
        textRemoveTime.Node.At((textRemoveTime.Node.Size.X - RemovalWidth) / 2, Radius + 92);
        removeGain.Node.At((RemovalWidth - removeGain.Node.Size.X) / 2, Radius + 92);
    }

    void FitGround() => imageBG.Drawing = new Arc(ButtonCount);

    /// <summary>Returns half the angle of the arc behind this many buttons, in radians.</summary>
    static float GetHalfAngle(int buttons) => float.DegreesToRadians((buttons - 1) * Step / 2 + .5f);

    /// <summary>The dark glass behind this many buttons.</summary>
    sealed record Arc(int Buttons) : Drawing
    {
        public override float Margin => 2;

        public override void Draw(SKCanvas canvas, float width, float height)
        {
            var ink = new Ink(canvas);
            var (sine, cosine) = MathF.SinCos(GetHalfAngle(Buttons));
            using var arc = Path($"M{width / 2 - sine * Radius},{cosine * Radius} A{Radius},{Radius} 0 0 0 {width / 2 + sine * Radius},{cosine * Radius}");
            ink.Stroke(arc, Look.GlassRim.WithAlpha(220), Thickness);
            ink.Stroke(arc, Look.Glass, Thickness - 8);
        }
    }
}
