namespace Game.Samples;

/// <summary>An empty scene behind dialogs and menus: a hero on a hill.</summary>
public sealed class Backdrop : SceneController
{
    const int Rosie = 11001;

    protected override void Build()
    {
        base.Build();
        var page = Node.Add("Backdrop").CoverCanvas();
        page.Add<Page>().Bar.Node.Active = false;
        page.Add<Hill>().Show(Rosie);
    }
}
