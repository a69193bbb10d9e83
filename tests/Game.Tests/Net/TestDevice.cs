using Quillo.Engine;
using Quillo.Engine.Diagnostics;
using Quillo.Engine.Hosting;
using Quillo.Engine.Objects;
using Quillo.Engine.Preferences;
using Quillo.Engine.Tests;
using Quillo.Game.Net.Accounts;
using Quillo.Game.Sdk.Core.Settings;
using Quillo.Game.Sdk.Storage;
using Quillo.Game.Sdk.Storage.Records.Common;
using Quillo.Game.Sdk.Storage.Records.Cook;
using Quillo.Game.Start.Subsystems;

namespace Quillo.Game.Tests.Net;

/// <summary>An installation of the game, with its save and its account, but without any window.</summary>
internal sealed class TestDevice : IDisposable
{
    private readonly HeadlessHost _host;

    public TestDevice(ServerAccess server, PreferenceStore preferences, TimeSpan clockShift = default)
    {
        var assets = new MemoryAssets();
        _host = new HeadlessHost(new StageOptions { Assets = assets, Seed = 1 });
        Stage.Log.Written += Log.Add;
        Stage.Time.StartWallClockAt(ServerTest.Now + clockShift);
        Stage.Services.Set(server);
        Stage.Services.Set(preferences);
        // A busy machine answers late, and frames fly by here. Whoever tests that says how long it may take.
        ConfigurationController.Instance.Beta = new ServerSettings { APIServerTimeout = 3600 };
        new StorageSubSystem().Init();
        new SceneObject(nameof(SaveKeeper)).Add<SaveKeeper>();
        new AccountSubSystem().Init();
    }

    public List<LogEntry> Log { get; } = [];

    public Stage Stage => _host.Stage;

    /// <summary>Each device has a game of its own, which is entered by a frame.</summary>
    public T Get<T>()
        where T : class, new()
    {
        _host.Step();
        return Manager<T>.Instance;
    }

    public StorageCommon Common => Get<StorageManager>().GetStorage<StorageCommon>();

    public StorageCook Cook => Get<StorageManager>().GetStorage<StorageCook>();

    public void Until(Func<bool> test) => _host.Await(test);

    public void Run(float seconds) => _host.Run((int)(seconds * 60) + 1);

    public bool Login() => Ends(result => Get<AccountManager>().Login(result));

    /// <summary>How something ends that reports it later.</summary>
    public bool Ends(Action<Action<bool>> start)
    {
        bool? result = null;
        start(success => result = success);
        Until(() => result is not null);
        return result!.Value;
    }

    /// <summary>Plays until the server has everything.</summary>
    public void Upload()
    {
        var storage = Get<StorageManager>();
        storage.SyncForceRemote = true;
        Until(() => !storage.Versions.IsUploadDue);
    }

    public void Dispose() => _host.Dispose();
}
