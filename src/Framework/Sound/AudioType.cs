namespace Tavix.Sound;

public enum AudioType { BGM, SE, VOICE }

/// <summary>The clips of a group are released together.</summary>
public enum AudioGroup { DEFAULT, BATTLE, UI, SCENARIO }
