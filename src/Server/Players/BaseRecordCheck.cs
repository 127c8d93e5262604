using Game.Players;
using Google.Protobuf;
using Msg;

namespace Game.Server;

/// <summary>Finds fields of a player's base record that a request has changed without sending them to the player's game.</summary>
static class BaseRecordCheck
{
    /// <summary>
    /// Applies the messages that the game is about to receive to the game's current record, and throws if the result differs from the server's
    /// record.
    /// </summary>
    public static void Run(PlayerData known, PlayerState player, IEnumerable<IMessage> messages)
    {
        var clock = new ServerClock(time: null);
        clock.Set(player.CurrentServerTime);
        var game = new PlayerState(player.Tables, clock);
        game.Load(new() { PlayerData = known.Clone() });
        foreach (var message in messages) game.Apply(message);

        var unsent = PlayerData.Descriptor.Fields.InDeclarationOrder()
            .Where(field => !Equals(field.Accessor.GetValue(game.BaseComp), field.Accessor.GetValue(player.BaseComp)))
            .Select(field => field.Name).ToArray();
        if (unsent.Length == 0) return;
        throw new InvalidOperationException(
            $"{string.Join(", ", unsent)} in {nameof(PlayerData)} has changed but is not sent to the client: "
            + $"add it to {nameof(PlayerState)}.WriteBaseChanges and UpdateResultSet, or to a reply.");
    }
}
