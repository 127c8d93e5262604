/*
 * Builds the developers' console and writes the current state into it. Build has to fill the
 * fields before Init connects them to actions. Rows are placed by number through RowTop: 0 to 2
 * hold the wall, tutorial and speed, 3 to 6 the cheat code, and 7 starts the scenes. Refresh and
 * ShowFps are called again while the console is open, to keep its values up to date.
 */
using System.Globalization;
using Game.UI;

namespace Game.Debug;

partial class DebugConsoleOptions
{
    const string Title = $"Console ({OpenKey})";
    /// <summary>The headings of the groups of options.</summary>
    const string CityCategory = "City", TutorialCategory = "Tutorial", GeneralCategory = "Tavix Engine", FunctionCategory = "チートコード選択",
        ParameterCategory = "パラメーター", CheatCategory = "------";

    const float Height = 1482, Inset = 48, Room = Canvas.Width - 2 * Inset, RowPitch = 108;
    /// <summary>The positions in a row: its category, the name of its value with a control, and a button at the end.</summary>
    const float LabelLeft = 304, ControlLeft = 444, ControlWidth = 272, ButtonWidth = 256;
    const float CaptionHeight = 40;

    /// <summary>
    /// The index is that of the parameter in the command, and a field and its button share it; Init
    /// pairs them in this order.
    /// </summary>
    readonly InputField[] parameters = new InputField[ParamCount];
    readonly GelButton[] inputButtons = new GelButton[ParamCount];
    Sheet sheet = null!;
    Stepper wallLevel = null!, timeScale = null!;
    Picker cheatCode = null!;
    GelButton btnFog = null!, btnPause = null!, btnTriggerReset = null!, btnSend = null!, btnSetUp = null!;
    /// <summary>
    /// In the order of DebugScenes.All, because Init pairs the two lists by position. The battle
    /// set-up button is kept apart for that reason.
    /// </summary>
    GelButton[] sceneButtons = [];
    Label outcome = null!;

    protected override void Build()
    {
        // The sheet gets a node of its own, because IsOpen switches that node off while this
        // component must go on listening for its keys in OnFrame.
        var node = Node.Add("Console").FromTop(0, Canvas.Height - Height, Canvas.Width, Height);
        node.Sorting = new(Layers.Console);
        sheet = node.Add<Sheet>();
        sheet.Title = Title;

        var wall = AddRow(0, "WallLevel", CityCategory);
        wallLevel = AddStepper(wall, "WallLevel");
        btnFog = AddButton(wall, "TestExpandFog", Role.Tool, "TestExpandFog");
        btnTriggerReset = AddButton(AddRow(1, "Tutorial", TutorialCategory), "ButtonTriggerReset", Role.Tool, "TriggerReset");
        var speed = AddRow(2, "TimeScale", GeneralCategory);
        timeScale = AddStepper(speed, "TimeScale");
        btnPause = AddButton(speed, "ButtonPause", Role.Tool, "Pause/Resume");
        BuildCheat();
        BuildSceneButtons();
    }

    void BuildCheat()
    {
        var code = AddRow(3, "Cheat", FunctionCategory);
        AddLabel(code, "関数");
        cheatCode = code.Add("CheatCode").FromTop(ControlLeft, 8, Room - ControlLeft, GelButton.Small).Add<Picker>();

        // Five columns have only four gaps between them, so one gap is added before dividing; the
        // last column then ends exactly at Room.
        const float pitch = (Room + Look.Gap) / ParamCount, width = pitch - Look.Gap;
        // Takes up places 4 and 5 with caption, field and button, so the next row is 6.
        var numbers = sheet.Node.Add("Parameters").FromTop(Inset, RowTop(4), Room, 2 * RowPitch);
        for (int i = 0; i < ParamCount; i++)
        {
            numbers.Add("Category").FromTop(i * pitch, 0, width, CaptionHeight).AddLabel(Styles.SoftSmall, $"{ParameterCategory}{i + 1}");
            parameters[i] = numbers.Add($"Param{i}").FromTop(i * pitch, CaptionHeight, width, GelButton.Small).AddNumberField();
            // A valid number from the start; SendCheatCode also reads text that is no number as 0.
            parameters[i].Text = "0";
            inputButtons[i] = numbers.Add($"InputParam{i}").FromTop(i * pitch, CaptionHeight + GelButton.Small + 12, width, GelButton.Small)
                .AddButton(Role.Tool, "入力");
        }

        var sending = AddRow(6, "Sending", CheatCategory);
        btnSend = AddButton(sending, "ButtonSend", Role.Primary, "送信");
        outcome = sending.Add("Outcome").FromTop(LabelLeft, 0, Room - LabelLeft - ButtonWidth - Look.Gap, Look.Touch).AddLabel(Styles.SoftBody.Left());
        outcome.IsPlain = true;
    }

