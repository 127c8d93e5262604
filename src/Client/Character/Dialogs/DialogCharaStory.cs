/*
 * Fits a dialog to a text of unknown length. Build makes the panel and a wrapping label of fixed
 * width but no height, and Set then measures the text and sizes both.
 */
namespace Game.Character;

/// <summary>Shows a hero's story, or the explanation of a step of growth. Its height depends on the text.</summary>
public sealed class DialogCharaStory : DialogBehaviour
{
    const float TextTop = 96, Air = 56, MaxHeight = 1400, TextWidth = DialogPanel.Width - 2 * DialogPanel.Inset;

    DialogPanel panel = null!;
    Label contentText = null!;
    GelButton closeBtn = null!;

    protected override void Build()
    {
        base.Build();
        panel = AddPanel();
        contentText = Root.Add("Text").FromTop(0, 0, TextWidth, 0).AddLabel(Styles.Large.Left());
        contentText.Wraps = true;
        closeBtn = panel.AddButton("ButtonClose", Role.Secondary, Localize("Label_close"));
    }

    protected override void Init() => closeBtn.OnClickExt(CloseDialog);

    public void Set(string title, string content)
    {
        const float around = TextTop + Air + DialogPanel.Foot;
        panel.Title = title;
        contentText.Text = content;
        // The measurement needs the new text and the width from Build. A long text gets only the
        // height that keeps the whole dialog at 1400.
        float height = Math.Min(contentText.PreferredHeight, MaxHeight - around);
        Fit(height + around);
        contentText.Node.FromTop(DialogPanel.Inset, TextTop, TextWidth, height);
    }
}
