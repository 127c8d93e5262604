/*
 * Draws the player's battle items as buttons with an icon and a count, and a panel that describes
 * one item. Both components build their nodes first and stay inactive to the player until they are
 * given an item: the button through Set, the panel through Setup. ShowCount can then be called
 * alone whenever the count changes.
 */
using Game.Asset;
using Game.InGame.Battle;
using SkiaSharp;
using Tavix.Asset;
using Tavix.Engine;
using Tavix.Inputs;
using Tavix.Widgets;
using static Art.Ink;
using static Tavix.Language.StringLocalization;

namespace Game.Battle;

/// <summary>One of the four items that the player brought.</summary>
public sealed class DisplayItem : Component
{
    public const float Size = 104;

    static readonly TextStyle CountStyle = new(36, Look.White, Line, SKTextAlign.Right) { EdgeWidth = .28f };

    Sketch ground = null!;
    Picture icon = null!;
    Label num = null!;
    PressArea button = null!;

    protected override void Build()
    {
        ground = Node.Add<Sketch>();
        ground.Drawing = new Ground(false);
        // The icon is 80 units wide, which leaves 12 on either side of the 104.
        icon = Node.Add("Icon").FromTop(12, 8, Size - 24, Size - 24).Add<Picture>();
        num = Node.Add("Count").FromTop(8, Size - 46, Size - 20, 44).Add<Label>();
        num.Style = CountStyle;
        button = Node.Add<PressArea>();
        // Presses are ignored until ShowCount gets a count above zero, since there is no item to
        // report before Set.
        button.Interactable = false;
    }

    public void Set(BattleItemInfo item, Action<BattleItemInfo> onClick)
    {
        icon.Show(AssetAddress.Icon(item.Master));
        ShowCount(item.ItemCount);
        button.OnClickExt(() => onClick(item));
    }

    /// <summary>One that is used up leaves an empty place.</summary>
    public void ShowCount(int count)
    {
        // Icon, number, button and background all follow this one flag, so a later count above
        // zero brings the item back.
        bool isLeft = count > 0;
        num.Text = isLeft ? $"{count}" : "";
        icon.Active = button.Interactable = isLeft;
        ground.Drawing = new Ground(isLeft);
    }

    /// <summary>
    /// The background is light for an item that is left and dark for an empty place.
    /// </summary>
    sealed record Ground(bool IsFull) : Drawing
    {
        public override float Margin => 6;

        public override void Draw(SKCanvas canvas, float width, float height)
        {
            var ink = new Art.Ink(canvas);
            var place = Box(0, 0, width, height, 24);
            ink.Stroke(place, Line, 9);
            ink.Fill(place, IsFull ? Hex("f6e2bd") : Hex("4a3c6e"));
            ink.Edge(place, 0, IsFull ? 4 : 6, IsFull ? SKColors.White : Line.WithAlpha(90));
        }
    }
}

/// <summary>Tells what the chosen item does, until the player has said for whom it is.</summary>
public sealed class DisplayItemInfo : Component
{
    Picture item = null!;
    Label title = null!, desc = null!;

    protected override void Build()
    {
        Node.Add<Sketch>().Drawing = new Glass(30, 238);
        item = Node.Add("Item").FromTop(24, 22, 110, 110).Add<Picture>();
        // The text starts 22 units right of the icon, which ends at 134. Its width comes from the
        // node's size, which must therefore be set before Build runs.
        title = Node.Add("Title").FromTop(156, 18, Node.Size.X - 190, 54).Add<Label>();
        title.Style = new(Look.Large, Look.Cream, Align: SKTextAlign.Left);
        desc = Node.Add("Text").FromTop(156, 74, Node.Size.X - 190, Node.Size.Y - 88).Add<Label>();
        desc.Style = new(Look.Body, Look.White, Align: SKTextAlign.Left) { LineHeight = 1.25f, Drop = 0 };
        desc.Wraps = true;
        Node.Active = false;
    }

    public void Setup(BattleItemInfo info)
    {
        item.Show(AssetAddress.Icon(info.Master));
        (title.Text, desc.Text) = (Localize(info.Master.NameTextId), Localize(info.Master.InfoTextId));
        // Shown only after the icon and texts are filled in. A further call replaces the content
        // of the open panel.
        Node.Active = true;
    }
}
