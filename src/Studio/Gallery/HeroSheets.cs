/*
 * Shows the hero screens: the list, the pages for growth, the teams and their pickers, and some
 * dialogs and marks. Roster, Growth, Teams and Picker each open one menu for the player made by
 * Prepare and then tap a series of buttons by name. The other entries need a different player or
 * draw widgets on a page of their own. Prepare and the taps depend on each other, because the
 * heroes' levels, shards and materials decide which states the buttons lead to.
 */
using Game.Character;
using Game.Server;
using Game.UI;
using static Game.Gallery.ScreenSheet;

namespace Game.Gallery;

sealed class HeroSheets : IScreenSheets
{
    /// <summary>
    /// Master ids of three heroes that Prepare sets up differently, so the choice of hero in an
    /// entry is also the choice of a state.
    /// </summary>
    const int Rosie = 11001, Aurel = 10001, Mirra = 10002, ManaItem = 66;

    /// <summary>
    /// The taps run from left to right, and each name must exist once the previous tap has taken
    /// effect. Names with a slash tell equal nodes apart, such as the Hero in Slot3 and the one in
    /// Slot2.
    /// </summary>
    public IEnumerable<ScreenSheet> Sheets =>
    [
        Roster("heroes-list"),
        Roster("heroes-list-sort", "ButtonSort", "Mode1") with { Top = "SortingPanel" },
        Growth("heroes-level", Rosie),
        Growth("heroes-level-top", Aurel),
        Growth("heroes-rank", Mirra, "Tab2"),
        Growth("heroes-stars", Mirra, "Tab3"),
        Growth("heroes-stars-question", Rosie, "Tab3", TargetNames.LevelUpButton),
        Growth("heroes-view", Aurel, "ButtonLook"),
        Growth("heroes-skill", Rosie, "ButtonSkill"),
        Growth("heroes-story", Rosie, "ButtonStory"),
        Teams("heroes-team"),
        Picker("heroes-team-hero", "Slot3/Chara/Hero"),
        Teams("heroes-team-hero-view", "Slot3/Chara/Hero", "Slot3/Corners/ButtonInfo"),
        Teams("heroes-team-take-off", "Slot3/Chara/Hero", "Slot3/Corners/ButtonRemove", "DeckCharaListThumb/Hero"),
        Picker("heroes-team-equipment", "Slot5/Equip/Gear", "ButtonSort", "Mode1", "Panel/ButtonClose"),
        Picker("heroes-team-item", "Item2"),
        Teams("heroes-team-order", "ButtonRearrange", "ButtonRight"),
        Teams("heroes-team-best", "ButtonAuto"),
        Teams("heroes-team-gap", "Slot2/Chara/Hero", "ButtonRemove", "Bar/CloseButton"),
        Teams("heroes-team-buy", "ButtonAdd"),
        Teams("heroes-gear", "Slot5/Equip/Gear", "Slot5/Corners/ButtonInfo", "ButtonLock"),
        Of("heroes-team-empty", player => player.CharaComp.DeckList.Put(new() { Id = 2 }), game => OpenTeams(game, page: 1)),
        OfNewPlayer("heroes-team-no-gear", game => OpenTeams(game, 0, "Slot1/Equip/Gear")),
        Of("heroes-team-no-items", EmptyBag, game => OpenTeams(game, 0, "Item1")),
        Of("heroes-team-no-match", player => player.Give(ObjType.Equipment, 1, 3), game => OpenTeams(game, 0, "Slot1/Equip/Gear")),
        OfNewPlayer("heroes-detail", game => game.OpenDialog<DialogCharaDetail>(dialog =>
            dialog.Set([.. Enumerable.Range(10026, 3).Select(id => new ObjData { Type = ObjType.Chara, Id = id, Num = 4 })], 1))),
        OfNewPlayer("heroes-mana", game => game.OpenDialog<DialogCharaManaOver>(dialog => dialog.Set(ManaItem, 2, 3200, null, null))),
        OfNewPlayer("heroes-mana-boost", game => game.OpenDialog<DialogCharaManaOverS>()),
        OfNewPlayer("heroes-marks", game => game.Run(ShowMarks)) with { Top = "Marks" },
        Of("heroes-pages", Prepare, ShowPages) with { Top = "Pages" },
    ];

    /// <summary>Prepares a veteran with the best heroes in the first team. One hero has reached the maximum, and another lacks a material.</summary>
    static void Prepare(PlayerState player)
    {
        // Comes first, because the lines below replace parts of what it sets up.
        Veteran.Prepare(player);
        var heroes = player.CharaComp.CharaList;
        heroes.Put(new() { MasterId = Rosie, Rarity = 3, CharaRank = 2, Level = 32, ShardNum = 12 });
        // This is the hero at the maximum; rank 5 and rarity 5 are also the highest that ShowMarks
        // draws.
        heroes.Put(new() { MasterId = Aurel, Rarity = 5, CharaRank = 5, Level = 70, ShardNum = 7 });
        heroes.Put(new() { MasterId = Mirra, Rarity = 4, CharaRank = 3, Level = 30, ShardNum = 64 });
        // Must follow the new entry for Mirra, as the required items are looked up for her present
        // rarity of 4. The last of them is made scarce.
        var scarce = player.GetRarityUpInfo(heroes[Mirra]!)!.RequiredItems[^1];
        // Changes a copy, so the requirement itself keeps its amount. The player is left with a
        // single one.
        player.ItemComp.ObjList.Put(new(scarce) { Num = 1 });
        // The automatic choice works on an editable copy of team 1, which is stored again below.
        // It comes after the heroes have been set, so that it can pick them.
        var deck = new Deck(player.CharaComp.GetDeck(1)!);
        DeckUtility.DeckAutoEdit(player, deck);
        player.CharaComp.DeckList.Put(deck.ToDeckData());
        player.BaseComp.PvpDeckId = 2;
    }

