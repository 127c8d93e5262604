namespace Game.Account;

partial class DialogAccountReset
{
    const float Width = 940, Height = 950;

    static readonly TextStyle TextStyle = new(35, Look.Dark);

    readonly List<(TickBox Toggle, Sketch Row)> checkList = [];
    DialogPanel panel = null!;
    GelButton closeBtn = null!, resetBtn = null!;

    protected override void Build()
    {
        base.Build();
        panel = AddPanel(Height, Width);
        panel.Title = Localize("Label_options_reset");
        panel.HasClose = true;
        var text = Root.Add("Text").FromTop(80, 84, Width - 160, 130).AddLabel(TextStyle);
        text.Wraps = true;
        text.Text = Localize("Label_reset_text");
        AddCheck("Label_reset_heroes");
        AddCheck("Label_reset_gems");
        AddCheck("Label_reset_final");
        closeBtn = panel.AddAnswer("ButtonKeep", Role.Secondary, Localize("Label_reset_keep"));
        resetBtn = panel.AddAnswer("ButtonReset", Role.Disabled, Localize("Label_reset_do"));
    }

    void AddCheck(string textId)
    {
        var row = Root.Add(textId).FromTop(60, 234 + 150 * checkList.Count, Width - 120, 132);
        var ground = row.Add<Sketch>();
        var box = row.Add("Check").FromTop(32, 0, Width - 190, 132).Add<TickBox>();
        box.Text = Localize(textId);
        checkList.Add((box, ground));
    }

    void ShowChoices()
    {
        foreach (var (toggle, row) in checkList) row.Drawing = new Row(toggle.IsOn);
        resetBtn.Role = IsAgreed ? Role.Danger : Role.Disabled;
    }
}
