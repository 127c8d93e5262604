using Game.Item;

namespace Game.Mission;

/// <summary>The rewards of a mission side by side, as high as the node. A tap on one shows its details.</summary>
sealed class RewardIcons : Component
{
    const float LeapTime = .45f;

    readonly List<ItemInfoUI> icons = [];
    IReadOnlyList<ObjData> rewards = [];

    /// <summary>The position of the row in its node: 0 is the left end, 1 the right.</summary>
    public float Align { get; set; }

    public void Show(IReadOnlyList<ObjData> things)
    {
        rewards = things;
        while (icons.Count < things.Count) icons.Add(AddIcon());
        float side = Node.Size.Y, step = side * 1.2f, left = (Node.Size.X - side - (things.Count - 1) * step) * Align;
        foreach (var (i, icon) in icons.Index())
        {
            icon.Node.Active = i < things.Count;
            if (i >= things.Count) continue;
            icon.Node.FromTop(left + i * step, 0, side, side);
            icon.Set(things[i].Type, things[i].Id, things[i].Num);
            icon.SetCallback(ShowItemDetail, UiSound.Select); // each time, because a reused row loses its callbacks
        }
    }

    /// <summary>
    /// Lets the rewards fly to their counters. Items have no counter to fly to, so all icons also jump. The action runs at the end, even if the icons no
    /// longer exist.
    /// </summary>
    public void Collect(Action onArrived)
    {
        var done = Async.Passive(onArrived, 2);
        foreach (var icon in icons) icon.Node.DoPunchScale(.25f, LeapTime, swings: 2, elasticity: .3f);
        RoutineRunner.CallWaitForTime(LeapTime, done);
        RewardCollect.Instance.Collect(rewards, [.. icons.Select(icon => icon.Node)], done);
    }

    ItemInfoUI AddIcon()
    {
        var icon = Node.Add("Reward").At(0, 0, Node.Size.Y, Node.Size.Y).Add<ItemInfoUI>();
        icon.HasStars = false;
        icon.HasStrength = Node.Size.Y >= Look.Touch; // on a smaller icon the mark would hide the picture
        return icon;
    }

    void ShowItemDetail(ObjType type, int id) => ItemInfoUI.ShowItemDetail(Node.FindAbove<SceneController>()!.GetDialogManager(), type, id, withoutNum: true);
}
