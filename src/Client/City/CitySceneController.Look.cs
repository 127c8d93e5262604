using Art;
using Game.Debug;
using Game.Home;
using SkiaSharp;
using Tavix.Engine;
using static Art.Ink;

namespace Game.City;

partial class CitySceneController
{
    /// <summary>The garden sorts its things among themselves, below the panels.</summary>
    static readonly Sorting BelowPanels = new(-1);

    protected override void Build()
    {
        base.Build();
        var garden = Node.Add("Garden").FromTop(0, 0, Canvas.Width, Canvas.Height);
        garden.Sorting = BelowPanels;
        var sky = garden.Add<Sketch>();
        sky.Drawing = new Sky();
        sky.FillsMargins = true;
        garden.Add<CityController>();

        Node.Add("ResourcePanel").FromTop(0, 0, Canvas.Width, ResourcePanel.Height).Add<ResourcePanel>();
        Node.Add("MenuPanel").FromTop(0, 0, Canvas.Width, Canvas.Height).Add<MenuPanel>();
        if (Configs.Instance.IsDeveloper)
            Node.Add("DebugDock").FromTop(0, Canvas.Height - DebugDock.Height, Canvas.Width, DebugDock.Height).Add<DebugDock>();
    }

    sealed record Sky : Drawing
    {
        public override void Draw(SKCanvas canvas, float width, float height) =>
            new Ink(canvas).Fill(Box(0, 0, width, height, 0), Down(new(0, 0, width, height), Hex("6fc4f4"), Hex("c4e9fb"), Hex("dff2ff")));
    }
}
