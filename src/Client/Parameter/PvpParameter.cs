using Game.Character;
using Game.InGame.Battle;

namespace Game.Parameter;

/// <summary>The duel that is played. It takes the place of a quest.</summary>
public sealed class PvpParameter
{
    int deckId;

    /// <summary>The opponent, and what there is to win and to lose.</summary>
    public GetPvpTargetReply? Target { get; private set; }
    public bool HasParam => Target != null;
    public int PeerTeamPower => Target!.TargetInfo.DefenseTeam.GetPower(Player.Tables.Core);

    /// <summary>Begins a duel with one of the player's decks. What stands against it is told to him.</summary>
    public void Start(GetPvpTargetReply target, int deckId, DialogManager dialogs, Action onEnd)
    {
        var cmd = new StartPvpBattleCmd { TargetZovid = target.TargetInfo.Zovid, DeckId = deckId };
        if (!cmd.Passes(dialogs)) return;
        cmd.Request(dialogs, _ =>
        {
            Start(target, deckId);
            onEnd();
        });
    }

    /// <summary>Holds a duel that the server has begun.</summary>
    public void Start(GetPvpTargetReply target, int deckId)
    {
        ParameterManager.Instance.ResetBattle();
        Target = target;
        this.deckId = deckId;
    }

    public void Reset() => Target = null;

    /// <summary>The battle as it begins. Nobody brings items.</summary>
    public BattleStart GetBattle()
    {
        var team = Player.CharaComp.GetTeam(Player.CharaComp.GetDeck(deckId)!);
        var defenders = Target!.TargetInfo.DefenseTeam;
        return BattleStart.OfDuel(ParameterManager.GetTimeSeed(), team, defenders);
    }
}
