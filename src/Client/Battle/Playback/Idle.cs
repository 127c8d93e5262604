using Game.Battle.Views;
using Game.InGame.Battle;
using Tavix.StateMachine;

namespace Game.Battle.Playback;

/// <summary>The player's turn. In automatic mode a move is played; otherwise a player who does nothing gets a hint.</summary>
public sealed class Idle : IState<CoreGameController>
{
    const float AutoWaitTime = .5f, DurationForViability = 3;

    (Cell First, Cell Second)? viability;
    /// <summary>Seconds since the turn began, or since the last hint.</summary>
    float currentTime;

    public override void Begin(CoreGameController owner)
    {
        owner.BlockInput = false;
        currentTime = 0;
        viability = owner.Board.CheckViability();
        foreach (var view in owner.Fighters)
        {
            view.Report();
            view.Check();
        }
        owner.RemoveBeatenEnemies();
        owner.SetPiecesAtkUp(show: false);
        owner.ShowTargets();
    }

    public override void Update(CoreGameController owner, float deltaTime)
    {
        currentTime += deltaTime;
        if (owner.BlockInput) return; // a swap is still being shown
        if (currentTime <= (owner.IsAuto ? AutoWaitTime : DurationForViability)) return;
        currentTime = 0;
        if (owner.IsAuto) Act(owner);
        else if (viability is var (first, second)) owner.Board.ShowHint(first, second);
    }

    public override void End(CoreGameController owner)
    {
        owner.BlockInput = true;
        owner.Board.HideHint();
    }

    static void Act(CoreGameController owner)
    {
        if (TryHeroSkill(owner) || TrySpecialPiece(owner) || TrySwapPiece(owner)) return;
        throw new InvalidOperationException("候補がありません"); // A board without a possible move should have been replaced before.
    }

    static bool TryHeroSkill(CoreGameController owner) =>
        BattleBot.TryHeroSkill(owner.BattleCore) is { TapHeros: var hero } && owner.TapHero(hero.Index);

    static bool TrySpecialPiece(CoreGameController owner) =>
        BattleBot.TrySpecialPiece(owner.BattleCore) is { BoardInput: var tap } && owner.TapPiece(new(tap.SrcX, tap.SrcY));

    /// <summary>Plays the move that a hint would show.</summary>
    static bool TrySwapPiece(CoreGameController owner)
    {
        if (BattleBot.TrySwapPiece(owner.Board.ShownPieces) is not { BoardInput: var swap }) return false;
        owner.SwapPiece(new(swap.SrcX, swap.SrcY), new(swap.DstX, swap.DstY));
        return true;
    }
}
