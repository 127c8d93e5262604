/*
 * Holds rows of expected result, command and set-up, and checks each row on a newly made player.
 * The state is saved after the set-up, so only a change made by the check itself fails the
 * comparison.
 */
using Game.Players;
using Game.Tests.Players;
using Msg;

namespace Game.Tests.Checks;

/// <summary>The results of a settled player's requests, each after a change to the player's state.</summary>
public sealed class Cases : TheoryData<Result, ICheckedCmd, Action<PlayerState>>
{
    public void Add(Result expected, ICheckedCmd cmd) => Add(expected, cmd, _ => { });

    /// <summary>
    /// Joined delegates run in order, so the second may build on the first.
    /// </summary>
    public void Add(Result expected, ICheckedCmd cmd, Action<PlayerState> first, Action<PlayerState> second) => Add(expected, cmd, first + second);

    public static void Check(Result expected, ICheckedCmd cmd, Action<PlayerState> given)
    {
        var player = TestPlayer.Settled();
        given(player);
        var before = player.Save().Clone();
        Assert.Equal(expected, cmd.Check(player).ResultCode);
        Assert.Equal(before, player.Save());
    }
}
