using Game.Home;
using static Art.Ink;

namespace Game.City;

partial class CitySceneController
{
    /// <summary>The objects of the garden are sorted among themselves, and all are drawn below the panels.</summary>
    static readonly Sorting BelowPanels = new(-1);

    CityController city = null!;
    HomeUI home = null!;

    protected override void Build()
    {
        base.Build();
        var garden = Node.Add("Garden").CoverCanvas();
        garden.Sorting = BelowPanels;
        garden.AddBackdrop(new Sky(Hex("6fc4f4"), Hex("c4e9fb"), Hex("dff2ff")));
        city = garden.Add<CityController>();
        home = Template.Of<HomeUI>().Make(Node).Get<HomeUI>()!;
    }
}
