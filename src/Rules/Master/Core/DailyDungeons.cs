/*
 * Presents the daily dungeon tables through the area, quest, wave and monster interfaces that
 * other quest families also implement. Rows find each other by arithmetic on their ids: a stage id
 * contains its area, and the key of a wave is built from the stage id. Opening is decided from the
 * area downwards, by the schedule in the player's QuestComp first and then by the order of the
 * stages.
 */
using Game.Players;
using Msg;

namespace Game.Master.Core;

public partial class DailyDungeonAreaRecord : IAreaRecord
{
    public int Id => Area;
    public string Title => "";
    public string AreaInfo => Words.DungeonsBring;
    public string LockTextId => "";
    public int ImageId => BannerId;

    public List<IQuestRecord> AllQuests() => [.. tables.DailyDungeonStage.Records.Values.Where(q => q.AreaId == Id)];

    /// <summary>The server decides on which days and at which hours the dungeon is open.</summary>
    public bool IsOpen(PlayerState player) =>
        player.QuestComp.GetDailyDungeonInfo(Id) is { } schedule && player.QuestComp.GetState(schedule) == DungeonState.Running;
    public bool IsClear(PlayerState player) => AllQuests().All(quest => player.QuestComp.GetDailyDungeonRecord(quest.Id) is not { ClearCount: 0 });
}

public partial class DailyDungeonStageRecord : IQuestRecord
{
    /// <summary>
    /// Drops the last two digits: stage 1203 belongs to area 12.
    /// </summary>
    public int AreaId => Id / 100;
    public int Difficulty => 0;
    public CombatType CombatType => CombatType.Dungeon;
    public QuestType QuestType => QuestType.DailyDungeon;
    public int BgId => StageBk;
    public string QuestPower => $"{Power}";
    public string Bgm => Path.GetFileNameWithoutExtension(GetAreaRecord()?.Bgm ?? "");
    /// <summary>
    /// The second argument tells the two lists of one stage apart: 1 here, 0 for DropItems.
    /// </summary>
    public List<ObjData> FirstItems => tables.DailyDungeonQuestDrop.GetDropItems(Id, 1);
    public List<ObjData> DropItems => tables.DailyDungeonQuestDrop.GetDropItems(Id, 0);
    public IEnumerable<IQuestDropRecord> Drops => tables.DailyDungeonQuestDrop.Records.Values.Where(drop => drop.QuestId == Id);

    /// <summary>
    /// Keeps the last four digits of the stage id and appends the wave as one more: stage 1203 with
    /// wave 2 gives 12032. A wave of 10 would give 12040, which is wave 0 of stage 1204, so waves
    /// must stay below 10.
    /// </summary>
    public IWaveSettingRecord GetWaveSetting(int waveId) => tables.SpecialAreaWaveSetting[Id % 10000 * 10 + waveId];
    public IAreaRecord? GetAreaRecord() => tables.DailyDungeonArea.Find(AreaId);

    /// <summary>
    /// The area has to be open even for a cleared stage. Within it, a cleared stage stays open
    /// whatever its predecessor's state, and a stage without a predecessor is open because null !=
    /// false holds.
    /// </summary>
    public bool IsOpen(PlayerState player) => GetAreaRecord()?.IsOpen(player) == true && (IsClear(player) || this.PrevQuest()?.IsClear(player) != false);
    public bool IsClear(PlayerState player) => player.QuestComp.GetDailyDungeonRecord(Id) is { ClearCount: > 0 };
    public QuestAchievementResult? GetAchievement(PlayerState player) => null;
}

public partial class SpecialAreaWaveSettingRecord : IWaveSettingRecord
{
    public int Formation => WaveNumber;

    public IMonsterSettingRecord? GetMonsterSetting(int index) => this.GetEnemy(index, tables.DailyDungeonMonsterSetting);
}

public partial class DailyDungeonMonsterSettingRecord : IMonsterSettingRecord
{
    public MonsterTableRecord GetMonsterTableRecord() => tables.MonsterTable[MonsterId];
}
