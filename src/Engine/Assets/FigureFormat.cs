/*
 * Turns a figure into a flat run of values and back, with Write and Read going through the same
 * nesting: parts, clips with their keys and turns, then points. Values carry no names, so both
 * methods must change together. Parts and turns keep their array order, because Parent is an index
 * into the parts and FigureClip.At blends turns by index.
 */
namespace Tavix.Engine;

/// <summary>Stores a jointed figure in a bundle: its picture, its parts, then every pose of every clip.</summary>
static class FigureFormat
{
    public static void Write(BinaryWriter to, FigureData figure)
    {
        to.Write(figure.Picture);
        to.Write(figure.Parts, part =>
        {
            to.Write(part.Name);
            to.Write(part.Parent);
            to.Write(part.Joint);
            to.Write(part.Order);
            to.Write(part.Scale);
            to.Write(part.Face);
            to.Write(part.Cell);
            to.Write(part.Place);
        });
        // A dictionary promises no order, so the clips are sorted by ordinal name, which is the
        // same on each run and under any culture. Read does not rely on this order.
        to.Write([.. figure.Clips.OrderBy(c => c.Key, StringComparer.Ordinal)], clip =>
        {
            to.Write(clip.Key);
            to.Write(clip.Value.Seconds);
            to.Write(clip.Value.Loops);
            to.Write(clip.Value.Keys, key =>
            {
                to.Write(key.At);
                to.Write(key.Face);
                to.Write(key.Turns, turn =>
                {
                    to.Write(turn.Angle);
                    to.Write(turn.X);
                    to.Write(turn.Y);
                });
            });
        });
        to.Write([.. figure.Points.OrderBy(p => p.Key, StringComparer.Ordinal)], point =>
        {
            to.Write(point.Key);
            to.Write(point.Value);
        });
    }

    public static FigureData Read(BinaryReader from)
    {
        var picture = from.ReadImage();
        var parts = from.ReadArray(() => new FigurePart(
            from.ReadString(), from.ReadInt32(), from.ReadVector2(), from.ReadInt32(), from.ReadSingle(),
            from.ReadString(), from.ReadRect(), from.ReadRect()));
        var clips = from.ReadArray(() => KeyValuePair.Create(from.ReadString(), new FigureClip(from.ReadSingle(), from.ReadBoolean(),
            from.ReadArray(() => new FigureKey(from.ReadSingle(), from.ReadString(),
                from.ReadArray(() => new PartTurn(from.ReadSingle(), from.ReadSingle(), from.ReadSingle())))))));
        var points = from.ReadArray(() => KeyValuePair.Create(from.ReadString(), from.ReadVector2()));
        // A name that occurs twice among the clips or the points makes ToDictionary throw an
        // ArgumentException.
        return new(picture, parts, clips.ToDictionary(), points.ToDictionary());
    }
}
