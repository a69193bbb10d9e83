using Quillo.Engine.Diagnostics;
using Quillo.Engine.Hosting;

namespace Quillo.Engine.Tests;

/// <summary>A test with a stage of its own, which must end without a logged problem unless the test says so.</summary>
public abstract class StageTest : IDisposable
{
    protected StageTest()
    {
        Assets = new MemoryAssets();
        Assets.Add("Fonts/Fredoka-600.ttf", TestFont.Latin);
        Host = new HeadlessHost(new StageOptions { Assets = Assets, Seed = 1 });
        Stage.Log.Written += entry => Log.Add(entry);
    }

    protected MemoryAssets Assets { get; }

    protected HeadlessHost Host { get; }

    protected Stage Stage => Host.Stage;

    protected List<LogEntry> Log { get; } = [];

    protected bool ExpectsProblems { get; set; }

    public void Dispose()
    {
        GC.SuppressFinalize(this);
        Host.Dispose();
        if (!ExpectsProblems)
            Assert.DoesNotContain(Log, entry => entry.Level >= LogLevel.Missing);
    }
}
