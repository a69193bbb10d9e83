/*
 * Checks in which order SubSystemManager passes its calls on and what a failing update does to the
 * others. The nested recorders write their type name and the call into one shared CallLog, so a
 * test can compare the order across subsystems. xUnit makes a new instance of the class for each
 * test, which therefore has its own host and manager.
 */
using Quillo.Engine;
using Quillo.Engine.Content;
using Quillo.Engine.Hosting;
using Quillo.Game.States;
using Quillo.Game.Systems;

namespace Quillo.Game.Tests.Systems;

public sealed class SubSystemManagerTests : IDisposable
{
    private readonly HeadlessHost _host = new(new StageOptions { Assets = new FolderAssets("/nowhere") });
    private readonly SubSystemManager _manager = new();

    [Fact]
    public void Calls_come_in_the_order_of_registration_and_the_release_backwards()
    {
        // Without a group there is nowhere to put a subsystem. The refusal leaves no trace, as
        // "First init" stands only once in the log below.
        Assert.False(_manager.AddSubSystem<First>());
        Assert.True(_manager.AddGroup("one"));
        Assert.False(_manager.AddGroup("one"));
        _manager.AddSubSystem<First>();
        // Nobody has added the group "two" before, and Second still gets its calls, after those of
        // First.
        _manager.AddSubSystem<Second>("two");
        _manager.Start();
        _manager.OnApplicationPause(true);
        _manager.Release();
        Assert.Equal(
            ["First init", "Second init", "First start", "Second start", "First pause", "Second pause", "Second release", "First release"],
            Calls);
        Assert.IsType<First>(First.Instance);
    }

    [Fact]
    public void A_failing_frame_does_not_end_the_next_one()
    {
        _manager.AddGroup("one");
        _manager.AddSubSystem<Failing>();
        _manager.AddSubSystem<First>();
        // Failing stands before First, so its exception reaches the caller before First has its
        // turn. That is why two updates leave only one "First update" in the log.
        Assert.Throws<InvalidOperationException>(() => _manager.Update(0.1f));
        _manager.Update(0.1f);
        Assert.Equal(["First init", "First update"], Calls);
    }

    public void Dispose() => _host.Dispose();

    private static List<string> Calls => Manager<CallLog>.Instance.Calls;

    private sealed class CallLog
    {
        public List<string> Calls { get; } = [];
    }

    /// <summary>
    /// T is the concrete recorder itself, so that typeof(T).Name yields "First" or "Second" without
    /// either of them overriding anything.
    /// </summary>
    private abstract class Recorder<T> : GlobalSystem<T>, IInitable, IStart, IUpdatable, IOnApplicationPause
        where T : Recorder<T>
    {
        public void Init() => Note("init");

        public void Start() => Note("start");

        public void Update(float deltaTime) => Note("update");

        public void OnApplicationPause(bool pause) => Note("pause");

        public void Release() => Note("release");

        private static void Note(string call) => Calls.Add($"{typeof(T).Name} {call}");
    }

    private sealed class First : Recorder<First>;

    private sealed class Second : Recorder<Second>;

    private sealed class Failing : SubSystem, IUpdatable
    {
        private bool _failed;

        public void Update(float deltaTime)
        {
            if (_failed)
                return;
            // Set before the throw, so that only the first update fails and the second runs
            // through to First.
            _failed = true;
            throw new InvalidOperationException("on purpose");
        }
    }
}