    void BuildSceneButtons()
    {
        const int columns = 3;
        const float pitch = (Room + Look.Gap) / columns;
        sheet.Node.Add("Divider").FromTop(Inset, RowTop(7), Room, Look.Space).Add<Divider>().Text = "Scenes and battles";
        var buttons = sheet.Node.Add("SceneButtons").FromTop(Inset, RowTop(7) + 52, Room, 0);
        // The spread runs the query at once and only once. That matters because each step adds a
        // node, and the next button's place depends on how many there are.
        sceneButtons = [.. DebugScenes.All.Select(entry => AddSceneButton($"Open{entry.Scene}", Role.Secondary, entry.Text))];
        btnSetUp = AddSceneButton("ButtonSetUp", Role.Tool, "Battle set-up");

        GelButton AddSceneButton(string name, Role role, string text)
        {
            // Counted before the new button is added: with 4 buttons present, the next goes to row
            // 1, column 1.
            var (row, column) = Math.DivRem(buttons.Children.Count, columns);
            return buttons.Add(name).FromTop(column * pitch, row * Look.Touch, pitch - Look.Gap, GelButton.Small).AddButton(role, text);
        }
    }

    static float RowTop(int place) => Sheet.Top + Look.Gap + place * RowPitch;

    Node AddRow(int place, string name, string category)
    {
        var row = sheet.Node.Add(name).FromTop(Inset, RowTop(place), Room, Look.Touch);
        row.Add("Category").FromTop(0, 0, LabelLeft, Look.Touch).Add<Heading>().Text = category;
        return row;
    }

    static void AddLabel(Node row, string text) =>
        row.Add("Label").FromTop(LabelLeft, 0, ControlLeft - LabelLeft, Look.Touch).AddLabel(Styles.SoftSmall.Left(), text);

    static Stepper AddStepper(Node row, string label)
    {
        AddLabel(row, label);
        return row.Add("Stepper").FromTop(ControlLeft, 0, ControlWidth, Stepper.Height).Add<Stepper>();
    }

    /// <summary>
    /// Ends at the right edge of the row and is centred in its height, since the button is lower
    /// than the row.
    /// </summary>
    static GelButton AddButton(Node row, string name, Role role, string text) =>
        row.Add(name).FromTop(Room - ButtonWidth, (Look.Touch - GelButton.Small) / 2, ButtonWidth, GelButton.Small).AddButton(role, text);

    /// <summary>
    /// Reads the state afresh, as battles and changes of scene alter it from outside. Runs on
    /// opening and closing, after each wired button, and about once a second while open. Without a
    /// garden both of its buttons are disabled.
    /// </summary>
    void Refresh()
    {
        btnSetUp.Interactable = btnFog.Interactable = Garden is not null;
        wallLevel.Text = $"{WallLevel}";
        timeScale.Text = TimeScale.ToString("0.0", CultureInfo.InvariantCulture);
    }

    /// <summary>
    /// Starts from the constant each time, so the previous rate is replaced and not added to; 59.7
    /// shows as 60.
    /// </summary>
    void ShowFps(double fps) => sheet.Title = $"{Title}    FPS {fps:0}";
}
