namespace Game.Quest;

/// <summary>The menu through which the player reaches every quest. What it opens at is told by <see cref="QuestParameter"/>.</summary>
public sealed partial class QuestUI : MenuUIBase
{
    protected override void Build()
    {
        base.Build();
        Node.Add<Page>();
    }
}
