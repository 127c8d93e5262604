namespace Game.InGame.Battle;

/// <summary>Finds the targets of attacks, skills and items.</summary>
partial class BattleCombat
{
    BattleChara?[] Side(bool isHero) => isHero ? heroes : enemies;

    /// <summary>All fighters of a side who are still standing.</summary>
    internal List<BattleChara> GetAll(bool isHero) => [.. Side(isHero).OfType<BattleChara>().Where(IsAlive)];

    /// <summary>The fighter at the wanted place, otherwise a random one.</summary>
    internal List<BattleChara> GetSingleChara(bool isHero, int wanted = -1)
    {
        if (Side(isHero).ElementAtOrDefault(wanted) is { IsKilled: false } chosen) return [chosen];
        var standing = GetAll(isHero);
        int rolled = Roll(standing.Count);
        return standing.Count > 0 ? [standing[rolled]] : [];
    }

    /// <summary>One fighter, and those beside it.</summary>
    internal List<BattleChara> GetSingleSide(bool isHero, int wanted) => GetSingleChara(isHero, wanted) is [var middle] ? GetMySingleSide(middle) : [];

    internal List<BattleChara> GetMySingleSide(BattleChara middle)
    {
        int[] beside = middle.IsHero ? [middle.Index + 1, middle.Index - 1] : middle.Slot!.Neighbour;
        return [middle, .. beside.Select(Side(middle.IsHero).ElementAtOrDefault).OfType<BattleChara>().Where(IsAlive)];
    }
}
