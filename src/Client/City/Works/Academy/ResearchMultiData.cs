namespace Game.City;

/// <summary>A storey of the tree: up to three groups side by side, and those of the storey below.</summary>
public sealed record ResearchMultiData(ResearchCellData[] Groups, ResearchCellData[] Below)
{
    public const int MostGroups = 3;

    /// <summary>From the top. A group's storey is its distance from the ends of the tree; one without any branch is in none.</summary>
    public static List<ResearchMultiData> Arrange(List<ResearchCellData> groups)
    {
        List<List<ResearchCellData>> hierarchy = [];
        HashSet<int> needed = [.. groups.SelectMany(group => group.PrevIdList)];
        foreach (var end in groups.Where(group => group.PrevIdList.Length > 0 && !needed.Contains(group.GroupId))) SetStorey(end, []);
        ResearchCellData[][] storeys = [[], .. hierarchy.Select(storey => storey.Take(MostGroups).ToArray())];
        return [.. storeys.Skip(1).Zip(storeys, (storey, below) => new ResearchMultiData(storey, below)).Reverse()];

        // The way that has led here keeps groups that need each other from going round for ever.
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
