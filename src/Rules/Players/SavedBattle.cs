using Game.InGame.Battle;
using Game.Master;

namespace Game.Players;

/// <summary>
/// A battle from its start until the player sees the result. It is saved after every action, so that the battle can go on if the game ends in between.
/// </summary>
/// <param name="Start">The start of the battle, with the team as it was then.</param>
/// <param name="Record">The inputs so far, as in <see cref="BattleCore.Record"/>.</param>
/// <param name="GameSet">One of <see cref="GameSets"/>.</param>
public sealed record SavedBattle(BattleStart Start, string Record, int GameSet)
{
    public int DeckId { get; init; }
    /// <summary>What a quest brings, as a message of the server; null for a duel.</summary>
    public byte[]? Drop { get; init; }
    /// <summary>Decides which enemies drop something.</summary>
    public int DropSeed { get; init; }
    /// <summary>The player's possessions before a quest; null for a duel.</summary>
    public Possessions? Before { get; init; }
    /// <summary>Whether the quest's closing story had been played before.</summary>
    public bool HasSeenEnding { get; init; }
    /// <summary>The opponent of a duel and what is at stake, as a message of the server; null for a quest.</summary>
    public byte[]? Target { get; init; }
}

/// <summary>What the player had before a quest, so that its result can show what is new.</summary>
/// <param name="Stars">Whether each star of the quest was won. It is empty for quests without stars.</param>
public sealed record Possessions(bool[] Stars, int[] Heroes)
{
    public static Possessions Of(PlayerState player, IQuestRecord quest) =>
        new(quest.GetAchievement(player)?.All ?? [], [.. player.CharaComp.CharaList.Select(hero => hero.MasterId)]);
}
