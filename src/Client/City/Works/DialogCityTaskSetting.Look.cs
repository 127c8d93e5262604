/*
 * Builds what the task dialogs share: a panel with two buttons, and a column headed by icon,
 * description and duration. The controls start without their values: ShowWords sets the title and
 * description, Refresh the duration and button texts. SetRequired and the derived dialogs add
 * their rows to Column, below the head.
 */
namespace Game.City;

partial class DialogCityTaskSetting
{
    const float IconSide = 180, TextLeft = IconSide + 30, HeadHeight = 204;

    DialogPanel panel = null!;
    GelButton quickButton = null!, okButton = null!;
    Label description = null!;
    Duration time = null!;
    CraftResource[] resources = [];

    protected DialogColumn Column { get; private set; } = null!;
    /// <summary>The area for the picture of what is made.</summary>
    protected Node Icon { get; private set; } = null!;

    protected override void Build()
    {
        base.Build();
        panel = AddClosablePanel();
        quickButton = AddQuickButton(panel);
        okButton = AddBeginButton(panel);

        Column = AddColumn(inset: 70);
        var head = Column.AddRow("Head", HeadHeight);
        Icon = head.Add("Icon").FromTop(0, 6, IconSide, IconSide);
        description = head.Add("Description").FromTop(TextLeft, 0, head.Size.X - TextLeft, 130).AddLabel(Styles.Body.Left());
        description.Wraps = true;
        var clock = head.Add("Time");
        // With the pivot at the left middle, At places the clock's left edge, at x = 210 - 6 =
        // 204.
        clock.Pivot = new(0, .5f);
        time = clock.At(TextLeft - 6, 164).Add<Duration>();
    }

    protected void ShowWords(string name, string text)
    {
        panel.Title = name;
        description.Text = text;
    }
}
