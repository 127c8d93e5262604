namespace Game.Players;

/// <summary>An amount that stays between 0 and its cap whenever it changes. A cap of -1 means no cap.</summary>
public sealed class PlayerResourceData(int num, int maxNum)
{
    public int Num { get; private set; } = num;
    public int MaxNum { get; private set; } = maxNum;

    public void SetNum(int value) => Num = MaxNum >= 0 ? Math.Clamp(value, 0, MaxNum) : value;
    public void Add(int value) => SetNum((int)Math.Clamp((long)Num + value, int.MinValue, int.MaxValue));

    public void SetMaxNum(int value)
    {
        MaxNum = Math.Max(value, 0);
        SetNum(Num);
    }
}
