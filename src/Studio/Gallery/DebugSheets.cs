namespace Game.Gallery;

sealed class DebugSheets : IScreenSheets
{
    public IEnumerable<ScreenSheet> Sheets =>
    [
        Tapped("debug-console") with { Top = "Console" },
        Tapped("debug-quests", "ButtonQuestList"),
        Tapped("debug-arena", "ButtonQuestList", "Tab3"),
        Tapped("debug-set-up", "ButtonSetUp"),
    ];

    static ScreenSheet Tapped(string name, params string[] buttons) => ScreenSheet.Of(name, null, game =>
    {
        game.Press("F1");
        game.Step(Playing.Rest);
        game.TapAndWait(buttons);
    }, isDeveloper: true) with { Meant = ["^small"] }; // developers work with a mouse
}
