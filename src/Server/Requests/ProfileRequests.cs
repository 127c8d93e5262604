using Game.Players;
using Msg;

namespace Game.Server;

/// <summary>Name, icon, decks and the steps of the tutorial.</summary>
sealed class ProfileRequests : IFeature
{
    public static void Register(Requests requests, World world)
    {
        requests.On<ChangeNameCmd, ChangeNameReply>(ChangeName);
        requests.On<SetIconCmd, SetIconReply>(SetIcon);
        requests.On<SetDeckCmd, SetDeckReply>(SetDeck);
        requests.On<ExtendDeckCmd, ExtendDeckReply>(ExtendDeck);
        requests.On<UpdateTutorialIdCmd, UpdateTutorialIdReply>(UpdateTutorialId);
        requests.On<FinishTutorialCmd, FinishTutorialReply>(FinishTutorial);
    }

    public static ChangeNameReply ChangeName(ChangeNameCmd cmd, PlayerState player)
    {
        player.Pay(ObjType.FreeGem, ChangeNameCmd.GetPrice(player));
        player.BaseComp.SetFlag(PlayerFlagsType.IsFreeChangeNameUsed);
        player.BaseComp.Name = cmd.Name;
        return new();
    }

    public static SetIconReply SetIcon(SetIconCmd cmd, PlayerState player)
    {
        player.BaseComp.Icon = cmd.CharaMasterId;
        return new();
    }

    public static SetDeckReply SetDeck(SetDeckCmd cmd, PlayerState player)
    {
        foreach (var deck in cmd.UpdateDeckList) player.CharaComp.DeckList.Put(deck);
        if (cmd.DefenseDeckId != 0) player.BaseComp.DefenseDeckId = cmd.DefenseDeckId;
        if (cmd.QuestDeckId != 0) player.BaseComp.QuestDeckId = cmd.QuestDeckId;
        if (cmd.PvpDeckId != 0) player.BaseComp.PvpDeckId = cmd.PvpDeckId;
        return new();
    }

    public static ExtendDeckReply ExtendDeck(ExtendDeckCmd cmd, PlayerState player)
    {
        player.Pay(ObjType.FreeGem, player.CharaComp.GetDeckPrice(cmd.Num));
        for (int i = 0; i < cmd.Num; i++)
        {
            player.BaseComp.ExtendDeckNum++;
            player.CharaComp.DeckList.Put(new() { Id = player.CharaComp.MaxDeckId });
        }
        return new();
    }

    public static UpdateTutorialIdReply UpdateTutorialId(UpdateTutorialIdCmd cmd, PlayerState player)
    {
        player.BaseComp.TutorialId = cmd.TutorialId;
        return new();
    }

    public static FinishTutorialReply FinishTutorial(FinishTutorialCmd cmd, PlayerState player)
    {
        player.BaseComp.SetFlag(PlayerFlagsType.IsTutorialFinished);
        return new();
    }

    /// <summary>Some requests tell in which step of the tutorial they were made. One that has been done is the player's progress.</summary>
    public static void NoteTutorialStep(ICmd cmd, PlayerState player)
    {
        int step = GetTutorialStep(cmd);
        if (step != 0) player.BaseComp.TutorialId = step;
    }

    static int GetTutorialStep(ICmd cmd) => cmd switch
    {
        ChangeNameCmd c => c.TutorialId,
        UpgradeBuildingCmd c => c.TutorialId,
        CollectResourceCmd c => c.TutorialId,
        RemoveBuildingCmd c => c.TutorialId,
        EndQuestBattleCmd c => c.TutorialId,
        LevelUpCharaCmd c => c.TutorialId,
        RequestTutorialGachaCmd c => c.TutorialId,
        _ => 0,
    };
}
