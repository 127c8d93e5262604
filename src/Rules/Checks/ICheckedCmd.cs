using Game.Players;

namespace Msg;

/// <summary>A request that knows beforehand how the server will decide. The client asks it before it sends, the server before it acts.</summary>
public interface ICheckedCmd : ICmd
{
    EnumResult<Result> Check(PlayerState player);
}
