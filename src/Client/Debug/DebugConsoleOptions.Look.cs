using System.Globalization;

namespace Game.Debug;

partial class DebugConsoleOptions
{
    const string Title = $"Console ({OpenKey})";
    const float Height = 1052, Inset = 48, Room = Canvas.Width - 2 * Inset, RowPitch = 112;
    /// <summary>A row: what it is about, its control, and a button at its end.</summary>
    const float ControlLeft = 340, ControlWidth = 340, ButtonWidth = 272;

    static readonly TextStyle OutcomeStyle = new(30, Look.Soft, Align: SKTextAlign.Left);

    readonly InputField[] parameters = new InputField[ParamCount];
    Sheet sheet = null!;
    Stepper wallLevel = null!, timeScale = null!;
    Switch showLoginPopup = null!;
    Picker cheatCode = null!;
    GelButton btnPause = null!, btnTriggerReset = null!, btnSend = null!, btnQuest = null!, btnSetUp = null!;
    Label outcome = null!;

    protected override void Build()
    {
        var node = Node.Add("Console").FromTop(0, Canvas.Height - Height, Canvas.Width, Height);
        node.Sorting = new(Layers.Dialog, Order: -1); // a request of its own may have a question
        sheet = node.Add<Sheet>();
        sheet.Title = Title;

        wallLevel = AddStepper(AddRow(0, "WallLevel", "Wall level"));
        var speed = AddRow(1, "TimeScale", "Time scale");
        timeScale = AddStepper(speed);
        btnPause = AddButton(speed, "ButtonPause", Role.Tool);

        showLoginPopup = AddRow(2, "Flags", "News at every log-in").Add("ShowLoginPopup").Add<Switch>();
        showLoginPopup.Node.At(Room - showLoginPopup.Node.Size.X / 2, Look.Touch / 2);
        btnTriggerReset = AddButton(AddRow(3, "Tutorial", "Tutorial triggers"), "ButtonTriggerReset", Role.Tool);
        btnTriggerReset.Text = "Reset";
        BuildCheat();

        var battles = AddRow(7, "Battles", "Battles");
        btnQuest = battles.Add("ButtonQuestList").FromTop(ControlLeft, (Look.Touch - GelButton.Small) / 2, ControlWidth, GelButton.Small)
            .AddButton(Role.Tool, "Any quest");
        btnSetUp = AddButton(battles, "ButtonSetUp", Role.Tool);
        btnSetUp.Text = "Set-up";
    }

    void BuildCheat()
    {
        const float pitch = (Room + Look.Gap) / ParamCount;
        var code = AddRow(4, "Cheat", "Cheat code");
        cheatCode = code.Add("CheatCode").FromTop(ControlLeft, 8, Room - ControlLeft, GelButton.Small).Add<Picker>();

        var numbers = sheet.Node.Add("Parameters").FromTop(Inset, RowTop(5), Room, Look.Touch);
        for (int i = 0; i < ParamCount; i++)
        {
            parameters[i] = numbers.Add($"Param{i}").FromTop(i * pitch, 4, pitch - Look.Gap, GelButton.Small).AddNumberField();
            parameters[i].Text = "0";
        }

        var sending = sheet.Node.Add("Sending").FromTop(Inset, RowTop(6), Room, Look.Touch);
        btnSend = AddButton(sending, "ButtonSend", Role.Primary);
        btnSend.Text = "Send";
        outcome = sending.Add("Outcome").FromTop(0, 0, Room - ButtonWidth - Look.Gap, Look.Touch).AddLabel(OutcomeStyle);
        outcome.IsPlain = true;
    }

    static float RowTop(int place) => Sheet.Top + Look.Gap + place * RowPitch;

    Node AddRow(int place, string name, string heading)
    {
        var row = sheet.Node.Add(name).FromTop(Inset, RowTop(place), Room, Look.Touch);
        row.Add("Heading").FromTop(0, 0, Room, Look.Touch).Add<Heading>().Text = heading;
        return row;
    }

    static Stepper AddStepper(Node row) => row.Add("Stepper").FromTop(ControlLeft, 0, ControlWidth, Stepper.Height).Add<Stepper>();

    static GelButton AddButton(Node row, string name, Role role) =>
        row.Add(name).FromTop(Room - ButtonWidth, (Look.Touch - GelButton.Small) / 2, ButtonWidth, GelButton.Small).AddButton(role);

    void Refresh()
    {
        wallLevel.Text = $"{WallLevel}";
        timeScale.Text = TimeScale.ToString("0.0", CultureInfo.InvariantCulture);
        btnPause.Text = $"{(TimeScale > 0 ? "Pause" : "Resume")} ({PauseKey})";
    }

    void ShowFps(double fps) => sheet.Title = $"{Title}    {fps:0} frames a second";

    /// <summary>One of many names, from a list that opens over the console.</summary>
    sealed class Picker : DropDown
    {
        const float Edge = 20, SignWidth = 64;

        static readonly TextStyle Letters = new(30, Look.Dark, Align: SKTextAlign.Left);

        Label caption = null!;

        protected override void Build()
        {
            Node.Add<Sketch>().Drawing = new Well();
            caption = AddText(Node, Node.Size.X - Edge - SignWidth);
            Node.Add("Sign").At(Node.Size.X - SignWidth * .6f, Node.Size.Y / 2, SignWidth, SignWidth).Add<Sketch>().Drawing = Signs.Unfold;
        }

        protected override void OnChanged() => caption.Text = Caption;

        protected override ListCell GetRow(ListView list, string option)
        {
            var row = list.Take<Line>();
            row.Show(option, isChosen: option == Caption);
            return row;
        }

        static Label AddText(Node node, float room) => node.Add("Label").FromTop(Edge, 0, room, node.Size.Y).AddLabel(Letters);

        sealed class Line : ListCell
        {
            Fill ground = null!;
            Label label = null!;

            protected override void Build()
            {
                ground = Node.Add<Fill>();
                Node.Add("Rule").FromTop(0, 0, Node.Size.X, 3).Add<Fill>().Color = Look.TrayEdge;
                label = AddText(Node, Node.Size.X - 2 * Edge);
            }

            public void Show(string option, bool isChosen)
            {
                Node.Name = label.Text = option;
                ground.Color = isChosen ? Look.Gold : Look.Tray;
            }
        }
    }
}
