/*
 * Plays the board's side of a cascade, one state at a time. Special sets off the special pieces,
 * Erased bursts the matched ones, RespawnSpawned adds the pieces earned by long lines, and
 * SortAndRespawn closes the gaps before EndPlayback. These states only peek at the first entry of
 * owner.Steps, so that they all work on the same step until EndPlayback removes it. Shuffle stands
 * apart from the cascade: it replaces a stuck board and returns to BeginPlayback. Each state must
 * reach its ChangeState call through the callbacks it hands out, or the battle stops there.
 */
using Game.InGame.Battle;
using Tavix;
using Tavix.Engine;
using Tavix.StateMachine;
using VoiceType = Game.Master.Core.CharacterTableRecord.VoiceType;

namespace Game.Battle.Playback;

/// <summary>Special pieces go off, level by level: each sets off the next.</summary>
public sealed class Special : IState<CoreGameController>
{
    const double TrailTime = .2, BombTime = .5;

    public override void Begin(CoreGameController owner)
    {
        // Groups the triggers by level, lowest first, so that a piece set off by another explodes
        // after it. Triggers of the same level go off together.
        var levels = owner.Steps.Peek().Matched.SpecialErased.GroupBy(special => special.Level).OrderBy(level => level.Key);
        Async.Waterflow(() => owner.Playback.ChangeState(PlaybackState.Erased), [.. levels.Select(level => (Action<Action>)(end => Explode(owner, [.. level], end)))]);
    }

    /// <summary>
    /// Starts the explosions of one level and calls end once both the blast shots and the bomb have
    /// reported back, so the next level waits for the slower of the two.
    /// </summary>
    static void Explode(CoreGameController owner, SpecialErasedPiece[] all, Action end)
    {
        foreach (var (_, trigger, _) in all) owner.VfxBehaviorManager.Play(VfxKey.Explosion(trigger.Type, trigger.Color), PlaceOf(owner, trigger));
        Async.Parallel(end, done => Blast(owner, all.Where(special => special.Trigger.Type == PieceType.Blast), done),
            done => Bomb(owner, all.Any(special => special.Trigger.Type == PieceType.Bomb), done));
    }

    static void Blast(CoreGameController owner, IEnumerable<SpecialErasedPiece> blasts, Action end)
    {
        // Makes one shot for each piece a blast hits: two blasts with four pieces each give eight
        // shots. The sound below still plays once.
        var shots = blasts.SelectMany(blast => blast.Pieces, (blast, piece) => (blast.Trigger, Piece: piece)).ToArray();
        if (shots.Length > 0) owner.PlaySE("block_piece_a");
        Async.Parallel(end, [.. shots.Select(shot => (Action<Action>)(arrived =>
            owner.VfxBehaviorManager.Shoot(VfxKey.BlastTrail(shot.Trigger.Color), PlaceOf(owner, shot.Trigger), PlaceOf(owner, shot.Piece), TrailTime, arrived)))]);
    }

    /// <summary>A bomb takes its time whatever the speed of the battle.</summary>
    static void Bomb(CoreGameController owner, bool isThere, Action end)
    {
        // Parallel waits for this branch as well, so end must be called even when the level has no
        // bomb.
        if (!isThere)
        {
            end();
            return;
        }
        owner.PlaySE("block_piece_b");
        owner.Board.Node.DoShake(9, .35).InRealTime();
        // The interval ends the bomb, not the shake, which takes .35 of these .5 seconds and so is
        // over by then.
        owner.Node.DoSequence().Interval(BombTime).Call(end).InRealTime();
    }

    static System.Numerics.Vector2 PlaceOf(CoreGameController owner, BattlePiece piece) => owner.Board.GetCellCenterWorld(BoardView.CellOf(piece));
}

/// <summary>All matched pieces burst.</summary>
public sealed class Erased : IState<CoreGameController>
{
    const double EraseTime = .3;

    /// <summary>
    /// Chosen at combo 3 and used again at 5 and 7, so the same state object has to serve the whole
    /// cascade. While it is null, nobody cheers.
    /// </summary>
    DisplayHero? speaker;

    public override void Begin(CoreGameController owner)
    {
        var step = owner.Steps.Peek();
        // The current step is still in the queue, hence the + 1: with three steps in the result
        // and two left in the queue, this is combo 2.
        int combo = owner.CurrentBattleResult.MatchAndBoard.Count - owner.Steps.Count + 1;
        Speak(owner, combo);
        // The cast keeps the division from being done in whole numbers. Combo 1 always gives 1; a
        // coefficient of a tenth of Magnificiant gives 1.2 at combo 3.
        float ratio = owner.ComboCoefficient / (float)BattleUtility.Magnificiant * (combo - 1) + 1;
        // Without a bonus the longest line picks the sound, held between 3 and 5, so a line of six
        // sounds like one of five. The count is checked first because Max throws on an empty list,
        // as when only special pieces erased something.
        if (ratio > 1) owner.ShowCombo(combo, ratio);
        else if (step.Matched.MatchingErased.Count > 0) owner.PlaySE($"block_piece_{Math.Clamp(step.Matched.MatchingErased.Max(line => line.Count), 3, 5)}match");

        var erased = step.Matched.GetAllErased();
        var done = Async.Passive(() => owner.Playback.ChangeState(PlaybackState.PieceAttack), erased.Count);
        foreach (var piece in erased)
        {
            // The cell is freed before the animation starts, while the view lives on until its
            // burst ends. The piece must be on the board, since view is used below without a null
            // check.
            owner.Board.Piecies.Remove(BoardView.CellOf(piece), out var view);
            owner.VfxBehaviorManager.Play(VfxKey.Match(view!.Color), view.Node.CanvasPosition);
            view.DoErase(() =>
            {
                view.Node.Destroy();
                done();
            }, EraseTime);
        }
    }

