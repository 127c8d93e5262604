namespace Game.Samples;

/// <summary>A scene in which nothing happens, to show dialogs and menus over: a hero on a hill.</summary>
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
