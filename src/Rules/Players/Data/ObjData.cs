namespace Msg;

public sealed partial class ObjData
{
    /// <summary>Adds up equal things. Heroes stay separate, because their number means their stars.</summary>
    public static List<ObjData> Merge(IEnumerable<ObjData> things)
    {
        List<ObjData> merged = [];
        foreach (var thing in things)
        {
            var same = thing.Type == ObjType.Chara ? null : merged.Find(other => other.Type == thing.Type && other.Id == thing.Id);
            if (same != null) same.Num = (int)Math.Min((long)same.Num + thing.Num, int.MaxValue);
            else merged.Add(new(thing)); // a copy, since the things may be those of a table
        }
        return merged;
    }
}
