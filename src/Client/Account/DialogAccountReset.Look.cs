/*
 * Builds the reset dialog, whose tick boxes are kept in checkList together with the sketches of
 * their rows. Build creates the controls before Init attaches handlers to them. Each toggle then
 * runs InitResetBtn, which redraws the rows and derives the look of the reset button from
 * IsAgreed.
 */
namespace Game.Account;

partial class DialogAccountReset
{
    const float Width = 940, Inset = 60, RowHeight = 132;

    readonly List<(TickBox Toggle, Sketch Row)> checkList = [];
    GelButton closeBtn = null!, resetBtn = null!;

    protected override void Build()
    {
        base.Build();
        var panel = AddPanel(width: Width);
        panel.Title = Localize("Label_options_reset");
        panel.HasClose = true;
        closeBtn = panel.AddButton("ButtonKeep", Role.Secondary, Localize("Label_reset_keep"));
        resetBtn = panel.AddButton("ButtonReset", Role.Disabled, Localize("Label_reset_do"));

        var column = AddColumn(Inset);
        column.AddText("Text", Styles.Body, Localize("Label_reset_text"));
        AddCheck(column, "Label_reset_heroes");
        AddCheck(column, "Label_reset_gems");
        AddCheck(column, "Label_reset_final");
    }

    void AddCheck(DialogColumn column, string textId)
    {
        var row = column.AddRow(textId, RowHeight);
        var ground = row.AddSketch();
        var box = row.Add("Check").FromTop(Look.Space, 0, row.Size.X - 2 * Look.Space, RowHeight).Add<TickBox>();
        box.Text = Localize(textId);
        checkList.Add((box, ground));
    }

    void InitResetBtn()
    {
        foreach (var (toggle, row) in checkList) row.Drawing = new Row(toggle.IsOn);
        // The role follows the same IsAgreed that the click handler tests before it sends the
        // reset, so look and behaviour agree.
        resetBtn.Role = IsAgreed ? Role.Danger : Role.Disabled;
    }
}
