namespace Msg;

public sealed partial class GachaRecord
{
    /// <summary>The draws whose cards the player has got; a series of redraws is one. The protocol has no other field to spare for it.</summary>
    public int FinishedDraws { get => CurrentRedrawNums; set => CurrentRedrawNums = value; }

    /// <summary>The last draw on a banner that may be drawn again, until the player keeps it.</summary>
    public List<GachaRewardData> GetLastRedrawRewardData() => RecordText.Read<GachaRewardData>(LastRedrawData);
    public void SetLastRedrawRewardData(IReadOnlyCollection<GachaRewardData> drawn) => LastRedrawData = RecordText.Write(drawn);
}