    /// <summary>Shows every rank and rarity, and a crest that is drawn above its frame but does not extend beyond it.</summary>
    static void ShowMarks()
    {
        const int MaxRank = 5, MaxRarity = 5;
        var page = SceneController.Top.Node.Add("Marks").CoverCanvas();
        page.Sorting = new(Layers.Dialog);
        page.AddBackdrop(Look.Paper);
        // Ranks begin at 0 and rarities at 1, so this row has six marks, from x 150 to 930, and
        // the next loop has five lines.
        for (int rank = 0; rank <= MaxRank; rank++) page.Add("Rank").At(150 + rank * 156, 300, 124, 124).Add<GradeIconUI>().Set(rank);
        for (int rarity = 1; rarity <= MaxRarity; rarity++)
        {
            page.Add("Rarity").At(300, 420 + rarity * 100, 400, 74).Add<Rarity>().Set(rarity);
            // Gets the maximum as well as the value, unlike the plain Rarity beside it.
            page.Add("RarityGo").At(780, 420 + rarity * 100, 400, 74).Add<RarityGo>().Set(rarity, MaxRarity);
        }
        var frame = page.Add("Frame").At(540, 1200, 500, 300);
        // Reaches over the right edge of the frame, which is 500 wide: even if 480 is its middle,
        // it ends at 542. The mask below has to cut that part off.
        var crest = frame.Add("Crest").At(480, 150, 124, 124);
        crest.Add<GradeIconUI>().Set(MaxRank);
        frame.Add("Ground").FromTop(0, 0, 500, 300).AddSketch(new Well());
        new UIMaskByRect(frame).SetCanvasSortingOrder(crest, isSelected: true);
    }

    /// <summary>Shows two heroes on the pages of one screen side by side, each in its own figure view.</summary>
    static void ShowPages(PlayedGame game)
    {
        var heroes = new[] { Rosie, Aurel }.Select(id => game.Player.CharaComp.GetChara(id)!).ToList();
        // Both heroes belong to one menu, which is what lets the two pages load from the same
        // list.
        var menu = game.OpenMenu<CharaStrengthMenu>(menu => menu.Set(heroes, 0, canStrength: true));
        game.Run(() =>
        {
            var pages = menu.Node.Add("Pages").CoverCanvas();
            foreach (int pageNo in new[] { 0, 1 })
            {
                // Each half is as wide as half the canvas: page 0 starts at the left edge and page
                // 1 in the middle.
                var half = pages.Add("Half").FromTop(pageNo * Canvas.Width / 2, 0, Canvas.Width / 2, Canvas.Height);
                // Keeps a figure that is wider than its half from covering the other hero.
                half.Mask = new();
                var page = menu.Node.Add("Page").FromTop(0, 0, Canvas.Width / 2, Canvas.Height);
                // The figure view is added before the load request, which receives this page to
                // show the hero on.
                page.Add<CharaSpineStrength>().Place(1400, 1);
                // The page is created below the menu and moved into its half here, before the hero
                // is loaded.
                CharaStrengthMenu.SetParent(page, half);
                menu.OnCharaLoadRequest(pageNo, page);
            }
        });
        // Lets the figures appear before the picture is taken.
        game.Step(1);
    }

    static void EmptyBag(PlayerState player)
    {
        // Walks over a copy, because paying changes the list. Each item is paid in its full
        // amount, so none is left.
        foreach (var item in player.ItemComp.ObjList.ToArray()) player.Pay(item.Type, item.Num, item.Id);
    }

    static ScreenSheet Roster(string name, params string[] taps) => Of(name, Prepare, game =>
    {
        game.OpenMenu<CharaListTopMenu>();
        game.TapAndWait(taps);
    });

    static ScreenSheet Growth(string name, int hero, params string[] taps) => Of(name, Prepare, game =>
    {
        // The menu gets a list with this hero only. The player must own the hero, which Prepare
        // ensures for the three ids above.
        game.OpenMenu<CharaStrengthMenu>(menu => menu.Set([game.Player.CharaComp.GetChara(hero)!], 0, canStrength: true));
        game.TapAndWait(taps);
    });

    static ScreenSheet Teams(string name, params string[] taps) => Of(name, Prepare, game => OpenTeams(game, 0, taps));

    /// <summary>Opens a list, and selects the first entry that can be chosen.</summary>
    static ScreenSheet Picker(string name, params string[] taps) => Of(name, Prepare, game =>
    {
        OpenTeams(game, 0, taps);
        // An entry is free when its shade is hidden. At least one must be free, or First throws.
        var free = Shown.All<DeckPickerCell>(game.Host.Root).First(cell => !cell.Node.Find<UsedShade>()!.Node.Active);
        // Taps by position, as the entries of a list share their names and a name would not lead
        // to the chosen one.
        game.Tap(free.Button.Node.CanvasPosition);
    });

    static void OpenTeams(PlayedGame game, int page, params string[] taps)
    {
        // The page is set before the menu opens, as the menu starts from this shared parameter. It
        // counts from 0: the empty team has id 2 and is opened as page 1.
        game.Run(() => ParameterManager.Instance.DeckEditParameter.PageNo = page);
        game.OpenMenu<DeckEditMenu>();
        game.TapAndWait(taps);
    }
}
