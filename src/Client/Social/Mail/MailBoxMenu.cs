namespace Game.Social;

/// <summary>The player's letters.</summary>
public sealed class MailBoxMenu : MenuUIBase;
