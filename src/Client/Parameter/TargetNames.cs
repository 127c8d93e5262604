namespace Game.Parameter;

/// <summary>The names of the nodes that links and the tutorial search for. Tables and stories use them too, so they must never change.</summary>
public static class TargetNames
{
    /// <summary>Above a building with something to collect.</summary>
    public const string Bubble = "Bubble";
    /// <summary>In the ring of a garden object.</summary>
    public const string ButtonOk = "ButtonOk", ButtonUpgrade = "ButtonUpgrade", ButtonRemove = "ButtonRemove", ButtonExpansion1 = "ButtonExpansion1";
    public const string ButtonSkip = "ButtonSkip";
    /// <summary>The footer's buttons for building and for the heroes.</summary>
    public const string Builed = "Builed", Character = "Character";
    /// <summary>In the cell of an area or a stage.</summary>
    public const string Attention = "Attention";
    /// <summary>On the page that prepares a quest. The second one is a path.</summary>
    public const string EditButton = "EditButton", StartButton = "Preparation/Buttons/Start";
    /// <summary>The path of the growth screen's button.</summary>
    public const string LevelUpButton = "LevelUp/Up/on";
    /// <summary>In the bar of a menu.</summary>
    public const string CloseButton = "CloseButton", BackButton = "BackButton";
}
