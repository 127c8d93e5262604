/*
 * Checks three small helpers in headless or sample games: toggles read as an enumeration, sounds
 * started by a timeline, and the blur behind dialogs. Each test builds its own game and disposes
 * of it at the end.
 */
using Tavix;
using Tavix.Controls;
using Tavix.Dialog;
using Tavix.Engine;
using Tavix.Scene;
using Tavix.Sound;
using Tavix.Utility;

namespace Framework.Tests;

public sealed class SmallHelperTests
{
    /// <summary>
    /// Is itself the list of names, so it can be compared directly with what is expected.
    /// </summary>
    sealed class HeardSounds : List<string>, ISoundEffects
    {
        public void Play(string clipName) => Add(clipName);
    }

    [Fact]
    public void A_group_of_toggles_is_read_and_set_by_an_enumeration()
    {
        using var game = new HeadlessGame(new FontStack(), _ => { });
        List<DayOfWeek> heard = [];
        game.Run(() =>
        {
            var group = game.Host.Root.Add("Days").Add<ToggleGroup>();
            for (int i = 0; i < 3; i++) group.Node.Add($"Day{i}").Add<Toggle>();
            group.OnValueChanged<DayOfWeek>(heard.Add);
            // Enumeration values serve as positions in the order of adding: Tuesday is 2, the last
            // of three toggles, and 1 reads back as Monday. Position 3 has no toggle and gives
            // null.
            group.Select(DayOfWeek.Tuesday);
            group.Select(1);
            Assert.Equal((DayOfWeek.Monday, null), (group.GetSelected<DayOfWeek>(), group.GetToggle(3)));
        });
        Assert.Equal([DayOfWeek.Tuesday, DayOfWeek.Monday], heard);
    }

    [Fact]
    public void A_timeline_plays_the_sounds_that_its_events_name()
    {
        var heard = new HeardSounds();
        using var game = new HeadlessGame(new FontStack(), host =>
        {
            ServiceLocator<ISoundEffects>.SetLocator(heard);
            var timeline = host.Root.Add<Timeline>();
            timeline.Add("Bow", 1).Event(.1f, "Other").Event(.2f, "PlaySE:heal").Event(.9f, "PlaySE:late");
            host.Root.Add<SoundAnimEvent>();
            timeline.Play("Bow");
        });
        // Passes the events at .1 and .2 but not the one at .9. "Other" lacks the prefix "PlaySE:"
        // and stays silent.
        game.Step(.5);
        Assert.Equal(["heal"], heard);
    }

    [Theory, InlineData(false), InlineData(true)]
    public void A_machine_with_little_memory_shows_dialogs_without_blur(bool isLowProfile)
    {
        using var game = new Game.Samples.SampleGame();
        var dialogs = game.WaitFor<SceneController>().GetDialogManager();
        game.Run(() =>
        {
            // Set before the dialog is made, which then decides whether its glass runs.
            ApplicationManager.Instance.IsLowProfile = isLowProfile;
            ServiceLocator<IDialogService>.Instance!.CreateOkDialog(dialogs, "", "Hello", null);
        });
        Assert.Equal(!isLowProfile, dialogs.Node.Find<BlurredGlass>()!.IsRunning);
    }
}
