/*
 * Handles the requests that change a player's name and icon; each writes to the player's base
 * record and returns an empty reply.
 */
using Game.Players;
using Msg;

namespace Game.Server;

/// <summary>Name and icon.</summary>
sealed class ProfileRequests : IFeature
{
    public static void Register(Requests requests, World world)
    {
        requests.On<ChangeNameCmd, ChangeNameReply>(ChangeName);
        requests.On<SetIconCmd, SetIconReply>(SetIcon);
    }

    public static ChangeNameReply ChangeName(ChangeNameCmd cmd, PlayerState player)
    {
        // The name is checked before anything is paid or changed.
        if (!ServerTexts.BannedWords.NameFilterPass(cmd.Name, out _)) throw new Refusal(Result.InvalidRequest);
        player.Pay(ObjType.FreeGem, ChangeNameCmd.GetPrice(player));
        // A rename during the tutorial leaves the flag unset.
        if (player.BaseComp.IsTutorialFinished) player.BaseComp.SetFlag(PlayerFlagsType.IsFreeChangeNameUsed);
        player.BaseComp.Name = cmd.Name;
        return new();
    }

    public static SetIconReply SetIcon(SetIconCmd cmd, PlayerState player)
    {
        player.BaseComp.Icon = cmd.CharaMasterId;
        return new();
    }
}
