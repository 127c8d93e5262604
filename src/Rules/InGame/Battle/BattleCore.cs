using Game.Master.Core;

namespace Game.InGame.Battle;

/// <summary>
/// A battle. Each action of the player is computed at once, with all its consequences; the screen only shows it. The same start and the same actions
/// always lead to the same end, on every machine.
/// </summary>
public sealed class BattleCore
{
    readonly BattleRandom random;
    readonly BattleRecorder recorder;

    /// <summary>Without a given board, a random one is drawn.</summary>
    public BattleCore(CoreTables tables, BattleStart start, string? initBoard = null)
    {
        Start = start;
        if (initBoard == "") initBoard = null;
        recorder = new(start.Seed, initBoard);
        random = new(start.Seed);
        Board = new(random);
        if (initBoard == null) Board.CreatePieces();
        else Board.CreatePieces(initBoard);
        Combat = new(tables, start, random);
        foreach (var hero in Combat.Heroes.OfType<BattleHero>()) Conditions.HeroCount(hero.Color);
    }

    public BattleStart Start { get; }
    public BattleBoard Board { get; }
    public BattleCombat Combat { get; }
    public Conditions Conditions { get; } = new();
    /// <summary>The latest outcome: one of <see cref="GameSets"/>.</summary>
    public int GameSet { get; private set; }
    /// <summary>Whether an item has asked for a new board that has not been drawn yet.</summary>
    public bool IsShuffleDue { get; private set; }
    /// <summary>Which conditions of a story quest are met so far; none in other battles.</summary>
    public bool[] Stars => Combat.Quest is NormalAreaQuestRecord quest ? [.. quest.Conditions.Select(Conditions.Check)] : [];
    /// <summary>How many random numbers the battle has drawn.</summary>
    public int Samples => random.Samples;

    /// <summary>The record of the battle so far, as JSON, from which it can be replayed.</summary>
    public string Record
    {
        get
        {
            recorder.Save(this);
            return recorder.Record.ToJson();
        }
    }

    /// <summary>Swaps the pieces of two cells. If that makes no line, they go back and the turn is not over.</summary>
    public BattleResult DoSwapPiece(int srcX, int srcY, int dstX, int dstY)
    {
        recorder.RecordSwapPiece(srcX, srcY, dstX, dstY);
        return Do(result =>
        {
            if (Board.GetPiece(srcX, srcY) is not { } src || Board.GetPiece(dstX, dstY) is not { } dst) return;
            (src, dst) = Board.SwapPiece(src, dst);
            if (!Resolve(Board.MatchPieces(null, src, dst), result)) Board.SwapPiece(src, dst);
        });
    }

    /// <summary>Sets off a special piece.</summary>
    public BattleResult TapPiece(int srcX, int srcY)
    {
        recorder.RecordTapPiece(srcX, srcY);
        return Do(result =>
        {
            if (Board.GetPiece(srcX, srcY) is { } piece) Resolve(Board.MatchPieces(piece), result);
        });
    }

    /// <summary>Uses a hero's skill. Like using an item, this does not end the turn.</summary>
    public BattleResult TapHeroSkill(int index)
    {
        recorder.RecordTapHeros(index);
        return Do(result =>
        {
            result.HeroSkillResult = BattleSkill.Run(Combat, Combat.Heroes.ElementAtOrDefault(index));
            if (result.HeroSkillResult != null) Conditions.UseSkill();
            Combat.CheckGameSet(result);
        });
    }

    public BattleResult TapItem(int index, bool useOnEnemy, int targetIndex)
    {
        recorder.RecordTapItem(index, useOnEnemy, targetIndex);
        return Do(result =>
        {
            result.ItemResult = BattleItem.Run(Combat, Combat.ItemInfos.ElementAtOrDefault(index), targetIndex);
            if (result.ItemResult != null) Conditions.UseItem(index);
            Combat.CheckGameSet(result);
        });
    }

