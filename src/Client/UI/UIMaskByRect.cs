namespace Game.UI;

/// <summary>Draws parts of a menu above the rest of it, but never outside a rectangle that holds them.</summary>
public sealed class UIMaskByRect
{
    readonly Node maskRt;

    public UIMaskByRect(Node maskRt)
    {
        this.maskRt = maskRt;
        maskRt.Mask ??= new();
    }

    /// <param name="isSelected">False puts the part back among the others.</param>
    public void SetCanvasSortingOrder(Node canvas, bool isSelected)
    {
        if (!canvas.IsWithin(maskRt)) throw new ArgumentException($"{canvas} does not lie in {maskRt}.");
        canvas.Sorting = isSelected ? new(0, 1) : null;
    }
}
