/*
 * Tests what the server does at its start and at log in when the files of a garden are damaged,
 * missing, from a newer program or out of step with the tables. RestartServer and KillServer take
 * a callback that gets the path of the database, and the tests use it to harm files while no
 * server runs. Put and Tamper change single rows instead, after which a new log in shows what the
 * server makes of them. Several tests depend on the copy beside the database, so they restart once
 * before the damage to bring it up to date.
 */
using Game.InGame.Battle;
using Game.Players;
using Game.Protocol;
using Google.Protobuf;
using Msg;
using BattleResult = Msg.BattleResult;

namespace Game.Server.Tests;

/// <summary>A saved garden survives damage, newer code and newer tables.</summary>
public class SaveTests
{
    const long Other = 8;
    /// <summary>
    /// Gone is an id that the tests expect in no table. RedrawBanner is a banner whose waiting
    /// redraw can still be accepted.
    /// </summary>
    const int Gone = 99_999, RedrawBanner = 6;

    /// <summary>
    /// Writes one piece of the save past the server's own code and replaces a piece with the same
    /// player, kind and key. The kind is the name of the message type, and the piece is a
    /// PlayerLoginData in which just that part is filled. The client has to be started again before
    /// play.State shows it.
    /// </summary>
    internal static void Put(Play play, string kind, long key, PlayerLoginData piece) =>
        play.Tamper($"INSERT OR REPLACE INTO pieces VALUES ({Play.Zovid}, '{kind}', {key}, x'{Convert.ToHexString(piece.ToByteArray())}')");

    static void Harm(string file, string harm)
    {
        byte[] bytes = File.ReadAllBytes(file);
        // The first 4,096 bytes stay intact, so the file still begins like a real one and the
        // damage lies further in. The file must be at least that long, or AsSpan throws.
        if (harm == "smashed") bytes.AsSpan(4096).Fill(0xA5);
        // Any other word, such as "newer" or an empty one, writes the same bytes back.
        File.WriteAllBytes(file, harm switch { "emptied" => [], "foreign" => "This is no database."u8.ToArray(), _ => bytes });
    }

    [Theory, InlineData("smashed"), InlineData("emptied"), InlineData("foreign")]
    public async Task A_damaged_file_is_set_aside_and_the_player_is_notified_once_of_the_restore(string harm)
    {
        await using var play = await Play.Start();
        play.Send(new ChangeNameCmd { Name = "Copied" });
        // This restart brings the new name into the copy, from which the next start has to
        // restore.
        await play.RestartServer();
        string folder = "";
        byte[] damaged = [];
        await play.RestartServer(file =>
        {
            Harm(file, harm);
            (folder, damaged) = (Path.GetDirectoryName(file)!, File.ReadAllBytes(file));
        });
        // Exactly one file may have been set aside, and it must still hold the damaged bytes
        // unchanged.
        Assert.Equal(damaged, File.ReadAllBytes(Assert.Single(Directory.GetFiles(folder, "*damaged*.db"))));
        await play.KillServer(); // before the player has logged in

        // The notice has to outlive the kill, since nobody had been told yet. The second log in
        // shows that it is not repeated.
        Assert.Equal(ReplyTexts.Restored, play.LogIn(Play.Zovid, Play.Device).Rtext);
        Assert.Equal("Copied", play.State.BaseComp.Name);
        Assert.Equal("", play.LogIn(Play.Zovid, Play.Device).Rtext);
    }

    /// <summary>
    /// An unharmed journal is the counter-example: after a mere crash nothing is lost, so nothing
    /// may be told.
    /// </summary>
    [Theory, InlineData("", ""), InlineData("deleted", ReplyTexts.Restored), InlineData("smashed", ReplyTexts.Restored)]
    public async Task A_player_is_notified_once_of_a_journal_lost_in_a_crash(string harm, string told)
    {
        await using var play = await Play.Start();
        for (int i = 0; i < 9; i++) play.Send(new ChangeNameCmd { Name = $"{i}" });
        await play.KillServer(file =>
        {
            // If the journal were already gone after the kill, harming it would prove nothing.
            Assert.True(File.Exists(file + "-wal"));
            if (harm == "deleted") File.Delete(file + "-wal");
            else Harm(file + "-wal", harm);
        });
        Assert.Equal(told, play.LogIn(Play.Zovid, Play.Device).Rtext);
        // The second kill checks that the server has also stored that the player was told.
        await play.KillServer();
        Assert.Equal("", play.LogIn(Play.Zovid, Play.Device).Rtext);
    }

