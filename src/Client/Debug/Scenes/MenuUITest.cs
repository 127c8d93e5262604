namespace Game.Debug;

/// <summary>
/// A menu that can only be closed or open the next one. There is a class for each step, because the stack holds each class only once.
/// </summary>
public abstract class MenuUITest(string title, float top, Action<MenuUIManager>? openNext) : MenuUIBase
{
    const float ButtonWidth = 400;

    Sheet sheet = null!;
    GelButton? nextBtn;

    public sealed class First() : MenuUITest("First menu", top: 1100, menus => menus.CreateMenuUi<Second>());
    public sealed class Second() : MenuUITest("Second menu", top: 1480, openNext: null);

    protected override void Build()
    {
        base.Build();
        sheet = Node.Add("Sheet").FromTop(0, top, Canvas.Width, Canvas.Height - top).Add<Sheet>();
        sheet.Title = title;
        var middle = sheet.Node.Add("Next").At(Canvas.Width / 2, 2 * Sheet.Top, ButtonWidth, GelButton.Large);
        if (openNext is null) middle.AddLabel(Styles.Body, "This is the last one.");
        else nextBtn = middle.AddButton(Role.Primary, "Next");
    }

    protected override void OnUiAwake()
    {
        sheet.Close.OnClickExt(CloseUi, UiSound.Cancel);
        nextBtn?.OnClickExt(() => openNext!(MenuMgr), UiSound.Select);
    }
}
