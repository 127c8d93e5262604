namespace Game.Battle.Views;

/// <summary>A band across the widest window. It looks the same all along, so only a short piece is drawn and then stretched.</summary>
static class Stripe
{
    public const float PieceWidth = 16;
    const float Stretch = 560;

    public static Sketch AddStripe(this Node node, float height)
    {
        node.Size = new(PieceWidth, height);
        node.Scale = new(Stretch, 1);
        var stripe = node.AddSketch();
        stripe.Overflows = true;
        return stripe;
    }
}