    [Fact]
    public async Task A_journal_without_its_file_does_not_reach_into_a_new_one()
    {
        await using var play = await Play.Start();
        for (int i = 0; i < 9; i++) play.Send(new ChangeNameCmd { Name = $"{i}" });
        // The database and its copy go, but the journal with the nine names stays behind. The
        // empty name below shows that none of them got into the new file.
        await play.KillServer(file =>
        {
            File.Delete(file);
            File.Delete(Path.ChangeExtension(file, ".copy.db"));
        });
        play.StartClient();
        Assert.Equal("", play.State.BaseComp.Name);
    }

    [Fact]
    public async Task Damaged_secrets_are_set_aside_and_replaced()
    {
        await using var play = await Play.Start();
        // This text is valid JSON with its fields filled in, so it can be refused only by looking
        // at the key itself.
        const string ShortKey = """{"FrameKey":"AAAA","AccessToken":"a","AppSecret":"b","GatewayUser":"c","GatewayKey":"d"}""";
        foreach (string text in new[] { "", "{", "null", ShortKey })
        {
            string secrets = "";
            await play.RestartServer(file => File.WriteAllText(secrets = Path.Combine(Path.GetDirectoryName(file)!, "secrets.json"), text));
            // The name of the set-aside file is the same in each round, so a later one must
            // replace the one before.
            Assert.Equal(text, File.ReadAllText(secrets + ".damaged"));
            play.Connect();
        }
        // Healthy secrets must survive a restart, or clients that already know the token would be
        // locked out.
        string token = play.Access.Secrets.AccessToken;
        await play.RestartServer();
        Assert.Equal(token, play.Access.Secrets.AccessToken);
    }

    [Fact]
    public async Task The_server_starts_while_another_program_reads_the_copy()
    {
        await using var play = await Play.Start();
        play.Send(new ChangeNameCmd { Name = "Kept" });
        FileStream? reader = null;
        // The reader shares reading and writing but not deletion, so on Windows the copy can be
        // neither deleted nor replaced by a rename while it is open.
        await play.RestartServer(file => reader = new(Path.ChangeExtension(file, ".copy.db"), FileMode.Open, FileAccess.Read, FileShare.ReadWrite));
        reader!.Dispose();
        Assert.Equal(("", "Kept"), (play.LogIn(Play.Zovid, Play.Device).Rtext, play.State.BaseComp.Name));
    }

    [Fact]
    public async Task A_restore_that_a_crash_has_cut_short_is_finished_at_the_next_start()
    {
        await using var play = await Play.Start();
        play.Send(new ChangeNameCmd { Name = "Copied" });
        // The copy is made here, before the other player logs in for the first time.
        await play.RestartServer();
        play.LogIn(Other, Play.Device);
        // This is the state in the middle of a restore: the database has been moved away and its
        // replacement is only half written. The start must not take the draft for a save.
        await play.RestartServer(file =>
        {
            File.Move(file, file + ".aside");
            File.WriteAllText(file + ".new", "Half a draft.");
        });
        Assert.Equal((ReplyTexts.Restored, "Copied"), (play.LogIn(Play.Zovid, Play.Device).Rtext, play.State.BaseComp.Name));
        Assert.Equal(ReplyTexts.Restored, play.LogIn(Other, Play.Device).Rtext); // the copy does not contain this player
    }

