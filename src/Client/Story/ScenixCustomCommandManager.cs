namespace Game.Story;

/// <summary>A command of a chapter to the game. The story continues when its routine has ended.</summary>
public abstract class StoryCommand
{
    public CommandRow Row { get; init; } = null!;
    public ScenarioEngine Engine { get; init; } = null!;

    /// <summary>
    /// Whether the previous line stays visible while the command runs. That line then needs no tap, so a player who is asked to press something can
    /// do so at once.
    /// </summary>
    public virtual bool KeepsPreviousLine => false;

    public abstract IEnumerable<Wait> DoCommand();
}

/// <summary>A command that ends immediately.</summary>
public abstract class InstantCommand : StoryCommand
{
    protected abstract void Do();

    public sealed override IEnumerable<Wait> DoCommand()
    {
        Do();
        return [];
    }
}

/// <summary>Creates the commands that rows name. Those that lead the player through the game's screens are registered by the tutorial.</summary>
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
