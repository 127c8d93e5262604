using SkiaSharp;

namespace Art;

/// <summary>Arranges rectangles in a picture that is as small as possible, since a battle holds a hundred such pictures in memory.</summary>
static class SheetLayout
{
    /// <summary>The difference between two widths that are tried.</summary>
    const int WidthStep = 32;

    /// <returns>The places in the order of the sizes, starting at (0, 0).</returns>
    public static SKRectI[] Find(SKSizeI[] sizes)
    {
        int narrowest = sizes.Max(size => size.Width), widest = Math.Min(3 * narrowest, sizes.Sum(size => size.Width));
        return Enumerable.Range(0, (widest - narrowest) / WidthStep + 2)
            .Select(step => Stack(sizes, narrowest + step * WidthStep))
            .MinBy(places => (long)places.Max(place => place.Right) * places.Max(place => place.Bottom))!;
    }

    /// <summary>Places the tallest rectangles first, each in the topmost corner that is still free.</summary>
    static SKRectI[] Stack(SKSizeI[] sizes, int width)
    {
        var places = new SKRectI[sizes.Length];
        List<SKPointI> corners = [default];
        foreach (var (index, size) in sizes.Index().OrderByDescending(entry => entry.Item.Height))
        {
            var place = places[index] = corners.OrderBy(corner => (corner.Y, corner.X)).Select(corner => SKRectI.Create(corner, size))
                .First(tried => tried.Right <= width && !places.Any(tried.IntersectsWith));
            corners.Remove(place.Location);
            corners.AddRange([new(place.Right, place.Top), new(place.Left, place.Bottom), new(0, place.Bottom)]);
        }
        return places;
    }
}
