/*
 * Lays out the dialog in one column, with the picture, the area's name, its description and the
 * close button. Build makes the widgets without content, and Setup fills them for one area.
 */
namespace Game.Quest;

partial class DialogQuestDetailInfo
{
    const float Height = 1040, Inner = DialogPanel.Width - 2 * DialogPanel.Inset;

    DialogPanel panel = null!;
    Picture areaImage = null!;
    Label areaName = null!, info = null!;
    GelButton btnClose = null!;

    protected override void Build()
    {
        base.Build();
        panel = AddPanel(Height);
        // The picture ends at 510, the name takes 534 to 602, and the description has 610 to 820
        // to wrap in.
        areaImage = Root.Add("Visual").FromTop(DialogPanel.Inset, 90, Inner, 420).AddWindow(radius: 26);
        areaName = Root.Add("Name").FromTop(DialogPanel.Inset, 534, Inner, 68).AddLabel(Styles.Title);
        info = Root.Add("Info").FromTop(DialogPanel.Inset, 610, Inner, 210).AddLabel(Styles.Body);
        info.Wraps = true;
        btnClose = panel.AddButton("ButtonClose", Role.Secondary, Localize("Label_close"));
    }
}
