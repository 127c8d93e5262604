/*
 * Describes a mission goal by a type and three values whose meaning depends on that type. GetTitle
 * replaces ids among the values with names from the tables, RequestNum gives the number to reach,
 * and Link builds a command of bracketed steps that leads to the right screen. Garden missions
 * translate their types into these, and daily missions borrow the link constants, NameOfResource
 * and Unsupported. A new type needs a case in Link, and one in GetTitle if a value is an id.
 */
using Msg;

namespace Game.Master.Core;

/// <summary>What a mission of the seven days or of the garden asks for: how it is described, and where the player can do it.</summary>
public readonly record struct MissionGoal(SevenDaysMissionType Type, int Value, int Value2, int Value3, CoreTables Tables)
{
    /// <summary>
    /// Daily missions use these commands too, so a change here moves their links as well.
    /// </summary>
    public const string Arena = "[menu:arena]", Factory = "[menu:factory]", Gacha = "[menu:gacha]", Characters = "[menu:closeall][menu:chara]";
    public const string ForgeMake = "[menu:forge:1]", ForgeUpgrade = "[menu:forge:2]", Stages = "[menu:quest:stage]", DailyDungeons = "[menu:quest:daily]";
    public const string ResourceItems = "[menu:closeall][menu:inventory:resource]", Boosters = "[menu:closeall][menu:inventory:booster]";

    /// <summary>The value in the tables for a mission that accepts any of the three resources.</summary>
    public const int AnyResource = 4;

    /// <summary>A goal that names a single quest or research counts up to 1, since its value is an id and not a number.</summary>
    public int RequestNum => Type is SevenDaysMissionType.S1QuestCleared or SevenDaysMissionType.SpecifiedResearchFinished ? 1 : Value;

    /// <summary>
    /// The position in the array is the position in the text: a name must go into the slot that the
    /// text expects.
    /// </summary>
    public Phrase GetTitle(string text)
    {
        // Typed as object because a slot starts as a number and may be replaced by a text. Types
        // without a case below keep all three numbers.
        object[] places = [Value, Value2, Value3];
        switch (Type)
        {
            case SevenDaysMissionType.UsedAddResourceItemNum or SevenDaysMissionType.UsedBoostResourceItemNum:
                places[1] = NameOfResource(Value2);
                break;
            case SevenDaysMissionType.S1QuestCleared:
                // Value is a quest id here. The area's name takes its slot and the quest's name
                // takes the second, overwriting Value2.
                var quest = Tables.NormalAreaQuest[Value];
                places[0] = Tables.NormalArea[quest.AreaId].Name;
                places[1] = quest.NameId;
                break;
            case SevenDaysMissionType.BuildingNumUpTo:
                places[1] = Tables.BuildingType[Value2].Name;
                break;
            case SevenDaysMissionType.SpecifiedResearchFinished:
                // Value is the research id, and its name replaces it. Value2 is a topic from 1 to
                // 4; another number is shown as it is.
                places[0] = Tables.BuildingAcademySetting[Value].Name;
                places[1] = Value2 switch
                {
                    1 => Words.TopicBattleItems,
                    2 => Words.TopicGear,
                    3 => Words.TopicGardenLife,
                    4 => Words.TopicHandicraft,
                    _ => Value2,
                };
                break;
        }
        return new(text, places);
    }

    /// <summary>
    /// Returns a text id for a known resource and the number itself for others, hence the object
    /// type.
    /// </summary>
    public static object NameOfResource(int resource) => resource switch
    {
        (int)ResourceType.Rice => "Resource_Rice",
        (int)ResourceType.Iron => "Resource_Iron",
        (int)ResourceType.Mana => "Resource_Mana",
        AnyResource => "Resource_Any",
        _ => resource,
    };

    /// <summary>
    /// The values play different parts by type. For BuildingNumUpTo, Value2 is the building and
    /// Value follows it in the command; for AreaStarNumUpTo, Value2 selects the area, whose first
    /// quest is opened. Types without a case throw when the link is read, not when the goal is
    /// created.
    /// </summary>
    public string Link => Type switch
    {
        SevenDaysMissionType.PlayedPvpCount => Arena,
        SevenDaysMissionType.CraftedBattleItemNum => Factory,
        SevenDaysMissionType.CraftedEquipmentNum => ForgeMake,
        SevenDaysMissionType.LevelUpCharaCount or SevenDaysMissionType.RarityUpCharaCount => Characters,
        SevenDaysMissionType.OwnsSpecifiedLevelCharaNumUpTo => Characters,
        SevenDaysMissionType.LevelUpEquipmentCount => ForgeUpgrade,
        SevenDaysMissionType.PlayedDailyDungeonCount => DailyDungeons,
        SevenDaysMissionType.PlayedGachaCount => Gacha,
        SevenDaysMissionType.UsedAddResourceItemNum => ResourceItems,
        SevenDaysMissionType.UsedBoostResourceItemNum => Boosters,
        SevenDaysMissionType.UsedBattleItemNum => Stages,
        SevenDaysMissionType.S1QuestCleared => $"[menu:stage:{Value}]",
        SevenDaysMissionType.BuildingNumUpTo => $"[menu:closeall][building:{(Msg.BuildingType)Value2}:{Value}][attention:ButtonUpgrade]",
        SevenDaysMissionType.TakenDailyMissionRewardCount => "[menu:closeall][menu:mission:Daily]",
        SevenDaysMissionType.SpecifiedResearchFinished => $"[menu:academy:{Value}][wait][attention]",
        SevenDaysMissionType.IsSentAglobalMessage => "[menu:closeall][menu:chat]",
        SevenDaysMissionType.AreaStarNumUpTo => $"[menu:stage:{Tables.NormalAreaQuest.GetFirstQuest(Value2).Id}]",
        _ => throw Unsupported((int)Type),
    };

    /// <summary>
    /// Returns the exception instead of throwing it, so that callers can write throw in an arm of a
    /// switch expression.
    /// </summary>
    public static ArgumentException Unsupported(int type) => new($"未対応なタイプ[TYPE:{type}]");
}
