using System.Diagnostics;
using Game.Pack;
using Game.Players;
using Google.Protobuf;
using Msg;

namespace Bench;

/// <summary>What a player's data costs: taking over a log-in snapshot and a reply's change set, and finding what changed.</summary>
static class Players
{
    const int Warm = 2_000, Times = 10_000;

    public static void Run(string content)
    {
        var clock = new ServerClock(TimeProvider.System);
        clock.Set(DateTimeOffset.UtcNow.ToUnixTimeMilliseconds());
        var tables = new Content(content).Read();
        PlayerState server = new(tables, clock), client = new(tables, clock);
        Fill(server);
        server.TakeChanges();

        var snapshot = server.Save().ToByteArray();
        Measure($"log-in snapshot of {snapshot.Length:N0} bytes", () => client.Load(PlayerLoginData.Parser.ParseFrom(snapshot)));
        int turn = 0;
        UpgradeBuildingReply reply = new();
        Measure("what one request changed", () =>
        {
            Change(server, turn++);
            server.TakeChanges(reply = new());
        });
        var changes = reply.ToByteArray();
        Measure($"change set of {changes.Length:N0} bytes", () => client.Apply(UpgradeBuildingReply.Parser.ParseFrom(changes)));
    }

    /// <summary>A player after months: a full city, all heroes, a drawer full of gear and a full mail box.</summary>
    static void Fill(PlayerState player)
    {
        var tables = player.Tables.Core;
        for (int id = 1; id <= 300; id++)
            player.CityComp.BuildingList.Put(new() { Id = id, Category = BuildingCategoryType.Decoration, MasterId = 1 + id % 5, Level = 1 });
        foreach (int hero in tables.CharacterTable.Records.Keys) player.CharaComp.CharaList.Put(new() { MasterId = hero, Level = 60, Rarity = 5 });
        for (int id = 1; id <= 500; id++) player.CharaComp.EquipmentList.Put(new() { Id = id, MasterId = 1 + id % 20, Exp = id * 50 });
        foreach (int item in tables.ItemMaterial.Records.Keys) player.ItemComp.ObjList.Put(new() { Type = ObjType.Material, Id = item, Num = 99 });
        for (int id = 1; id <= 100; id++)
            player.OpDataComp.MailListEx.Put(new() { Id = id, SendTime = 1, Subject = "Present", Message = "A little something for you." });
    }

    static void Change(PlayerState player, int turn)
    {
        player.BaseComp.Rice = turn;
        player.Profile.BuildingUpgradeCount = turn;
        player.CityComp.GetBuilding(1 + turn % 300)!.Level++;
        player.ItemComp.ObjList.Put(new() { Type = ObjType.Material, Id = 1, Num = 1 + turn });
    }

    static void Measure(string name, System.Action action)
    {
        for (int i = 0; i < Warm; i++) action();
        var watch = Stopwatch.StartNew();
        for (int i = 0; i < Times; i++) action();
        Console.WriteLine($"{watch.Elapsed.TotalMicroseconds / Times,8:F1} µs   {name}");
    }
}
