/*
 * Offers one button that opens the first of two stacked menus; since Needs keeps its default of
 * None, OnReady runs at once, without a log-in or a download.
 */
namespace Game.Debug;

/// <summary>Tests the stack of menus.</summary>
public sealed class MenuTestSceneController : ToolScene
{
    GelButton showMenuBtn = null!;

    public override SceneType CurrScene => SceneType.MenuTest;
    protected override string Title => "Menu test";

    protected override void Build()
    {
        base.Build();
        AddHill();
        AddNote("One menu opens over the other. Only the top one reacts, and closing it leads back to the one below.");
        showMenuBtn = AddMainButton("ButtonShowMenu", "Show menu");
    }

    protected override void OnReady() => showMenuBtn.OnClickExt(() => MenuUIManager.CreateMenuUi<MenuUITest.First>(), UiSound.Select);
}
