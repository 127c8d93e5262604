using SkiaSharp;
using Tavix.Engine;
using Tavix.Widgets;
using static Tavix.Language.StringLocalization;

namespace Game.Account;

partial class DialogChangeName
{
    const float Height = 880, Room = DialogPanel.Width - 2 * DialogPanel.Inset;

    static readonly TextStyle DescStyle = new(34, Look.Dark), NameStyle = new(35, Look.Dark, Align: SKTextAlign.Left), RefusalStyle = new(31, Look.Bad);

    DialogPanel panel = null!;
    GelButton btnNo = null!, btnYes = null!;
    WritingField inputName = null!;
    Label txtDesc = null!, txtNG = null!, textName = null!;
    Cost goGems = null!;

    protected override void Build()
    {
        base.Build();
        panel = AddPanel(Height);
        panel.Title = Localize("Label_profile_name");
        txtDesc = AddLabel("Desc", 84, 220, DescStyle);
        inputName = Root.Add("Name").FromTop(DialogPanel.Inset, 330, Room, WritingField.Height).Add<WritingField>();
        textName = inputName.Node.Add("Refused").FromTop(30, 0, Room - 60, WritingField.Height).Add<Label>();
        textName.Style = NameStyle;
        txtNG = AddLabel("Refusal", 440, 50, RefusalStyle);
        goGems = Root.Add("Gems").FromTop((DialogPanel.Width - Cost.Width) / 2, 524, Cost.Width, Cost.Height).Add<Cost>();
        btnNo = panel.AddAnswer("ButtonNo", Role.Secondary, Localize("Label_cancel"));
        btnYes = panel.AddAnswer("ButtonYes", Role.Primary, Localize("Label_options_change"));
    }

    Label AddLabel(string name, float top, float height, TextStyle style)
    {
        var label = Root.Add(name).FromTop(DialogPanel.Inset, top, Room, height).Add<Label>();
        (label.Style, label.Wraps) = (style, true);
        return label;
    }

    /// <summary>While something in the name is red, it stands in the place of what was written.</summary>
    void ShowName(string refused)
    {
        textName.Text = refused;
        inputName.Style = NameStyle with { Color = refused == "" ? Look.Dark : SKColors.Transparent };
    }
}
