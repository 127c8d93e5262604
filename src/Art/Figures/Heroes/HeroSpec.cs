using SkiaSharp;

namespace Art;

/// <summary>The description of a hero's look. Colours are six hexadecimal digits.</summary>
/// <param name="Id">The hero's number in the tables.</param>
/// <param name="Colour">The colour of the hero's pieces, from 0.</param>
/// <param name="Stance">The stance at rest.</param>
public sealed record HeroSpec(int Id, string Name, int Colour, Body Body, Stance Stance)
{
    public required Face Face { get; init; }
    public required Hairdo Hair { get; init; }
    public required Outfit Outfit { get; init; }
    public required Weapon Weapon { get; init; }
    public Hat? Hat { get; init; }
    /// <summary>The thing in the free hand.</summary>
    public Action<Brush>? Keepsake { get; init; }
    /// <summary>Things behind the body.</summary>
    public Action<Brush>[] Back { get; init; } = [];
    /// <summary>The motif on the clothes, see <see cref="Motifs"/>.</summary>
    public SKPath? Motif { get; init; }
    /// <summary>Whether the hero comes from a special summon. These heroes have an <see cref="Aura"/> and golden hems.</summary>
    public bool IsRare { get; init; }

    /// <summary>The same hero with empty hands.</summary>
    public HeroSpec Unarmed => this with { Weapon = Weapons.None, Keepsake = null };
}
