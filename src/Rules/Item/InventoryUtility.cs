using Game.Players;
using Msg;

namespace Game.Item;

/// <summary>
/// Keeps track of what the player has already seen in the inventory. Items and heroes' shards are identified by their master id, a piece of equipment
/// by its own id.
/// </summary>
public static class InventoryUtility
{
    const int MaxGain = 9999;

    /// <summary>The ids of all that the player holds of a kind. A hero counts even without shards.</summary>
    public static IEnumerable<int> GetOwnedIds(PlayerState player, ObjType kind) => kind switch
    {
        ObjType.Equipment => player.CharaComp.EquipmentList.Select(piece => piece.Id),
        ObjType.Chara => player.CharaComp.CharaList.Select(hero => hero.MasterId),
        _ => player.ItemComp.ObjList.Where(item => item.Type == kind).Select(item => item.Id),
    };

    /// <summary>Records the accepted things of a kind as seen. Things of that kind that the player no longer has are recorded as 0.</summary>
    public static void UpdateItemNumList(PlayerState player, LocalPlayerData local, ObjType kind, Func<int, bool> isAccepted)
    {
        local.PreviousItemNumList.TryAdd(kind, []);
        var seen = local.PreviousItemNumList[kind];
        var held = GetOwnedIds(player, kind).ToHashSet();
        foreach (int id in seen.Keys.Except(held).ToArray()) seen[id] = 0;
        foreach (int id in held.Where(isAccepted)) seen[id] = GetNum(player, kind, id) + GetOffset(kind);
    }

    public static int GetPreviousItemNum(LocalPlayerData local, ObjType kind, int id) =>
        local.PreviousItemNumList.GetValueOrDefault(kind)?.GetValueOrDefault(id) ?? 0;

    /// <summary>Whether the thing has ever been recorded.</summary>
    public static bool IsGotPreviousItem(LocalPlayerData local, ObjType kind, int id) =>
        local.PreviousItemNumList.GetValueOrDefault(kind)?.ContainsKey(id) == true;

    /// <summary>Whether the player has more of a thing than already seen, so that it counts on a badge.</summary>
    public static bool IsUnseen(PlayerState player, LocalPlayerData local, ObjType kind, int id) => GetNum(player, kind, id) > GetSeenNum(local, kind, id);

    /// <summary>How many the player has gained since the thing was recorded; 0 if it never was.</summary>
    public static int GetGain(PlayerState player, LocalPlayerData local, ObjType kind, int id) =>
        IsGotPreviousItem(local, kind, id) ? Math.Clamp(GetNum(player, kind, id) - GetSeenNum(local, kind, id), 0, MaxGain) : 0;

    static int GetNum(PlayerState player, ObjType kind, int id) => kind == ObjType.Equipment ? 1 : ItemUtility.GetOwnedNum(player, kind, id);
    static int GetSeenNum(LocalPlayerData local, ObjType kind, int id) => Math.Max(0, GetPreviousItemNum(local, kind, id) - GetOffset(kind));

    /// <summary>A hero is recorded as the number of shards plus one, since 0 means that the player does not have the hero.</summary>
    static int GetOffset(ObjType kind) => kind == ObjType.Chara ? 1 : 0;
}
