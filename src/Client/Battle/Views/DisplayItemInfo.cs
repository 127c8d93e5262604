using Game.Asset;
using Game.InGame.Battle;
using SkiaSharp;
using Tavix.Asset;
using Tavix.Engine;
using Tavix.Inputs;
using Tavix.Widgets;
using static Art.Ink;
using static Tavix.Language.StringLocalization;

namespace Game.Battle.Views;

/// <summary>Tells what the chosen item does, until the player has said for whom it is.</summary>
public sealed class DisplayItemInfo : Component
{
    Picture item = null!;
    Label title = null!, desc = null!;

    protected override void Build()
    {
        Node.Add<Sketch>().Drawing = new Glass(30, 238);
        item = Node.Add("Item").FromTop(24, 22, 110, 110).Add<Picture>();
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
        Node.Active = true;
    }
}
