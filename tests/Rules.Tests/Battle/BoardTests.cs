/*
 * Checks the board on its own, then the formats that carry a battle elsewhere. Rows drawn as text
 * become a board, MatchPieces finds what is to go without removing it, and EraseAndRespawn removes
 * it and fills the gaps with random pieces. The random numbers, the digest and the JSON of a
 * record are compared with fixed values, because a battle can be repeated only while they stay the
 * same. Cells are written as column and row, so "21" is column 2, row 1.
 */
using Game.InGame.Battle;

namespace Game.Tests.Battle;

public class BoardTests
{
    /// <summary>
    /// Returns the text of a board from its rows as the player sees them, row 4 first: R is a red piece, * a red Bomb, # a red Blast, and anything else a
    /// piece that matches nothing.
    /// </summary>
    internal static string Text(string rows) => string.Join(",", rows.Split('/').SelectMany((row, fromTop) =>
        row.Select((c, x) => c switch { 'R' => "1", '*' => "1|1", '#' => "1|2", _ => $"{2 + (x + 2 * fromTop) % 3}" })));

    static BattleBoard Board(string rows)
    {
        var board = new BattleBoard(new BattleRandom(42));
        // The fillers run 2, 3, 4 along a row and shift by two with each row, so no neighbours are
        // alike and only red pieces match. Red lines in the text stay on the board until a test
        // erases them.
        board.CreatePieces(Text(rows));
        return board;
    }

    static string Cells(IEnumerable<BattlePiece> pieces) => string.Join(" ", pieces.Select(p => $"{p.PosX}{p.PosY}"));

    static BattlePiece At(BattleBoard board, string cell) => board.GetPiece(cell[0] - '0', cell[1] - '0')!.Value;

    [Fact]
    public void The_same_seed_always_plays_the_same_game()
    {
        var random = new BattleRandom(42);
        Assert.Equal([66, 14, 12, 52, 16], Enumerable.Range(0, 5).Select(_ => random.RandRange(0, 100)));

        random = new BattleRandom(42);
        var board = new BattleBoard(random);
        board.CreatePieces();
        Assert.Equal("Red Purple Yellow Green Red Red Green", string.Join(" ", Enumerable.Range(0, 7).Select(x => board.GetPiece(x, 4)!.Value.Color)));
        Assert.Equal(35, random.Samples);

        List<int> erased = [];
        foreach (var (from, to) in ((string, string)[])[("22", "21"), ("03", "02"), ("50", "51"), ("44", "43")])
        {
            var (a, b) = board.SwapPiece(At(board, from), At(board, to));
            // Only the first search follows a move and gets the swapped pieces. The later ones
            // find what fell together by itself, until nothing matches.
            for (var matched = board.MatchPieces(null, a, b); !matched.IsEmpty; matched = board.MatchPieces())
            {
                erased.Add(matched.GetAllErased().Count);
                board.EraseAndRespawn(matched);
            }
        }
        Assert.Equal([3, 3, 3, 3, 3, 3, 9], erased);
        // Each piece costs one draw: 35 for the first board and 27 for the erased ones, 6 * 3 + 9.
        // A single draw more or less would change all that follows.
        Assert.Equal(62, random.Samples);
        // The digest is compared as text, so the expected bytes must go through the same decoder.
        Assert.Equal(BoardDigest.Decode(Convert.FromHexString("f1f3db50630d57585e2281827b2011668ac914d200338e95fe6a4c031abf2df3")),
            BoardDigest.Of(board.Pieces));
    }

    [Theory]
    [InlineData("......./......./..R..../.RRR.../..R....", "", "11 21 31 20 22", "21 Blast")]
    [InlineData("......./......./...RRR./....R../...RRR.", "", "32 42 52 30 40 50 41", "42 Blast")]
    [InlineData("......./......./......./.RRRR../.......", "", "11 21 31 41", "11 Bomb")]
    [InlineData("......./......./......./.RRRR../.......", "31", "11 21 31 41", "31 Bomb")]
    [InlineData("......./.R...../.R...../.R...../.......", "", "11 12 13", "")]
    public void Lines_that_cross_are_one_and_long_ones_leave_a_special_piece(string rows, string moved, string erased, string spawned)
    {
        var board = Board(rows);
        var matched = moved == "" ? board.MatchPieces() : board.MatchPieces(null, At(board, moved));

        var line = Assert.Single(matched.MatchingErased);
        Assert.Equal(erased, Cells(line.Select(entry => entry.Piece)));
        // A Blast appears where lines cross. A line of four leaves a Bomb at its first piece, or
        // at the moved piece if that is part of it. A line of three leaves nothing.
        Assert.Equal(spawned,
            string.Join(" ", line.Where(entry => entry.SpawnedPiece != PieceType.Normal).Select(entry => $"{Cells([entry.Piece])} {entry.SpawnedPiece}")));
    }