    [Fact]
    public async Task A_damaged_chat_line_prevents_no_log_in()
    {
        await using var play = await Play.Start();
        play.Send(new SendChatMessageCmd { Message = "damaged" });
        play.Time.Advance(TimeSpan.FromMinutes(1));
        play.Send(new SendChatMessageCmd { Message = "sound" });
        // Three bytes of ff are the beginning of a number that never ends, so protobuf cannot
        // parse them. Key 1 is the first of the two chat lines.
        play.Tamper($"UPDATE pieces SET data = x'ffffff' WHERE player = {Database.SharedOwner} AND key = 1");
        play.StartClient();
        Assert.Equal("sound", Assert.Single(play.State.SocialComp.ChatDataList).Message);
        Assert.Equal(Result.Ok, play.Send(new SendChatMessageCmd { Message = "later" }).Rcode);
    }

    [Theory, InlineData("smashed"), InlineData("emptied"), InlineData("newer")]
    public async Task A_file_that_nothing_can_replace_stops_the_start_and_stays_as_it_is(string harm)
    {
        await using var play = await Play.Start();
        // The version number is raised in the database itself, which otherwise stays sound.
        if (harm == "newer") play.Tamper("PRAGMA user_version = 1000");
        string path = "";
        byte[] before = [];
        var refusal = await Assert.ThrowsAsync<SaveException>(() => play.RestartServer(file =>
        {
            // Without its copy a damaged file cannot be restored. In the newer case the copy
            // stays, and the server must still refuse instead of going back to it.
            if (harm != "newer") File.Delete(Path.ChangeExtension(file, ".copy.db"));
            Harm(file, harm);
            (path, before) = (file, File.ReadAllBytes(file));
        }));
        Assert.Contains(path, refusal.Message);
        Assert.Equal(harm == "newer" ? SaveFault.TooNew : SaveFault.Unreadable, refusal.Fault);
        // The refused start may not have written a single byte, so that the file can still be
        // rescued or opened by a newer program.
        Assert.Equal(before, File.ReadAllBytes(path));
    }

    [Theory, InlineData(true), InlineData(false)]
    public async Task One_damaged_player_costs_the_others_nothing(bool isInCopy)
    {
        await using var play = await Play.Start();
        play.LogIn(Other, Play.Device);
        // With this restart the other player gets into the copy. Without it there is nothing to
        // restore that player from.
        if (isInCopy) await play.RestartServer();
        play.StartClient();
        play.Send(new ChangeNameCmd { Name = "Since" });
        // One piece of one player becomes unreadable, while the database around it stays sound.
        play.Tamper($"UPDATE pieces SET data = x'ffffff' WHERE player = {Other} AND kind = '{nameof(PlayerData)}'");
        await play.RestartServer();

        var login = play.LogIn(Other, Play.Device);
        Assert.Equal(isInCopy ? (Result.Ok, ReplyTexts.Restored) : (Result.InternalError, ReplyTexts.PlayerUnreadable), (login.Rcode, login.Rtext));
        Assert.Equal("", play.LogIn(Play.Zovid, Play.Device).Rtext);
        // The name was changed after that copy was made, so it shows that the repair of one player
        // did not set the others back.
        Assert.Equal("Since", play.State.BaseComp.Name);
        // Looking at the damaged player from outside must work in both cases, even if that player
        // cannot log in.
        Assert.Equal(Result.Ok, play.Send(new GetOtherPlayerInfoCmd { TargetZovidList = { Other } }).Rcode);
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
        await using var play = await Play.Start(dev: true);
        // Each piece written below names something that the tables lack, and the deck refers to
        // several of them at once.
        var building = new BuildingData { Id = 5000, Category = BuildingCategoryType.Building, MasterId = Gone };
        Put(play, nameof(CharaData), Gone, new() { CharaList = { new CharaData { MasterId = Gone, Level = 1, Rarity = 1 } } });
        Put(play, nameof(EquipmentData), 1, new() { EquipmentList = { new EquipmentData { Id = 1, MasterId = Gone } } });
        Put(play, nameof(BuildingData), building.Id, new() { BuildingList = { building } });
        // Chara5 and Item4 hold ids from the tables, but Equipment1 holds the id of a piece owned,
        // here the one stored above with id 1.
        Put(play, nameof(DeckData), 1, new() { DeckList = { new DeckData(play.State.CharaComp.GetDeck(1)) { Chara5 = Gone, Equipment1 = 1, Item4 = Gone } } });
        Put(play, nameof(PlayerData), 0, new() { PlayerData = new(play.State.BaseComp) { S1QuestId = 299 } });
        play.StartClient();

        Assert.Contains($"hero {Gone}, equipment {Gone}, Building {Gone}, quest 299", await play.Log.Next("no longer"));
        // Quest 299 does not exist, so the player is treated as standing at the next one that
        // does, 301.
        Assert.Equal((null, 301), (play.State.CharaComp.GetChara(Gone), Play.Tables.Quest.GetLastQuest(play.State).Id));
        Assert.Equal(Result.Ok, play.SendUnchecked(new StartQuestBattleCmd { QuestType = QuestType.S1Quest, QuestId = 101, DeckId = 1 }).Rcode);
        string record = Fights.Win(play.State, Fights.Quest(play.State, QuestType.S1Quest, 101))!.Record;
        var end = new EndQuestBattleCmd { QuestType = QuestType.S1Quest, QuestId = 101, ReplayData = record, IsWin = true };
        Assert.Equal(BattleResult.Win, play.SendUnchecked(end).BattleResult);
        // Adding equipment makes the server save while a hidden piece has id 1. The new piece must
        // not overwrite it, which the next assertion checks.
        play.SendUnchecked(new SendCheatCodeCmd { Type = CheatCodeType.AddEquipment, Param1 = 1 });
        Assert.Contains(play.Saved().EquipmentList, piece => piece.MasterId == Gone);
        // Play goes on as if at 301, but the save must keep 299 in case the tables have it again.
        Assert.Equal(299, play.Saved().PlayerData.S1QuestId);

        // Visitors fight the defenders who are left.
        play.FightDuel(seed: 1);
        // Within this day visitors come, and the log must then show a defence, whether won or
        // lost.
        play.Time.Advance(TimeSpan.FromDays(1));
        play.StartClient();
        Assert.Contains(play.State.PvpComp.PvpLogList, line => line.LogType is PvpLogType.DefenseAndWin or PvpLogType.DefenseAndLose);
    }

