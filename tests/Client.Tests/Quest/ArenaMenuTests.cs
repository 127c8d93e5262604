/*
 * Tests the arena lobby, its log and the player ranking by touching them in a running game. Each
 * test builds its own game, shapes the player before the start or the replies on their way, and
 * then compares the texts on the screen with the player's state. Where the server must refuse or
 * leave something out, a Relay stands between the two; setting it up logs in again, so it comes
 * before the menu is opened.
 */
using Game.Arena;
using Game.Battle.Results;
using Game.Character;
using Game.Quest;
using Game.Ranking;
using Game.Social;

namespace Client.Tests;

public class ArenaMenuTests
{
    [Fact]
    public void A_duel_is_fought_with_the_attack_team_against_the_new_opponent_and_stands_in_the_log()
    {
        using var game = PlayedGame.AtHome(player =>
        {
            // The rice pays for exactly one roll: the first changes the opponent, and the second
            // must end in the ResourcesNotEnough box.
            player.BaseComp.Rice = player.PvpComp.RollCost;
            (player.BaseComp.PvpDeckId, player.BaseComp.Trophy) = (2, 500);
            // One strong hero alone fills deck 2, which is also the PvpDeckId. A single hero in
            // the battle therefore shows that this team was taken, and not the one for quests.
            var hero = player.CharaComp.CharaList.First();
            (hero.Level, hero.Rarity, hero.CharaRank) = (60, 5, 5);
            player.CharaComp.DeckList.Put(new() { Id = 2, Chara3 = hero.MasterId });
        });
        var bot = new BattleTour(game);
        game.OpenMenu<ArenaUI>();
        string first = game.TextsIn("Peer/Player")[0];
        game.TapAndWait("ButtonRoll");
        string second = game.TextsIn("Peer/Player")[0];
        Assert.NotEqual(first, second);
        game.Tap("ButtonRoll");
        game.Answer("ResourcesNotEnough", "ButtonOk");
        // The promised gain is read before the duel, because afterwards it is compared with the
        // trophies really won. From 500 to 520, for example, the label must have said "WIN +20
        // pt".
        string stake = game.TextsIn("Win")[0];

        game.Tap("ButtonDuel");
        var battle = bot.WaitForBattle();
        Assert.Single(battle.HeroDict);
        bot.Fight(battle);
        game.WaitFor<BattleResultDummy>();
        Assert.Equal($"WIN +{game.Player.BaseComp.Trophy - 500} pt", stake);
        game.Step(2);
        Assert.StartsWith($"{game.Player.BaseComp.Trophy} ", game.TextsIn("Trophies")[0]);
        bot.Answer<BattleResultDummy>("ButtonOk");
        game.WaitForScene(SceneType.CityScene);

        game.TapAndWait("ButtonLog"); // the lobby is open again
        Assert.Equal(second, game.TextsIn("List")[0]);
        Assert.Contains("Attack won", Assert.Single(game.TextsIn("ArenaLogCell/Outcome")));
        game.TapAndWait("ButtonRanking");
        Assert.Contains(second, game.TextsIn(nameof(DialogPlayerRankingData)));
        game.TapAndWait("ButtonClose", "ArenaLogCell/ButtonProfile");
        game.Run(game.WaitFor<ProfileUI>().CloseUi);
        game.Step(Playing.Rest);
        game.TapAndWait("BackButton", "BackButton");
        Assert.Equal((false, Music.Home), (game.Shows<ArenaUI>(), game.Music()));
    }

    [Fact]
    public void A_lobby_without_an_opponent_says_why_and_closes()
    {
        using var game = PlayedGame.AtHome();
        using var relay = game.Refuse<GetPvpTargetCmd>(Result.CantNotFindPvpTargetForYou);
        game.OpenMenu<ArenaUI>();
        game.Answer("CantNotFindPvpTargetForYou", "ButtonOk");
        game.Step(Playing.Rest);
        Assert.False(game.Shows<ArenaUI>());
    }

