/*
 * Checks the helpers that delay, limit or repeat actions, and the worker for background tasks.
 * Most tests hand in actions made by Note, run a number of frames and compare the names collected
 * in _calls. Sixty frames are a second, so three frames are 50 ms.
 */
using Quillo.Game.Sdk.Core.Timers;

namespace Quillo.Game.Tests.Sdk.Core;

public sealed class TimerTests : GameTest
{
    private readonly List<string> _calls = [];

    [Fact]
    public void Only_the_last_call_under_a_key_runs_and_a_stopped_game_holds_it()
    {
        var delays = Manager<DelayActionManager>.Instance;
        for (var call = 1; call <= 3; call++)
        {
            delays.DebounceInMainThread("key", 500, Note($"call {call}"));
            Host.Run(3);
        }

        delays.DebounceInMainThread("other", 500, Note("other"));
        // A delay of 0 runs its action at once and leaves the waiting "call 3" under the same key
        // alone. An empty key is ignored, so "no key" never appears.
        delays.DebounceInMainThread("key", 0, Note("at once"));
        delays.DebounceInMainThread("", 100, Note("no key"));
        Assert.Equal(["at once"], _calls);

        // Neither a jump of the wall clock nor a time that stands still brings anything forward.
        Stage.Time.Shift = TimeSpan.FromHours(1);
        Host.Run(20);
        Assert.Single(_calls);
        Stage.Time.Scale = 0;
        Host.Run(60);
        Assert.Single(_calls);
        Stage.Time.Scale = 1;
        // "other" has seen only 28 moving frames, about 467 ms of its 500. The time at scale 0
        // counts too; only the call is held back until the game moves.
        Host.Run(8);
        Assert.Equal(["at once", "call 3", "other"], _calls.Order());
    }

    [Fact]
    public void An_action_that_fails_runs_once_and_holds_up_no_other()
    {
        ExpectsProblems = true;
        var delays = Manager<DelayActionManager>.Instance;
        delays.DebounceInMainThread("bad", 1, () =>
        {
            _calls.Add("bad");
            throw new InvalidOperationException("on purpose");
        });
        delays.DebounceInMainThread("good", 1, Note("good"));
        Host.Run(30);
        // "bad" appears once in 30 frames, so an action is taken off the list even when it throws.
        Assert.Equal(["bad", "good"], _calls.Order());
    }

    [Fact]
    public void A_key_is_frozen_for_its_time()
    {
        var single = Manager<SingleActionManager>.Instance;
        for (var second = 0; second < 4; second++)
        {
            // The calls come at 0, 1000, 2000 and 3000 ms. The first freezes the key until 1500
            // and the third until 3500, so "0" and "2" run. A refused call is dropped and does not
            // lengthen the freeze.
            single.ExecuteOnceInFreezeTime("key", 1500, Note($"{second}"));
            Host.Run(60);
        }

        Assert.Equal(["0", "2"], _calls);
        // A freeze time of 0 blocks nothing, and both calls run.
        single.ExecuteOnceInFreezeTime("free", 0, Note("free"));
        single.ExecuteOnceInFreezeTime("free", 0, Note("free"));
        Assert.Equal(4, _calls.Count);
    }

    [Fact]
    public void A_key_stays_frozen_while_game_time_stands_still()
    {
        var single = Manager<SingleActionManager>.Instance;
        single.ExecuteOnceInFreezeTime("key", 500, Note("first"));
        Stage.Time.Scale = 0;
        Host.Run(60);
        single.ExecuteOnceInFreezeTime("key", 500, Note("too early"));
        Stage.Time.Scale = 1;
        // Ten frames are far less than 500 ms, yet they free the key: the time that stood still
        // has counted, but the release waited for the game to move.
        Host.Run(10);
        single.ExecuteOnceInFreezeTime("key", 500, Note("second"));
        Assert.Equal(["first", "second"], _calls);
    }

    [Fact]
    public void Services_are_called_once_a_frame_from_the_next_one_on()
    {
        var timers = Manager<TimerManager>.Instance;
        timers.AddDelegate(_ =>
        {
            _calls.Add("first");
            // Added in the middle of a frame, "late" is first called in the next one. The
            // condition makes sure that it is added only once.
            if (_calls.Count == 1)
                timers.AddDelegate(_ => _calls.Add("late"));
        });
        timers.AddDelegate(null);
        Host.Run(2);
        Assert.Equal(["first", "first", "late"], _calls);
    }

    [Fact]
    public void Background_work_is_done_in_order_and_ends_in_the_game()
    {
        using var done = new CountdownEvent(2);
        var manager = Manager<AsyncTaskManager>.Instance;
        var bad = new Work(done, _calls, fails: true);
        manager.AddTask(bad);
        manager.AddTask(new Work(done, _calls, fails: false));
        Assert.True(done.Wait(TimeSpan.FromSeconds(60)));
        // Two executions and two endings make four: OnFinish is called for the failed task as
        // well, and only as the host steps.
        Host.Await(() => _calls.Count == 4);
        Assert.Equal("on purpose", bad.Exception?.Message);
        Assert.Equal(["fails", "works"], _calls.Where(static call => call != "finished"));

        // A worker that was stopped begins again with what waits.
        manager.StopThread();
        // The event stands at 0 after the first two tasks, and a further Signal would throw.
        done.Reset(1);
        manager.AddTask(new Work(done, _calls, fails: false));
        Assert.True(done.Wait(TimeSpan.FromSeconds(60)));
    }

    private Action Note(string call) => () => _calls.Add(call);

    private sealed class Work(CountdownEvent done, List<string> calls, bool fails) : AsyncTask
    {
        public override void Execute()
        {
            // Execute runs on the worker and OnFinish in the game's frames, so both lock the list
            // they share.
            lock (calls)
                calls.Add(fails ? "fails" : "works");
            // Signals before it throws, or the test would wait in vain for the failing task.
            done.Signal();
            if (fails)
                throw new InvalidOperationException("on purpose");
        }

        public override void OnFinish()
        {
            lock (calls)
                calls.Add("finished");
        }
    }
}