    [Fact]
    public async Task What_has_outgrown_its_table_is_played_at_the_highest_step_that_is_left()
    {
        await using var play = await Play.Start(playsTutorial: true);
        var core = Play.Tables.Core;
        var home = new BuildingData(play.State.CityComp.GetBuilding(CityComponent.BaseId)) { Level = Gone };
        // This is the last step in the table, so the id after it, used below, surely does not
        // exist.
        var research = core.BuildingAcademySetting.Records.Values.MaxBy(step => step.Id)!;
        // The boost never runs out by time, so if it is missing later, the reason is its unknown
        // source item.
        var boost = new BoostItemEffect { EffectType = BoostItemEffectType.RiceBoost, SourceItemId = Gone, EndTime = long.MaxValue };
        Put(play, nameof(BuildingData), home.Id, new() { BuildingList = { home } });
        var beyond = new ResearchData { GroupId = research.GroupId, ResearchId = research.Id + 1 };
        Put(play, nameof(ResearchData), beyond.GroupId, new() { ResearchList = { beyond } });
        Put(play, nameof(BoostItemEffect), (long)boost.EffectType, new() { BoostItemEffectList = { boost } });
        Put(play, nameof(PlayerData), 0, new() { PlayerData = new(play.State.BaseComp) { WallLevel = Gone, TutorialId = Gone } });
        play.StartClient();

        var player = play.State;
        Assert.Equal(core.BuildingMaxSetting.MaxBaseLevel, player.CityComp.GetCurrentBaseLevel());
        Assert.Equal(core.WallSetting.Records.Keys.Max(), player.BaseComp.WallLevel);
        Assert.Equal(research.Id, Assert.Single(player.ResearchList).ResearchId);
        Assert.Empty(player.BoostItemEffectList);
        // Even from a step of the tutorial that no longer exists, the player must be able to
        // finish it.
        Assert.Equal(Result.Ok, play.SendUnchecked(new FinishTutorialCmd()).Rcode);
    }

