using Game.Asset;
using Tavix.Asset;
using Tavix.Engine;
using static Art.Ink;

namespace Tavix.Widgets;

/// <summary>
/// The character who works in a building, looking over the upper edge of its dialog.
/// Its node lies below the dialog in the tree, and ends a little below that edge.
/// </summary>
public sealed class Keeper : Component
{
    public const float Height = 480;
    /// <summary>How far the node extends behind the dialog.</summary>
    public const float Behind = 30;

    Sketch light = null!;
    FigureView hero = null!;

    protected override void Build()
    {
        Node.Mask = new();
        light = Node.Add("Light").AddSketch(new Glow(Hex("ffe9a8").WithAlpha(110)));
        hero = Node.Add("Hero").Add<FigureView>();
        hero.Node.Scale = new(1.65f);
    }

    protected override void Arrange()
    {
        float middle = Node.Size.X / 2, edge = Node.Size.Y - Behind;
        light.Node.At(middle, edge - 110, 800, 800);
        hero.Node.At(middle, edge + 132);
    }

    public void Show(int heroId, string clip = "idle") => hero.Show(AssetAddress.CharacterModel(heroId), clip);
}
