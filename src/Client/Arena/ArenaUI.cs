namespace Game.Arena;

/// <summary>The arena: the next opponent and the log of past duels.</summary>
public sealed partial class ArenaUI : MenuUIBase
{
    protected override void Build()
    {
        base.Build();
        Node.Add<Page>();
    }
}
