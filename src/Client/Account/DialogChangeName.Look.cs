/*
 * Builds the form for a new name and switches it between its states. Build creates the controls
 * once, before Init fills and connects them. Refresh passes the price to ShowPrice, and Check ends
 * in either ShowAccepted or ShowRefusal, which set the confirm button and the messages. OnSubmit
 * reads that button's Interactable to decide whether Return confirms the name.
 */
using System.Globalization;

namespace Game.Account;

partial class DialogChangeName
{
    const float Room = DialogPanel.Width - 2 * DialogPanel.Inset;
    const float HeightForFree = 740, HeightWithPrice = 830;

    DialogPanel panel = null!;
    GelButton btnNo = null!, btnYes = null!;
    WritingField inputName = null!;
    Label txtDesc = null!, txtNG = null!, textName = null!;
    Cost goGems = null!;

    protected override void Build()
    {
        base.Build();
        panel = AddPanel(HeightForFree);
        panel.Title = Localize("Label_profile_name");
        txtDesc = AddLabel("Desc", 84, 200, Styles.Body);
        inputName = Root.Add("Name").FromTop(DialogPanel.Inset, 310, Room, WritingField.Height).Add<WritingField>();
        inputName.Placeholder = Localize(Words.NameQuestion);
        // This lies inside the input and takes 30 off at each side, hence Room - 60. Its style is
        // the input's with a transparent colour, so that text without a colour tag stays invisible
        // over the typed name.
        textName = inputName.Node.Add("Refused").FromTop(30, 0, Room - 60, WritingField.Height).Add<Label>();
        textName.Style = inputName.Style with { Color = SKColors.Transparent };
        txtNG = AddLabel("Refusal", 430, 50, Styles.Body with { Color = Look.Bad });
        goGems = Root.Add("Gems").FromTop((DialogPanel.Width - Cost.Width) / 2, 510, Cost.Width, Cost.Height).Add<Cost>();
        btnNo = panel.AddButton("ButtonNo", Role.Secondary, Localize("Label_cancel"));
        btnYes = panel.AddButton("ButtonYes", Role.Primary, Localize("Label_options_change"));
    }

    Label AddLabel(string name, float top, float height, TextStyle style)
    {
        var label = Root.Add(name).FromTop(DialogPanel.Inset, top, Room, height).AddLabel(style);
        label.Wraps = true;
        return label;
    }

    void ShowPrice(int price, bool isAffordable)
    {
        // A price of 0 hides the cost and takes the lower height of 740; a higher price needs 830
        // to fit the cost in.
        Fit(price > 0 ? HeightWithPrice : HeightForFree);
        goGems.Node.Active = price > 0;
        goGems.Show(Symbols.Gem, price.ToString(CultureInfo.InvariantCulture), isAffordable);
    }

    void ShowAccepted()
    {
        // Clearing the messages also disables the button, so it has to be enabled after this call,
        // not before.
        ShowRefusal("");
        btnYes.Interactable = true;
    }

    /// <param name="markedName">The name with the rejected part in red. It is drawn over the input, and only the red part is visible.</param>
    void ShowRefusal(string reason, string markedName = "")
    {
        btnYes.Interactable = false;
        txtNG.Text = reason;
        textName.Text = markedName;
    }

    /// <summary>Returns a name with a part of it in red. Any tags in the name itself are escaped.</summary>
    static string Focus(string name, Range red) =>
        TextTags.Escape(name[..red.Start]) + TextTags.Colored(TextTags.Escape(name[red]), Look.Bad) + TextTags.Escape(name[red.End..]);
}
