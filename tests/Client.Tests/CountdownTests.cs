/*
 * Opens, one after the other, screens that show a remaining time and checks that their text
 * changes without any input. Prepare gives the player things that are running out before the game
 * starts; the test then adds a draw on the free banner, walks through the garden, the banners and
 * the shop, and calls AssertRuns on each screen.
 */
using Game.Item;
using Game.Shop;
using Game.Utility;

namespace Client.Tests;

public class CountdownTests
{
    const int Research = 30501, Recipe = 4, Apple = 11, FreeBanner = 3;

    /// <summary>A player for whom something runs out on every screen that counts the time.</summary>
    static void Prepare(PlayerState player)
    {
        Working.Prepare(player);
        long inAnHour = player.CurrentServerTime + DateTimeEx.OneHourMilliseconds;
        player.Find(BuildingType.Storage).ActionStartTime = player.CurrentServerTime;
        player.Begin(BuildingType.Academy, Research, 1, progress: 0);
        player.Begin(BuildingType.Forge, Recipe, 5, progress: 0);
        player.BoostItemEffectList.Put(new() { EffectType = BoostItemEffectType.RiceBoost, SourceItemId = 21, EndTime = inAnHour });
        // Sets the start back so far that the missions close in an hour: if they were open for 7
        // days, they would have begun 6 days and 23 hours ago.
        player.BaseComp.StartOnTime = inAnHour - player.Tables.Core.WeekMission.Attribute.MissionOpenTime * DateTimeEx.OneDayMilliseconds;
    }

    [Fact]
    public void Every_countdown_goes_on_by_itself()
    {
        using var game = PlayedGame.AtHome(Prepare);
        game.Send(new RequestGachaCmd { MasterId = FreeBanner });
        (string Name, Action Open)[] inGarden =
        [
            ("Progress", () => { }), // over a building at work
            ("Target/Time", () =>
            {
                game.OpenRing(BuildingType.Storage);
                game.TapAndWait("ButtonSkip");
            }),
            ("Working", () => game.Enter(BuildingType.Academy, "Tab3")),
            ($"Recipe{Recipe}", () => game.Enter(BuildingType.Forge)),
            ("Remain", () => game.TapAndWait("Boost1")),
            ("Remain", () => game.TapAndWait("Mission/ButtonMission", "Tab2")),
            ("Remain", () => game.TapAndWait("SevenDays/ButtonMission")),
        ];
        // Several screens name their countdown "Remain", so each one is closed before the next
        // opens; otherwise the former could answer for it.
        foreach (var (name, open) in inGarden)
        {
            open();
            AssertRuns(name);
            game.CloseEverything();
        }
        game.OpenBanner(FreeBanner);
        AssertRuns("ButtonDraw1");
        game.Run(() => ShopRequests.OpenShop());
        game.WaitFor<ShopUI>();
        game.TapAndWait("SubTabs/Tab2");
        AssertRuns($"Offer{Apple}/Reset");

        void AssertRuns(string name)
        {
            string before = Read();
            game.Step(2);
            // A node without any text reads as an empty string both times and therefore fails here
            // too.
            Assert.False(before == Read(), $"{name} stands still at \"{before}\".");

            string Read() => string.Join(", ", game.TextsIn(name));
        }
    }
}
