/*
 * Checks how several games on one folder agree on a server. Reach gives the access to it, either
 * of a server that runs already or of one newly started, and server.json and server.lock in the
 * folder are what the games share.
 */
using Microsoft.Extensions.Time.Testing;

namespace Game.Server.Tests;

public class OwnServerTests
{
    [Fact]
    public async Task Games_on_one_folder_share_a_server_which_moves_on_when_its_game_ends()
    {
        string folder = Directory.CreateTempSubdirectory().FullName;
        var first = Open();
        await using var second = Open();
        var access = await first.Reach();
        Assert.Equal(access.ToString(), (await second.Reach()).ToString());

        await first.DisposeAsync();
        // As a killed server leaves it.
        (access with { Port = 1 }).Write(Path.Combine(folder, "server.json"));
        // Port 1 leads to no server, so the second game must get past the stale file.
        var moved = await second.Reach();
        Assert.NotEqual(1, moved.Port);
        // The token has to survive the move.
        Assert.Equal(access.Secrets.AccessToken, moved.Secrets.AccessToken);
        // Ends the server before its folder is deleted. The using above disposes it again, so a
        // second call must do nothing.
        await second.DisposeAsync();
        Directory.Delete(folder, recursive: true);

        OwnServer Open() => new(folder, AppContext.BaseDirectory, () => Play.Tables, new FakeTimeProvider());
    }

    /// <summary>Another program has locked the folder, but offers no server: it may hang, or be a backup that reads the files.</summary>
    [Fact]
    public async Task A_game_that_waits_for_a_locked_folder_can_be_closed()
    {
        string folder = Directory.CreateTempSubdirectory().FullName;
        using var held = new FileStream(Path.Combine(folder, "server.lock"), FileMode.Create, FileAccess.ReadWrite, FileShare.None);
        var server = new OwnServer(folder, AppContext.BaseDirectory, () => Play.Tables, new FakeTimeProvider());
        // Not awaited, since it cannot finish while the lock is held.
        var reaching = server.Reach();
        // The limit turns a close that hangs into a failure.
        await server.DisposeAsync().AsTask().WaitAsync(TimeSpan.FromSeconds(30), TestContext.Current.CancellationToken);
        await Assert.ThrowsAsync<ObjectDisposedException>(() => reaching);
    }
}
