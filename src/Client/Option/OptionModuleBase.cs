using Tavix.Dialog;
using Tavix.Engine;
using Tavix.Inputs;
using Tavix.Menu;
using Tavix.Utility;
using Tavix.Widgets;
using static Tavix.Language.StringLocalization;

namespace Game.Option;

/// <summary>A section of the options: a header, and below it a card that folds away.</summary>
public abstract class OptionModuleBase : Component
{
    const float FoldTime = .22f, Closed = 116, Gap = 18;

    SectionButton header = null!;

    protected abstract string TitleId { get; }
    protected abstract Symbol Symbol { get; }
    protected abstract float BodyHeight { get; }

    /// <summary>The card below the header, 976 wide.</summary>
    protected Node Body { get; private set; } = null!;
    protected DialogManager Dialogs => Node.FindAbove<MenuUIBase>()!.DlgMgr;

    protected override void Build()
    {
        Node.Pivot = new(0, 1); // so that it grows downwards
        Node.Size = new(Canvas.Width, Closed);
        var card = Node.Add("Card").FromTop(52, 40, 976, BodyHeight + 52);
        card.Add<Sketch>().Drawing = new Card();
        Body = card.Add("Body").FromTop(0, 52, 976, BodyHeight);
        header = Node.Add("Header").FromTop(Look.Margin, 0, Canvas.Width - 2 * Look.Margin, SectionButton.Height).Add<SectionButton>();
        (header.Text, header.Symbol) = (Localize(TitleId), Symbol);
        (card.Active, card.Alpha) = (false, 0);
    }

    protected override void OnCreated() => header.OnClickExt(Fold, "ui_select_a");

    void Fold()
    {
        header.IsOpen = !header.IsOpen;
        var card = Body.Parent!;
        card.Active = true;
        card.DoFade(header.IsOpen ? 1 : 0, FoldTime).OnComplete(() => card.Active = header.IsOpen);
        Node.DoSize(new(Canvas.Width, header.IsOpen ? SectionButton.Height + BodyHeight + Gap : Closed), FoldTime);
    }

    protected GelButton AddButton(string name, Role role, string textId, float x, float y, float width)
    {
        var button = Body.Add(name).FromTop(x, y, width, GelButton.Small).Add<GelButton>();
        (button.Role, button.Text) = (role, Localize(textId));
        return button;
    }
}
