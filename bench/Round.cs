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
using Action = System.Action;
using BuildingType = Msg.BuildingType;

namespace Bench;

/// <summary>Opens a screen, and runs there what a benchmark measures.</summary>
/// <param name="listAt">The height of the canvas at which the screen's list can be swiped; null if there is none.</param>
delegate void Visit(string screen, Action open, float? listAt = null);

/// <summary>Leads a far advanced player from the garden through all screens and back. The parts can be played separately.</summary>
sealed class Round
{
    const int Many = 100, Pieces = 500, LongResearch = 32801, TicketBanner = 2, Tickets = 32, FirstQuest = 201, QuestsOfArea = 10, Middle = 800, Picker = 400;

    static readonly Vector2 SomeRow = new(400, 600);
    static readonly (string Name, Action<Round> Play)[] parts =
    [
        ("garden", round => round.Garden()), ("works", round => round.Works()), ("heroes", round => round.Heroes()),
        ("people", round => round.People()), ("things", round => round.Things()), ("quests", round => round.Quests()),
        ("summon", round => round.Summon()), ("story", round => round.Story()), ("battle", round => round.Battle()),
    ];

    readonly PlayedGame game;
    readonly Visit visit;
    int fought;

    public Round(PlayedGame game, Visit visit)
    {
        this.game = game;
        this.visit = visit;
        Battles = new(game);
    }

    public BattleTour Battles { get; }

    public static IEnumerable<string> PartNames => parts.Select(part => part.Name);

    /// <summary>
    /// Creates the game of a player with all heroes, 500 pieces of equipment, a running research, and a hundred chat messages and mails.
    /// </summary>
    public static PlayedGame NewGame()
    {
        var game = PlayedGame.AtHome(player =>
        {
            Working.Prepare(player);
            foreach (int id in player.Tables.Core.CharacterTable.Records.Keys) player.Give(ObjType.Chara, 1, id);
            player.GivePieces(Pieces - player.CharaComp.EquipmentList.Count());
            player.Give(ObjType.GeneralItem, Pieces, Tickets);
            player.Begin(BuildingType.Academy, LongResearch, 1, 0);
        });
        for (int i = 1; i <= Many; i++)
        {
            if (i % 5 == 0) game.Send(new SendChatMessageCmd { ContentType = ChatContentType.Sticker, StickerValue = 1 + i % 12 });
            else game.Send(new SendChatMessageCmd { Message = $"Line {i} is about rice{new string('!', i % 60)}" });
        }
        game.Cheat(CheatCodeType.AddJunkMails, Many, (int)ObjType.Rice);
        return game;
    }

    /// <param name="names">The names of the parts to play; all if there are none.</param>
    public void Play(params string[] names)
    {
        if (names.Except(PartNames).FirstOrDefault() is { } unknown) throw new ArgumentException($"{unknown} is none of {string.Join(", ", PartNames)}.");
        foreach (var part in parts.Where(part => names.Length == 0 || names.Contains(part.Name)))
        {
            Leave();
            part.Play(this);
        }
    }

    void Garden()
    {
        Tap("catalogue", TargetNames.Builed, Middle);
        Leave();
        visit("ring", () => game.OpenRing(BuildingType.RiceField));
        Tap("upgrade", TargetNames.ButtonUpgrade);
    }

    void Works()
    {
        visit("academy", () => game.Enter(BuildingType.Academy), Middle);
        Tap("tree", "Tab3", Middle);
        Leave();
        visit("workshop", () => game.Enter(BuildingType.Factory), Middle);
        Leave();
        visit("forge", () => game.Enter(BuildingType.Forge), Middle);
        Leave();
        visit("equipment", () => game.EnterEquipment(), Middle);
        Tap("sorting", "ButtonSort");
        game.TapAndWait("Mode1", "ButtonClose");
        visit("strengthening", () => game.TapTiles(0), Picker);
    }

    void Heroes()
    {
        Tap("roster", "Character", Middle);
        Tap("teams", "ButtonTeams");
        foreach (var (picker, place) in new[] { ("hero picker", "Slot1/Chara/Hero"), ("gear picker", "Slot1/Equip/Gear"), ("item picker", "Item1") })
        {
            Tap(picker, place, Picker);
            game.TapAndWait("Sheet/CloseButton");
        }
        game.TapAndWait("Bar/CloseButton");
        Tap("growth", "CharaThumbList/Hero");
        visit("one hero after another", () =>
        {
            foreach (var _ in game.Player.CharaComp.CharaList) game.TapAndWait("ButtonNext");
        });
        Tap("large view", "ButtonLook");
        game.Tap("ButtonLookClose");
    }

    void People()
    {
        Open<ChatUI>("chat");
        Open<MailBoxMenu>("mail");
        Tap("profile", "ButtonProfile", Middle);
        Open<OptionMenu>("options");
        visit("news", () => game.Run(() => SceneController.Top.GetDialogManager().CreateInfoWebView()), Middle);
        game.TapAndWait("ButtonOk");
    }

    void Things()
    {
        Open<MissionUI>("missions");
        Open<WeekMissionUI>("seven days");
        Open<InventoryMenu>("inventory");
        visit("shop", () => game.Run(() => ShopRequests.OpenShop()), Middle);
    }

    void Quests()
    {
        Tap("areas", "ButtonQuest", Middle);
        visit("stages", () => game.Tap(SomeRow), Middle);
        visit("preparation", () => game.Tap(SomeRow));
        Leave();
        visit("arena", () => game.OpenMenu<ArenaUI>());
        Tap("ranking", "ButtonRank", Middle);
    }

    void Summon()
    {
        visit("banners", () => game.OpenBanner(TicketBanner));
        visit("seed", () => game.Draw("ButtonDraw2"));
        visit("ten heroes", () => game.SkipToResult());
        visit("garden", () =>
        {
            game.Run(() => TransitionManager.Instance.ChangeScene(SceneType.CityScene));
            game.WaitForScene(SceneType.CityScene);
        });
    }

    void Story()
    {
        visit("story", () => game.Run(() => ScenarioManager.Instance.PlayScenario("Story/after-tutorial.chapter")));
        game.TapAndWait("ButtonSkip");
        game.Tap("ButtonYes");
        game.WaitForScene(SceneType.CityScene);
    }

    void Battle()
    {
        visit("battle", () => Battles.StartQuest(FirstQuest + fought++ % QuestsOfArea));
        visit("victory", () =>
        {
            Battles.Fight(game.WaitFor<CoreGameController>());
            game.WaitFor<BattleResultWin>();
        });
        visit("way home", () =>
        {
            game.Tap("ButtonOk");
            game.WaitForScene(SceneType.CityScene);
        });
    }

    /// <summary>Closes one screen after another with its own button, until only the garden is left.</summary>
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

    void Tap(string screen, string button, float? listAt = null) => visit(screen, () => game.Tap(button), listAt);

    void Open<T>(string screen) where T : MenuUIBase, new()
    {
        Leave();
        visit(screen, () => game.OpenMenu<T>(), Middle);
        Leave();
    }
}
