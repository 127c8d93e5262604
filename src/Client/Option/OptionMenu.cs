namespace Game.Option;

/// <summary>All that the player can set, in sections that fold.</summary>
public sealed partial class OptionMenu : MenuUIBase;
