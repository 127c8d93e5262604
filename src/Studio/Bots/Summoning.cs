using Game.Gacha;
using Game.Item;

namespace Game.Bots;

/// <summary>Operates the summon screens.</summary>
public static class Summoning
{
    /// <summary>Opens the summon screen if necessary, and selects a banner.</summary>
    public static GachaTopMenu OpenBanner(this PlayedGame game, int masterId)
    {
        game.Run(() => TransitionManager.Instance.ChangeScene(SceneType.GachaScene));
        game.WaitForScene(SceneType.GachaScene);
        var menu = game.WaitFor<GachaTopMenu>();
        int index = GachaUtility.GetBanners(game.Player).Index().First(banner => banner.Item.MasterDataRecord.MasterId == masterId).Index;
        game.Run(() => menu.MoveBanner(index - menu.CurrentBannerIndex));
        game.Step(Playing.Rest);
        return menu;
    }

    /// <summary>Presses a summon button, confirms a price in gems, and waits until the animation has started.</summary>
    public static GachaAnimMenu Draw(this PlayedGame game, string button)
    {
        game.Tap(button);
        if (game.Shows<DialogUseGemConfirm2>()) game.Tap("ButtonOk");
        game.WaitFor(() => game.Host.Root.FindRunning<GachaAnimMenu>() is { Phase: GachaAnimMenu.Status.Intro }, "The show");
        return game.WaitFor<GachaAnimMenu>();
    }

    public static GachaResultMenu SkipToResult(this PlayedGame game)
    {
        game.Tap("ButtonSkip");
        return game.WaitFor<GachaResultMenu>();
    }
}
