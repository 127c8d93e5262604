using Game.InGame.Battle;
using Game.Net;
using Game.Players;
using Msg;
using Tavix.Dialog;

namespace Game.Parameter;

/// <summary>The duel that is played. It takes the place of a quest.</summary>
public sealed class PvpParameter
{
    int deckId;

    /// <summary>The opponent, and what there is to win and to lose.</summary>
    public GetPvpTargetReply? Target { get; private set; }
    public bool HasParam => Target != null;
    public int PeerTeamPower => Target!.TargetInfo.DefenseTeam.GetPower(Player.Tables.Core);

    static PlayerState Player => PlayerManager.Instance.State;

    /// <summary>Begins a duel with one of the player's decks. What stands against it is told to him.</summary>
    public void Start(GetPvpTargetReply target, int deckId, DialogManager dialogs, System.Action onEnd) =>
        new StartPvpBattleCmd { TargetZovid = target.TargetInfo.Zovid, DeckId = deckId }.Request(dialogs, _ =>
        {
            Start(target, deckId);
            onEnd();
        });

    public void Start(GetPvpTargetReply target, int deckId)
    {
        ParameterManager.Instance.QuestParameter.Reset();
        (Target, this.deckId) = (target, deckId);
    }

    public void Reset() => Target = null;

    /// <summary>The battle as it begins. Nobody brings items.</summary>
    public BattleStart GetBattle() => new(Random.Shared.Next(), CombatType.PvP, 0,
        Player.Chara.GetTeam(Player.Chara.GetDeck(deckId)!).GetBattleHeroes(), [], Target!.TargetInfo.DefenseTeam.GetBattleHeroes());
}
