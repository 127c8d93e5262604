using Game.Players;
using Msg;

namespace Game.Server;

/// <summary>Name, icon and decks.</summary>
sealed class ProfileRequests : IFeature
{
    public static void Register(Requests requests, World world)
    {
        requests.On<ChangeNameCmd, ChangeNameReply>(ChangeName);
        requests.On<SetIconCmd, SetIconReply>(SetIcon);
        requests.On<SetDeckCmd, SetDeckReply>(SetDeck);
        requests.On<ExtendDeckCmd, ExtendDeckReply>(ExtendDeck);
    }

    public static ChangeNameReply ChangeName(ChangeNameCmd cmd, PlayerState player)
    {
        if (!ServerTexts.BannedWords.NameFilterPass(cmd.Name, out _)) throw new Refusal(Result.InvalidRequest);
        player.Pay(ObjType.FreeGem, ChangeNameCmd.GetPrice(player));
        if (player.BaseComp.IsTutorialFinished) player.BaseComp.SetFlag(PlayerFlagsType.IsFreeChangeNameUsed);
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
}
