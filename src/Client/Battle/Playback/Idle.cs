using Game.Battle.Views;
using Game.InGame.Battle;
using Tavix;
using Tavix.Engine;
using Tavix.StateMachine;
using VoiceType = Game.Master.Core.CharacterTableRecord.VoiceType;

namespace Game.Battle.Playback;

/// <summary>The player's turn. The automatic mode acts for him; if he does nothing, a move is shown to him.</summary>
public sealed class Idle : IState<CoreGameController>
{
    const float AutoWaitTime = .5f, DurationForViability = 3;

    (Cell First, Cell Second)? viability;
    float currentTime;

    public override void Begin(CoreGameController owner)
    {
        owner.BlockInput = false;
        currentTime = 0;
        viability = owner.Board.CheckViability();
        foreach (DisplayChara view in (IEnumerable<DisplayChara>)[.. owner.EnemyDict.Values, .. owner.HeroDict.Values])
        {
            view.Report();
            view.Check();
        }
        owner.SetPiecesAtkUp(show: false);
        owner.ShowTargets();
    }

    public override void Update(CoreGameController owner, float deltaTime)
    {
        currentTime += deltaTime;
        if (owner.BlockInput) return; // a swap is on its way
        if (owner.IsAuto)
        {
            if (currentTime <= AutoWaitTime) return;
            currentTime = 0;
            Act(owner);
        }
        else if (currentTime > DurationForViability && viability is var (first, second))
        {
            currentTime = 0;
            owner.Board.Piecies[first].Attention();
            owner.Board.Piecies[second].Attention();
        }
    }

    void Act(CoreGameController owner)
    {
        foreach (var hero in owner.HeroDict.Values)
            if (owner.Combat.CanUseSkill(hero.Chara) && owner.TapHero(hero.Chara.Index)) return;
        foreach (var piece in owner.BattleCore.Board.Pieces)
            if (piece.IsSpecial && owner.TapPiece(BoardView.CellOf(piece))) return;
        if (viability is var (first, second)) owner.SwapPiece(first, second);
        else throw new InvalidOperationException("The board has no move, and was not shuffled.");
    }

    public override void End(CoreGameController owner) => owner.BlockInput = true;
}
