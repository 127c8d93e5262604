/*
 * Stages battles in chosen states and turns them into stills and film strips. Helpers such as
 * Quest, Duel and Troubles wrap a HeadlessGame in a StagedBattle, whose chained calls set up the
 * board, heroes and enemies, act as the player and wait for a state of the playback. Still then
 * stops the game's time, so that the caller can take its pictures, while Film goes on to Record,
 * which takes pictures and steps the game in turn. The entries keep no state between them, so each
 * needs a fresh game.
 */
using Game.Battle.Playback;
using Game.InGame.Battle;
using SkiaSharp;
using Tavix.Engine;
using static Game.Gallery.StagedBattle;

namespace Game.Gallery;

/// <summary>The states of a battle: stills for all languages, and film strips of what moves.</summary>
public static class BattleSheets
{
    /// <summary>
    /// A strip is 8 * 270 = 2160 pixels wide, and each eight frames add a row of 480.
    /// </summary>
    const int FilmColumns = 8, FilmWidth = 270, FilmHeight = 480;
    const int Firecracker = 4, Honey = 1, Bell = 7, Clover = 8;
    const int AttackUp = 101, DefenceUp = 201, DefenceDown = 251, Poison = 651, Regrowth = 701, Untouchable = 901, Stun = 1251, Mirror = 1601;

    /// <summary>
    /// A still is opened anew for each language, so an entry must lead there from a fresh game by
    /// itself. The order of waits matters: battle-combo waits for SortAndRespawn first, so that the
    /// Erased it stops at is one that follows a respawn.
    /// </summary>
    public static readonly (string Name, Action<HeadlessGame> Open)[] Stills =
    [
        Still("battle-first-board", game => Quest(game, 101, level: 1).Wait(2.6)),
        Still("battle-three-large", game => Quest(game, 705).Lay(CalmBoard).Press("Enemy0").Tap(new(3, 2)).Wait(1)),
        Still("battle-four", game => Quest(game, 702).Wait(1)),
        Still("battle-boss", game => Quest(game, 710, level: 50).SkipWaves(2).Wait(2)),
        Still("battle-duel", game => Duel(game).Wait(1)),
        Still("battle-wave", game => LastBlow(game).WaitFor(PlaybackState.Wave).Wait(.6)),
        Still("battle-blows", game => Duel(game).Explode().WaitFor(PlaybackState.PieceAttack).Wait(.65)),
        Still("battle-combo", game => Duel(game).Explode().WaitFor(PlaybackState.SortAndRespawn).WaitFor(PlaybackState.Erased).Wait(.25)),
        Still("battle-troubles", game => Troubles(game).Press("Item3").Press("Hero0").WaitForIdle().Wait(.4)),
        Still("battle-item", game => Quest(game, 203).Press("Item0").Wait(.5)),
        Still("battle-skill", game => Skill(game, 1).Wait(1.25)),
        Still("battle-enemy-skill", game => EnemyTurn(game).WaitFor(PlaybackState.EnemySkill).Wait(.8)),
    ];

    /// <summary>
    /// The interval and the number of frames decide how much is seen: 24 frames at .08 span 23 *
    /// .08 = 1.84 seconds from first to last. Give frames in multiples of FilmColumns.
    /// </summary>
    public static readonly (string Name, Func<HeadlessGame, SKBitmap> Draw)[] Films =
    [
        Film("battle-film-swap", .08, game => Quest(game, 203).Lay(CalmBoard).Swap(new(2, 3), new(2, 4))),
        Film("battle-film-failed-swap", .05, game => Quest(game, 203).Lay(CalmBoard).Swap(new(3, 2), new(4, 2)), frames: 8),
        Film("battle-film-four", .1, game => Quest(game, 203).Lay(CalmBoard).Swap(new(4, 1), new(4, 0))),
        Film("battle-film-bomb", .08, game => Quest(game, 203).Lay(CalmBoard).Tap(new(5, 3))),
        Film("battle-film-blast", .06, game => Quest(game, 203).Lay(CalmBoard).Tap(new(1, 1))),
        Film("battle-film-cascade", .14, game => Duel(game).Explode()),
        Film("battle-film-skill", .15, game => Skill(game, 0)),
        Film("battle-film-item", .1, game => Quest(game, 203).Press("Item1").Press("Enemy0"), frames: 16),
        Film("battle-film-shuffle", .1, game => Quest(game, 203).Press("Item2").Press("Hero0"), frames: 16),
        Film("battle-film-enemy-turn", .12, game => EnemyTurn(game).WaitFor(PlaybackState.EnemyAttack)),
        Film("battle-film-buffs", .1, game => Troubles(game).Lay(CalmBoard).Swap(new(2, 3), new(2, 4)).WaitFor(PlaybackState.Buff), frames: 16),
        Film("battle-film-wave", .12, game => LastBlow(game).WaitFor(PlaybackState.PieceAttack).Wait(.3), frames: 32),
    ];

