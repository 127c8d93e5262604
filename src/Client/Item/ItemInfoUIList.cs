namespace Game.Item;

/// <summary>A row of icons without amounts in a list. The icons are as high as the row, and it holds as many as fit side by side.</summary>
public sealed class ItemInfoUIList : ListCell
{
    ItemInfoUI[] icons = [];

    public Action<ObjType, int>? OnClick { get; set; }

    /// <summary>Returns how many icons fit into a row of this size.</summary>
    public static int IconMax(float width, float height) => Math.Max(1, (int)(width / height));

    protected override void Build()
    {
        var (width, height) = (Node.Size.X, Node.Size.Y);
        icons = new ItemInfoUI[IconMax(width, height)];
        for (int i = 0; i < icons.Length; i++)
        {
            icons[i] = Node.Add("Item").At((i + .5f) * width / icons.Length, height / 2, height - Look.Gap, height - Look.Gap).Add<ItemInfoUI>();
            icons[i].SetCallback((type, id) => OnClick?.Invoke(type, id));
        }
    }

    /// <summary>Shows as many of these things as fit, beginning with the first.</summary>
    public void SetRaw(IReadOnlyList<ObjData> data)
    {
        foreach (var (i, icon) in icons.Index())
        {
            icon.Node.Active = i < data.Count;
            if (i < data.Count) icon.Set(data[i].Type, data[i].Id);
        }
    }
}
