/*
 * Stages battles at chosen moments and turns them into named pictures for the gallery. Helpers
 * such as Quest, Duel and Troubles open a StagedBattle in the given game and drive it to a known
 * position. Still wraps such a stage as a screen sheet, while the entries of Films are functions
 * that draw one bitmap from a headless game; ContactSheets calls each of them with a new sample
 * game. The calls on a stage act on the running battle that the previous call left behind, so
 * their order decides what is seen.
 */
using Game.Battle.Playback;
using Game.InGame.Battle;
using Game.Samples;
using static Game.Samples.StagedBattle;

namespace Game.Gallery;

/// <summary>The states of a battle: still pictures in all languages, film strips of animations, and rows of variants.</summary>
sealed class BattleSheets : IScreenSheets
{
    /// <summary>
    /// Size of a film strip: with the usual 24 frames it has three rows and measures 2160 x 1440.
    /// Frame counts of 8 and 16 fill one and two rows exactly.
    /// </summary>
    const int FilmColumns = 8, FilmWidth = 270, FilmHeight = 480;
    const int Firecracker = 4, Honey = 1, Bell = 7, Clover = 8;
    /// <summary>
    /// Ids that Troubles hands to StagedBattle.Give, for heroes and enemies alike.
    /// </summary>
    const int AttackUp = 101, DefenceUp = 201, DefenceDown = 251, Poison = 651, Regrowth = 701, Untouchable = 901, Stun = 1251, Mirror = 1601;

    /// <summary>
    /// Sixteen heroes fill two rows of FilmColumns in the sheet of cut-ins. One more would begin a
    /// third row and leave the rest of it blank.
    /// </summary>
    static readonly int[] SomeHeroes = [11001, 10002, 10003, 10005, 10008, 10011, 10013, 10014, 10016, 10018, 10019, 10021, 10023, 10025, 10027, 10029];

    /// <summary>
    /// Twelve starts, 7 + 3 + 1 + 1, which DrawSheet lays out in three columns and four rows. They
    /// are created once, and Open receives the same objects at each drawing.
    /// </summary>
    static readonly BattleStart[] OfEachArea =
    [
        .. new[] { 101, 209, 309, 409, 509, 609, 709 }.Select(quest => SampleBattle.Quest(quest)),
        .. new[] { 1103, 1203, 1303 }.Select(stage => SampleBattle.Quest(stage) with { Type = CombatType.Dungeon }),
        SampleBattle.Quest(21101) with { Type = CombatType.Event },
        SampleBattle.Duel(),
    ];

    /// <summary>
    /// The list holds only delegates, so no battle starts until a sheet is drawn. WaitFor brings
    /// the battle to a state, and the Wait after it moves some way into that state's animation. The
    /// combo waits for a respawn before it waits for erased pieces, so that the picture shows a
    /// later round and not the first explosion.
    /// </summary>
    public IEnumerable<ScreenSheet> Sheets =>
    [
        Still("battle-first-board", game => Quest(game, 101, level: 1).Wait(2.6)),
        Still("battle-three-large", game => Quest(game, 705).SetBoard(CalmBoard).Press("Enemy0").Tap(new(3, 2)).Wait(1)),
        Still("battle-four", game => Quest(game, 702).Wait(1)),
        Still("battle-boss", game => Quest(game, 710, level: 50).SkipWaves(2).Wait(2)),
        Still("battle-duel", game => Duel(game).Wait(1)),
        Still("battle-wave", game => LastBlow(game).WaitFor(PlaybackState.Wave).Wait(1)),
        Still("battle-blows", game => Duel(game).Explode().WaitFor(PlaybackState.PieceAttack).Wait(.65)),
        Still("battle-combo", game => Duel(game).Explode().WaitFor(PlaybackState.SortAndRespawn).WaitFor(PlaybackState.Erased).Wait(.25)),
        Still("battle-troubles", game => Troubles(game).Press("Item3").Press("Hero0").WaitForIdle().Wait(.4)),
        Still("battle-item", game => Quest(game, 203).Press("Item0").Wait(.5)),
        Still("battle-skill", game => Skill(game, 1).Wait(1.25)),
        Still("battle-enemy-skill", game => EnemyTurn(game).WaitFor(PlaybackState.EnemySkill).Wait(.8)),
    ];

