/*
 * Spends the player's items through Use, which sends one piece per request and only if the
 * request's check passes. Owned items are looked up lazily, so each test sees the state left by
 * the items used before it.
 */
namespace Game.Journeys;

/// <summary>Uses packs, boosts and food.</summary>
static class ItemTasks
{
    public static void UseItems(this JourneyPlayer me)
    {
        var player = me.State;
        foreach (var pack in player.GetOwned(GeneralItemType.AddResource).Where(HasRoom)) Use(me, pack);
        foreach (var boost in player.GetOwned(GeneralItemType.Boost).Where(boost => !IsRunning(boost))) Use(me, boost);

        // Mana packs wait until they fit whole: with 900 of 1000 mana, a pack of 200 stays unused.
        // Other packs have no such limit.
        bool HasRoom(GeneralRecord pack) =>
            pack.EffectType != (int)ResourceItemEffectType.Mana || player.BaseComp.Mana + pack.EffectParam1 <= player.BaseComp.ManaMaxNum;

        bool IsRunning(GeneralRecord boost) =>
            player.BoostItemEffectList.Any(effect => (int)effect.EffectType == boost.EffectType && effect.EndTime > player.CurrentServerTime);
    }

    /// <summary>Uses food until there is enough stamina. Returns false if there is not enough food.</summary>
    public static bool GetStamina(this JourneyPlayer me, int stamina)
    {
        // Any stops at the first food that is accepted, then the stamina is read again. Food eaten
        // before a false result stays spent.
        while (me.State.QuestComp.QuestStamina < stamina)
            if (!me.State.GetOwned(GeneralItemType.RecoverStamina).Any(food => Use(me, food))) return false;
        return true;
    }

    public static IEnumerable<GeneralRecord> GetOwned(this PlayerState player, GeneralItemType type) =>
        player.Tables.Core.General.Records.Values.Where(item => item.Type == (int)type && player.GetNum(ObjType.GeneralItem, item.Id) > 0);

    static bool Use(JourneyPlayer me, GeneralRecord item) => me.Try(new UseGeneralItemCmd { ItemId = item.Id, ItemNum = 1 });
}
