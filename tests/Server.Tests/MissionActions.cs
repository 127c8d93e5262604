/*
 * Turns a mission's type into requests that bring it nearer to its goal. The constructor stocks
 * the player and sets up a team, after which Step picks one action for each call. One step need
 * not finish a mission, so the caller repeats it until the mission's state changes. Actions send
 * their commands through Do or play a battle through Play, and a refusal that an action does not
 * expect fails the test at once.
 */
using Game.InGame.Battle;
using Game.Players;
using Msg;

namespace Game.Server.Tests;

/// <summary>Completes missions with the requests that a player would send. Cheats are used only to pay for them.</summary>
sealed class MissionActions
{
    /// <summary>
    /// Quest ids are area * 100 + stage, as WinStars builds them, so 201 is stage 1 of area 2.
    /// </summary>
    const int FirstQuest = 201, Firecracker = 4, MoonBanner = 2, RicePack = 61, RiceSong = 21, Plenty = 10_000_000, TeamLevel = 30;

    readonly Play play;

    public MissionActions(Play play)
    {
        this.play = play;
        play.Cheat(CheatCodeType.AddGem, Plenty);
        play.Cheat(CheatCodeType.AddQuestStamina, 9000);
        foreach (var resource in new[] { ResourceType.Rice, ResourceType.Iron }) play.Cheat(CheatCodeType.AddResource, (int)resource, Plenty);
        foreach (int id in Me.Tables.Core.ItemMaterial.Records.Keys) play.Cheat(CheatCodeType.AddItem, (int)AddObjType.Material, id, 999);
        foreach (int id in new[] { RicePack, RiceSong }) play.Cheat(CheatCodeType.AddItem, (int)AddObjType.GeneralItem, id, 99);
        play.Cheat(CheatCodeType.AddItem, (int)AddObjType.BattleItem, Firecracker, 999);
        foreach (int id in Team) play.Cheat(CheatCodeType.SetChara, id, Me.Tables.Chara.MaxRarity, 1, Me.Tables.Chara.MaxRank);
        // The firecracker lies in the first item slot, which ThrowFirecracker taps as index 0.
        // Both must change together.
        DeckData deck = new() { Id = 1, Chara1 = Team[0], Chara2 = Team[1], Chara3 = Team[2], Chara4 = Team[3], Chara5 = Team[4], Item1 = Firecracker };
        Do(new SetDeckCmd { UpdateDeckList = { deck } });
    }

    static int[] Team => [10001, 10002, 10003, 10004, 10005];

    /// <summary>
    /// Read from Play at each use and not stored, so that a step after a new log in works on the
    /// state that Play holds then.
    /// </summary>
    PlayerState Me => play.State;

