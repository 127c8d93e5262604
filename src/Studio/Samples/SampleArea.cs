/*
 * Wraps a real area so that its quests show rising difficulties, while the rest is read from the
 * wrapped records at each call. AllQuests puts each quest into a GradedQuest, which passes on all
 * but the difficulty. Ids and progress therefore stay those of the real area.
 */
namespace Game.Samples;

/// <summary>An area with quests in several difficulties, three for each. No area of the game has these.</summary>
public sealed record SampleArea(IAreaRecord Real) : IAreaRecord
{
    public int Id => Real.Id;
    public string Name => Real.Name;
    public string Title => Real.Title;
    public string AreaInfo => Real.AreaInfo;
    public string Bgm => Real.Bgm;
    public int ImageId => Real.ImageId;
    public string LockTextId => Real.LockTextId;

    /// <summary>
    /// The integer division grades by position: quests 0 to 2 get difficulty 1, 3 to 5 get 2, and a
    /// seventh would stand alone with 3. Each call makes new wrappers.
    /// </summary>
    public List<IQuestRecord> AllQuests() => [.. Real.AllQuests().Select((quest, i) => new GradedQuest(quest, i / 3 + 1))];
    public bool IsOpen(PlayerState player) => Real.IsOpen(player);
    public bool IsClear(PlayerState player) => Real.IsClear(player);

    /// <summary>
    /// Difficulty comes from the constructor, and the real quest's own value is not read.
    /// </summary>
    sealed record GradedQuest(IQuestRecord Real, int Difficulty) : IQuestRecord
    {
        public int Id => Real.Id;
        public int AreaId => Real.AreaId;
        public string NameId => Real.NameId;
        public int Stamina => Real.Stamina;
        public int Wave => Real.Wave;
        public CombatType CombatType => Real.CombatType;
        public QuestType QuestType => Real.QuestType;
        public int BgId => Real.BgId;
        public string QuestPower => Real.QuestPower;
        public string Bgm => Real.Bgm;
        public List<ObjData> FirstItems => Real.FirstItems;
        public List<ObjData> DropItems => Real.DropItems;
        public IEnumerable<IQuestDropRecord> Drops => Real.Drops;
        public int StageExp => Real.StageExp;
        public int DropRice => Real.DropRice;
        public int DropIron => Real.DropIron;

        public IWaveSettingRecord GetWaveSetting(int waveId) => Real.GetWaveSetting(waveId);
        /// <summary>
        /// The real quest answers, and it knows nothing of this wrapper, so the area it returns
        /// does not carry these grades.
        /// </summary>
        public IAreaRecord? GetAreaRecord() => Real.GetAreaRecord();
        public bool IsOpen(PlayerState player) => Real.IsOpen(player);
        public bool IsClear(PlayerState player) => Real.IsClear(player);
        public QuestAchievementResult? GetAchievement(PlayerState player) => Real.GetAchievement(player);
    }
}
