using Game.Players;
using Msg;

namespace Game.Master.Core;

public partial class NormalAreaRecord : IAreaRecord
{
    public int ImageId => Id;

    public List<IQuestRecord> AllQuests() => [.. tables.NormalAreaQuest.Records.Values.Where(q => q.AreaId == Id)];

    public NormalAreaRecord? PrevArea() => tables.NormalArea.Records.Values.FirstOrDefault(area => area.Id == PreviousAreaId);
    public NormalAreaRecord? NextArea() => tables.NormalArea.Records.Values.FirstOrDefault(area => area.PreviousAreaId == Id);

    public string LockTextId => PrevArea() == null ? "" : $"QuestChoice_text_{PreviousAreaId + 9}";

    bool IsTutorialArea => Id == tables.NormalArea.Attribute.TutorialAreaId;

    /// <summary>The tutorial has an area of its own, which is visible only during the tutorial.</summary>
    public bool IsValid(PlayerState player) => IsTutorialArea != player.BaseComp.IsTutorialFinished;
    public bool IsOpen(PlayerState player) => IsValid(player) && (IsTutorialArea || PrevArea()?.IsClear(player) != false);
    public bool IsClear(PlayerState player) => AllQuests().All(quest => quest.IsClear(player));

    /// <summary>The materials that drop here, 0 for none.</summary>
    public IEnumerable<int> DropItemIds() => Enumerable.Range(1, 8).Select(DropItemId);
    public int DropItemId(int index) =>
        NumberedColumns.Pick(index, [DropItemId1, DropItemId2, DropItemId3, DropItemId4, DropItemId5, DropItemId6, DropItemId7, DropItemId8]);
}

public partial class NormalAreaQuest
{
    public NormalAreaQuestRecord GetFirstQuest(int areaId) => Records.Values.Where(quest => quest.AreaId == areaId).MinBy(quest => quest.Id)
        ?? throw new KeyNotFoundException($"Area {areaId} has no quests.");
}

public partial class NormalAreaQuestRecord : IQuestRecord
{
    /// <summary>The number of the quest in its area, from 1.</summary>
    public int StageId => Id % 100;
    public int Difficulty => 0;
    public CombatType CombatType => CombatType.Quest;
    public QuestType QuestType => QuestType.S1Quest;
    public int BgId => AreaId;
    public string QuestPower => $"{Power}";
    public string Bgm => Path.GetFileNameWithoutExtension(GetAreaRecord()?.Bgm ?? "");
    public List<ObjData> FirstItems => tables.NormalAreaQuestDrop.GetDropItems(Id, 1);
    public List<ObjData> DropItems => tables.NormalAreaQuestDrop.GetDropItems(Id, 0);
    public IEnumerable<IQuestDropRecord> Drops => tables.NormalAreaQuestDrop.Records.Values.Where(drop => drop.QuestId == Id);

    /// <summary>The conditions for the three stars.</summary>
    public IReadOnlyList<Condition> Conditions => field ??=
        [new(StarCondition1, StarConditionNum1), new(StarCondition2, StarConditionNum2), new(StarCondition3, StarConditionNum3)];

    public IWaveSettingRecord GetWaveSetting(int waveId) => tables.NormalAreaWaveSetting[Id * 100 + waveId];
    public IAreaRecord? GetAreaRecord() => tables.NormalArea.Find(AreaId);

    /// <summary>Winning a quest opens the next of its area; the first opens with the area.</summary>
    public bool IsOpen(PlayerState player) =>
        IsClear(player) || (this.PrevQuest() is { } before ? before.IsClear(player) : GetAreaRecord()?.IsOpen(player) == true);
    /// <summary>A player who has won a quest has also won all quests before it.</summary>
    public bool IsClear(PlayerState player) => player.BaseComp.S1QuestId != 0 && Id <= player.BaseComp.S1QuestId;
    public QuestAchievementResult? GetAchievement(PlayerState player) => player.QuestComp.GetS1QuestAchievementResult(AreaId, StageId);

    public readonly record struct Condition(int Id, int Num)
    {
        public StarCondition Kind => (StarCondition)Id;

        /// <summary>Returns the condition in the player's language. A limit of 0 without a text of its own gets that of the other limits.</summary>
        public string GetText(Func<string, string> localize)
        {
            string text = localize(TextId);
            bool isMissing = text == TextId && Kind is >= StarCondition.RedAtMost and <= StarCondition.PurpleAtMost;
            return string.Format(isMissing ? localize($"Star_info_{Id}_1") : text, Num);
        }

        /// <summary>The text that explains it, with the number in place of {0}. 0 and 1 have texts of their own where the wording differs.</summary>
        public string TextId => Kind switch
        {
            StarCondition.ContinuesAtMost or StarCondition.FallenAtMost => $"Star_info_{Id}_{(Num < 1 ? 1 : 2)}",
            StarCondition.SkillsAtLeast or StarCondition.ItemsAtLeast => $"Star_info_{Id}_{(Num < 2 ? 1 : 2)}",
            StarCondition.SkillsAtMost or StarCondition.ItemsAtMost => $"Star_info_{Id}_{Math.Clamp(Num, 0, 2) + 1}",
            StarCondition.BossBySkill or (>= StarCondition.RedAtLeast and <= StarCondition.PurpleAtLeast) => $"Star_info_{Id}_1",
            >= StarCondition.RedAtMost and <= StarCondition.PurpleAtMost => $"Star_info_{Id}_{(Num < 1 ? 0 : 1)}",
            _ => $"Condition:Id({Id})が範囲外",
        };
    }
}

/// <summary>The conditions for a quest's stars, numbered as in the table of quests.</summary>
public enum StarCondition
{
    ContinuesAtMost = 1, SkillsAtLeast, SkillsAtMost, BossBySkill, FallenAtMost, ItemsAtLeast, ItemsAtMost,
    RedAtLeast, BlueAtLeast, GreenAtLeast, YellowAtLeast, PurpleAtLeast,
    RedAtMost, BlueAtMost, GreenAtMost, YellowAtMost, PurpleAtMost,
}

public partial class NormalAreaWaveSettingRecord : IWaveSettingRecord
{
    public IMonsterSettingRecord? GetMonsterSetting(int index) => this.GetEnemy(index, tables.NormalAreaMonsterSetting);
}

public partial class NormalAreaMonsterSettingRecord : IMonsterSettingRecord
{
    public MonsterTableRecord GetMonsterTableRecord() => tables.MonsterTable[MonsterId];
}
