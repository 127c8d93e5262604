using Game.Master.Core;
using Game.Players;
using Msg;

namespace Game.Master;

/// <summary>A player's progress in a quest or a whole area: Clear means won, Complete means won with all stars.</summary>
public enum QuestState { None, Clear, Complete }

/// <summary>The state that all quests of an area have reached.</summary>
public enum AreaState { None, Clear, Complete }

/// <summary>A playable quest of any family: story, daily dungeon or event dungeon.</summary>
public interface IQuestRecord
{
    /// <summary>Unique within its family only.</summary>
    int Id { get; }
    int AreaId { get; }
    string NameId { get; }
    /// <summary>What one play costs.</summary>
    int Stamina { get; }
    /// <summary>How many waves of enemies there are, numbered from 1.</summary>
    int Wave { get; }
    /// <summary>The quest menu groups the quests of an area by difficulty.</summary>
    int Difficulty { get; }
    CombatType CombatType { get; }
    QuestType QuestType { get; }
    int BgId { get; }
    string QuestPower { get; }
    string Bgm { get; }
    /// <summary>What the first win can bring.</summary>
    List<ObjData> FirstItems { get; }
    /// <summary>What every win can bring.</summary>
    List<ObjData> DropItems { get; }
    /// <summary>The drops of the first win and of every win, from which the server rolls.</summary>
    IEnumerable<IQuestDropRecord> Drops { get; }
    /// <summary>What every win is certain to bring.</summary>
    int StageExp { get; }
    int DropRice { get; }
    int DropIron { get; }

    IWaveSettingRecord GetWaveSetting(int waveId);
    IAreaRecord? GetAreaRecord();

    bool IsOpen(PlayerState player);
    bool IsClear(PlayerState player);
    /// <summary>The player's stars; null for quests that have none.</summary>
    QuestAchievementResult? GetAchievement(PlayerState player);
}

public static class QuestRecords
{
    /// <summary>A quest without stars is complete as soon as it is won.</summary>
    public static QuestState GetState(this IQuestRecord quest, PlayerState player) => quest.GetAchievement(player) switch
    {
        null => quest.IsClear(player) ? QuestState.Complete : QuestState.None,
        { Achieved1: true, Achieved2: true, Achieved3: true } => QuestState.Complete,
        _ => quest.IsClear(player) ? QuestState.Clear : QuestState.None,
    };

    public static IEnumerable<IWaveSettingRecord> Waves(this IQuestRecord quest)
    {
        for (int wave = 1; wave <= quest.Wave; wave++) yield return quest.GetWaveSetting(wave);
    }

    public static IQuestRecord? PrevQuest(this IQuestRecord quest) => quest.GetAreaRecord()?.AllQuests().Where(q => q.Id < quest.Id).MaxBy(q => q.Id);
    public static IQuestRecord? NextQuest(this IQuestRecord quest) => quest.GetAreaRecord()?.AllQuests().Where(q => q.Id > quest.Id).MinBy(q => q.Id);
}
