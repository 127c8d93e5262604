namespace Game.Character;

/// <summary>All heroes of the player.</summary>
public sealed class CharaListTopMenu : MenuUIBase
{
    Bar bar = null!;

    protected override void Build()
    {
        base.Build();
        bar = Node.Add<Page>().Bar;
        Set(Localize("Label_heroes"));
    }

    public void Set(string title) => bar.Title = title;
}
