/*
 * Write and Read are two halves of one binary layout without field names, so each value is known
 * only by its place. A change to the order or type of a value has to be made in both methods.
 */
namespace Tavix.Engine;

/// <summary>Stores an effect in a bundle: its picture with the cells, then its motion.</summary>
static class EffectFormat
{
    public static void Write(BinaryWriter to, EffectData effect)
    {
        to.Write(effect.Picture);
        to.Write(effect.Cells, to.Write);
        to.Write(effect.Plan.Name);
        to.Write(effect.Plan.Seconds);
        to.Write(effect.Plan.Loops);
        to.Write(effect.Plan.Emitters, e =>
        {
            to.Write(e.Picture);
            to.Write(e.Count);
            foreach (float value in (ReadOnlySpan<float>)[e.Life, e.Speed, e.Angle, e.Spread, e.Gravity, e.Drag, e.From, e.Size, e.End, e.Spin])
                to.Write(value);
            to.Write(e.Tint);
            to.Write(e.Add);
            to.Write(e.Delay);
            to.Write(e.Over);
            to.Write(e.Aim);
            foreach (float value in (ReadOnlySpan<float>)[e.X, e.Y, e.Wide, e.Orbit]) to.Write(value);
        });
    }

    public static EffectData Read(BinaryReader from)
    {
        var picture = from.ReadImage();
        var cells = from.ReadArray(from.ReadRect);
        float Next() => from.ReadSingle();
        // C# evaluates arguments from left to right, so the parameter order of the constructors is
        // the reading order: ten floats from Life to Spin, then Tint and Add, two floats, Aim and
        // four floats.
        return new(new(from.ReadString(), Next(), from.ReadBoolean(), from.ReadArray(() => new Emitter(
            from.ReadString(), from.ReadInt32(), Next(), Next(), Next(), Next(), Next(), Next(), Next(), Next(), Next(), Next(),
            from.ReadInt32(), from.ReadBoolean(), Next(), Next(), from.ReadBoolean(), Next(), Next(), Next(), Next()))), picture, cells);
    }
}
