using Game.Item;
using Game.Utility;

namespace Game.City;

/// <summary>
/// The marks above an object: its bubble, the remaining time of its work, and the arrow that shows a possible upgrade. The camera decides their size.
/// </summary>
public sealed class ObjectMarks : Component
{
    /// <summary>How far the marks overlap the top of the picture, and how far the arrow moves aside for a bubble.</summary>
    const float Dip = 14, ArrowAside = 78;
    /// <summary>The opacity of the marks while a new object is being placed, so that they do not hide it.</summary>
    const float PlacingAlpha = .25f;

    CityPicture image = null!;
    CollectBubble? bubble;
    ProgressTag? progress;
    string progressIcon = "";
    Node? upgradeable;

    public Node? Bubble => bubble?.Node;

    public bool IsUpgradeable
    {
        get => upgradeable is not null;
        set
        {
            if (value == IsUpgradeable) return;
            upgradeable?.Destroy();
            upgradeable = value ? AddArrow() : null;
        }
    }

    /// <summary>Returns whether the arrow or the remaining time is at a point of the canvas.</summary>
    public bool Covers(Vector2 point) => upgradeable?.Contains(point) == true || progress?.Node.Contains(point) == true;

    protected override void Build()
    {
        Node.Sorting = CityLayers.Marks;
        image = Node.FindAbove<CityBase>()!.Image;
    }

    protected override void OnEnabled() => OnFrame();

    protected override void OnFrame()
    {
        Node.Position = new(0, image.Top - Dip);
        Node.Scale = new(CityController.Instance.Camera.MarkSize);
        Node.Alpha = CityController.Instance.IsPlacing ? PlacingAlpha : 1;
        upgradeable?.At(bubble is null ? 0 : -ArrowAside, bubble is null ? -24 : 0);
    }

    /// <summary>Adds the arrow. It is small and does not move, since a rich player sees one at every building.</summary>
    Node AddArrow()
    {
        var arrow = Node.Add("Upgradeable").At(0, 0, 40, 40);
        arrow.AddSketch(new Better(HasRim: true));
        arrow.DoPop(0, .25);
        return arrow;
    }

    public void ShowBubble(ObjType resource, bool isFull, Action onClick)
    {
        if (bubble is null)
        {
            bubble = Node.Add(TargetNames.Bubble).Add<CollectBubble>();
            bubble.Symbol = ResourceSymbols.Of(resource);
            bubble.OnClickExt(_ => onClick());
            bubble.Node.DoPop(0, .3);
        }
        if (bubble.IsFull != isFull) bubble.IsFull = isFull;
    }

    public void HideBubble()
    {
        bubble?.Node.Destroy();
        bubble = null;
    }

    /// <param name="left">In milliseconds, like the duration.</param>
    public void ShowProgress(string icon, long left, long duration)
    {
        if (icon != progressIcon) HideProgress();
        if (progress is null)
        {
            var tag = progress = Node.Add("Progress").At(0, -44).Add<ProgressTag>();
            tag.Node.Add<AssetSlot<Sprite>>().Load([progressIcon = icon], sprite => tag.Symbol = sprite);
            tag.Node.DoPop(0, .25);
        }
        int seconds = (int)Math.Max(1, left / DateTimeEx.OneSecondMilliseconds);
        progress.Show(CityUtil.FormatTimeStr(seconds), Math.Min(1, (float)left / duration));
    }

    public void HideProgress()
    {
        progress?.Node.Destroy();
        progress = null;
    }
}
