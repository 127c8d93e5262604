namespace Game.Option;

/// <summary>The player's options, in sections that can be folded.</summary>
public sealed partial class OptionMenu : MenuUIBase;
