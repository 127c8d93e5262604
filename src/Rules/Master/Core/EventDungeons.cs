/*
 * Presents the event dungeon tables through the same interfaces as the other quest families. Area,
 * difficulty and wave keys are computed from the quest id, so the digits of the ids must keep
 * their layout. Openness and clearing are constants that ignore the player, and drops are empty
 * lists, so the tables supply just the quests, waves, monsters and power.
 */
using Game.Players;
using Msg;

namespace Game.Master.Core;

public partial class EventDungeonAreaRecord : IAreaRecord
{
    public int Id => Area;
    public string Title => "";
    public string AreaInfo => Words.DungeonsBring;
    public string Bgm => "kq7_bgm_keikai";
    public string LockTextId => "";
    public int ImageId => 1;

    public List<IQuestRecord> AllQuests() => [.. tables.EventDungeonQuest.Records.Values.Where(q => q.AreaId == Id)];

    /// <summary>Event dungeons stay closed until there are events.</summary>
    public bool IsOpen(PlayerState player) => false;
    public bool IsClear(PlayerState player) => false;
}

public partial class EventDungeonQuestRecord : IQuestRecord
{
    /// <summary>
    /// Quest 12305 splits into area 12, difficulty 3 and number 05; Difficulty below takes the
    /// hundreds digit.
    /// </summary>
    public int AreaId => Id / 1000;
    public int Difficulty => Id / 100 % 10;
    public CombatType CombatType => CombatType.Event;
    public QuestType QuestType => QuestType.EventDungeon;
    public int BgId => 1;
    public string QuestPower => $"{Power}";
    /// <summary>
    /// The area's name has neither folder nor extension and passes through unchanged; a quest whose
    /// area is not found gets an empty name.
    /// </summary>
    public string Bgm => Path.GetFileNameWithoutExtension(GetAreaRecord()?.Bgm ?? "");
    public List<ObjData> FirstItems => [];
    public List<ObjData> DropItems => [];
    public IEnumerable<IQuestDropRecord> Drops => [];

    /// <summary>
    /// Appends the wave to the whole quest id, without the cut to four digits that daily dungeons
    /// make: quest 12305 with wave 2 gives 123052. Waves from 10 up would run into the keys of the
    /// next quest.
    /// </summary>
    public IWaveSettingRecord GetWaveSetting(int waveId) => tables.EventDungeonSetting[Id * 10 + waveId];
    public IAreaRecord? GetAreaRecord() => tables.EventDungeonArea.Find(AreaId);

    public bool IsOpen(PlayerState player) => true;
    public bool IsClear(PlayerState player) => true;
    public QuestAchievementResult? GetAchievement(PlayerState player) => null;
}

public partial class EventDungeonSettingRecord : IWaveSettingRecord
{
    public int Formation => WaveNumber;

    public IMonsterSettingRecord? GetMonsterSetting(int index) => this.GetEnemy(index, tables.EventDungeonMonsterSetting);
}

public partial class EventDungeonMonsterSettingRecord : IMonsterSettingRecord
{
    public MonsterTableRecord GetMonsterTableRecord() => tables.MonsterTable[MonsterId];
}
