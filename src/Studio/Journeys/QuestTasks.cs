namespace Game.Journeys;

/// <summary>Chooses the quests of one visit. A quest that was lost is not tried again before the next visit.</summary>
sealed class QuestTasks(JourneyPlayer me)
{
    /// <summary>The share of a quest's recommended power with which the next quest of the story is tried.</summary>
    const double Daring = .9;

    readonly HashSet<IQuestRecord> tried = [];

    PlayerState Player => me.State;

    /// <summary>Plays a quest. Returns false if there is no stamina, or no suitable quest.</summary>
    public bool Fight()
    {
        if (GetChoices().FirstOrDefault(quest => quest.IsOpen(Player) && !tried.Contains(quest)) is not { } chosen) return false;
        if (!me.GetStamina(chosen.Stamina)) return false;
        var (type, id) = (chosen.QuestType, chosen.Id);
        if (me.Try(new QuickPassQuestBattleCmd { QuestType = type, QuestId = id, UsingItemId = Player.QuestComp.PassId, UsingItemNum = 1 })) return true;
        if (!me.FightQuest(chosen) || IsShortOfStars(chosen)) tried.Add(chosen);
        return true;
    }

    /// <summary>Returns the possible quests, the most urgent first.</summary>
    IEnumerable<IQuestRecord> GetChoices()
    {
        var tables = Player.Tables.Core;
        var story = tables.NormalAreaQuest.Records.Values;
        var won = story.Where(quest => quest.IsClear(Player)).Reverse().ToList<IQuestRecord>();
        var dungeons = tables.DailyDungeonStage.Records.Values.Where(quest => Player.IsUpTo(quest)).OrderByDescending(GetYield).ToList<IQuestRecord>();
        bool owesDungeon = Player.IsRequired(DailyMissionType.PveDungeonTimes) || Player.IsRequired(SevenDaysMissionType.PlayedDailyDungeonCount);
        var lacking = Player.GetNeededMaterials().Where(material => Player.GetNum(material.Type, material.Id) < material.Num).ToList();
        return
        [
            .. won.Where(IsShortOfStars).OrderBy(_ => me.Random.Next()),
            .. story.Where(quest => !quest.IsClear(Player) && Player.IsUpTo(quest, Daring)),
            .. dungeons.Where(quest => owesDungeon || !quest.IsClear(Player)),
            .. dungeons.Concat(won).Where(quest => quest.DropItems.Any(IsLacking)),
            .. won.Where(_ => Player.IsRequired(DailyMissionType.PveNormalTimes)),
            .. won.Concat(dungeons).OrderByDescending(GetYield),
        ];

        bool IsLacking(ObjData drop) => lacking.Any(material => (material.Type, material.Id) == (drop.Type, drop.Id));
    }

    bool IsShortOfStars(IQuestRecord quest) => quest.GetState(Player) == QuestState.Clear && Player.GetAreasShortOfStars().Contains(quest.AreaId);

    static int GetYield(IQuestRecord quest) => (quest.DropRice + quest.DropIron) / quest.Stamina;
}
