namespace Game.UI;

/// <summary>Draws parts of a menu above the others, but never outside a rectangle that contains them.</summary>
public sealed class UIMaskByRect
{
    readonly Node maskRt;

    public UIMaskByRect(Node maskRt)
    {
        this.maskRt = maskRt;
        maskRt.Mask ??= new();
    }

    /// <param name="isSelected">False returns the part to its normal place in the drawing order.</param>
    public void SetCanvasSortingOrder(Node canvas, bool isSelected)
    {
        if (!canvas.IsWithin(maskRt)) throw new ArgumentException($"{canvas} does not lie in {maskRt}.");
        canvas.Sorting = isSelected ? new(0, 1) : null;
    }
}
