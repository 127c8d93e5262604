using Game.Character;
using Game.InGame.Battle;
using Google.Protobuf;

namespace Game.Parameter;

/// <summary>The duel that is being played. Starting it clears the quest.</summary>
public sealed class PvpParameter
{
    int deckId;

    /// <summary>The opponent, and what can be won and lost.</summary>
    public GetPvpTargetReply? Target { get; private set; }
    public bool HasParam => Target != null;
    public int PeerTeamPower => Target!.TargetInfo.DefenseTeam.GetPower(Player.Tables.Core);

    /// <summary>Starts a duel with one of the player's teams. If it cannot start, shows the reason.</summary>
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

    /// <summary>Stores a duel that the server has started.</summary>
    public void Start(GetPvpTargetReply target, int deckId)
    {
        ParameterManager.Instance.ResetBattle();
        Target = target;
        this.deckId = deckId;
    }

    /// <summary>Adds what this duel needs to go on after the game has ended in the middle of it.</summary>
    public SavedBattle Save(SavedBattle battle) => battle with { DeckId = deckId, Target = Target!.ToByteArray() };

    /// <summary>Stores the duel of a battle that goes on.</summary>
    public void Restore(SavedBattle battle) => Start(GetPvpTargetReply.Parser.ParseFrom(battle.Target), battle.DeckId);

    public void Reset() => Target = null;

    /// <summary>Returns the start of the battle. There are no items in a duel.</summary>
    public BattleStart GetBattle()
    {
        var team = Player.CharaComp.GetTeam(Player.CharaComp.GetDeck(deckId)!);
        var defenders = Target!.TargetInfo.DefenseTeam;
        return BattleStart.OfDuel(ParameterManager.GetTimeSeed(), team, defenders);
    }
}
