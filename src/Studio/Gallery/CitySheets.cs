using Tavix.Language;
using static Game.Gallery.ScreenSheets;

namespace Game.Gallery;

/// <summary>The garden of a new player on a real server, and what developers find in it.</summary>
static class CitySheets
{
    public sealed record Sheet(string Name, bool IsDeveloper, Action<HeadlessGame> Open)
    {
        /// <summary>The scene begins anew in the language, and so without the news.</summary>
        public HeadlessGame Begin(AppLanguageType language)
        {
            var game = PlayedGame.InCity(IsDeveloper);
            game.Step(2);
            game.Run(() =>
            {
                LanguageManager.Instance.Switch(language);
                TransitionManager.Instance.ChangeScene(SceneType.CityScene, isReload: true);
            });
            game.Step(2);
            return game;
        }
    }

    public static readonly Sheet[] All =
    [
        new("city-menu", IsDeveloper: false, Tap("ButtonMenu")),
        new("city-largest", IsDeveloper: true, GrowFully),
        new("city-quests", IsDeveloper: true, Tap("ButtonQuest")),
        new("city-arena", IsDeveloper: true, Tap("ButtonQuest", "Tab3")),
        new("city-set-up", IsDeveloper: true, Tap("ButtonSetUp")),
        new("city-console", IsDeveloper: true, Tap("ButtonConsole")),
    ];

    static void GrowFully(HeadlessGame game) => game.Run(() =>
    {
        int highest = PlayerManager.Instance.State.Tables.Core.WallSetting.Records.Keys.Max();
        new SendCheatCodeCmd { Type = CheatCodeType.SetWallLevel, Param1 = highest }.Request(showsLoading: false);
    });
}