    /// <summary>
    /// Replaces the items of the sample quest, one of whose places is null, by four real ones. The
    /// level is 3 here unless given, not 1 as in SampleBattle.
    /// </summary>
    static StagedBattle Quest(HeadlessGame game, int quest, int level = 3) =>
        new StagedBattle(game, SampleBattle.Quest(quest, level) with { Items = [Item(Honey), Item(Firecracker), Item(Bell), Item(Clover)] }).Wait(1);

    static BattleRuntimeItemData Item(int id) => new() { MasterId = id, Count = 10 };

    static StagedBattle Duel(HeadlessGame game) => new StagedBattle(game, SampleBattle.Duel(level: 30)).Wait(1);

    static StagedBattle Skill(HeadlessGame game, int hero)
    {
        // Kept in a variable because the hero has to be looked up in the same battle that is then
        // changed. The mana is filled before the press, since the button uses the skill only when
        // it is ready.
        var stage = Quest(game, 203);
        return stage.FillMana(stage.Hero(hero)).Wait(.5).Press($"Hero{hero}");
    }

    /// <summary>
    /// The enemies are weakened before the explosion, so that its blows can end the wave;
    /// battle-wave waits for just that.
    /// </summary>
    static StagedBattle LastBlow(HeadlessGame game) => Quest(game, 207).WeakenEnemies().Explode();

    /// <summary>One enemy strikes, and the next uses its skill.</summary>
    static StagedBattle EnemyTurn(HeadlessGame game)
    {
        var stage = Quest(game, 705, level: 40);
        // The first enemy's turn is due after the player's next move, the second has the mana for
        // its skill, and a count of 3 keeps the third out of it. The quest must therefore have at
        // least three enemies.
        stage.SetTurn(stage.Enemy(0), 1).FillMana(stage.Enemy(1)).SetTurn(stage.Enemy(2), 3);
        return stage.Lay(CalmBoard).Swap(new(2, 3), new(2, 4));
    }

    /// <summary>Heroes that are ready, weak and beaten, and lasting effects on both sides.</summary>
    static StagedBattle Troubles(HeadlessGame game)
    {
        // The later lines address heroes 0 to 3 and enemies 0 and 1, so another quest here needs
        // at least two enemies. The fifth hero stays as he was, for comparison.
        var stage = Quest(game, 402, level: 20);
        stage.FillMana(stage.Hero(0)).Give(stage.Hero(0), AttackUp);
        stage.Give(stage.Hero(1), AttackUp, DefenceUp, Regrowth, Untouchable);
        stage.SetHp(stage.Hero(2), 300).Give(stage.Hero(2), DefenceDown, Poison);
        // No hit points means beaten, so this hero gets no effects.
        stage.SetHp(stage.Hero(3), 0);
        stage.FillMana(stage.Enemy(0)).Give(stage.Enemy(0), Stun, DefenceDown);
        return stage.Give(stage.Enemy(1), Mirror).SetTurn(stage.Enemy(1), 1);
    }

    /// <summary>Time stands still once the state is reached.</summary>
    static (string, Action<HeadlessGame>) Still(string name, Func<HeadlessGame, StagedBattle> stage) => (name, game => stage(game).Game.Host.TimeScale = 0);

    /// <param name="interval">Seconds from one frame to the next.</param>
    static (string, Func<HeadlessGame, SKBitmap>) Film(string name, double interval, Func<HeadlessGame, StagedBattle> stage, int frames = 24) =>
        (name, game => Record(stage(game).Game, interval, frames));

    /// <summary>
    /// The caller has to dispose of the strip. The game moves on by frames * interval in all.
    /// </summary>
    static SKBitmap Record(HeadlessGame game, double interval, int frames)
    {
        // Whole division: 20 frames would give two rows, and the last four would be drawn below
        // the bitmap and lost.
        var film = new SKBitmap(FilmColumns * FilmWidth, frames / FilmColumns * FilmHeight);
        using var canvas = new SKCanvas(film);
        for (int i = 0; i < frames; i++)
        {
            // The picture is taken before the step, so the first frame shows the battle just as
            // the stage left it.
            using var frame = game.Picture(FilmWidth, FilmHeight);
            // Fills row by row: frame 10 goes to column 2 of row 1, at 540, 480.
            canvas.DrawBitmap(frame, i % FilmColumns * FilmWidth, i / FilmColumns * FilmHeight, SKSamplingOptions.Default);
            game.Step(interval);
        }
        return film;
    }
}
