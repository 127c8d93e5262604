using Game.Players;

namespace Msg;

/// <summary>
/// A request that can be checked against the player's state. The client checks it before sending it, the server before carrying it out.
/// </summary>
public interface ICheckedCmd : ICmd
{
    EnumResult<Result> Check(PlayerState player);
}
