namespace Game.Character;

/// <summary>
/// The materials for a hero's next star. Up to three are in one row. Four are in two rows of two, and five in rows of three and two.
/// </summary>
public sealed class CostItemRows : Component
{
    public const float Height = 2 * IconSize + Look.Gap;
    const float IconSize = 112;
    /// <summary>The greatest width of an item. In a wider place, the icon and its numbers would not be centred.</summary>
    const float MaxWidth = 300;

    readonly List<(CostItemInfoUI Item, int Column)> shown = [];

    /// <summary>The items, taken alternately from the two rows.</summary>
    public IEnumerable<CostItemInfoUI> Items => shown.OrderBy(place => place.Column).Select(place => place.Item);

    public void Set(CharaData chara)
    {
        var materials = Player.GetRarityUpInfo(chara)?.RequiredItems ?? [];
        if (materials.Count != shown.Count) UpdateLayout(materials.Count);
        foreach (var ((item, _), material) in shown.Zip(materials))
            item.Set(material.Type, material.Id, material.Num, Player.ItemComp.GetItemNum(material.Type, material.Id));
    }

    void UpdateLayout(int count)
    {
        foreach (var (item, _) in shown) item.Node.Destroy();
        shown.Clear();
        int[][] rows = [.. Enumerable.Range(0, count).Chunk(count == 4 ? 2 : 3)];
        float width = Node.Size.X / (count is 3 or 5 ? 3 : 2.7f);
        foreach (var (line, row) in rows.Index())
            for (int column = 0; column < row.Length; column++)
            {
                float x = Node.Size.X / 2 + (column - (row.Length - 1) / 2f) * width;
                float y = Height / 2 + (line - (rows.Length - 1) / 2f) * (IconSize + Look.Gap);
                shown.Add((Node.Add("Material").At(x, y, Math.Min(width - 8, MaxWidth), IconSize).Add<CostItemInfoUI>(), column));
            }
    }
}
