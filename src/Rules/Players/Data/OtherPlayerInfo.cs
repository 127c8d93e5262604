namespace Msg;

public sealed partial class OtherPlayerInfo
{
    /// <summary>Whether this is a player simulated by the server. The ids of real players are smaller.</summary>
    public bool IsSimulated => Zovid > int.MaxValue;
}