    [Fact]
    public void A_missing_card_has_no_row_and_opens_nothing()
    {
        using var game = PlayedGame.AtHome();
        // A battle is started directly on the server so that the log has an entry. This happens
        // before the relay goes in, whose new login then loads what was saved.
        game.Send(new StartPvpBattleCmd { TargetZovid = game.Send(new GetPvpTargetCmd()).TargetInfo.Zovid, DeckId = 1 });
        using var relay = game.Intercept();
        // The reply is Ok but carries no player data. For other commands null is returned, which
        // lets them through to the server.
        relay.Answer = cmd => cmd is GetOtherPlayerInfoCmd ? cmd.CreateReply(Result.Ok) : null;
        game.OpenMenu<ArenaUI>();
        game.Tap("Peer/ButtonProfile");
        game.Answer("Label_profile_missing", "ButtonOk");
        game.TapAndWait("ButtonLog");
        Assert.Single(game.Player.PvpComp.PvpLogList);
        // The player's state has one log entry, yet the list has no text: an entry whose card is
        // missing gets no row.
        Assert.Empty(game.TextsIn("List"));
        game.TapAndWait("BackButton", "ButtonRank", "MyRank/Icon");
        Assert.False(game.Shows<ProfileUI>() || game.Shows<DialogPlayerRankingData>());
    }

    [Fact]
    public void The_ranking_jumps_to_the_players_row_and_shows_a_player_without_one_too()
    {
        using var game = PlayedGame.AtHome(Veteran.Prepare);
        var menu = game.OpenMenu<RankingSubMenu>(ranking => ranking.Set(RankingCaetory.Player));
        int rank = game.Send(new GetPvpRanksDataCmd()).MyRanking;
        Assert.Equal(["Trophies"], game.TextsIn("Category"));
        game.TapAndWait("ButtonJump");
        var list = game.Run(() => game.Find("List").Get<ListView>()!);
        // Rows count from 0 and ranks from 1, so the player's row is rank - 1 and the list begins
        // three rows above it. For rank 10 that is row 9, with row 6 at the top.
        Assert.Equal(rank - 4, list.IndexAt());
        Assert.Equal(game.TextsIn("MyRank"), Shown.Texts(list.Find(rank - 1)!.Node));

        // The only listed player is somebody else and the own rank is 101, so the player has no
        // row to jump to: the rank reads "--" and ButtonJump is gone.
        game.Run(() => menu.Set(RankingCaetory.Player, new([new() { PvpRanking = 1 }], MyRank: 101)));
        Assert.Equal(["--", "Lina the Brave", "Bronze League", "0", "Profile"], game.TextsIn("MyRank"));
        Assert.Throws<ArgumentException>(() => game.Find("ButtonJump"));
        game.TapAndWait("MyRank/Icon");
        int power = game.Player.CharaComp.GetTeam(game.Player.BaseComp.PvpDeckId).GetPower(game.Player.Tables.Core);
        Assert.Contains($"{power}", game.TextsIn(nameof(DialogPlayerRankingData)));
    }

    [Fact]
    public void The_short_ranking_is_listed_to_its_end_and_names_every_player()
    {
        using var game = PlayedGame.AtHome();
        // Empties the last name in the reply as it arrives. The handler must be in place before
        // the board is added, or the board could be filled with the unchanged name.
        game.Run(() => PlayerManager.Instance.Player.Received += (message, _) => (message as GetPvpRanksDataReply)?.Ranks[^1].Name = "");
        var board = game.Run(() => SceneController.Top.Node.Add("Ranking").FromTop(36, 300, 1008, 1400).Add<LeaderBoardUI>());
        game.Step(Playing.Rest);
        var list = board.Node.Find<ListView>()!;
        int count = list.Source!.GetNumberOfCells(list);
        // With more rows than active cells, a last cell numbered count proves that the list stands
        // at its end.
        Assert.True(count > list.ActiveCells.Count);
        string[] last = Shown.Texts(list.ActiveCells[^1].Node);
        Assert.Equal([$"{count}", "A new gardener"], last[..2]);
    }

    [Fact]
    public void A_period_turns_red_on_its_last_day()
    {
        using var game = PlayedGame.AtHome();
        string Until(double hours) => game.Run(() => RankingUtility.GetCalcTimeString(new(2030, 1, 2, 16, 5, 0), RankingUtility.Now.AddHours(hours)));
        Assert.StartsWith("2030.01.02(PM04:05)～", Until(24.01));
        // The limit of 24 hours is itself red, and so is a period that ended an hour ago; 24.01
        // hours is still plain.
        Assert.All(new[] { 24, -1 }, hours => Assert.StartsWith("<color=#FF0000>2030.01.02", Until(hours)));
    }
}