    /// <summary>One step towards a mission.</summary>
    public void Step(Enum type, int value, int value2)
    {
        // The patterns compare the enum's type as well as its number. The caller must therefore
        // cast a mission's type to the enum of its own table; a plain number or the wrong enum
        // would pick another action or none.
        switch (type)
        {
            // Here value2 names the recipe. Missions that only count crafted things use recipe 1
            // below.
            case GardenMissionType.CraftedSpecifiedBattleItem: Craft(BuildingType.Factory, value2); break;
            case GardenMissionType.CraftedSpecifiedEquipment: Craft(BuildingType.Forge, value2); break;
            case DailyMissionType.MakeItemNum or SevenDaysMissionType.CraftedBattleItemNum: Craft(BuildingType.Factory, 1); break;
            case DailyMissionType.MakeEquipmentNum or SevenDaysMissionType.CraftedEquipmentNum: Craft(BuildingType.Forge, 1); break;
            case GardenMissionType.SpecifiedResearchFinished or SevenDaysMissionType.SpecifiedResearchFinished: Research(value); break;
            // value is the number of buildings wanted and value2 their type, the reverse of the
            // order in which Build takes them.
            case GardenMissionType.BuildingNumUpTo or SevenDaysMissionType.BuildingNumUpTo: Build((BuildingType)value2, value); break;
            // The castle is upgraded up to level 5, and mines after that. One building is wanted,
            // so Build upgrades as soon as one stands.
            case DailyMissionType.LevelUpBuildingTimes: Build(Me.CityComp.GetCurrentBaseLevel() < 5 ? BuildingType.Base : BuildingType.Mine, 1); break;
            case GardenMissionType.S1QuestCleared or SevenDaysMissionType.S1QuestCleared: Win(Me.Tables.Quest.GetLastQuest(Me).Id); break;
            case GardenMissionType.AreaStarNumUpTo or SevenDaysMissionType.AreaStarNumUpTo: WinStars(value2); break;
            case DailyMissionType.PveNormalTimes: Win(FirstQuest); break;
            case DailyMissionType.UseQuestBattleItemTimes or SevenDaysMissionType.UsedBattleItemNum: ThrowFirecracker(); break;
            case DailyMissionType.PveDungeonTimes or SevenDaysMissionType.PlayedDailyDungeonCount: VisitDungeon(); break;
            // The seed follows the number of duels played, 1 for the first, so repeated steps do
            // not fight the same duel again.
            case DailyMissionType.PvpTimes or SevenDaysMissionType.PlayedPvpCount: play.FightDuel(seed: Me.Profile.PvpPlayCount + 1); break;
            case GardenMissionType.OwnsSpecifiedLevelCharaNumUpTo or SevenDaysMissionType.OwnsSpecifiedLevelCharaNumUpTo: LevelUp(); break;
            case DailyMissionType.LevelUpCharaTimes or SevenDaysMissionType.LevelUpCharaCount: LevelUp(); break;
            case SevenDaysMissionType.RarityUpCharaCount: RarityUp(); break;
            case DailyMissionType.LevelUpEquipmentTimes or SevenDaysMissionType.LevelUpEquipmentCount: Strengthen(); break;
            case DailyMissionType.CollectRiceTimes: Collect(ResourceType.Rice); break;
            case DailyMissionType.CollectIronTimes: Collect(ResourceType.Iron); break;
            case DailyMissionType.CollectManaTimes: Collect(ResourceType.Mana); break;
            case DailyMissionType.PlayGachaTimes or SevenDaysMissionType.PlayedGachaCount: Summon(); break;
            case DailyMissionType.UseAddResourceItemTimes or SevenDaysMissionType.UsedAddResourceItemNum: Use(RicePack); break;
            case SevenDaysMissionType.UsedBoostResourceItemNum: Use(RiceSong); break;
            case SevenDaysMissionType.IsSentAglobalMessage: Do(new SendChatMessageCmd { Message = "Hello" }); break;
            // A type without an action stops the test with its name, instead of using up the
            // caller's steps without progress.
            default: throw new ArgumentException($"No action completes {type}.");
        }
    }

    void Do<TReply>(ICmd<TReply> cmd) where TReply : class, IReply, new()
    {
        var result = play.Send(cmd).Rcode;
        // The message holds the command's name, its content and the result, since many actions
        // share this assertion.
        Assert.True(result == Result.Ok, $"{cmd.Descriptor.Name} {cmd}: {result}");
    }

    void Use(int itemId) => Do(new UseGeneralItemCmd { ItemId = itemId, ItemNum = 1 });
    void Summon() => Do(new RequestGachaCmd { MasterId = MoonBanner, CostType = GachaCostType.Gem });
    void Win(int questId) => Assert.True(play.WinQuest(questId), $"Quest {questId} is not won.");
    /// <summary>
    /// The predicate itself plays the stage. Stages are tried in table order up to the first win,
    /// and only if none is won does the assertion fail.
    /// </summary>
    void VisitDungeon() => Assert.Contains(Me.Tables.Core.DailyDungeonStage.Records.Keys, id => play.WinQuest(id, QuestType.DailyDungeon));

    /// <summary>An item counts also in a battle that is given up.</summary>
    void ThrowFirecracker()
    {
        Do(new StartQuestBattleCmd { QuestId = FirstQuest, DeckId = 1 });
        // The battle is played here from the same player state, and its record, which holds the
        // tap, is what the server receives. The start request has to come first.
        var battle = new BattleCore(Me.Tables.Core, Fights.Quest(Me, QuestType.S1Quest, FirstQuest));
        battle.TapItem(0, useOnEnemy: true, targetIndex: -1);
        Do(new EndQuestBattleCmd { QuestId = FirstQuest, ReplayData = battle.Record });
    }

    IEnumerable<BuildingData> All(BuildingType type) =>
        Me.CityComp.BuildingList.Where(building => building.Category == BuildingCategoryType.Building && building.MasterId == (int)type);

