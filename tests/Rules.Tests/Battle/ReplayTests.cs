/*
 * Plays battles, hands their records to BattleReplay.Run and compares the reports, or expects a
 * refusal. Run gets the tables, a start that says what the player brought, and the record as text;
 * it plays the inputs again and throws a BattleRecordException if it does not accept them. The
 * start given to it has seed 0 throughout, since the seed that counts is the one in the record.
 */
using System.Text.Json;
using Game.InGame.Battle;
using Game.Master;
using Game.Tests.Players;

namespace Game.Tests.Battle;

public class ReplayTests
{
    static readonly MasterSet Tables = TestPlayer.Tables;

    static BattleStart Quest(int quest, int seed) => new(seed, CombatType.Quest, quest,
        [.. new[] { 11001, 10001, 10003, 10011, 10002 }
            .Select(hero => new BattleRuntimeCharaData { MasterId = hero, Level = 5, Rarity = 2, Rank = 1, EquipId = 3, EquipLevel = 2 })],
        [new() { MasterId = 2, Count = 3 }, new() { MasterId = 7, Count = 2 }], []);

    [Fact]
    public void The_server_replays_a_battle_to_the_same_result()
    {
        for (int seed = 0; seed < 5; seed++)
        {
            var core = new BattleCore(Tables.Core, Quest(210, seed));
            core.TapItem(1, false, -1);
            core.Shuffle(); // the effect of that item
            BattleBot.Play(core);
            // A lost battle is continued once, so that the replay also meets that input when a
            // seed leads there.
            if (core.GameSet < 0)
            {
                core.ContinueGame();
                BattleBot.Play(core);
            }

            var report = BattleReplay.Run(Tables, Quest(210, 0), core.Record);
            // The replay writes a record of its own, which must equal the first one letter for
            // letter.
            Assert.Equal((core.GameSet, core.Record, core.Conditions.ContinueCount), (report.GameSet, report.Record, report.Continues));
            Assert.Equal(core.Stars, report.Stars);
            Assert.Equal([0, 1, 0, 0], report.UsedItems);
            Assert.Equal(core.Conditions.ErasedPieces, report.ErasedPieces);
        }
    }

    [Fact]
    public void No_number_of_idle_inputs_makes_a_record_too_long()
    {
        var core = new BattleCore(Tables.Core, Quest(210, 3));
        while (core.GameSet == GameSets.Undecided)
        {
            // Up to 1000 rounds of taps come before each move. The result is checked in each round
            // because a hero's skill among them can end the battle.
            for (int i = 0; i < 1000 && core.GameSet == GameSets.Undecided; i++)
            {
                var plain = core.Board.Pieces.First(piece => !piece.IsSpecial);
                core.TapPiece(plain.PosX, plain.PosY);
                core.TapEnemyTarget(i % 4);
                core.TapHeroSkill(i % 5);
            }
            BattleBot.Play(core, maxMoves: 1);
        }
        // Run refuses a text that is longer than MaxLength, so reaching the same result also shows
        // that the record stayed within it.
        Assert.Equal(core.GameSet, BattleReplay.Run(Tables, Quest(210, 0), core.Record).GameSet);
    }

    [Fact]
    public void A_record_that_no_game_writes_is_refused()
    {
        var core = new BattleCore(Tables.Core, Quest(210, 42));
        core.DoSwapPiece(2, 2, 2, 1);
        string record = core.Record;
        // The untouched record must pass first; otherwise the refusals below would prove nothing
        // about the changes.
        Assert.Equal(0, BattleReplay.Run(Tables, Quest(210, 0), record).GameSet);

        // A Replace that finds nothing leaves the record valid, and its case then fails, so these
        // strings must follow the format of the record. Throws wants exactly this type of
        // exception: broken JSON, deep nesting and numbers out of range may not come out as errors
        // of the parser.
        string[] forged =
        [
            "", "null", "[]", "{}", "{", new string('[', 100_000), new string(' ', BattleReplay.MaxLength + 1),
            record[..^1], record + " ", record.Replace("\"Seed\":42", "\"Seed\":43"), record.Replace("\"Seed\":42", "\"Seed\":1e99"),
            record.Replace("\"InitBoard\":null", "\"InitBoard\":\"1\""), record.Replace("\"SrcX\":2,", ""),
            record.Replace("\"TapHeros\":{\"IsValid\":false,\"Index\":0}", "\"TapHeros\":null"),
            record.Replace("\"IsShuffle\":false", "\"IsShuffle\":true"),
            record.Replace("\"BoardInput\":{\"IsValid\":true", "\"BoardInput\":{\"IsValid\":false"),
        ];
        Assert.All(forged, text => Assert.Throws<BattleRecordException>(() => BattleReplay.Run(Tables, Quest(210, 0), text)));
    }

    /// <summary>
    /// The game itself writes these records, so only playing them again can show the fault. In the
    /// second row the distance is 2147483647 + 2147483648, which wraps to -1 in an int and would
    /// look like a neighbour. A null objection means that the record is accepted, as with taps on
    /// slots that do not exist.
    /// </summary>
    [Theory]
    [InlineData("""{"BoardInput":{"IsValid":true,"SrcX":0,"SrcY":0,"DstX":6,"DstY":4}}""", "no neighbours")]
    [InlineData("""{"BoardInput":{"IsValid":true,"SrcX":-2147483648,"DstX":2147483647}}""", "no neighbours")]
    [InlineData("""{"IsShuffle":true}""", "still has a move")]
    [InlineData("""{"IsContinue":true}""", "nothing to continue")]
    [InlineData("""{"TapMonsters":{"IsValid":true,"Index":-7}}""", null)]
    [InlineData("""{"TapHeros":{"IsValid":true,"Index":99}}""", null)]
    [InlineData("""{"TapItems":{"IsValid":true,"Index":99,"TargetIndex":-5}}""", null)]
    public void A_record_with_an_input_that_the_game_does_not_allow_is_refused(string input, string? objection)
    {
        var core = new BattleCore(Tables.Core, Quest(210, 42));
        core.Play(JsonSerializer.Deserialize<BattleInput>(input)!);
        string? refusal = Record.Exception(() => BattleReplay.Run(Tables, Quest(210, 0), core.Record))?.Message;
        if (objection == null) Assert.Null(refusal);
        else Assert.Contains(objection, refusal);
    }

    [Fact]
    public void A_decided_battle_cannot_be_played_on()
    {
        var core = new BattleCore(Tables.Core, Quest(210, 1));
        BattleBot.Play(core);
        // Choosing a target after the end leaves the record acceptable, but the tap on a piece
        // that follows makes it invalid. The order matters, since both go into the same battle.
        core.TapEnemyTarget(0);
        BattleReplay.Run(Tables, Quest(210, 0), core.Record);
        core.TapPiece(0, 0);
        Assert.Contains("the battle is over", Assert.Throws<BattleRecordException>(() => BattleReplay.Run(Tables, Quest(210, 0), core.Record)).Message);
    }
}
