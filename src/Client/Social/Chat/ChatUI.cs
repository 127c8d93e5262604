namespace Game.Social;

/// <summary>The lines of the player's channel, and the ways to write one.</summary>
public sealed class ChatUI : MenuUIBase;