    /// <summary>Long combos make a hero cheer, always the same one.</summary>
    void Speak(CoreGameController owner, int combo)
    {
        if (combo == 3) speaker = owner.RandomHero(aliveOnly: true);
        if (combo is 3 or 5 or 7) speaker?.Speak(combo switch { 3 => VoiceType.Attack1, 5 => VoiceType.Attack2, _ => VoiceType.Attack3 });
    }
}

/// <summary>Long lines leave a special piece behind.</summary>
public sealed class RespawnSpawned : IState<CoreGameController>
{
    public override void Begin(CoreGameController owner)
    {
        var spawned = owner.Steps.Peek().Matched.MatchingErased.SelectMany(line => line).Where(entry => entry.SpawnedPiece != PieceType.Normal).ToArray();
        if (spawned.Length > 0) owner.PlaySE("block_superpiece_appear");
        // The pieces are created while this list is being built; only their Attention animations
        // are left for Parallel to run and wait for.
        Async.Parallel(() => owner.Playback.ChangeState(PlaybackState.SortAndRespawn),
            [.. spawned.Select(entry => (Action<Action>)owner.Board.CreatePiece(entry.Piece with { Type = entry.SpawnedPiece }).Attention)]);
    }
}

/// <summary>The pieces that are left move up, and new ones follow from below.</summary>
public sealed class SortAndRespawn : IState<CoreGameController>
{
    const double MoveTime = .2;

    public override void Begin(CoreGameController owner)
    {
        var board = owner.Board;
        List<Action<Action>> moves = [];
        for (int x = 0; x < BattleUtility.Width; x++)
        {
            // The highest free row of the column. Scanning from the highest y down means that a
            // target cell is empty by the time a piece is moved there. If only row Height - 2 is
            // empty, the piece in the last row stays and those with a lower y each move one row up
            // in y.
            int free = BattleUtility.Height - 1;
            for (int y = free; y >= 0; y--)
            {
                if (!board.Piecies.TryGetValue(new(x, y), out var view)) continue;
                var to = new Cell(x, free--);
                if (to.Y == y) continue;
                board.Piecies[to] = view;
                board.Piecies.Remove(new(x, y));
                moves.Add(done => view.DOMove(BoardView.PlaceOf(to), done, MoveTime));
            }
        }
        int[] entered = new int[BattleUtility.Width];
        // Looks for cells without a view, so it has to run after the pieces that are left have
        // been moved.
        foreach (var piece in owner.Steps.Peek().NewBoard.Where(piece => !board.Piecies.ContainsKey(BoardView.CellOf(piece))).OrderByDescending(piece => piece.PosY).ToArray())
        {
            // New pieces queue up outside the board, the one with the highest y first. If rows 1
            // and 0 of a column are empty, their pieces start at -1 and -2, so both travel two
            // rows and keep their distance.
            var from = BoardView.PlaceOf(new(piece.PosX, -++entered[piece.PosX]));
            var view = board.CreatePiece(piece);
            view.Node.Position = from;
            moves.Add(done => view.DOMove(from, BoardView.PlaceOf(BoardView.CellOf(piece)), done, MoveTime));
        }
        Async.Parallel(() => owner.Playback.ChangeState(PlaybackState.EndPlayback), [.. moves]);
    }
}

/// <summary>A board without a move gives way to a new one.</summary>
public sealed class Shuffle : IState<CoreGameController>
{
    const double Time = .3;

    public override void Begin(CoreGameController owner)
    {
        // Copies the views before the board is cleared, as they are still needed for the
        // animation.
        DisplayPiece[] old = [.. owner.Board.Piecies.Values];
        owner.Board.Piecies.Clear();
        Async.Parallel(() => Lay(owner), [.. old.Select(view => (Action<Action>)(done => view.DoErase(() =>
        {
            view.Node.Destroy();
            done();
        }, Time)))]);
    }

    /// <summary>
    /// Runs once the old pieces are gone. The battle core must shuffle first, because the new views
    /// are made from its board.
    /// </summary>
    static void Lay(CoreGameController owner)
    {
        owner.BattleCore.Shuffle();
        Async.Parallel(() => owner.Playback.ChangeState(PlaybackState.BeginPlayback),
            [.. owner.BattleCore.Board.Pieces.Select(piece => (Action<Action>)(done => owner.Board.CreatePiece(piece).DoAppearance(done, Time)))]);
    }
}
