using Game.Players;

namespace Msg;

public partial class GetPvpTargetCmd : ICheckedCmd
{
    public EnumResult<Result> Check(PlayerState player) =>
        RollNewTarget ? player.CheckPrice(ObjType.Rice, player.PvpComp.RollCost) : Result.Ok;
}

public partial class StartPvpBattleCmd : ICheckedCmd
{
    public EnumResult<Result> Check(PlayerState player) => player.CharaComp.CheckDeck(DeckId);
}
