using Quillo.Engine;
using Quillo.Engine.Content;
using Quillo.Engine.Diagnostics;
using Quillo.Engine.Hosting;
using Quillo.Engine.Preferences;
using Quillo.Engine.Routines;
using Quillo.Game.Sdk.Assets;
using Quillo.Game.Sdk.Assets.Bundles;
using Quillo.Game.Sdk.Storage;
using Quillo.Server;

namespace Quillo.Game.Tests.Sdk.Assets;

/// <summary>An installation with its package and the resource server. The game on it may end and start again.</summary>
public abstract class InstalledGame : IAsyncLifetime
{
    private static readonly TimeSpan Patience = TimeSpan.FromSeconds(20);

    private readonly DirectoryInfo _root = Directory.CreateTempSubdirectory("assets");
    private BundleAssets? _bundles;

    protected InstalledGame()
    {
        Server = new LocalServer(Folder("server"));
        Server.StartAsync().GetAwaiter().GetResult();
    }

    protected LocalServer Server { get; }

    protected HeadlessHost Host { get; private set; } = null!;

    protected List<LogEntry> Log { get; } = [];

    /// <summary>The bundle folder of this installation.</summary>
    protected string Bundles => Folder("data/DownLoad/android");

    public Task InitializeAsync() => Task.CompletedTask;

    public async Task DisposeAsync()
    {
        End();
        await Server.DisposeAsync();
        _root.Delete(recursive: true);
    }

    protected string Folder(string name) => Path.Combine(_root.FullName, name);

    /// <summary>Ends the running game, if there is one, and closes its bundles as the end of a program does: Windows replaces no open file.</summary>
    protected void End()
    {
        if (Host is null)
            return;
        Host.Dispose();
        _bundles?.Clear();
    }

    /// <summary>Ends the running game, if there is one, and starts the next.</summary>
    protected void Start()
    {
        End();
        Host = new HeadlessHost(new StageOptions { Assets = new FolderAssets(Folder("package/resources")), Seed = 1 });
        Host.Stage.Log.Written += Log.Add;
        Host.Stage.Services.Set(new AssetPlaces { DataFolder = Folder("data"), PackageFolder = Folder("package"), ServerAddress = Server.Address });
        Host.Stage.Services.Set<PreferenceStore>(new PreferenceFile(Folder("data/preferences")));
        new StorageSubSystem().Init();
        Manager<ResourcesManager>.Instance.UseBundles();
        _bundles = Manager<ResourcesManager>.Instance.Bundles;
    }

    protected void Run(IEnumerator<Wait?> steps)
    {
        var routine = Host.Stage.Routines.Start(steps);
        Until(() => routine.IsDone);
    }

    /// <summary>Steps the game until something is true; the network is real, and takes the time it takes.</summary>
    protected void Until(Func<bool> test)
    {
        var end = DateTime.UtcNow + Patience;
        while (!test())
        {
            Assert.True(DateTime.UtcNow < end, "It takes too long.");
            Host.Step();
            Thread.Sleep(1);
        }
    }
}
