using Game.Master.Core;
using Game.InGame.Battle;
using Game.Players;
using Msg;

namespace Game.Master;

/// How far a player is with a quest or a whole area: won, and with all stars.
public enum ClearStatus { None, Clear, Complete }

/// A quest that can be played, whichever family it belongs to: story, daily dungeon or event dungeon.
public interface IQuestRecord
{
    /// Unique within its family only.
    int Id { get; }
    int AreaId { get; }
    string NameId { get; }
    /// What one play costs.
    int Stamina { get; }
    /// How many waves of enemies there are, numbered from 1.
    int Wave { get; }
    /// The quests of an area stand under one heading for each difficulty.
    int Difficulty { get; }
    CombatType CombatType { get; }
    QuestType QuestType { get; }
    int BgId { get; }
    string QuestPower { get; }
    string Bgm { get; }
    /// What the first win can bring.
    List<ObjData> FirstItems { get; }
    /// What every win can bring.
    List<ObjData> DropItems { get; }
    /// Both, as the server rolls them.
    IEnumerable<IQuestDropRecord> Drops { get; }
    /// What every win does bring.
    int StageExp { get; }
    int DropRice { get; }
    int DropIron { get; }

    IWaveSettingRecord GetWaveSetting(int waveId);
    IAreaRecord? GetAreaRecord();

    bool IsOpen(PlayerState player);
    bool IsClear(PlayerState player);
    /// The player's stars; null for quests that have none.
    QuestAchievementResult? GetAchievement(PlayerState player);
}

public static class QuestRecords
{
    /// A quest without stars is complete as soon as it is won.
    public static ClearStatus GetStatus(this IQuestRecord quest, PlayerState player) => quest.GetAchievement(player) switch
    {
        null => quest.IsClear(player) ? ClearStatus.Complete : ClearStatus.None,
        { Achieved1: true, Achieved2: true, Achieved3: true } => ClearStatus.Complete,
        _ => quest.IsClear(player) ? ClearStatus.Clear : ClearStatus.None,
    };

    public static IEnumerable<IWaveSettingRecord> Waves(this IQuestRecord quest)
    {
        for (int wave = 1; wave <= quest.Wave; wave++) yield return quest.GetWaveSetting(wave);
    }

    public static IQuestRecord? PrevQuest(this IQuestRecord quest) => quest.GetAreaRecord()?.AllQuests().Where(q => q.Id < quest.Id).MaxBy(q => q.Id);
    public static IQuestRecord? NextQuest(this IQuestRecord quest) => quest.GetAreaRecord()?.AllQuests().Where(q => q.Id > quest.Id).MinBy(q => q.Id);
}
