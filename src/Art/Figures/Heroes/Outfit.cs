namespace Art;

public enum Sleeves { Fitted, Rolled, Bare, Puffed, Bell, Hanging, Plated }

public enum Legs { Shoes, Boots, Baggy, Greaves }

/// <summary>
/// A hero's clothes: three colours, and the pieces from the inside to the outside, see <see cref="Tops"/> and <see cref="Skirts"/>.
/// </summary>
public sealed record Outfit(string Main, string Sub, string Trim, Sleeves Sleeves, Action<Brush>[] Top, Action<Brush>[] Skirt)
{
    /// <summary>The shape of the legs, and the colours of hose and shoes. Without hose the legs are bare.</summary>
    public (Legs Cut, string? Hose, string Shoes) Legs { get; init; } = (Art.Legs.Boots, null, "a3693f");
    /// <summary>The colour of the gloves, if there are any.</summary>
    public string? Gloves { get; init; }
    /// <summary>The colour of the cape, if there is one.</summary>
    public string? Cape { get; init; }
}
