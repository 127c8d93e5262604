using Game.InGame.Battle;

namespace Game.Battle.Views;

/// <summary>The buffs of a fighter, from right to left. If they do not all fit, they are shown in turns.</summary>
public sealed class DisplayBuffs : Component
{
    public const float Size = 62;
    const int Slots = 3;

    static readonly TimeSpan PageTime = TimeSpan.FromSeconds(1.5);

    readonly DisplayBuff[] slots = new DisplayBuff[Slots];
    BattleBuff[] buffs = [];
    int currBuffPage;
    TimeSpan nextPage;

    protected override void Build()
    {
        for (int i = 0; i < Slots; i++) slots[i] = Node.Add("Buff").FromTop(Node.Size.X - Size - i * (Size - 2), 0, Size, Size).Add<DisplayBuff>();
    }

    /// <summary>Shows these buffs. The list is copied, so later changes in the battle do not affect it.</summary>
    public void Show(IEnumerable<BattleBuff> all)
    {
        buffs = [.. all];
        ShowBuff(currBuffPage);
    }

    void ShowBuff(int page)
    {
        currBuffPage = page * Slots < buffs.Length ? page : 0;
        nextPage = Host.Time.Now + PageTime;
        for (int i = 0; i < Slots; i++)
        {
            int index = currBuffPage * Slots + i;
            slots[i].Node.Active = index < buffs.Length;
            if (index < buffs.Length) slots[i].Setup(buffs[index]);
        }
    }

    protected override void OnFrame()
    {
        if (buffs.Length > Slots && Host.Time.Now >= nextPage) ShowBuff(currBuffPage + 1);
    }
}