    /// <summary>
    /// These are kept apart from Sheets because ContactSheets draws them once, in English, and not
    /// in each language. The last three don't use Film: they show different battles or window
    /// sizes, not one battle as time passes.
    /// </summary>
    public static readonly (string Name, Func<HeadlessGame, SKBitmap> Draw)[] Films =
    [
        Film("battle-film-swap", .08, game => Quest(game, 203).SetBoard(CalmBoard).Swap(new(2, 3), new(2, 4))),
        Film("battle-film-failed-swap", .05, game => Quest(game, 203).SetBoard(CalmBoard).Swap(new(3, 2), new(4, 2)), frames: 8),
        Film("battle-film-four", .1, game => Quest(game, 203).SetBoard(CalmBoard).Swap(new(4, 1), new(4, 0))),
        Film("battle-film-bomb", .08, game => Quest(game, 203).SetBoard(CalmBoard).Tap(new(5, 3))),
        Film("battle-film-blast", .06, game => Quest(game, 203).SetBoard(CalmBoard).Tap(new(1, 1))),
        Film("battle-film-cascade", .14, game => Duel(game).Explode()),
        Film("battle-film-skill", .15, game => Skill(game, 0)),
        Film("battle-film-item", .1, game => Quest(game, 203).Press("Item1").Press("Enemy0"), frames: 16),
        Film("battle-film-shuffle", .1, game => Quest(game, 203).Press("Item2").Press("Hero0"), frames: 16),
        Film("battle-film-enemy-turn", .12, game => EnemyTurn(game).WaitFor(PlaybackState.EnemyAttack)),
        Film("battle-film-buffs", .1, game => Troubles(game).SetBoard(CalmBoard).Swap(new(2, 3), new(2, 4)).WaitFor(PlaybackState.Buff), frames: 16),
        Film("battle-film-wave", .12, game => LastBlow(game).WaitFor(PlaybackState.PieceAttack).Wait(.3)),
        ("battle-areas", game => DrawSheet(3, 720, 405, OfEachArea.Select(start => Open(game, start).Game))),
        ("battle-cutins", game => DrawSheet(FilmColumns, FilmWidth, FilmHeight, SomeHeroes.Select(hero => Cutin(game, hero).Game))),
        ("battle-windows", game => Windows(Duel(game).Game)),
    ];

    /// <summary>
    /// The second spent here comes before the waits of the callers. A still that opens a duel and
    /// then waits 1 is therefore taken two seconds into the battle.
    /// </summary>
    static StagedBattle Open(HeadlessGame game, BattleStart start) => new StagedBattle(game, start).Wait(1);

    /// <summary>
    /// The items replace those of the sample start, so each quest staged here has the same four
    /// items, ten of each.
    /// </summary>
    static StagedBattle Quest(HeadlessGame game, int quest, int level = 3) =>
        Open(game, SampleBattle.Quest(quest, level) with { Items = [Item(Honey), Item(Firecracker), Item(Bell), Item(Clover)] });

    static BattleRuntimeItemData Item(int id) => new() { MasterId = id, Count = 10 };

    static StagedBattle Duel(HeadlessGame game) => Open(game, SampleBattle.Duel(level: 30));

    static StagedBattle Skill(HeadlessGame game, int hero)
    {
        var stage = Quest(game, 203);
        // The mana is filled before the hero is pressed, since the press is meant to start the
        // skill. Time counted by the callers, such as the 1.25 of battle-skill, begins at the
        // press.
        return stage.FillMana(stage.Hero(hero)).Wait(.5).Press($"Hero{hero}");
    }

    static StagedBattle Cutin(HeadlessGame game, int hero)
    {
        // The team has a single hero, so index 0 and the name Hero0 refer to the hero that was
        // asked for. Quest, level and rarity are the same for all, which leaves the hero as the
        // only difference between the pictures.
        var stage = Open(game, SampleBattle.Quest(705) with { Heroes = [new() { MasterId = hero, Level = 1, Rarity = 1 }] });
        return stage.FillMana(stage.Hero(0)).Press("Hero0").Wait(1.25);
    }

    /// <summary>
    /// The enemies must be weak before the explosion, or it would not end the wave. The callers
    /// then wait for different states: the blows for the film, the next wave for the still.
    /// </summary>
    static StagedBattle LastBlow(HeadlessGame game) => Quest(game, 207).WeakenEnemies().Explode();

    /// <summary>Lets one enemy attack, and the next one use its skill.</summary>
    static StagedBattle EnemyTurn(HeadlessGame game)
    {
        var stage = Quest(game, 705, level: 40);
        // Enemy 0 is due after one turn and enemy 1 has full mana, so both act after the next
        // move. Enemy 2 still has three turns to go and stays out of the picture.
        stage.SetTurn(stage.Enemy(0), 1).FillMana(stage.Enemy(1)).SetTurn(stage.Enemy(2), 3);
        // The swap is the player's move that gives the enemies their turn. Its coordinates suit
        // the pieces of CalmBoard, so the board has to be set first.
        return stage.SetBoard(CalmBoard).Swap(new(2, 3), new(2, 4));
    }

