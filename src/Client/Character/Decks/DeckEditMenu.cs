namespace Game.Character;

/// <summary>All teams of the player. It opens where <see cref="DeckEditParameter"/> says.</summary>
public sealed class DeckEditMenu : MenuUIBase
{
    protected override void Build()
    {
        base.Build();
        Node.Add<Page>().Bar.Title = Localize("Label_teams");
    }
}
