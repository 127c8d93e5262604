/*
 * Checks the search for a move, the trace of a battle and the soundness of the state under random
 * play. The search works on a bare list of pieces and needs no battle. The trace plays a script
 * and yields a line of JSON for the state after each input, with the record as its last line. The
 * random test mixes sensible moves with taps at odd places and looks at the board and the fighters
 * after each action.
 */
using Game.InGame.Battle;
using Game.Master;
using Game.Tests.Players;

namespace Game.Tests.Battle;

public class PlayTests
{
    /// <summary>Red cells as column and row.</summary>
    [Theory]
    [InlineData("21 23 12", "12 22")]
    [InlineData("00 10 30", "20 30")]
    [InlineData("00 01 12", "02 12")]
    [InlineData("02 03 11", "01 11")]
    [InlineData("00 10 31", null)]
    [InlineData("", null)]
    public void The_first_move_is_found(string red, string? move)
    {
        // Without RemoveEmptyEntries the empty case would yield one empty cell, and cell[0] would
        // throw.
        var pieces = red.Split(' ', StringSplitOptions.RemoveEmptyEntries)
            .Select(cell => new BattlePiece(PieceColor.Red, PieceType.Normal, cell[0] - '0', cell[1] - '0'));
        // The pattern matches only if there is a move, so null stands for none. The left cell
        // comes first, whether or not it holds the red piece: for "00 01 12" the piece at 12 moves
        // to 02, and the answer is "02 12".
        Assert.Equal(move, MoveSearch.CheckViability(pieces) is var (first, second) ? $"{first.X}{first.Y} {second.X}{second.Y}" : null);
    }

    [Fact]
    public void A_trace_contains_the_state_and_the_results_for_the_screen()
    {
        // Three braces mark an inserted value, so that the pairs of braces in the JSON remain
        // text.
        var script = BattleScript.Parse($$$"""
            {"Seed":42,"Type":0,"QuestId":1,"InitBoard":"{{{BoardTests.Text(SmallBattle.OneMove)}}}",
             "Heroes":[{"MasterId":1,"Level":1,"Rarity":1},null,null,null,null],"Items":[null,null,null,null],
             "Opponents":[null,null,null,null,null],"Inputs":[{"BoardInput":{"IsValid":true,"SrcX":2,"DstX":3}},{"TapMonsters":{"IsValid":true,"Index":0}}]}
            """);
        var lines = BattleTrace.Play(SmallBattle.Tables("3 100 1 10000"), script, withOutcome: true).ToList();

        // One line more than the inputs at the start, one for the record at the end, and two for
        // the inputs between them.
        Assert.Equal(4, lines.Count);
        // Three pieces strike with 120 each, so 100000 falls to 99640, and the enemy's 80 leaves
        // the hero 920 of 1000. Each group of the board is a column from the bottom up, with two
        // digits for colour and type of a piece. Cells in the outcome are column * 10 + row.
        Assert.Equal("""
            {"Input":1,"Samples":12,"GameSet":0,"Waves":0,"Target":-1,"Bonus":[0,0],"Items":[0,0,0,0],
            "Board":"4020304020 1030402030 1040203040 3020304020 2030402030 3040203040 4020304020",
            "Heroes":[{"Hp":920,"Mp":10000,"Buffs":[],"Stats":[1000,100,0,10000,0,0]},null,null,null,null],
            "Enemies":[{"Hp":99640,"Mp":0,"Turn":1,"Buffs":[],"Stats":[100000,100,0,10000,0,0]},null,null,null,null],
            "Tally":{"Skills":0,"Items":[0,0,0,0],"Continues":0,"Fallen":0,"BossBySkill":false,"MaxErased":3,"MaxCombo":1},"Stars":[false,false,false],
            "Outcome":{"Steps":[{"Lines":[[0,10,20]],"Chains":[],"Attacks":[[0,[0,120,0,true,false,false,1,0,[10000,0,0,0,0],[0,0,0,0,0]]],
            [10,[0,120,0,true,false,false,1,0,[0,0,0,0,0],[0,0,0,0,0]]],[20,[0,120,0,true,false,false,1,0,[0,0,0,0,0],[0,0,0,0,0]]]]}],
            "HeroSkill":null,"Item":null,"EnemyMana":[0,0,0,0,0],"EnemyBuffs":[],"HeroBuffs":[],"EnemySkills":[],
            "EnemyAttacks":[[0,0,80,0,-1,true,false,0]],"WaveSet":false}}
            """.Replace("\n", ""), lines[1]);
        Assert.EndsWith(""","Outcome":null}""", lines[2]);
        Assert.StartsWith("""{"Seed":42,"InitBoard":"2,3""", lines[3]);
    }

    [Fact]
    public void Whatever_happens_the_board_and_the_fighters_stay_sound()
    {
        // A fixed seed makes a failure repeatable. Battles and actions share this generator, so
        // one more draw anywhere changes everything after it.
        var random = new Random(1);
        for (int battle = 0; battle < 60; battle++) PlayAtRandom(random, actions: 50);
    }

    static void PlayAtRandom(Random random, int actions)
    {
        var tables = TestPlayer.Tables.Core;
        BattleRuntimeCharaData[] Team() => [.. Enumerable.Range(0, 5).Select(_ => new BattleRuntimeCharaData
        {
            MasterId = random.GetItems([.. tables.CharacterTable.Records.Keys], 1)[0],
            Level = random.Next(1, 60),
            Rarity = random.Next(1, 6),
            Rank = random.Next(6),
            EquipId = random.Next(26),
            EquipLevel = random.Next(1, 20),
        })];
        int quest = random.GetItems([.. tables.NormalAreaQuest.Records.Keys], 1)[0];
        var items = Enumerable.Range(0, 4).Select(_ => new BattleRuntimeItemData { MasterId = random.Next(1, 15), Count = 3 });
        var core = new BattleCore(tables, new(random.Next(), random.Next(3) == 0 ? CombatType.PvP : CombatType.Quest, quest, Team(), [.. items], Team()));
        for (int i = 0; i < actions; i++)
        {
            // Reaches one cell beyond each edge of the 7 by 5 board, as Next excludes its upper
            // bound. The same numbers serve as indices of items, heroes and enemies, which may
            // then be out of range too.
            int x = random.Next(-1, 8), y = random.Next(-1, 6);
            // Seven of the twelve values try something special; the other five let the bot make a
            // move, so that battles get on.
            switch (random.Next(12))
            {
                case 0: core.TapPiece(x, y); break;
                case 1: core.DoSwapPiece(x, y, x + 1, y); break;
                case 2: core.TapItem(x, true, y); break;
                case 3: core.TapEnemyTarget(y); break;
                case 4: core.TapHeroSkill(y); break;
                case 5: core.ContinueGame(); break;
                case 6: core.Shuffle(); break;
                default: BattleBot.Play(core, maxMoves: 1); break;
            }
            Assert.True(core.Board.MatchPieces().IsEmpty);
            // The pieces must stand column by column from the bottom up, with each of the 35 cells
            // filled exactly once.
            Assert.Equal(Enumerable.Range(0, 35), core.Board.Pieces.Select(piece => piece.PosX * 5 + piece.PosY));
            // Empty slots pass. Health is held only to its upper limit here, mana to both.
            Assert.All(core.Combat.Heroes.Concat(core.Combat.Enemies),
                fighter => Assert.True(fighter == null || fighter.CalcCurrHp <= fighter.CalcMaxHp && fighter.CalcCurrMp is >= 0 and <= 10000));
        }
    }
}
