namespace Game.Character;

/// <summary>A row of heroes in a list. The cards are as high as the row, and it holds as many as fit side by side.</summary>
public sealed class CharaThumbList : ListCell
{
    const float CardShape = 220 / 296f;

    CharaThumb[] thumbList = [];

    /// <summary>Returns how many cards fit into a row of this size.</summary>
    public static int GetThumbListNum(float width, float height) => Math.Max(1, (int)((width + Look.Gap) / (height * CardShape + Look.Gap) + .1f));

    protected override void Build()
    {
        var (width, height) = (Node.Size.X, Node.Size.Y);
        thumbList = new CharaThumb[GetThumbListNum(width, height)];
        float step = (width + Look.Gap) / thumbList.Length;
        for (int i = 0; i < thumbList.Length; i++) thumbList[i] = Node.Add("Hero").FromTop(i * step, 0, step - Look.Gap, height).Add<CharaThumb>();
    }

    public void SetCallback(Action<CharaData> onThumbClicked)
    {
        foreach (var thumb in thumbList) thumb.SetCallback(onThumbClicked);
    }

    /// <summary>
    /// Shows this row's part of a long list. While the tutorial is waiting, it points at the first hero, and only that one can be tapped.
    /// </summary>
    public void Set(IReadOnlyList<CharaData> list, Func<CharaData, bool> badgeFunc, CharaSortingMode sortingMode)
    {
        bool isGuided = CommandStepService.IsWaiting && Node.IsInteractableInTree;
        foreach (var (i, thumb) in thumbList.Index())
        {
            int index = DataIndex * thumbList.Length + i;
            thumb.Node.Active = index < list.Count;
            thumb.Node.Interactable = !isGuided || index == 0;
            if (index < list.Count) thumb.Set(list[index], sortingMode, badgeFunc(list[index]));
        }
        if (isGuided && DataIndex == 0) CommandStepService.Offer(thumbList[0].Node);
    }
}
