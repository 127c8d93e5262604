using SkiaSharp;

namespace Art;

/// <summary>What a hero is made of. Colours are six hexadecimal digits.</summary>
/// <param name="Id">The hero's number in the tables.</param>
/// <param name="Colour">That of the hero's pieces, from 0.</param>
/// <param name="Stance">How the hero stands at rest.</param>
public sealed record HeroSpec(int Id, string Name, int Colour, Body Body, Stance Stance)
{
    public required Face Face { get; init; }
    public required Hairdo Hair { get; init; }
    public required Outfit Outfit { get; init; }
    public required Weapon Weapon { get; init; }
    public Hat? Hat { get; init; }
    /// <summary>What the free hand holds.</summary>
    public Action<Brush>? Keepsake { get; init; }
    /// <summary>What is seen behind the body.</summary>
    public Action<Brush>[] Back { get; init; } = [];
    /// <summary>It is stitched on the clothes, see <see cref="Motifs"/>.</summary>
    public SKPath? Motif { get; init; }
    /// <summary>The guests of the summoning banners: they have an <see cref="Aura"/> and golden hems.</summary>
    public bool IsRare { get; init; }

    /// <summary>The same hero with empty hands.</summary>
    public HeroSpec Unarmed => this with { Weapon = Weapons.None, Keepsake = null };
}
