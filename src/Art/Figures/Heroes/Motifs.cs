/*
 * Holds the emblems as ready paths, which a HeroSpec takes as its Motif and an eye can take as its
 * pupil.
 */
using SkiaSharp;
using static Art.Ink;

namespace Art;

/// <summary>The small emblems on heroes' clothes, about 20 units wide around (0, 0).</summary>
public static class Motifs
{
    /// <summary>
    /// Each path is made once and shared, for example Snow by Lumi and Isla, so transform a copy
    /// and never the path itself.
    /// </summary>
    public static readonly SKPath
        Star = Soft(1, Corners(10, 11, 5)),
        Sun = Poly(Corners(16, 11, 6.5f)),
        Snow = Poly(Corners(12, 11, 4)),
        Blossom = Brush.Puffs(4.6f, Corners(5, 5.6f)),
        Moon = Path("M3,-10 A10,10 0 1 0 10,4 A8,8 0 0 1 3,-10Z"),
        Flame = Path("M1,-12 C2,-5 9,-3 8,4 C7,12 -7,12 -8,4 C-8,0 -6,-2 -5,-5 L-2,-2 C-3,-6 -2,-9 1,-12Z"),
        Heart = Path("M0,9 C-16,-2 -7,-14 0,-5 C7,-14 16,-2 0,9Z"),
        Drop = Path("M0,-11 C4,-4 8,0 7,4 C6,12 -6,12 -7,4 C-8,0 -4,-4 0,-11Z"),
        Maple = Path("M0,-12 L3,-4 L9,-8 L7,-1 L12,1 L5,5 L6,8 L1,7 L0,12 L-1,7 L-6,8 L-5,5 L-12,1 L-7,-1 L-9,-8 L-3,-4Z"),
        Butterfly = Path("M0,-2 C6,-14 16,-8 8,1 C13,8 4,12 0,4 C-4,12 -13,8 -8,1 C-16,-8 -6,-14 0,-2Z");
}
