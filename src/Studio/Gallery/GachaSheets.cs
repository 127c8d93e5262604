/*
 * Shows the summoning screens, from the banners through the show to the results. Most entries open
 * a banner by number for a new or a veteran player, and some first change the player's data or
 * send a request. Reveal skips the draw and shows a given hero, while Draw makes a real draw and
 * skips to its result.
 */
using Game.Gacha;
using static Game.Gallery.ScreenSheet;

namespace Game.Gallery;

sealed class GachaSheets : IScreenSheets
{
    public IEnumerable<ScreenSheet> Sheets =>
    [
        OfNewPlayer("summon-wish", game => game.OpenBanner(6)),
        OfVeteran("summon-visitors", game => game.OpenBanner(5)),
        OfVeteran("summon-figures", game =>
        {
            game.Player.OpDataComp.OpGachaList[4]!.StartTime = 0; // otherwise this banner would not be active on the date of the automated games
            game.OpenBanner(4);
        }),
        OfVeteran("summon-tickets", game => game.OpenBanner(2)),
        OfNewPlayer("summon-free", game => game.OpenBanner(3)),
        OfNewPlayer("summon-countdown", game =>
        {
            // The request is sent before the banner opens, so the free draw is already used and
            // the countdown appears.
            game.Send(new RequestGachaCmd { MasterId = 3 });
            game.OpenBanner(3);
        }),
        OfNewPlayer("summon-tutorial", game =>
        {
            // Clears the flags before opening, so that the banner sees a player who has done none
            // of the steps recorded there.
            game.Player.BaseComp.Flags = 0;
            game.OpenBanner(1);
        }),
        OfNewPlayer("summon-show", game =>
        {
            game.OpenBanner(3);
            game.Tap("ButtonDraw1");
            // Stops as soon as a pointer appears in the show, and so does not go on to the result.
            game.WaitFor<Pointer>();
        }),
        OfNewPlayer("summon-new-hero", game => Reveal(game, new(10029, 0, 5))),
        OfNewPlayer("summon-hero-again", game => Reveal(game, new(10002, 3, 4, 25))),
        OfVeteran("summon-result", game => Draw(game, banner: 2, "ButtonDraw2")),
        OfNewPlayer("summon-result-single", game => Draw(game, banner: 3, "ButtonDraw1")),
        OfVeteran("summon-result-redraw", game => Draw(game, banner: 6, "ButtonDraw1")),
        OfNewPlayer("summon-stage", game => game.OpenMenu<GachaCharaAnimMenu>()),
        OfNewPlayer("summon-viewer", game => game.OpenMenu<GachaAnimViewerMenu>()),
    ];

    static void Reveal(PlayedGame game, CharaResult hero)
    {
        game.OpenMenu<GachaGetCharaMenu>(menu => menu.SetResult(null, [hero]));
        // Gives the entrance of the hero two seconds before the picture.
        game.Step(2);
    }

    static void Draw(PlayedGame game, int banner, string button)
    {
        game.OpenBanner(banner);
        game.Draw(button);
        // Skipping is possible only once the draw is under way, so it follows the button.
        game.SkipToResult();
        game.Step(Playing.Rest);
    }
}
