namespace Game.Parameter;

/// <summary>The names of the nodes that links and the tutorial look up. Tables and stories spell them too, so they never change.</summary>
public static class TargetNames
{
    /// <summary>Over a building with something to collect.</summary>
    public const string Bubble = "Bubble";
    /// <summary>These stand in the ring of a garden object.</summary>
    public const string ButtonOk = "ButtonOk", ButtonUpgrade = "ButtonUpgrade", ButtonRemove = "ButtonRemove", ButtonExpansion1 = "ButtonExpansion1";
    public const string ButtonSkip = "ButtonSkip";
    /// <summary>The footer's buttons for building and for the heroes.</summary>
    public const string Builed = "Builed", Character = "Character";
    /// <summary>This stands in the cell of an area or a stage.</summary>
    public const string Attention = "Attention";
    /// <summary>These stand on the page that prepares a quest; the second is a path.</summary>
    public const string EditButton = "EditButton", StartButton = "Preparation/Buttons/Start";
    /// <summary>The path of the growth screen's button.</summary>
    public const string LevelUpButton = "LevelUp/Up/on";
    /// <summary>These stand in the bar of a menu.</summary>
    public const string CloseButton = "CloseButton", BackButton = "BackButton";
}