    /// <summary>Chooses the enemy that skills and items hit; returns false for a beaten one.</summary>
    public bool TapEnemyTarget(int index)
    {
        recorder.RecordTapMonsters(index);
        bool isChosen = Combat.SelectEnemyTarget(index);
        recorder.Shorten(hadEffect: isChosen);
        return isChosen;
    }

    /// <summary>Revives all heroes after a defeat.</summary>
    public void ContinueGame()
    {
        recorder.RecordContinue();
        Combat.ContinueRefillHp();
        Conditions.Continue();
        GameSet = GameSets.Undecided;
    }

    /// <summary>Draws a new board.</summary>
    public void Shuffle()
    {
        recorder.RecordShuffle();
        Board.CreatePieces();
        IsShuffleDue = false;
    }

    /// <summary>Repeats one recorded input. Returns null for inputs without a result to show.</summary>
    public BattleResult? Play(BattleInput input)
    {
        switch (input)
        {
            case { BoardInput: { IsValid: true, IsTap: true } tap }: return TapPiece(tap.SrcX, tap.SrcY);
            case { BoardInput: { IsValid: true } swap }: return DoSwapPiece(swap.SrcX, swap.SrcY, swap.DstX, swap.DstY);
            case { TapHeros: { IsValid: true } hero }: return TapHeroSkill(hero.Index);
            case { TapItems: { IsValid: true } item }: return TapItem(item.Index, item.UseOnEnemy, item.TargetIndex);
            case { TapMonsters: { IsValid: true } enemy }: TapEnemyTarget(enemy.Index); break;
            case { IsContinue: true }: ContinueGame(); break;
            case { IsShuffle: true }: Shuffle(); break;
        }
        return null;
    }

    BattleResult Do(Action<BattleResult> action)
    {
        var result = new BattleResult();
        var enemies = Combat.Enemies;
        var standing = Combat.GetAll(isHero: true);
        int samples = Samples;
        action(result);
        bool isIdle = result is { MatchAndBoard.Count: 0, HeroSkillResult: null, ItemResult: null, IsWaveSet: false };
        recorder.Shorten(hadEffect: !isIdle || result.GameSet != GameSet || Samples != samples);
        foreach (var hero in standing)
            if (hero.IsKilled) Conditions.HeroDeath();
        if (IsBossKilledWithSkill(result, enemies)) Conditions.KillBossWithSkill();
        GameSet = result.GameSet;
        IsShuffleDue = result.ItemResult is { IsShuffle: true };
        return result;
    }

    /// <param name="enemies">The enemies at the time of the action; the next wave may have come since.</param>
    static bool IsBossKilledWithSkill(BattleResult result, IReadOnlyList<BattleChara?> enemies)
    {
        BattleEffectResult?[] uses = [result.HeroSkillResult, result.ItemResult, .. result.EnemiesSkillResults];
        return enemies.OfType<BattleEnemyQuest>().Any(enemy =>
            enemy is { IsBoss: true, IsKilled: true } && uses.Any(use => use?.EnemyResults[enemy.Index]?.HpChange < 0));
    }

    /// <summary>Erases and refills until nothing matches any more; then it is the enemies' turn. False when there was nothing to erase.</summary>
    bool Resolve(MatchingResult matched, BattleResult result)
    {
        if (matched.IsEmpty) return false;
        Conditions.BeginCountMaxErasedBlocks();
        Conditions.BeginCountMaxCombo();
        for (; !matched.IsEmpty; matched = Board.MatchPieces())
        {
            var board = Board.EraseAndRespawn(matched);
            var erased = matched.GetAllErased();
            Conditions.AddErasedBlocksCount(erased);
            var attacks = Combat.CalculatePieceAttack(erased, combo: Conditions.ComboCountUp());
            result.MatchAndBoard.Add(new(matched, board, attacks));
        }
        Combat.OnMatchPuzzlePhaseEnd(result);
        Combat.CheckGameSet(result);
        return true;
    }
}
