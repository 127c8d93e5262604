using Game.Server;
using Game.Server.Tests;
using Xunit.MicrosoftTestingPlatform;

// Some tests kill a server, which therefore needs a process of its own.
if (args is ["serve", var folder])
{
    await using var server = await GameServer.Start(folder, AppContext.BaseDirectory, Play.Tables, TimeProvider.System, dev: true);
    await Task.Delay(Timeout.Infinite);
}
return await TestPlatformTestFramework.RunAsync(args, SelfRegisteredExtensions.AddSelfRegisteredExtensions);
