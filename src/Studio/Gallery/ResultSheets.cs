/*
 * Describes the screens around a battle as sheets that need no server. Menu and OverBattle each
 * return an action: the first creates a result menu in the sample scene and lets its rewards play
 * out, the second starts a sample battle and opens a dialog above it. The fill methods write to
 * the shared Player and, for a win, to the current quest parameter, and the screens read from
 * there. These writes must therefore come before the screen is filled or created.
 */
using Game.Battle;
using Game.Battle.Dialogs;
using Game.Battle.Results;
using Game.InGame.Battle;
using Game.Samples;
using static Game.Gallery.ScreenSheet;

namespace Game.Gallery;

/// <summary>The screens around a battle: loading, the dialogs above it, and its results with many rewards and with none.</summary>
sealed class ResultSheets : IScreenSheets
{
    /// <summary>
    /// The number holds area and stage: 605 / 100 is 6 and 605 % 100 is 5. It is also the key of
    /// the quest record and the quest of the sample battle.
    /// </summary>
    const int Quest = 605;
    /// <summary>The seconds until a result has shown all rewards.</summary>
    const double Ceremony = 6;

    public IEnumerable<ScreenSheet> Sheets =>
    [
        OfSample("around-loading", game => game.Run(() => LoadingTransitionController.Cover(() => { }))),
        OfSample("around-win", Menu<BattleResultWin>(menu => Win(menu, 11001, exp: 30, finds: 7, hasStars: true))),
        OfSample("around-win-full", Menu<BattleResultWin>(menu => Win(menu, 10025, exp: 12_345, finds: 12, hasStars: true))),
        OfSample("around-win-level", Menu<BattleResultWin>(menu => Win(menu, 10003, exp: 90, finds: 2, hasStars: true))),
        OfSample("around-win-dungeon", Menu<BattleResultWin>(menu => Win(menu, 10004, exp: 30, finds: 0, hasStars: false))),
        OfSample("around-win-empty", Menu<BattleResultWin>(menu =>
        {
            menu.Set(new([]));
            menu.SetCharacter(10011);
        })),
        OfSample("around-lose", Menu<BattleResultLose>(menu =>
        {
            menu.OfferRetry(() => { });
            menu.SetCharacter(11001);
        })),
        OfSample("around-duel-won", Menu<BattleResultDummy>(menu => EndDuel(menu, 10006, trophyChange: 24))),
        OfSample("around-duel-lost", Menu<BattleResultDummy>(menu => EndDuel(menu, 10001, trophyChange: -12))),
        OfSample("around-retire", OverBattle(battle => battle.GetDialogManager().CreateDialog<DialogCoreRetire>().Set(isDuel: false, () => { }))),
        OfSample("around-continue", OverBattle(battle => battle.GetDialogManager().CreateDialog<DialogCoreContinue>())),
        OfSample("around-continue-poor", OverBattle(battle =>
        {
            // Both balances are set, so that 7 gems are all the player has when the dialog is
            // created.
            Player.BaseComp.PaidGem = 0;
            Player.BaseComp.FreeGem = 7;
            battle.GetDialogManager().CreateDialog<DialogCoreContinue>();
        })),
        OfSample("around-hero", OverBattle(battle => ShowHero(battle, buffs: 2))),
        OfSample("around-hero-full", OverBattle(battle => ShowHero(battle, buffs: 9))),
        OfSample("around-enemy", OverBattle(battle =>
        {
            // Picks the enemy with the highest SkillId. The battle must contain a
            // BattleEnemyQuest, since MaxBy returns null for an empty sequence.
            var enemy = battle.Combat.Enemies.OfType<BattleEnemyQuest>().MaxBy(enemy => enemy.SkillId)!;
            battle.GetDialogManager().CreateDialog<DialogCoreEnemyDetail>(dialog => dialog.Setup(enemy));
        })),
    ];

    static void Win(BattleResultWin menu, int hero, int exp, int finds, bool hasStars)
    {
        var tables = Player.Tables.Core;
        // A win without stars uses the first stage of the daily dungeon. The cast gives both kinds
        // of record a common type.
        var record = hasStars ? tables.NormalAreaQuest[Quest] : (Master.IQuestRecord)tables.DailyDungeonStage.Records.Values.First();
        // The order decides what a sheet shows, because Take(finds) cuts from the front: 2 finds
        // are the equipment and hero 10004, and 7 are the four fixed things and three materials.
        // Material counts run from 1 to 5, such as 5 for id 14.
        ObjData[] things =
        [
            new() { Type = ObjType.Equipment, Id = 12, Num = 1 },
            new() { Type = ObjType.Chara, Id = 10004, Num = 1 },
            new() { Type = ObjType.Chara, Id = 10011, Num = 3 },
            new() { Type = ObjType.BattleItem, Id = 7, Num = 2 },
            .. tables.ItemMaterial.Records.Keys.Reverse().Select(id => new ObjData { Type = ObjType.Material, Id = id, Num = id % 5 + 1 }),
        ];
        // Iron and rice follow from the experience: 30 gives 210 and 270, and 12,345 gives 86,415
        // and 111,105.
        ObjData[] gains =
        [
            new() { Type = ObjType.Exp, Num = exp },
            new() { Type = ObjType.Iron, Num = exp * 7 },
            new() { Type = ObjType.Rice, Num = exp * 9 },
        ];
        var quest = ParameterManager.Instance.QuestParameter;
        quest.SetStarted(record, deckId: 1, new DropData { Objs = { gains, things.Take(finds) } });
        Player.BaseComp.Exp += exp;
        // The last star needs more than 100 experience, so the sheet with 12,345 earns it and
        // those with 30 or 90 do not.
        Player.QuestComp.AddS1QuestAchievement(Quest / 100, Quest % 100, new(true, true, exp > 100));

        menu.OfferRetry(() => { });
        // OfCurrentQuest takes no arguments and relies on the state set above, so it must come
        // after SetStarted.
        menu.Set(BattleRewards.OfCurrentQuest());
        menu.SetCharacter(hero);
    }

    static void EndDuel(BattleResultDummy menu, int hero, int trophyChange)
    {
        // Stores the total after the duel: 1264 for a win of 24, and 1228 for a loss of 12.
        Player.BaseComp.Trophy = 1240 + trophyChange;
        // The sign decides the outcome, and a change of zero would count as a loss.
        menu.Set(isWon: trophyChange > 0, hero, trophyChange);
    }

    static void ShowHero(CoreGameController battle, int buffs)
    {
        var hero = battle.Combat.Heroes[0]!;
        // Keeps one buff per BuffType, so the hero gets different kinds. If the table has fewer
        // types than asked for, the hero gets fewer buffs.
        var kinds = Player.Tables.Core.BuffLibrary.Records.Values.DistinctBy(buff => buff.BuffType);
        foreach (var kind in kinds.Take(buffs)) hero.AddBuff(new(kind));
        battle.GetDialogManager().CreateDialog<DialogCoreUnitDetail>(dialog => dialog.Setup(hero));
    }

    static Action<HeadlessGame> Menu<T>(Action<T> fill) where T : MenuUIBase, new() => game =>
    {
        var scene = game.WaitFor<SceneController>();
        game.Run(() => fill(scene.MenuUIManager.CreateMenuUi<T>()));
        // The time passes outside of Run, after the menu is filled, so that the sheet shows the
        // rewards at their end.
        game.Step(Ceremony);
    };

    static Action<HeadlessGame> OverBattle(Action<CoreGameController> open) => game =>
    {
        var battle = SampleBattle.Open(game, SampleBattle.Quest(Quest, level: 20));
        game.Run(() => open(battle));
    };
}
