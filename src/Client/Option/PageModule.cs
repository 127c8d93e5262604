/*
 * Turns the links in Pages into buttons and derives the card's height from their number. Pages is
 * read repeatedly, so it must give the same links each time.
 */
namespace Game.Option;

/// <summary>A section of buttons that open pages, two side by side. A single one in the last row is centred.</summary>
public abstract class PageModule : OptionModuleBase
{
    const float Top = 28, RowHeight = 96;

    protected readonly record struct PageLink(string LabelId, Action<DialogManager> Open)
    {
        public PageLink(string labelId, string titleId, string file) : this(labelId, dialogs => dialogs.CreateWebView(titleId, file)) { }
    }

    protected abstract PageLink[] Pages { get; }

    /// <summary>
    /// Rounds up to whole rows: five links need (5 + 1) / 2 = 3 rows, a height of 28 + 3 * 96 =
    /// 316.
    /// </summary>
    protected override float BodyHeight => Top + RowHeight * ((Pages.Length + 1) / 2);

    protected override void Build()
    {
        base.Build();
        foreach (var (place, page) in Pages.Index())
        {
            float left = place % 2 == 0 ? LeftColumn : RightColumn;
            if (place % 2 == 0 && place == Pages.Length - 1) left = (LeftColumn + RightColumn) / 2;
            var button = AddButton(page.LabelId, Role.Secondary, page.LabelId, left, Top + place / 2 * RowHeight, ColumnWidth);
            button.OnClickExt(() => page.Open(Dialogs), UiSound.Select);
        }
    }
}
