/*
 * Opens a dialog for a skill record, with its icon above a wrapped description. Open looks up the
 * record and has the dialog manager create the dialog, and Set then fills it and fits the panel to
 * the text.
 */
namespace Game.Character;

/// <summary>Shows what a hero's skill does.</summary>
public sealed class DialogSkillDesc : DialogBehaviour
{
    const float IconSize = 190, TextTop = 304, Air = 50, TextWidth = DialogPanel.Width - 2 * DialogPanel.Inset;

    DialogPanel panel = null!;
    Picture skillIcon = null!;
    Label skillDesc = null!;
    GelButton okBtn = null!;

    /// <summary>Opens the dialog, unless the hero has no skill.</summary>
    public static void Open(DialogManager dialogs, int skillId)
    {
        // An id without a record opens nothing, so callers can pass an id that they have not
        // checked.
        if (Player.Tables.Core.CharacterSkillMain.Find(skillId) is { } skill)
            dialogs.CreateDialog<DialogSkillDesc>(dialog => dialog.Set(skill));
    }

    protected override void Build()
    {
        base.Build();
        panel = AddPanel();
        panel.HasClose = true;
        skillIcon = Root.Add("Icon").Add<Picture>();
        skillDesc = Root.Add("Text").FromTop(0, 0, TextWidth, 0).AddLabel(Styles.Large);
        skillDesc.Wraps = true;
        okBtn = panel.AddButton("ButtonOk", Role.Primary, Localize("Common_btn_ok"));
    }

    protected override void Init() => okBtn.OnClickExt(CloseDialog, UiSound.Select);

    public void Set(CharacterSkillMainRecord skill)
    {
        panel.Title = Localize(skill.SkillName);
        skillIcon.Show(AssetAddress.SkillIcon(skill));
        skillDesc.Text = Localize(skill.SkillInfo);
        // Measured after the text is set, at the width from Build. Unlike in DialogCharaStory, no
        // maximum limits the height.
        float height = skillDesc.PreferredHeight;
        Fit(TextTop + height + Air + DialogPanel.Foot);
        // The icon's lower edge is at 180 + 95 = 275, which leaves 29 above the text at 304.
        skillIcon.Node.At(DialogPanel.Width / 2, 180, IconSize, IconSize);
        skillDesc.Node.FromTop(DialogPanel.Inset, TextTop, TextWidth, height);
    }
}
