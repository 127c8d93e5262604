using System.Numerics;
using Game.Arena;
using Game.Battle;
using Game.Battle.Results;
using Game.Bots;
using Game.Inventory;
using Game.Item;
using Game.Mission;
using Game.Option;
using Game.Parameter;
using Game.Players;
using Game.Server;
using Game.Social;
using Game.Story;
using Msg;
using Tavix.Dialog;
using Tavix.Engine;
using Tavix.Menu;
using Tavix.Scene;
using BuildingType = Msg.BuildingType;

namespace Bench;

/// <summary>The way of a far advanced player from his garden through all menus, a summoning, a story and a battle, and back.</summary>
sealed class Round(PlayedGame game, Meter meter)
{
    const int Pieces = 500, LongResearch = 32801, TicketBanner = 2, Tickets = 32, FirstQuest = 201, Quests = 10, Middle = 800;

    static readonly Vector2 SomeRow = new(400, 600);

    readonly BattleTour tour = new(game);
    int played;

    /// <summary>All heroes, 500 pieces, stars in four areas and a research that runs.</summary>
    public static void Prepare(PlayerState player)
    {
        Working.Prepare(player);
        foreach (int id in player.Tables.Core.CharacterTable.Records.Keys) player.Give(ObjType.Chara, 1, id);
        player.GivePieces(Pieces - player.CharaComp.EquipmentList.Count());
        player.Give(ObjType.GeneralItem, Pieces, Tickets);
        player.Begin(BuildingType.Academy, LongResearch, 1, 0);
    }

    public void Play()
    {
        foreach (var part in new[] { Garden, Works, Heroes, People, Things, Places, Summon, Read, Fight })
        {
            part();
            Leave();
        }
        played++;
    }

    void Garden()
    {
        Tap("catalogue", TargetNames.Builed, Middle);
        Leave();
        meter.Visit("ring", () => game.OpenRing(BuildingType.RiceField));
        Tap("upgrade", TargetNames.ButtonUpgrade);
    }

    void Works()
    {
        meter.Visit("academy", () => game.Enter(BuildingType.Academy), Middle);
        Tap("tree", "Tab3", Middle);
        Leave();
        meter.Visit("workshop", () => game.Enter(BuildingType.Factory), Middle);
        Leave();
        meter.Visit("forge", () => game.Enter(BuildingType.Forge), Middle);
        Leave();
        meter.Visit("equipment", () => game.EnterEquipment(), Middle);
        meter.Visit("strengthening", () => game.TapTiles(0), 400);
    }

    void Heroes()
    {
        Tap("roster", "Character", Middle);
        Tap("teams", "ButtonTeams");
        foreach (var (picker, place) in new[] { ("hero picker", "Slot1/Chara/Hero"), ("gear picker", "Slot1/Equip/Gear"), ("item picker", "Item1") })
        {
            Tap(picker, place, 400);
            game.TapAndWait("Sheet/CloseButton");
        }
        game.TapAndWait("Bar/CloseButton");
        Tap("growth", "CharaThumbList/Hero");
        Tap("large view", "ButtonLook");
        game.Tap("ButtonLookClose");
    }

    void People()
    {
        Open<ChatUI>("chat");
        Open<MailBoxMenu>("mail");
        Tap("profile", "ButtonProfile", Middle);
        Open<OptionMenu>("options");
        meter.Visit("news", () => game.Run(() => SceneController.Top.GetDialogManager().CreateInfoWebView()), Middle);
        game.TapAndWait("ButtonOk");
    }

    void Things()
    {
        Open<MissionUI>("missions");
        Open<WeekMissionUI>("seven days");
        Open<InventoryMenu>("inventory");
        meter.Visit("shop", () => game.Run(() => ShopRequests.OpenShop()), Middle);
    }

    void Places()
    {
        Tap("areas", "ButtonQuest", Middle);
        meter.Visit("stages", () => game.Tap(SomeRow), Middle);
        meter.Visit("preparation", () => game.Tap(SomeRow));
        Leave();
        meter.Visit("lobby", () => game.OpenMenu<ArenaUI>());
        Tap("ranking", "ButtonRank", Middle);
    }

    void Summon()
    {
        meter.Visit("banners", () => game.OpenBanner(TicketBanner));
        meter.Visit("seed", () => game.Draw("ButtonDraw2"));
        meter.Visit("ten heroes", () => game.SkipToResult());
        meter.Visit("garden", () =>
        {
            game.Run(() => TransitionManager.Instance.ChangeScene(SceneType.CityScene));
            game.WaitForScene(SceneType.CityScene);
        });
    }

    void Read()
    {
        meter.Visit("story", () => game.Run(() => ScenarioManager.Instance.PlayScenario("Story/after-tutorial.chapter")));
        game.TapAndWait("ButtonSkip");
        game.Tap("ButtonYes");
        game.WaitForScene(SceneType.CityScene);
    }

    void Fight()
    {
        meter.Visit("battle", () => tour.StartQuest(FirstQuest + played % Quests));
        meter.Report("battle is fought", meter.Measure(() => tour.Fight(game.WaitFor<CoreGameController>())));
        meter.Visit("victory", () => game.WaitFor<BattleResultWin>());
        meter.Visit("way home", () =>
        {
            game.Tap("ButtonOk");
            game.WaitForScene(SceneType.CityScene);
        });
    }

    /// <summary>Closes one screen after the other, as its own button would, until the garden is bare.</summary>
    void Leave()
    {
        game.WaitFor(() =>
        {
            var scene = SceneController.Top;
            if (scene.GetDialogManager().HasDialog) game.Press("Escape");
            else if (scene.MenuUIManager.GetTopMenu() is { } menu) menu.CloseUi();
            else return true;
            game.Step(Playing.Rest);
            return false;
        }, "The bare garden");
    }

    void Tap(string screen, string button, float? scrollAt = null) => meter.Visit(screen, () => game.Tap(button), scrollAt);

    void Open<T>(string screen) where T : MenuUIBase, new()
    {
        Leave();
        meter.Visit(screen, () => game.OpenMenu<T>(), Middle);
        Leave();
    }
}
