namespace Msg;

public sealed partial class OtherPlayerInfo
{
    /// <summary>The numbers of living players fit into 32 bits.</summary>
    public bool IsSimulated => Zovid > int.MaxValue;
}
