/*
 * Holds two looks of the same size, a plate and a button, and shows one at a time. SetRole writes
 * the symbol and name into both, so Show can swap them without filling them again. Show compares
 * the team that has the role with the team on the page.
 */
namespace Game.Character;

/// <summary>
/// Gives the shown team one of the three roles, and shows which team has it now. On the page of that team, it is a plate with a tick instead of a
/// button.
/// </summary>
public sealed class DeckRoleButton : Component
{
    Node plate = null!;
    Label plateName = null!, buttonName = null!, teamName = null!;
    Sketch plateSymbol = null!, buttonSymbol = null!;

    public SoftButton Button { get; private set; } = null!;

    protected override void Build()
    {
        var (width, height) = (Node.Size.X, Node.Size.Y);
        plate = Node.Add("Here").FromTop(0, 0, width, height - 4);
        plate.AddSketch(new Row(Marked: true));
        (plateSymbol, plateName) = AddTitle(plate, Styles.Body);
        plate.Add("Tick").At(width / 2, 136, 64, 64).AddSketch(new Done());

        var body = Node.Add("Button").FromTop(0, 0, width, height).Add<Body>();
        Button = body;
        body.Role = Role.Tool;
        (buttonSymbol, buttonName) = AddTitle(body.Front, Styles.LightBody);
        var pill = body.Front.Add("Team").FromTop(24, 106, width - 48, 56);
        pill.AddSketch(new Pill(Look.BarEdge.WithAlpha(130)));
        teamName = pill.AddLabel(Styles.Body with { Color = Look.Cream });
    }

    static (Sketch, Label) AddTitle(Node ground, TextStyle style)
    {
        // The name starts at 88 and ends 12 before the right edge, hence the 100: on a ground 300
        // wide it gets 200.
        var name = ground.Add("Name").FromTop(88, 12, ground.Size.X - 100, 88).AddLabel(style);
        name.Wraps = true;
        // The sketch starts without a drawing, which SetRole supplies.
        return (ground.Add("Symbol").At(52, 56, 76, 76).AddSketch(), name);
    }

    public void SetRole(Symbol symbol, string name)
    {
        plateSymbol.Drawing = buttonSymbol.Drawing = symbol;
        plateName.Text = buttonName.Text = name;
    }

    public void Show(Deck? holder, Deck shown)
    {
        // This must come before the next line, which sets Active: the plate pops only when it
        // newly appears, not on every refresh.
        if (holder == shown && !plate.Active) plate.DoPop(.9f, MenuUIBase.FadeTime);
        plate.Active = holder == shown;
        Button.Node.Active = holder != shown;
        // With no holder, the button is shown with an empty team name.
        teamName.Text = holder?.DeckName ?? "";
    }

    sealed class Body : SoftButton
    {
        public Node Front => Face;
        protected override float Radius => 36;
    }
}
