namespace Game.Story;

/// <summary>What a chapter asks of the game. The story goes on when its routine has ended.</summary>
public abstract class StoryCommand
{
    public CommandRow Row { get; init; } = null!;
    public ScenarioEngine Engine { get; init; } = null!;

    /// <summary>The line before it stays in view while it runs, so that line needs no tap: who is told to press something can do so at once.</summary>
    public virtual bool KeepsLine => false;

    public abstract IEnumerable<Wait> DoCommand();
}

/// <summary>A command for which the story need not wait.</summary>
public abstract class InstantCommand : StoryCommand
{
    protected abstract void Do();

    public sealed override IEnumerable<Wait> DoCommand()
    {
        Do();
        return [];
    }
}

/// <summary>Makes the command that a row names. Those that lead through the game's screens are registered by the tutorial.</summary>
public sealed class ScenixCustomCommandManager : Singleton<ScenixCustomCommandManager>
{
    readonly Dictionary<string, Func<CommandRow, ScenarioEngine, StoryCommand>> makers = [];

    public ScenixCustomCommandManager()
    {
        Register<MainPlaceNameCommand>(StoryCommands.MainPlaceName);
        Register<SubPlaceNameCommand>(StoryCommands.SubPlaceName);
        Register<HidePlaceNameCommand>(StoryCommands.HidePlaceName);
        Register<PauseGameBgmCommand>(StoryCommands.PauseGameBgm);
        Register<RaycastCommand>(StoryCommands.Raycast);
        Register<SkipCancelCommand>(StoryCommands.SkipCancel);
    }

    public void Register<T>(string id) where T : StoryCommand, new() => makers.Add(id, (row, engine) => new T { Row = row, Engine = engine });

    public StoryCommand CreateCustomCommand(CommandRow row, ScenarioEngine engine) => makers[row.Id](row, engine);
}
