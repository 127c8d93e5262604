/*
 * Shows up to three effect icons in a row, each with an optional arrow, and turns pages when the
 * list is longer. Show copies what it needs from the effects, so later changes appear only when it
 * is called again. ShowPage fills the slots from that copy and the current page, and OnFrame moves
 * the page on.
 */
using Game.InGame.Battle;
using SkiaSharp;
using Tavix.Asset;
using Tavix.Engine;
using Tavix.Widgets;
using static Art.Ink;

namespace Game.Battle.Views;

/// <summary>The lasting effects on a fighter. When there are more than fit, they take turns.</summary>
public sealed class DisplayBuffs : Component
{
    public const float Size = 42;
    const int Slots = 3;
    const double PageTime = 1.5;

    readonly (Picture Icon, Sketch Arrow)[] slots = new (Picture, Sketch)[Slots];
    IReadOnlyList<(string Icon, bool? IsBuff)> buffs = [];
    int page;
    TimeSpan next;

    protected override void Build()
    {
        for (int i = 0; i < Slots; i++)
        {
            var icon = Node.Add("Buff").Add<Picture>();
            slots[i] = (icon, icon.Node.Add("Arrow").Add<Sketch>());
        }
    }

    protected override void Arrange()
    {
        for (int i = 0; i < Slots; i++)
        {
            // Slot 0 is the rightmost: x is the node's width less 21, 65 and 109.
            slots[i].Icon.Node.At(Node.Size.X - Size / 2 - i * (Size + 2), Size / 2, Size, Size);
            slots[i].Arrow.Node.At(Size * .8f, Size * .78f, 22, 22);
        }
    }

    public void Show(IReadOnlyList<BattleBuff> all)
    {
        buffs = [.. all.Select(buff => (buff.Master.BuffIcon, ChangesValue(buff.Type) ? buff.IsBuff : (bool?)null))];
        ShowPage();
    }

    /// <summary>
    /// The first test compares enum values, so the order of BuffType decides which effects get an
    /// arrow.
    /// </summary>
    static bool ChangesValue(BuffType type) => type is <= BuffType.DdgChange or BuffType.HealChange or BuffType.MpHealChange;

    void ShowPage()
    {
        // Also covers a list that has shrunk: with 7 effects, page 3 would start at 9, so page 0
        // follows page 2.
        if (page * Slots >= buffs.Count) page = 0;
        // A call from Show restarts the wait too, without leaving the current page.
        next = Host.Time.Now + TimeSpan.FromSeconds(PageTime);
        for (int i = 0; i < Slots; i++)
        {
            int index = page * Slots + i;
            var (icon, arrow) = slots[i];
            icon.Node.Active = index < buffs.Count;
            // Past the end of the list there is no entry to read.
            if (!icon.Node.Active) continue;
            icon.Show($"UI/BuffIcon/icon_buff_{buffs[index].Icon.ToLowerInvariant()}");
            arrow.Active = buffs[index].IsBuff is not null;
            arrow.Drawing = new Arrow(buffs[index].IsBuff == true);
        }
    }

    protected override void OnFrame()
    {
        if (buffs.Count <= Slots || Host.Time.Now < next) return;
        page++;
        ShowPage();
    }

    sealed record Arrow(bool Up) : Drawing
    {
        public override float Margin => 4;

        public override void Draw(SKCanvas canvas, float width, float height)
        {
            var ink = new Art.Ink(canvas);
            ink.At(width / 2, height / 2, () => ink.Shape(Soft(2, (0, -11), (10, 1), (4, 1), (4, 10), (-4, 10), (-4, 1), (-10, 1)), Up ? Hex("6ad84f") : Look.Alert, 2.6f, 1, 0), turn: Up ? 0 : 180);
        }
    }
}
