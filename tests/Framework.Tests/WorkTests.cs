/*
 * Steps a headless game by hand and compares the order in which routines, timers, states and
 * callbacks report. Most checks share one pattern: each piece of work adds a word to a list, and
 * the test compares the whole list after a step, so a call that is early, late, missing or doubled
 * shows up. The test framework creates the class anew for each case, so the game and the list
 * start fresh and Dispose ends that game.
 */
using Tavix;
using Tavix.Engine;
using Tavix.StateMachine;
using Tavix.Utility;

namespace Framework.Tests;

/// <summary>Work that spans frames: routines without a screen, timers, states, and tasks that call back.</summary>
public sealed class WorkTests : IDisposable
{
    /// <summary>Starts a delayed call in its first frame.</summary>
    sealed class Screen : Component
    {
        public List<string> Heard { get; } = [];

        protected override void OnFrame()
        {
            // The count is zero only in the first frame, so the call is requested once. It must
            // come before the next line, which makes the count one.
            if (Heard.Count == 0) RoutineRunner.CallWaitForFrames(2, () => Heard.Add("asked"));
            Heard.Add("frame");
        }
    }

    sealed class Recorded(string name, List<string> heard) : IState<string>
    {
        public override void Begin(string owner) => heard.Add($"{owner} begins {name}");
        public override void Update(string owner, float deltaTime) => heard.Add($"{name} {deltaTime:0.0}");
        public override void End(string owner) => heard.Add($"{owner} ends {name}");
    }

    readonly HeadlessGame game = new(new FontStack(), _ => { });
    readonly List<string> heard = [];

    [Fact]
    public void A_process_outlives_the_scene_that_began_it()
    {
        game.Run(() =>
        {
            game.Host.Scenes.Add("Room", _ => RoutineRunner.StartProcess(Request(), () => heard.Add("answered")));
            game.Host.Scenes.Load("Room");
            // Stopping a process drops its callback but not its work: the second request still
            // adds its reply after the step, while "never" stays out of the list.
            var forgotten = RoutineRunner.StartProcess(Request(), () => heard.Add("never"));
            RoutineRunner.StopProcess(forgotten);
            game.Host.Scenes.Unload("Room");
        });
        // Both requests have run up to their first wait before any step, so a process begins
        // within the call that starts it.
        Assert.Equal(["sent", "sent"], heard);
        game.Step(1);
        Assert.Equal(["sent", "sent", "reply", "answered", "reply"], heard);

        IEnumerator<Wait> Request()
        {
            heard.Add("sent");
            yield return Wait.Seconds(.5);
            heard.Add("reply");
        }
    }

    [Fact]
    public void A_delayed_action_counts_the_frames_after_its_own()
    {
        game.Run(() =>
        {
            // A wait of zero frames runs the action before the call returns, which the next line
            // checks without a step.
            RoutineRunner.CallWaitForFrames(0, () => heard.Add("now"));
            Assert.Equal(["now"], heard);
            RoutineRunner.CallWaitForFrames(2, () => heard.Add("second"));
            RoutineRunner.CallWaitForTime(.1f, () => heard.Add("time"));
        });
        game.Step();
        Assert.Equal(["now"], heard);
        game.Step();
        Assert.Equal(["now", "second"], heard);
        // With the time scale at zero a whole second of steps does not bring the .1 second call
        // any nearer, so that wait follows scaled time. Once the scale is back at one, a step of
        // .1 completes it.
        game.Host.TimeScale = 0;
        game.Step(1);
        Assert.Equal(["now", "second"], heard);
        game.Host.TimeScale = 1;
        game.Step(.1);
        Assert.Equal(["now", "second", "time"], heard);

        var screen = game.Host.Root.Add<Screen>();
        game.Step();
        game.Step();
        game.Step();
        // The call made in the first frame is heard in the third, after that frame's own OnFrame,
        // so "asked" comes last.
        Assert.Equal(["frame", "frame", "frame", "asked"], screen.Heard);
    }

    [Theory]
    [InlineData(true, "x.x.x..x")]
    [InlineData(false, "x......x")]
    public void A_timer_is_due_at_once_and_then_an_interval_after_it_last_was(bool autoReset, string expected)
    {
        // Looks are .6 seconds apart and the interval is one second. With autoReset the timer is
        // due at 0, 1.2 and 2.4; the reset at 3.0 moves the next time from 3.6 to 4.2. Without
        // autoReset it is due once and then stays silent until the reset, after which it is due at
        // 4.2 as well.
        var timer = new IntervalTimer(game.Host.RealTime, TimeSpan.FromSeconds(1), autoReset);
        string due = "";
        for (int i = 0; i < expected.Length; i++)
        {
            // The reset comes before the look of the same round, so the sixth character is already
            // counted from it.
            if (i == 5) timer.Reset();
            due += timer.IsTimeUp() ? 'x' : '.';
            game.Step(.6);
        }
        Assert.Equal(expected, due);
    }

    [Fact]
    public void A_machine_ends_one_state_before_it_begins_the_next()
    {
        StateBehaviour<string, DayOfWeek> machine = game.Run(() => new StateBehaviour<string, DayOfWeek>("hero", true));
        machine.AddState(DayOfWeek.Monday, new Recorded("monday", heard));
        machine.AddState(DayOfWeek.Friday, new Recorded("friday", heard));
        game.Step();
        // Before the first ChangeState the machine reports the default of the enum, here Sunday,
        // although no such state was added.
        Assert.Equal(default, machine.CurrentState);
        machine.ChangeState(DayOfWeek.Monday);
        machine.ChangeState(DayOfWeek.Friday);
        game.Host.Step(TimeSpan.FromSeconds(.1));
        Assert.Equal(DayOfWeek.Friday, machine.CurrentState);
        // Disposing neither ends the current state nor lets it update again: the list has no "hero
        // ends friday", and the step that follows adds nothing.
        machine.Dispose();
        game.Step();
        Assert.Equal(["hero begins monday", "hero ends monday", "hero begins friday", "friday 0.1"], heard);
    }

    [Fact]
    public void Tasks_are_joined_by_their_callbacks()
    {
        var done = new Action[3];
        Async.Parallel(() => heard.Add("all"), call => done[0] = call, call => done[1] = call, call => done[2] = call);
        // The tasks finish out of order, and one of them twice. The joint callback waits for the
        // last distinct task and is not repeated by the second call.
        done[2]();
        done[0]();
        Assert.Empty(heard);
        done[1]();
        done[1]();
        Assert.Equal(["all"], heard);
        // With no tasks to wait for, the callback runs at once.
        Async.Parallel(() => heard.Add("none"));
        Assert.Equal(["all", "none"], heard);

        Async.Waterflow(() => heard.Add("end"), call => done[0] = call, call => done[1] = call);
        // The second task starts only when the first calls back. That replaces done[1], which
        // until then still holds the spent callback of the parallel run above.
        done[0]();
        Assert.Equal(["all", "none"], heard);
        done[1]();
        Assert.Equal(["all", "none", "end"], heard);
    }

    public void Dispose() => game.Dispose();
}
