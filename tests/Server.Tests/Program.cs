using Game.Server;
using Game.Server.Tests;
using Microsoft.Extensions.Time.Testing;
using Xunit.MicrosoftTestingPlatform;

// Some tests kill a server, which therefore needs a process of its own.
if (args is ["serve", var folder])
{
    var setup = new ServerSetup(folder, AppContext.BaseDirectory, Play.Tables, new FakeTimeProvider(Play.Beginning))
    {
        AllowsCheats = true, SkipsTutorial = true,
    };
    await using var server = await GameServer.Start(setup);
    await Task.Delay(Timeout.Infinite);
}
return await TestPlatformTestFramework.RunAsync(args, SelfRegisteredExtensions.AddSelfRegisteredExtensions);