    [Fact]
    public async Task A_gone_item_leaves_the_deck_also_if_none_of_it_is_held()
    {
        await using var play = await Play.Start();
        Put(play, nameof(DeckData), 1, new() { DeckList = { new DeckData(play.State.CharaComp.GetDeck(1)) { Item4 = Gone } } });
        play.StartClient();
        // The deck is sent back as the client knows it. It is accepted only if the unknown Item4
        // was removed at log in, although no stock of it was there to remove.
        Assert.Equal(Result.Ok, play.Send(new SetDeckCmd { UpdateDeckList = { new DeckData(play.State.CharaComp.GetDeck(1)) { Chara5 = 0 } } }).Rcode);
    }

    /// <summary>
    /// For the unknown banner the waiting redraw is refused, and for the known one it is accepted,
    /// but without the missing hero.
    /// </summary>
    [Theory, InlineData(Gone, Result.InvalidRequest), InlineData(RedrawBanner, Result.Ok)]
    public async Task A_waiting_redraw_neither_bars_all_draws_nor_brings_a_hero_who_is_gone(int banner, Result kept)
    {
        const int MoonBanner = 2;
        await using var play = await Play.Start(dev: true);
        play.Cheat(CheatCodeType.AddGem, 10_000);
        var record = new GachaRecord { Id = banner, MasterId = banner, CurrentPlayCount = 1 };
        // One of the two waiting heroes is gone and the other is already owned, so the result
        // holds a valid and an invalid entry.
        record.SetLastRedrawRewardData([new() { Id = Gone, Rarity = 3 }, new() { Id = play.State.CharaComp.CharaList.First().MasterId, Rarity = 3 }]);
        // The key joins two 32-bit numbers, both the banner here: for 6 it is 6 * 4,294,967,296 +
        // 6 = 25,769,803,782.
        Put(play, nameof(GachaRecord), (long)banner << 32 | (uint)banner, new() { GachaList = { record } });
        play.StartClient();

        Assert.Equal(kept, play.SendUnchecked(new GetGachaRewardCmd { Id = banner, MasterId = banner }).Rcode);
        Assert.Null(play.State.CharaComp.GetChara(Gone));
        // A redraw left waiting must not block a draw from another banner.
        Assert.Equal(Result.Ok, play.SendUnchecked(new RequestGachaCmd { MasterId = MoonBanner, CostType = GachaCostType.Gem }).Rcode);
    }

    [Fact]
    public async Task A_win_is_paid_once_also_after_a_restart()
    {
        await using var play = await Play.Start();
        var start = new StartQuestBattleCmd { QuestType = QuestType.S1Quest, QuestId = 201, DeckId = 1 };
        string record = Fights.Win(play.State, Fights.Quest(play.State, start.QuestType, start.QuestId))!.Record;
        var end = new EndQuestBattleCmd { QuestType = start.QuestType, QuestId = start.QuestId, ReplayData = record, IsWin = true };
        play.Send(start);
        Assert.Equal(BattleResult.Win, play.Send(end).BattleResult);
        int rice = play.State.BaseComp.Rice;

        // After the restart the server knows of the paid battle only what it has saved.
        await play.RestartServer();
        play.StartClient();
        var won = BattleRecord.Parse(record);
        // The negated seed is tried too, since System.Random gives the same numbers for a seed and
        // its negative. Both must be recognised as the battle that was paid.
        foreach (int seed in new[] { won.Seed, -won.Seed })
        {
            // A new battle is open in each round, so the refusal must come from the record that
            // was already used.
            Assert.Equal(Result.Ok, play.Send(start).Rcode);
            var again = new EndQuestBattleCmd(end) { ReplayData = (won with { Seed = seed }).ToJson() };
            Assert.Equal((BattleResult.Cheating, rice), (play.Send(again).BattleResult, play.State.BaseComp.Rice));
            await play.Log.Next("paid for before");
        }
    }
}
