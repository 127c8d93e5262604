using Game.InGame.Battle;
using Msg;

namespace Game.Master;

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

    IWaveSettingRecord GetWaveSetting(int waveId);
    IAreaRecord? GetAreaRecord();
}

public static class QuestRecords
{
    public static IEnumerable<IWaveSettingRecord> Waves(this IQuestRecord quest)
    {
        for (int wave = 1; wave <= quest.Wave; wave++) yield return quest.GetWaveSetting(wave);
    }

    public static IQuestRecord? PrevQuest(this IQuestRecord quest) => quest.GetAreaRecord()?.AllQuests().Where(q => q.Id < quest.Id).MaxBy(q => q.Id);
    public static IQuestRecord? NextQuest(this IQuestRecord quest) => quest.GetAreaRecord()?.AllQuests().Where(q => q.Id > quest.Id).MinBy(q => q.Id);
}
