namespace Game.City;

/// <summary>A row of the tree: up to three groups side by side, and the groups of the row below.</summary>
public sealed record ResearchMultiData(ResearchCellData[] Groups, ResearchCellData[] Below)
{
    public const int MaxGroups = 3;

    /// <summary>
    /// Arranges the groups in rows, from the top. A group's row is its distance from the ends of the tree. Groups without any connection are left
    /// out.
    /// </summary>
    public static List<ResearchMultiData> Arrange(List<ResearchCellData> groups)
    {
        List<List<ResearchCellData>> hierarchy = [];
        HashSet<int> needed = [.. groups.SelectMany(group => group.PrevIdList)];
        foreach (var end in groups.Where(group => group.PrevIdList.Length > 0 && !needed.Contains(group.GroupId))) SetStorey(end, []);
        ResearchCellData[][] storeys = [[], .. hierarchy.Select(storey => storey.Take(MaxGroups).ToArray())];
        return [.. storeys.Skip(1).Zip(storeys, (storey, below) => new ResearchMultiData(storey, below)).Reverse()];

        // The path to this group is checked, because groups that require each other would otherwise cause an endless recursion.
        void SetStorey(ResearchCellData group, ResearchCellData[] way)
        {
            if (way.Contains(group)) return;
            if (hierarchy.Count == way.Length) hierarchy.Add([]);
            if (hierarchy[way.Length].Contains(group)) return;
            hierarchy[way.Length].Add(group);
            foreach (var before in group.PrevIdList.SelectMany(id => groups.Where(other => other.GroupId == id))) SetStorey(before, [.. way, group]);
        }
    }
}
