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

public partial class EndPvpBattleCmd : ICheckedCmd
{
    /// <summary>Only the server can judge a duel, by playing it again.</summary>
    public EnumResult<Result> Check(PlayerState player) => Result.Ok;
}

public partial class GetPvpRanksDataCmd : ICheckedCmd
{
    /// <summary>Every player may see the ranking.</summary>
    public EnumResult<Result> Check(PlayerState player) => Result.Ok;
}
