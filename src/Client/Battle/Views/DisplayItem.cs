/*
 * Draws an item's place, with its icon, the number left and a halo while it is chosen. Build
 * leaves the place empty and deaf to touches until Bind supplies the item and its click handler.
 * From then on ShowCount alone moves it between filled and empty, and the choice is stored nowhere
 * but in the halo's Active flag.
 */
using Game.InGame.Battle;
using static Art.Ink;

namespace Game.Battle.Views;

/// <summary>One of the four items that the player took along.</summary>
public sealed class DisplayItem : Component
{
    public const float Size = 104;

    static readonly TextStyle CountStyle = new(Look.Large, Look.White, Line, SKTextAlign.Right) { EdgeWidth = .28f };

    Sketch halo = null!, ground = null!;
    Picture icon = null!;
    Label num = null!;
    PressArea button = null!;

    /// <summary>Whether it is chosen, and waits for the player to choose a target.</summary>
    public bool IsChosen { get => halo.Active; set => halo.Active = value; }

    protected override void Build()
    {
        halo = Node.AddSketch(new Halo());
        halo.Active = false;
        ground = Node.AddSketch();
        icon = Node.Add("Icon").FromTop(2, -2, Size - 4, Size - 4).Add<Picture>();
        num = Node.Add("Count").FromTop(8, Size - 46, Size - 18, 44).AddLabel(CountStyle);
        button = Node.Add<PressArea>();
        // Starts in the empty state, so that nothing can be tapped before Bind.
        ShowCount(0);
    }

    public void Bind(BattleItemInfo item, Action<BattleItemInfo> onClick)
    {
        icon.Show(AssetAddress.Icon(item.Master));
        ShowCount(item.ItemCount);
        button.OnClickExt(() => onClick(item));
    }

    /// <summary>Shows how many are left. If none is, the place is empty.</summary>
    public void ShowCount(int count)
    {
        // Zero and negative counts both mean empty. The icon is only hidden, not cleared, so a
        // later positive count brings it back without another Bind.
        bool isLeft = count > 0;
        num.Text = isLeft ? $"{count}" : "";
        icon.Active = button.Interactable = isLeft;
        ground.Drawing = new Ground(isLeft);
    }

    sealed record Ground(bool IsFull) : Drawing
    {
        public override float Margin => 6;

        public override void Draw(SKCanvas canvas, float width, float height)
        {
            var ink = new Art.Ink(canvas);
            var place = Box(0, 0, width, height, 24);
            // The outline goes first, so that the fill covers the part of it that lies inside the
            // edge.
            ink.Stroke(place, Line, 9);
            ink.Fill(place, IsFull ? Hex("f6e2bd") : Hex("4a3c6e"));
            ink.Edge(place, 0, IsFull ? 4 : 6, IsFull ? SKColors.White : Line.WithAlpha(90));
        }
    }
}
