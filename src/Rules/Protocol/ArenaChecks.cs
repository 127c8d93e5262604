/*
 * Judges arena requests by the player's state: only rolling a new target costs rice, and a battle
 * needs a valid deck.
 */
using Game.Players;

namespace Msg;

public partial class GetPvpTargetCmd : ICheckedCmd
{
    public EnumResult<Result> Check(PlayerState player) =>
        RollNewTarget ? player.CheckPrice(ObjType.Rice, player.Pvp.RollCost) : Result.Ok;
}

public partial class StartPvpBattleCmd : ICheckedCmd
{
    public EnumResult<Result> Check(PlayerState player) => player.Chara.CheckDeck(DeckId);
}
