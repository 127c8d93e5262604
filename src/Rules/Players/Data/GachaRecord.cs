namespace Msg;

public sealed partial class GachaRecord
{
    /// <summary>The last draw on a banner that may be drawn again, until the player keeps it.</summary>
    public List<GachaRewardData> GetLastRedrawRewardData() => RecordText.Read<GachaRewardData>(LastRedrawData);
    public void SetLastRedrawRewardData(IReadOnlyCollection<GachaRewardData> drawn) => LastRedrawData = RecordText.Write(drawn);
}
