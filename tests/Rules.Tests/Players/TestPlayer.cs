using Game.Master;
using Game.Pack;
using Game.Players;
using Microsoft.Extensions.Time.Testing;

namespace Game.Tests.Players;

/// A player to try rules on, with the game's own tables. Time stands still unless the test moves it.
static class TestPlayer
{
    public static readonly MasterTables Tables = new Content(Path.Combine(AppContext.BaseDirectory, "content")).Read();

    public static PlayerState New(MasterTables? tables = null, FakeTimeProvider? time = null)
    {
        time ??= new(new DateTimeOffset(2030, 4, 1, 12, 0, 0, TimeSpan.Zero));
        var clock = new ServerClock(time);
        clock.Set(time.GetUtcNow().ToUnixTimeMilliseconds());
        return new(tables ?? Tables, clock);
    }
}