    /// <summary>
    /// Builds another building if there are too few, and otherwise upgrades the lowest one. Where that is not allowed yet, the castle is upgraded.
    /// </summary>
    void Build(BuildingType type, int wanted)
    {
        var cmd = new UpgradeBuildingCmd { Category = BuildingCategoryType.Building, MasterId = (int)type, UsingQuickSkip = true };
        // If 3 are wanted and 2 stand, a place is sought for a third. If 3 stand, the one with the
        // lowest level gets the upgrade, so levels rise evenly over repeated steps.
        if (All(type).Count() >= wanted) cmd.BuildingId = All(type).MinBy(building => building.Level)!.Id;
        else (cmd.X, cmd.Y) = Play.FindPlace(Me, type);
        // The check runs on the player's state before anything is sent. The castle is sent even if
        // its check fails: this ends the recursion after one call, and Do then reports why the
        // upgrade was refused.
        if (cmd.Check(Me).IsSuccess || type == BuildingType.Base) Do(cmd);
        else Build(BuildingType.Base, 1);
    }

    void Research(int id)
    {
        // This command serves only for the check; Craft builds and sends an equal one. If the
        // research is not allowed yet, this step upgrades the academy, or the castle, and a later
        // step tries again.
        var cmd = new SetBuildingTaskCmd { BuildingId = All(BuildingType.Academy).First().Id, TargetId = id, AddingNum = 1, UsingQuickSkip = true };
        if (cmd.Check(Me).IsSuccess) Craft(BuildingType.Academy, id);
        else Build(BuildingType.Academy, 1);
    }

    void Craft(BuildingType type, int recipeId)
    {
        int id = All(type).First().Id;
        Do(new SetBuildingTaskCmd { BuildingId = id, TargetId = recipeId, AddingNum = 1, UsingQuickSkip = true });
        // After the quick skip there may be no task left on the building, and then there is no
        // result to take.
        if (Me.CityComp.GetBuildingTask(id) != null) Do(new TakeBuildingTaskResultCmd { BuildingId = id });
    }

    /// <summary>Raises a hero: the team first, and then the one with the lowest level.</summary>
    void LevelUp()
    {
        // False sorts before true, so team members below level 30 come first, the lowest of them
        // in front. With a team at 30, 30, 30, 30 and 12, the last one is raised. Once all five
        // have reached 30, the lowest level among all heroes decides.
        var hero = Me.CharaComp.CharaList.OrderBy(hero => !Team.Contains(hero.MasterId) || hero.Level >= TeamLevel).ThenBy(hero => hero.Level).First();
        play.Cheat(CheatCodeType.AddResource, (int)ResourceType.Mana, Plenty);
        Do(new LevelUpCharaCmd { MasterId = hero.MasterId, TargetLevel = hero.Level + 1 });
    }

    /// <summary>Tries a quest that lacks a star again, each time with a stronger team.</summary>
    void WinStars(int area)
    {
        LevelUp();
        var stages = Enumerable.Range(1, 10).Where(stage => Me.QuestComp.GetS1QuestAchievementResult(area, stage) is not (true, true, true)).ToList();
        // The count of quests played moves the choice along the list. If stages 2, 5 and 9 of area
        // 3 lack stars and 7 quests were played, 7 % 3 = 1 picks stage 5, quest 305. The list must
        // not be empty, so this may run only while the area still lacks a star.
        Win(area * 100 + stages[Me.Profile.S1QuestPlayCount % stages.Count]);
    }

    void RarityUp()
    {
        var hero = Me.CharaComp.CharaList.MinBy(hero => hero.Rarity)!;
        // The hero keeps its rarity but gets the highest rank, and Plenty in the place where the
        // constructor passes 1, so that the rise in rarity is allowed.
        play.Cheat(CheatCodeType.SetChara, hero.MasterId, hero.Rarity, Plenty, Me.Tables.Chara.MaxRank);
        Do(new RarityUpCharaCmd { MasterId = hero.MasterId });
    }

    void Strengthen()
    {
        play.Cheat(CheatCodeType.AddEquipment, Me.Tables.Core.EquipmentTable.Records.Keys.First(), 2);
        int[] ids = [.. Me.CharaComp.EquipmentList.Select(piece => piece.Id).Order()];
        // The piece with the highest id is strengthened and the next one is used up for it. At
        // least two pieces must exist, which is why equipment is added first.
        Do(new LevelUpEquipmentCmd { Id = ids[^1], UsedEquipmentIds = { ids[^2] } });
    }

    /// <summary>Collects a resource. If there is no room for more mana, heroes' levels are raised first, which spends some.</summary>
    void Collect(ResourceType resource)
    {
        // Time has to pass so that there is something to collect.
        play.Time.Advance(TimeSpan.FromMinutes(20));
        while (resource == ResourceType.Mana && Me.BaseComp.Mana >= Me.BaseComp.ManaMaxNum) LevelUp();
        Do(new CollectResourceCmd { Resource = resource });
    }
}