    [Theory]
    [InlineData("......./......./...*.../......./.......", "32", "0: 32 takes 22 42 31 33 32")]
    [InlineData("..R..../......./...*#../......./R......", "32", "0: 32 takes 22 42 31 33 32", "1: 42 takes 00 24")]
    [InlineData("......./......./.R*R.../......./.......", "", "0: 22 takes 21 23")]
    [InlineData("......./......./...R.../......./.......", "32")]
    public void Special_pieces_set_each_other_off(string rows, string tapped, params string[] chain)
    {
        var board = Board(rows);
        var matched = board.MatchPieces(tapped == "" ? null : At(board, tapped));

        // A Bomb takes its four neighbours and itself, a Blast the red pieces wherever they are.
        // Each piece is listed once: the Blast at 42 fell to the Bomb, so its own step names only
        // 00 and 24, and a Bomb within a line leaves out the pieces of that line.
        Assert.Equal(chain, matched.SpecialErased.Select(s => $"{s.Level}: {Cells([s.Trigger])} takes {Cells(s.Pieces)}"));
    }

    [Fact]
    public void Pieces_move_up_and_new_ones_enter_below_the_last_drawn_lowest()
    {
        var board = Board("......./RRR..../......./RRR..../.......");
        var before = board.Pieces.ToArray();
        var random = new BattleRandom(42);
        // Repeats the draws that the board is about to make. This works because its generator has
        // the same seed and a board made from text uses up no numbers.
        var drawn = Enumerable.Range(0, 6).Select(_ => BattleUtility.Colors[random.RandRange(0, 5)]).ToArray();

        var after = board.EraseAndRespawn(board.MatchPieces());

        // Column 0 lost row 1 with the first draw and row 3 with the fourth.
        Assert.Equal([drawn[3], drawn[0], before[0].Color, before[2].Color, before[4].Color], after.Take(5).Select(p => p.Color));
        Assert.All(after, p => Assert.Equal(p, board.GetPiece(p.PosX, p.PosY)));

        board = Board("......./......./......./RRRR.../.......");
        board.EraseAndRespawn(board.MatchPieces());
        // The Bomb stays in the cell of the piece that it replaces, so column 0 does not move up.
        Assert.Equal(new BattlePiece(PieceColor.Red, PieceType.Bomb, 0, 1), board.GetPiece(0, 1));
    }

    /// <summary>
    /// A continuation byte right after a lead byte goes with it into one U+FFFD, even where UTF-8
    /// forbids the pair: E0 80 gives one mark, and ED A0 80 gives two. Encoding.UTF8 counts these
    /// differently, so it cannot take the place of Decode.
    /// </summary>
    [Theory]
    [InlineData("C328", "\uFFFD(")]
    [InlineData("E08041", "\uFFFDA")]
    [InlineData("EDA080", "\uFFFD\uFFFD")]
    [InlineData("F4908080", "\uFFFD\uFFFD\uFFFD")]
    [InlineData("F09F8D41", "\uFFFDA")]
    [InlineData("C3A9E282ACF09F8D93", "é€🍓")]
    [InlineData("41C3", "A\uFFFD")]
    public void A_digest_is_read_as_text_whatever_its_bytes(string bytes, string text) => Assert.Equal(text, BoardDigest.Decode(Convert.FromHexString(bytes)));

    [Fact]
    public void A_battle_record_is_written_in_exactly_this_format()
    {
        var record = new BattleRecord(7, null,
            [new() { BoardInput = new(IsValid: true, SrcX: 1, DstX: 2) }, new() { IsShuffle = true }], "\"\\\u0001\n\u0085é");
        // Replace removes only the line breaks of this literal; the \n in the key is a backslash
        // and a letter. Control characters up to U+0085 appear as escapes here, while é stands as
        // itself.
        Assert.Equal("""
            {"Seed":7,"InitBoard":null,"Inputs":[{"BoardInput":{"IsValid":true,"IsTap":false,"SrcX":1,"SrcY":0,"DstX":2,"DstY":0},
            "TapHeros":{"IsValid":false,"Index":0},"TapMonsters":{"IsValid":false,"Index":0},
            "TapItems":{"IsValid":false,"Index":0,"TargetIndex":-1,"UseOnEnemy":false},"IsContinue":false,"IsShuffle":false},
            {"BoardInput":{"IsValid":false,"IsTap":false,"SrcX":0,"SrcY":0,"DstX":0,"DstY":0},
            "TapHeros":{"IsValid":false,"Index":0},"TapMonsters":{"IsValid":false,"Index":0},
            "TapItems":{"IsValid":false,"Index":0,"TargetIndex":-1,"UseOnEnemy":false},"IsContinue":false,"IsShuffle":true}],
            "HashKey":"\"\\\u0001\n\u0085é"}
            """.Replace("\n", ""), record.ToJson());
    }
}
