/*
 * Spreads a fighter's buffs over a fixed row of slots and turns the page on a timer when there are
 * more buffs than slots.
 */
using Game.InGame.Battle;

namespace Game.Battle.Views;

/// <summary>The buffs of a fighter, from right to left. If they do not all fit, they are shown in turns.</summary>
public sealed class DisplayBuffs : Component
{
    public const float Size = 62;
    const int Slots = 3;

    static readonly TimeSpan PageTime = TimeSpan.FromSeconds(1.5);

    readonly DisplayBuff[] slots = new DisplayBuff[Slots];
    int currBuffPage;
    TimeSpan nextPage;

    public BattleBuff[] Shown { get; private set; } = [];

    protected override void Build()
    {
        for (int i = 0; i < Slots; i++) slots[i] = Node.Add("Buff").FromTop(Node.Size.X - Size - i * (Size - 2), 0, Size, Size).Add<DisplayBuff>();
    }

    public void Show(BattleBuff[] buffs)
    {
        Shown = buffs;
        // Stays on the current page if it still exists, so that an update does not throw the
        // player back to the first.
        ShowBuff(currBuffPage);
    }

    void ShowBuff(int page)
    {
        // With 5 buffs, page 1 starts at index 3 and shows two; page 2 would start at 6, so it
        // wraps to 0.
        currBuffPage = page * Slots < Shown.Length ? page : 0;
        nextPage = Host.Time.Now + PageTime;
        for (int i = 0; i < Slots; i++)
        {
            int index = currBuffPage * Slots + i;
            slots[i].Node.Active = index < Shown.Length;
            if (index < Shown.Length) slots[i].Setup(Shown[index]);
        }
    }

    protected override void OnFrame()
    {
        if (Shown.Length > Slots && Host.Time.Now >= nextPage) ShowBuff(currBuffPage + 1);
    }
}
