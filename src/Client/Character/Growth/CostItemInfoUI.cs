using Game.Item;

namespace Game.Character;

/// <summary>Something that a step of growth costs: its icon, as high as the node, and how many the player owns and needs.</summary>
public sealed class CostItemInfoUI : Component
{
    /// <summary>The flight's times are given in sixtieths of a second.</summary>
    const double Tick = 1 / 60.0;
    /// <summary>Seconds from the start of the flight until the icon bursts on the hero.</summary>
    public const double BurstDelay = 40 * Tick;

    ItemInfoUI itemInfo = null!;
    Amount numText = null!;

    static string Number(int num) => CommonFunc.ConvertNumber(num);

    /// <summary>Returns the two numbers as texts, such as "7" and "9". If nothing is needed, the second one is a dash.</summary>
    public static (string Owned, string Needed, bool Enough) Describe(int ownNum, int num) => (Number(ownNum), num > 0 ? Number(num) : "-", ownNum >= num);

    protected override void Build()
    {
        float size = Node.Size.Y, left = size * 1.12f;
        bool isLarge = size > 160;
        float height = isLarge ? 96 : 60;
        numText = Node.Add("Num").FromTop(left, (size - height) / 2, Node.Size.X - left, height).Add<Amount>();
        numText.Style = (isLarge ? Styles.Huge : Styles.Large).Left();
        itemInfo = Node.Add("Item").Add<ItemInfoUI>();
        itemInfo.HasStars = false;
    }

    public void Set(ObjType objType, int id, int num, int ownNum)
    {
        var (owned, needed, enough) = Describe(ownNum, num);
        numText.ShowGrowth(owned, needed, enough);
        numText.Node.Alpha = 1;
        Host.Tweens.Kill(itemInfo.Node);
        itemInfo.Node.FromTop(0, 0, Node.Size.Y, Node.Size.Y).Scale = Vector2.One;
        itemInfo.Set(objType, id);
        if (objType != ObjType.Chara) itemInfo.SetCallback((_, _) => TipPopupGetItemInfo.Set(itemInfo.Node, objType, id), UiSound.Select);
    }

    /// <summary>Makes the icon grow, fly to a point of the canvas and disappear there. It comes back with the next <see cref="Set"/>.</summary>
    public void FlyTo(Vector2 target)
    {
        var icon = itemInfo.Node;
        SoundEffects.Play("evt_ascension");
        numText.Node.DoFade(0, 16 * Tick);
        icon.DoMove(Node.FromCanvas(target), 29 * Tick).After(16 * Tick).With(Eases.OutExpo);
        (float Scale, int Start, int Ticks)[] steps = [(1.2f, 3, 3), (1.5f, 6, 6), (1, 14, 2), (.4f, 16, 19), (0, 35, 10)];
        foreach (var (scale, start, ticks) in steps) icon.DoScale(scale, ticks * Tick).After(start * Tick).With(Eases.OutExpo);
    }
}
