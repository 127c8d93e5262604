/*
 * Builds player states for testing rules directly, without a server. New puts a state on a fake
 * clock, and Settled fills such a state with buildings, heroes, equipment, decks, items and
 * research. The tables are read from the content folder once and shared by the players, unless a
 * test passes its own set to New, so a test must leave the shared ones unchanged.
 */
using Game.Master;
using Game.Pack;
using Game.Players;
using Microsoft.Extensions.Time.Testing;
using Msg;

namespace Game.Tests.Players;

/// <summary>Players for testing rules, with the game's own tables. Time stands still unless the test moves it.</summary>
static class TestPlayer
{
    public const long Hour = 3_600_000, Day = 24 * Hour;

    public static readonly MasterSet Tables = new Content(Path.Combine(AppContext.BaseDirectory, "content")).Read();

    public static PlayerState New(MasterSet? tables = null, FakeTimeProvider? time = null)
    {
        time ??= new(new DateTimeOffset(2030, 4, 1, 12, 0, 0, TimeSpan.Zero));
        var clock = new ServerClock(time);
        // The server clock starts from the same provider that it runs on. A test that passes its
        // own provider keeps a handle on it and can move the time later.
        clock.Set(time.GetUtcNow().ToUnixTimeMilliseconds());
        return new(tables ?? Tables, clock);
    }

    /// <summary>A player who has won the first two quests and can afford almost anything.</summary>
    public static PlayerState Settled()
    {
        var player = New();
        var me = player.BaseComp;
        me.Name = "Mia";
        me.Icon = 10001;
        // The enum value is a bit position, hence the shift. The assignment leaves the other flags
        // clear.
        me.Flags = 1 << (int)PlayerFlagsType.IsTutorialFinished;
        me.S1QuestId = 201;
        me.QuestStamina = 50;
        me.QuestStaminaUpdateTime = player.CurrentServerTime;
        me.FreeGem = 900;
        me.PaidGem = 100;
        me.WallLevel = 3;
        me.Rice = me.Iron = me.Mana = 100_000;
        me.ManaMaxNum = 200_000;
        BuildingType[] kinds = [BuildingType.Base, BuildingType.RiceField, BuildingType.Forge, BuildingType.Factory, BuildingType.Academy];
        // The index counts from 0, which gives ids 1 to 5 and X values -12, -7, -2, 3 and 8.
        foreach (var (i, kind) in kinds.Index())
            player.CityComp.BuildingList.Put(new()
            {
                Id = i + 1, Category = BuildingCategoryType.Building, MasterId = (int)kind, Level = 3, X = i * 5 - 12, Y = 5,
            });
        foreach (int hero in (int[])[10001, 10002]) player.CharaComp.CharaList.Put(new() { MasterId = hero, Level = 1, Rarity = 1, ShardNum = 10 });
        for (int piece = 1; piece <= 3; piece++) player.CharaComp.EquipmentList.Put(new() { Id = piece, MasterId = 1 });
        // The hero and the piece of equipment named here are among those put in above. Deck 2
        // stays empty, and all three deck choices below point to deck 1.
        player.CharaComp.DeckList.Put(new() { Id = 1, Chara1 = 10001, Equipment1 = 3 });
        player.CharaComp.DeckList.Put(new() { Id = 2 });
        me.DefenseDeckId = me.QuestDeckId = me.PvpDeckId = 1;
        for (int material = 1; material <= 30; material++) player.ItemComp.ObjList.Put(new() { Type = ObjType.Material, Id = material, Num = 100 });
        foreach (int item in (int[])[11, 14, 21, 41, 51, 55]) player.ItemComp.ObjList.Put(new() { Type = ObjType.GeneralItem, Id = item, Num = 2 });
        foreach (int research in (int[])[10001, 20001]) player.ResearchList.Put(new() { GroupId = research, ResearchId = research });
        return player;
    }

    public static void SetGems(this PlayerState player, int free, int paid)
    {
        player.BaseComp.FreeGem = free;
        player.BaseComp.PaidGem = paid;
    }
}
