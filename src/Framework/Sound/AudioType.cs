namespace Tavix.Sound;

public enum AudioType { BGM, SE, VOICE }

/// <summary>Clips of one group are released together.</summary>
public enum AudioGroup { DEFAULT, BATTLE, UI, SCENARIO }
