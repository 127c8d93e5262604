namespace Game.Debug;

partial class ToolScene
{
    protected const float Inset = 40, CardWidth = Canvas.Width - 2 * Look.Margin, Room = CardWidth - 2 * Inset;
    /// <summary>Where the control of a row begins. The heading is on its left.</summary>
    protected const float ControlLeft = 300, ControlWidth = Room - ControlLeft, Gap = 24, RowPitch = Look.Touch + Gap;

    const float CardGap = 28, MainButtonWidth = 480;

    Bar bar = null!;
    Node? card;
    /// <summary>The lower edge of the last card, from the top of the canvas.</summary>
    float bottom = Page.Top - CardGap;
    /// <summary>The height that is already used in the last card.</summary>
    float filled;

    /// <summary>Everything below the scene's bar. It is hidden until the scene is ready.</summary>
    protected Node Panel { get; private set; } = null!;

    protected override void Build()
    {
        base.Build();
        bar = Node.Add("Page").CoverCanvas().Add<Page>().Bar;
        bar.Title = Title;
        Panel = Node.Add("Panel").CoverCanvas();
        Panel.Active = false;
    }

    void ShowPanel()
    {
        Panel.Active = true;
        Panel.Alpha = 0;
        Panel.DoFade(1, MenuUIBase.FadeTime).InRealTime();
    }

    /// <summary>Adds a card below the last one. The parts that are added next belong to it.</summary>
    /// <param name="rows">The inner height in rows, to which <paramref name="more"/> is added.</param>
    protected Node AddCard(int rows, float more = 0)
    {
        float top = bottom + CardGap, height = rows * RowPitch + more + 2 * Look.Space - Gap;
        card = Panel.Add("Card").FromTop(Look.Margin, top, CardWidth, height);
        card.AddSketch(new Card());
        bottom = top + height;
        filled = Look.Space;
        return card;
    }

    /// <summary>Adds a part below the previous one on the card. The height includes the gap below it.</summary>
    protected Node AddPart(string name, float height = RowPitch)
    {
        var part = card!.Add(name).FromTop(Inset, filled, Room, height - Gap);
        filled += height;
        return part;
    }

    protected Node AddRow(string heading)
    {
        var row = AddPart("Row");
        row.Add("Heading").FromTop(0, 0, Room, Look.Touch).Add<Heading>().Text = heading;
        return row;
    }

    protected T AddControl<T>(string name, string heading) where T : Component, new() =>
        AddRow(heading).Add(name).FromTop(ControlLeft, 0, ControlWidth, Look.Touch).Add<T>();

    protected Switch AddSwitch(string name, string heading)
    {
        var toggle = AddRow(heading).Add(name).Add<Switch>();
        toggle.Node.At(Room - toggle.Node.Size.X / 2, Look.Touch / 2);
        return toggle;
    }

    /// <summary>Adds a row with a list to choose from, and a button that plays the choice.</summary>
    protected (Picker Choice, GelButton Play) AddPlayRow(string name, string heading)
    {
        const float playWidth = 160;
        var row = AddRow(heading);
        return (row.Add(name).FromTop(ControlLeft, 0, ControlWidth - playWidth - Gap, Look.Touch).Add<Picker>(),
            row.Add($"Play{name}").FromTop(Room - playWidth, 0, playWidth, Look.Touch).AddButton(Role.Secondary, "Play"));
    }

    /// <summary>Adds a row of two buttons.</summary>
    protected (GelButton, GelButton) AddPair((string Name, string Text) left, (string Name, string Text) right)
    {
        const float width = (Room - Gap) / 2;
        var row = AddPart("Buttons");
        return (row.Add(left.Name).FromTop(0, 0, width, Look.Touch).AddButton(Role.Tool, left.Text),
            row.Add(right.Name).FromTop(Room - width, 0, width, Look.Touch).AddButton(Role.Tool, right.Text));
    }

    /// <summary>Adds the main button, below the last card.</summary>
    protected GelButton AddMainButton(string name, string text) =>
        Panel.Add(name).FromTop((Canvas.Width - MainButtonWidth) / 2, bottom + Inset, MainButtonWidth, GelButton.Large).AddButton(Role.Primary, text);

    /// <summary>Adds a card that says what the scene is for.</summary>
    protected void AddNote(string text)
    {
        AddCard(rows: 1);
        AddPart("Note").AddLabel(Styles.Body, text).Wraps = true;
    }

    /// <summary>Fills the lower part of a page that has only a few controls.</summary>
    protected void AddHill() => Panel.Add("Hill").CoverCanvas().Add<Hill>().Show(heroId: 11001);
}
