using Game.Master.Core;

namespace Game.InGame.Battle;

/// <summary>Counts what the stars of a quest, the missions and the server need to know about a battle.</summary>
public sealed class Conditions
{
    readonly Dictionary<PieceColor, int> heroCount = [];
    readonly int[] erasedPieces = new int[BattleUtility.Colors.Length];
    readonly int[] useItemCount = new int[BattleUtility.MaxItem];
    int erasedBlocks;

    public int FallenHeroes { get; private set; }
    public int ContinueCount { get; private set; }
    public int UseSkillCount { get; private set; }
    public bool IsBossKilledWithSkill { get; private set; }
    /// <summary>How often the item in each slot was used.</summary>
    public IReadOnlyList<int> UseItemCount => useItemCount;
    /// <summary>How many pieces of each colour were erased; colour 1 is at index 0.</summary>
    public IReadOnlyList<int> ErasedPieces => erasedPieces;
    public int MaxErasedBlocksInOneTurn { get; private set; }
    public int MaxComboInOneTurn { get; private set; }
    /// <summary>The erase steps of the latest turn.</summary>
    public int CurrentCombo { get; private set; }

    /// <summary>Counts a hero of the team, by colour.</summary>
    internal void HeroCount(PieceColor color) => heroCount[color] = heroCount.GetValueOrDefault(color) + 1;
    internal void HeroDeath() => FallenHeroes++;
    internal void Continue() => ContinueCount++;
    internal void UseSkill() => UseSkillCount++;
    internal void UseItem(int index) => useItemCount[index]++;
    internal void KillBossWithSkill() => IsBossKilledWithSkill = true;

    /// <summary>Counts the erased pieces of a new turn from 0.</summary>
    internal void BeginCountMaxErasedBlocks() => erasedBlocks = 0;

    /// <summary>Counts the erase steps of a new turn from 0.</summary>
    internal void BeginCountMaxCombo() => CurrentCombo = 0;

    /// <summary>Counts the pieces of one erase step.</summary>
    internal void AddErasedBlocksCount(List<BattlePiece> erased)
    {
        foreach (var piece in erased) erasedPieces[(int)piece.Color - 1]++;
        erasedBlocks += erased.Count;
        MaxErasedBlocksInOneTurn = Math.Max(MaxErasedBlocksInOneTurn, erasedBlocks);
    }

    /// <summary>Counts an erase step. Returns its number within the turn.</summary>
    internal int ComboCountUp()
    {
        CurrentCombo++;
        MaxComboInOneTurn = Math.Max(MaxComboInOneTurn, CurrentCombo);
        return CurrentCombo;
    }

    public bool Check(NormalAreaQuestRecord.Condition condition) => condition.Kind switch
    {
        StarCondition.ContinuesAtMost => ContinueCount <= condition.Num,
        StarCondition.SkillsAtLeast => UseSkillCount >= condition.Num,
        StarCondition.SkillsAtMost => UseSkillCount <= condition.Num,
        StarCondition.BossBySkill => IsBossKilledWithSkill,
        StarCondition.FallenAtMost => FallenHeroes <= condition.Num,
        StarCondition.ItemsAtLeast => useItemCount.Sum() >= condition.Num,
        StarCondition.ItemsAtMost => useItemCount.Sum() <= condition.Num,
        >= StarCondition.RedAtLeast and <= StarCondition.PurpleAtLeast => CountHeroes(condition.Kind - StarCondition.RedAtLeast) >= condition.Num,
        >= StarCondition.RedAtMost and <= StarCondition.PurpleAtMost => CountHeroes(condition.Kind - StarCondition.RedAtMost) <= condition.Num,
        _ => false,
    };

    int CountHeroes(int colorIndex) => heroCount.GetValueOrDefault(BattleUtility.Colors[colorIndex]);
}
