/*
 * Draws one letter as a row and passes presses on its two buttons to the MailBoxMenu. Build
 * creates the nodes and handlers once, and the handlers read the menu and letter fields at the
 * moment of the press. Set replaces both fields and redraws the row, so a cell can be given
 * another letter. For that reason Set assigns each state in both directions, for example read and
 * unread.
 */
using static Game.Social.MailBoxUtility;

namespace Game.Social;

/// <summary>A letter in the list.</summary>
public sealed class MailBoxCellItem : ListCell
{
    public const float Height = 184;

    const float TextLeft = 166, TextWidth = 510;

    MailBoxMenu menu = null!;
    MailDataEx mail = null!;
    Sketch ground = null!, icon = null!;
    NewMark newMark = null!;
    Label title1 = null!, title2 = null!;
    MailBoxReceiveTime receiveTime = null!;
    IconButton takeBtn = null!;

    protected override void Build()
    {
        ground = Node.AddSketch();
        icon = Node.Add("Icon").At(84, Height / 2, 104, 104).AddSketch();
        newMark = Node.Add("New").At(56, 30).Add<NewMark>();
        title1 = Node.Add("Title").Add<Label>();
        title1.IsPlain = true;
        title2 = Node.Add("Subtitle").FromTop(TextLeft, 72, TextWidth, 42).AddPlainLabel(Styles.SoftSmall.Left());
        receiveTime = Node.Add("Time").Add<MailBoxReceiveTime>();

        takeBtn = IconButton.Make(Node, "ButtonTake", Role.Primary, SocialSymbols.Gift);
        takeBtn.Node.At(Node.Size.X - 190, Height / 2, GelButton.Medium, GelButton.Medium);
        takeBtn.OnClickExt(() => menu.OnGetMailItem(mail), UiSound.Select);
        var openBtn = IconButton.Make(Node, "ButtonOpen", Role.Secondary, Symbols.Search);
        openBtn.Node.At(Node.Size.X - 68, Height / 2, GelButton.Medium, GelButton.Medium);
        openBtn.OnClickExt(() => menu.ShowMailDetail(mail), UiSound.Select);
    }

    public void Set(MailBoxMenu menu, MailDataEx mail)
    {
        this.menu = menu;
        this.mail = mail;
        Node.Name = $"Mail{mail.Id}";
        bool isRead = IsRead(mail);
        ground.Drawing = new Row(Marked: !isRead);
        // Protection comes before the read state: a protected letter shows the padlock even if it
        // is unread.
        icon.Drawing = IsProtected(mail) ? Symbols.Padlock : isRead ? SocialSymbols.OpenLetter : SocialSymbols.Letter;
        newMark.Text = IsShowNewMark(mail) ? Localize("Label_new") : "";

        // Without a second title, the other two lines are closer together.
        float closer = mail.SubSubject == "" ? 22 : 0;
        title1.Style = (isRead ? Styles.SoftBody : Styles.Body).Left();
        title1.Text = mail.Subject;
        // Without a second title, this line moves down from 20 to 42, and the time below moves up
        // from 142 to 120.
        title1.Node.FromTop(TextLeft, 20 + closer, TextWidth, 50);
        title2.Text = mail.SubSubject;
        receiveTime.Set(mail, IsProtected(mail));
        // Set has to run first, because it sizes the node to its text. At takes the centre, so
        // adding half of that width keeps the left edge at TextLeft.
        receiveTime.Node.At(TextLeft + receiveTime.Node.Size.X / 2, 142 - closer);

        // A letter whose gifts were taken keeps its button, but with the other symbol and without
        // a response to presses.
        takeBtn.Node.Active = IsContainItem(mail);
        takeBtn.Interactable = HasItemToTake(mail);
        takeBtn.Symbol = HasItemToTake(mail) ? SocialSymbols.Gift : SocialSymbols.TakenGift;
    }
}
