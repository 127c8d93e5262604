using Game.Players;
using Msg;

namespace Game.Item;

/// <summary>
/// What the player has seen of his things. Items and heroes' shards go by their master id, a piece of equipment by its own id.
/// </summary>
public static class InventoryUtility
{
    const int MostGain = 9999;

    /// <summary>The ids of all that the player holds of a kind. A hero counts also without shards.</summary>
    public static IEnumerable<int> GetHeldIds(PlayerState player, ObjType kind) => kind switch
    {
        ObjType.Equipment => player.CharaComp.EquipmentList.Select(piece => piece.Id),
        ObjType.Chara => player.CharaComp.CharaList.Select(hero => hero.MasterId),
        _ => player.ItemComp.ObjList.Where(item => item.Type == kind).Select(item => item.Id),
    };

    /// <summary>Records the accepted things of a kind as seen. Whatever of that kind has left the player's hands is recorded as 0.</summary>
    public static void UpdateItemNumList(PlayerState player, LocalPlayerData local, ObjType kind, Func<int, bool> isAccepted)
    {
        local.PreviousItemNumList.TryAdd(kind, []);
        var seen = local.PreviousItemNumList[kind];
        var held = GetHeldIds(player, kind).ToHashSet();
        foreach (int id in seen.Keys.Except(held).ToArray()) seen[id] = 0;
        foreach (int id in held.Where(isAccepted)) seen[id] = GetNum(player, kind, id) + GetOffset(kind);
    }

    public static int GetPreviousItemNum(LocalPlayerData local, ObjType kind, int id) =>
        local.PreviousItemNumList.GetValueOrDefault(kind)?.GetValueOrDefault(id) ?? 0;

    /// <summary>Whether it has ever been recorded.</summary>
    public static bool IsGotPreviousItem(LocalPlayerData local, ObjType kind, int id) =>
        local.PreviousItemNumList.GetValueOrDefault(kind)?.ContainsKey(id) == true;

    /// <summary>Whether the player holds more of it than he has seen, so that it counts on a badge.</summary>
    public static bool IsUnseen(PlayerState player, LocalPlayerData local, ObjType kind, int id) => GetNum(player, kind, id) > GetSeenNum(local, kind, id);

    /// <summary>How many have come since it was recorded; 0 for what never was.</summary>
    public static int GetGain(PlayerState player, LocalPlayerData local, ObjType kind, int id) =>
        IsGotPreviousItem(local, kind, id) ? Math.Clamp(GetNum(player, kind, id) - GetSeenNum(local, kind, id), 0, MostGain) : 0;

    static int GetNum(PlayerState player, ObjType kind, int id) => kind == ObjType.Equipment ? 1 : ItemUtility.GetHeldNum(player, kind, id);
    static int GetSeenNum(LocalPlayerData local, ObjType kind, int id) => Math.Max(0, GetPreviousItemNum(local, kind, id) - GetOffset(kind));

    /// <summary>A hero is recorded with one more than his shards, as 0 stands for one who is not owned.</summary>
    static int GetOffset(ObjType kind) => kind == ObjType.Chara ? 1 : 0;
}
