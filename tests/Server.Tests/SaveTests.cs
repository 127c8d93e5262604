using Game.Protocol;
using Google.Protobuf;
using Msg;

namespace Game.Server.Tests;

/// <summary>A saved garden outlives damage, newer code and newer tables.</summary>
public class SaveTests
{
    const long Other = 8;

    static void Harm(string file, string harm)
    {
        byte[] bytes = File.ReadAllBytes(file);
        if (harm == "smashed") bytes.AsSpan(4096).Fill(0xA5);
        File.WriteAllBytes(file, harm switch { "emptied" => [], "foreign" => "This is no database."u8.ToArray(), _ => bytes });
    }

    [Theory, InlineData("smashed"), InlineData("emptied"), InlineData("foreign")]
    public async Task A_damaged_file_is_set_aside_and_the_player_is_told_once_that_he_comes_from_the_copy(string harm)
    {
        await using var play = await Play.Start();
        play.Ask(new ChangeNameCmd { Name = "Copied" });
        await play.RestartServer();
        string folder = "";
        byte[] damaged = [];
        await play.RestartServer(file =>
        {
            Harm(file, harm);
            (folder, damaged) = (Path.GetDirectoryName(file)!, File.ReadAllBytes(file));
        });

        Assert.Equal(ReplyTexts.Restored, play.LogIn(Play.Zovid, Play.Device).Rtext);
        Assert.Equal("Copied", play.State.BaseComp.Name);
        Assert.Equal("", play.LogIn(Play.Zovid, Play.Device).Rtext);
        Assert.Equal(damaged, File.ReadAllBytes(Assert.Single(Directory.GetFiles(folder, "*damaged*.db"))));
    }

    [Theory, InlineData("smashed"), InlineData("emptied"), InlineData("newer")]
    public async Task A_file_that_nothing_can_replace_stops_the_start_and_stays_as_it_is(string harm)
    {
        await using var play = await Play.Start();
        if (harm == "newer") play.Tamper("PRAGMA user_version = 1000");
        string path = "";
        byte[] before = [];
        var refusal = await Assert.ThrowsAsync<SaveException>(() => play.RestartServer(file =>
        {
            if (harm != "newer") File.Delete(Path.ChangeExtension(file, ".copy.db"));
            Harm(file, harm);
            (path, before) = (file, File.ReadAllBytes(file));
        }));
        Assert.Contains(path, refusal.Message);
        Assert.Equal(harm == "newer" ? SaveFault.TooNew : SaveFault.Unreadable, refusal.Fault);
        Assert.Equal(before, File.ReadAllBytes(path));
    }

    [Theory, InlineData(true), InlineData(false)]
    public async Task One_damaged_player_costs_the_others_nothing(bool isInCopy)
    {
        await using var play = await Play.Start();
        play.LogIn(Other, Play.Device);
        if (isInCopy) await play.RestartServer();
        play.StartClient();
        play.Ask(new ChangeNameCmd { Name = "Since" });
        play.Tamper($"UPDATE pieces SET data = x'ffffff' WHERE player = {Other} AND kind = '{nameof(PlayerData)}'");
        await play.RestartServer();

        var login = play.LogIn(Other, Play.Device);
        Assert.Equal(isInCopy ? (Result.Ok, ReplyTexts.Restored) : (Result.InternalError, ReplyTexts.PlayerUnreadable), (login.Rcode, login.Rtext));
        Assert.Equal("", play.LogIn(Play.Zovid, Play.Device).Rtext);
        Assert.Equal("Since", play.State.BaseComp.Name);
        Assert.Equal(Result.Ok, play.Ask(new GetOtherPlayerInfoCmd { TargetZovidList = { Other } }).Rcode);
    }

    [Fact]
    public async Task A_save_of_the_first_release_is_played_on()
    {
        await using var play = await Play.Start();
        await play.RestartServer(file => File.Copy(Path.Combine(AppContext.BaseDirectory, "first-release.db"), file, overwrite: true));
        play.StartClient();
        Assert.Equal(("Old Timer", 201), (play.State.BaseComp.Name, play.State.BaseComp.S1QuestId));
        Assert.Equal(3, play.State.CharaComp.EquipmentList.Count(piece => piece.MasterId == 7));
        Assert.True(play.WinQuest(202));
    }

    [Fact]
    public async Task What_the_tables_no_longer_have_stays_in_the_save_and_out_of_play()
    {
        const int Gone = 99_999;
        await using var play = await Play.Start(dev: true);
        Put(nameof(CharaData), Gone, new() { CharaList = { new CharaData { MasterId = Gone, Level = 1, Rarity = 1 } } });
        Put(nameof(EquipmentData), 1, new() { EquipmentList = { new EquipmentData { Id = 1, MasterId = Gone } } });
        Put(nameof(BuildingData), 5000, new() { BuildingList = { new BuildingData { Id = 5000, Category = BuildingCategoryType.Building, MasterId = Gone } } });
        Put(nameof(DeckData), 1, new() { DeckList = { new DeckData(play.State.CharaComp.GetDeck(1)) { Chara5 = Gone, Equipment1 = 1, Item4 = Gone } } });
        Put(nameof(PlayerData), 0, new() { PlayerData = new(play.State.BaseComp) { S1QuestId = 299 } });
        play.StartClient();

        Assert.Contains($"hero {Gone}, equipment {Gone}, Building {Gone}, quest 299", await play.Log.Next("no longer"));
        Assert.Equal((null, 210), (play.State.CharaComp.GetChara(Gone), play.State.BaseComp.S1QuestId));
        Assert.Equal(Result.Ok, play.Tell(new StartQuestBattleCmd { QuestType = QuestType.S1Quest, QuestId = 101, DeckId = 1 }).Rcode);
        string record = Fights.Win(play.State, Fights.Quest(play.State, QuestType.S1Quest, 101))!.Record;
        var end = new EndQuestBattleCmd { QuestType = QuestType.S1Quest, QuestId = 101, ReplayData = record, IsWin = true };
        Assert.Equal(BattleResult.Win, play.Tell(end).BattleResult);
        play.Tell(new SendCheatCodeCmd { Type = CheatCodeType.AddEquipment, Param1 = 1 });
        Assert.Contains(play.Saved().EquipmentList, piece => piece.MasterId == Gone);

        void Put(string kind, int key, PlayerLoginData piece) =>
            play.Tamper($"INSERT OR REPLACE INTO pieces VALUES ({Play.Zovid}, '{kind}', {key}, x'{Convert.ToHexString(piece.ToByteArray())}')");
    }

    [Fact]
    public async Task A_win_is_paid_once_also_after_a_restart()
    {
        await using var play = await Play.Start();
        var start = new StartQuestBattleCmd { QuestType = QuestType.S1Quest, QuestId = 201, DeckId = 1 };
        string record = Fights.Win(play.State, Fights.Quest(play.State, start.QuestType, start.QuestId))!.Record;
        var end = new EndQuestBattleCmd { QuestType = start.QuestType, QuestId = start.QuestId, ReplayData = record, IsWin = true };
        play.Ask(start);
        Assert.Equal(BattleResult.Win, play.Ask(end).BattleResult);
        int rice = play.State.BaseComp.Rice;

        await play.RestartServer();
        play.StartClient();
        play.Ask(start);
        Assert.Equal((BattleResult.Cheating, rice), (play.Ask(end).BattleResult, play.State.BaseComp.Rice));
    }
}