    /// <summary>Shows heroes that are ready, weak, defeated and stunned, and buffs on both sides.</summary>
    static StagedBattle Troubles(HeadlessGame game)
    {
        // Each hero gets one condition: 0 is ready, 1 carries four effects, 2 is weak, 3 is
        // defeated, and 4 is stunned although its mana is full.
        var stage = Quest(game, 402, level: 20);
        stage.FillMana(stage.Hero(0)).Give(stage.Hero(0), AttackUp);
        stage.Give(stage.Hero(1), AttackUp, DefenceUp, Regrowth, Untouchable);
        stage.SetHp(stage.Hero(2), 300).Give(stage.Hero(2), DefenceDown, Poison);
        stage.SetHp(stage.Hero(3), 0);
        stage.FillMana(stage.Hero(4)).Give(stage.Hero(4), Stun);
        stage.FillMana(stage.Enemy(0)).Give(stage.Enemy(0), Stun, DefenceDown);
        // With one turn left, this enemy is due after the next move. The film of the buffs makes
        // that move on the returned stage.
        return stage.Give(stage.Enemy(1), Mirror).SetTurn(stage.Enemy(1), 1);
    }

    /// <summary>A still picture. The game is halted when the state is reached.</summary>
    static ScreenSheet Still(string name, Func<HeadlessGame, StagedBattle> stage) =>
        ScreenSheet.OfSample(name, game => stage(game).Game.Host.TimeScale = 0);

    /// <param name="interval">The seconds between two frames.</param>
    static (string, Func<HeadlessGame, SKBitmap>) Film(string name, double interval, Func<HeadlessGame, StagedBattle> begin, int frames = 24)
    {
        // The stage is begun when the film is drawn, not when the list of films is built.
        return (name, game => DrawSheet(FilmColumns, FilmWidth, FilmHeight, Frames(begin(game))));

        IEnumerable<HeadlessGame> Frames(StagedBattle stage)
        {
            // The same game is returned each time, so its picture must be taken before the next
            // frame is requested, which is when the wait runs. The first frame has no wait: at an
            // interval of .08, the last of 24 frames shows 23 * .08 = 1.84 seconds.
            for (int i = 0; i < frames; i++, stage.Wait(interval)) yield return stage.Game;
        }
    }

    /// <summary>Takes a picture of each state that the game passes through, and lays them out in rows.</summary>
    static SKBitmap DrawSheet(int columns, int width, int height, IEnumerable<HeadlessGame> moments)
    {
        // The moments are evaluated one by one, and each is pictured before the game moves on.
        // Collecting the games first would give a row of equal pictures, because the entries are
        // the same game.
        var pictures = moments.Select(game => game.Picture(width, height)).ToList();
        // The division rounds up to whole rows: 12 pictures in 3 columns give 14 / 3 = 4 rows, and
        // 9 in 8 columns give 16 / 8 = 2.
        var sheet = new SKBitmap(columns * width, (pictures.Count + columns - 1) / columns * height);
        using var canvas = new SKCanvas(sheet);
        foreach (var (i, picture) in pictures.Index())
        {
            // Fills the rows from left to right. In a film, picture 10 goes to column 2 of row 1,
            // at (540, 480).
            canvas.DrawBitmap(picture, i % columns * width, i / columns * height, SKSamplingOptions.Default);
            picture.Dispose();
        }
        return sheet;
    }

    /// <summary>Draws a very tall window and a very wide one.</summary>
    static SKBitmap Windows(HeadlessGame game)
    {
        const int tall = 270, wide = 1680, height = 720;
        var sheet = new SKBitmap(tall + wide, height);
        using var canvas = new SKCanvas(sheet);
        // Each pair is a left edge and a width. The wide window starts at 270, where the tall one
        // ends, so the two fill the 1950 pixels without a gap.
        foreach (var (left, width) in new[] { (0, tall), (tall, wide) })
        {
            game.Picture(width, height).Dispose(); // the landscape adapts to a new window size in the next frame
            game.Step();
            using var picture = game.Picture(width, height);
            canvas.DrawBitmap(picture, left, 0, SKSamplingOptions.Default);
        }
        return sheet;
    }
}
