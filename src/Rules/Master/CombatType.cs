namespace Game.Master;

/// <summary>What kind of battle is fought. Each family of quests has its own.</summary>
public enum CombatType { Quest, Dungeon, Event, PvP }
