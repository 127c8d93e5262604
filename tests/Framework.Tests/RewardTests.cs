/*
 * Tests the icons that RewardCollect flies from a reward to its counter: how many there are, when
 * they arrive, where they land and that they stay on the canvas. The component lives on the
 * persistent node, and targets are registered with it by type before rewards are collected.
 */
using System.Numerics;
using Game.Bots;
using Msg;
using Tavix.Controls;
using Tavix.Engine;

namespace Framework.Tests;

public sealed class RewardTests : IDisposable
{
    readonly HeadlessGame game = new(new FontStack(), host => host.Scenes.Persistent.Add<RewardCollect>());

    /// <summary>
    /// The type matters as well as the amount: 5000 Mana send five icons, but 5000 FreeGem one, and
    /// a Chara none.
    /// </summary>
    [Theory]
    [InlineData(ObjType.Rice, 50, 1)]
    [InlineData(ObjType.Iron, 500, 3)]
    [InlineData(ObjType.Mana, 5000, 5)]
    [InlineData(ObjType.FreeGem, 5000, 1)]
    [InlineData(ObjType.Chara, 1, 0)]
    public void More_icons_fly_for_more(ObjType type, int num, int icons) => Assert.Equal(icons, RewardCollect.GetCount(new() { Type = type, Num = num }));

    [Fact]
    public void Rewards_have_arrived_when_the_last_of_them_has()
    {
        var start = game.Host.Root.Add("Chest");
        var gone = game.Host.Root.Add("Old");
        // The final answer goes into the list of sounds too, so the test sees which came first.
        var heard = game.RecordSounds();
        ObjData[] rewards = [new() { Type = ObjType.FreeGem, Num = 5 }, new() { Type = ObjType.Iron, Num = 500 }, new() { Type = ObjType.Chara, Num = 1 }];
        game.Run(() =>
        {
            RewardCollect.Instance.Register(ObjType.FreeGem, game.Host.Root.Add("Gems"));
            // Iron's counter is destroyed before the flight and Chara has none registered; neither
            // may hold up the answer.
            RewardCollect.Instance.Register(ObjType.Iron, gone);
            gone.Destroy();
            RewardCollect.Instance.Collect(rewards, [start, start, start], () => heard.Add("all"));
        });
        game.Step(.65);
        Assert.Empty(heard);
        game.Step(.1);
        Assert.Equal(["item_pickup_diamond", "all"], heard); // a reward without a counter is not waited for
    }

    [Theory]
    [InlineData(true, 500)]
    [InlineData(false, 100)]
    public void Rewards_fly_to_a_page_that_covers_their_counter_only_while_it_is_visible(bool isVisible, float x)
    {
        game.Run(() =>
        {
            var flights = RewardCollect.Instance;
            flights.Register(ObjType.FreeGem, game.Host.Root.Add("Gems").At(100, 50));
            flights.Landing = game.Host.Root.Add("Page").At(500, 900);
            // While Landing is active it replaces the registered counter as the target: x is 500
            // instead of 100.
            flights.Landing.Active = isVisible;
            flights.Collect(new() { Type = ObjType.FreeGem, Num = 5 }, new Vector2(900, 100));
        });
        // Shortly before the landing, when the icon still exists and is already close to its
        // target.
        game.Step(.69);
        Assert.Equal(x, game.Find("RewardCollect/Icon").CanvasPosition.X, tolerance: 40f);
    }

    [Theory]
    [InlineData(60)]
    [InlineData(1020)]
    public void Rewards_that_start_at_the_edge_do_not_leave_the_canvas(float x)
    {
        game.Run(() =>
        {
            // Start and target share an x near the edge, so only the sideways swing of a path
            // could carry an icon off the canvas.
            for (int i = 0; i < 20; i++) RewardCollect.Instance.Fly(ObjType.Rice, new(x, 900), new(x, 100), .5f, null);
        });
        // The array keeps hold of the icons even if a flight ends during the loop.
        var icons = game.Find("RewardCollect").Children.ToArray();
        for (int frame = 0; frame < 25; frame++, game.Step()) Assert.All(icons, icon => Assert.InRange(icon.CanvasPosition.X, 0, Canvas.Width));
    }

    public void Dispose() => game.Dispose();
}
