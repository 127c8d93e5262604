using System.Globalization;
using Game.UI;

namespace Game.Debug;

partial class DebugConsoleOptions
{
    const string Title = $"Console ({OpenKey})";
    const float Height = 1382, Inset = 48, Room = Canvas.Width - 2 * Inset, RowPitch = 112;
    /// <summary>A row: what it is about, its control, and a button at its end.</summary>
    const float ControlLeft = 340, ControlWidth = 340, ButtonWidth = 272;

    readonly InputField[] parameters = new InputField[ParamCount];
    Sheet sheet = null!;
    Stepper wallLevel = null!, timeScale = null!;
    Picker cheatCode = null!;
    GelButton btnFog = null!, btnPause = null!, btnTriggerReset = null!, btnSend = null!, btnQuest = null!, btnSetUp = null!;
    GelButton[] sceneButtons = [];
    Label outcome = null!;

    protected override void Build()
    {
        var node = Node.Add("Console").FromTop(0, Canvas.Height - Height, Canvas.Width, Height);
        node.Sorting = new(Layers.Console);
        sheet = node.Add<Sheet>();
        sheet.Title = Title;

        var wall = AddRow(0, "WallLevel", "Wall level");
        wallLevel = AddStepper(wall);
        btnFog = AddButton(wall, "TestExpandFog", Role.Tool);
        btnFog.Text = "Expand fog";
        var speed = AddRow(1, "TimeScale", "Time scale");
        timeScale = AddStepper(speed);
        btnPause = AddButton(speed, "ButtonPause", Role.Tool);
        btnTriggerReset = AddButton(AddRow(2, "Tutorial", "Tutorial triggers"), "ButtonTriggerReset", Role.Tool);
        btnTriggerReset.Text = "Reset";
        BuildCheat();
        BuildDoors();
    }

    void BuildDoors()
    {
        const int columns = 3;
        const float pitch = (Room + Look.Gap) / columns;
        sheet.Node.Add("Divider").FromTop(Inset, RowTop(6), Room, Look.Space).Add<Divider>().Text = "Scenes and battles";
        var doors = sheet.Node.Add("Doors").FromTop(Inset, RowTop(6) + 52, Room, 0);
        sceneButtons = [.. DebugScenes.All.Select(entry => AddDoor($"Open{entry.Scene}", Role.Secondary, entry.Text))];
        btnQuest = AddDoor("ButtonQuestList", Role.Tool, "Any quest");
        btnSetUp = AddDoor("ButtonSetUp", Role.Tool, "Battle set-up");

        GelButton AddDoor(string name, Role role, string text)
        {
            var (row, column) = Math.DivRem(doors.Children.Count, columns);
            return doors.Add(name).FromTop(column * pitch, row * Look.Touch, pitch - Look.Gap, GelButton.Small).AddButton(role, text);
        }
    }

    void BuildCheat()
    {
        const float pitch = (Room + Look.Gap) / ParamCount;
        var code = AddRow(3, "Cheat", "Cheat code");
        cheatCode = code.Add("CheatCode").FromTop(ControlLeft, 8, Room - ControlLeft, GelButton.Small).Add<Picker>();

        var numbers = sheet.Node.Add("Parameters").FromTop(Inset, RowTop(4), Room, Look.Touch);
        for (int i = 0; i < ParamCount; i++)
        {
            parameters[i] = numbers.Add($"Param{i}").FromTop(i * pitch, 4, pitch - Look.Gap, GelButton.Small).AddNumberField();
            parameters[i].Text = "0";
        }

        var sending = sheet.Node.Add("Sending").FromTop(Inset, RowTop(5), Room, Look.Touch);
        btnSend = AddButton(sending, "ButtonSend", Role.Primary);
        btnSend.Text = "Send";
        outcome = sending.Add("Outcome").FromTop(0, 0, Room - ButtonWidth - Look.Gap, Look.Touch).AddLabel(Styles.SoftBody.Left());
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
        btnQuest.Interactable = btnSetUp.Interactable = btnFog.Interactable = Garden is not null;
        wallLevel.Text = $"{WallLevel}";
        timeScale.Text = TimeScale.ToString("0.0", CultureInfo.InvariantCulture);
        btnPause.Text = $"{(TimeScale > 0 ? "Pause" : "Resume")} ({PauseKey})";
    }

    void ShowFps(double fps) => sheet.Title = $"{Title}    {fps:0} frames a second";
}
