using Quillo.Engine;
using Quillo.Engine.Preferences;
using Quillo.Engine.Routines;
using Quillo.Game;
using Quillo.Game.Data;
using Quillo.Game.Sdk.Assets;
using Quillo.Game.Sdk.Core;
using Quillo.Server;
using Quillo.Server.Api;
using Quillo.Services;

namespace Quillo.Desktop;

/// <summary>What a desktop has in place of a phone's services.</summary>
internal static class DesktopServices
{
    public static void AddTo(Stage stage, LaunchOptions options, GameFiles files)
    {
        stage.Services.Set<PreferenceStore>(new PreferenceFile(Path.Combine(options.DataFolder, "preferences")));
        stage.Services.Set<IBrowser>(new DesktopBrowser());
        stage.Services.Set<IRemoteConfig>(new LocalRemoteConfig(Path.Combine(options.DataFolder, "RemoteConfig")));
        LocalServices.AddTo(stage, options.DataFolder, options.AdFault);
        stage.Services.Set(new Reachability { Status = options.IsOffline ? NetworkStatus.NoNetwork : NetworkStatus.Wifi });
        var server = AddServer(stage, options, files);
        stage.Services.Set(new AssetPlaces
        {
            DataFolder = options.IsDataFolderChosen ? options.DataFolder : files.Downloads ?? options.DataFolder,
            PackageFolder = files.Package,
            ServerAddress = files.Server is null ? null : server.Address,
        });
    }

    private static LocalServer AddServer(Stage stage, LaunchOptions options, GameFiles files)
    {
        var secret = Manager<InstallationSecrets>.Instance.TextFor("game server");
        var state = new ApiSetup(Path.Combine(options.DataFolder, "server", "game.db"), secret, () => stage.Time.UtcNow);
        var server = new LocalServer(files.Server, state);
        server.Faults.Set(options.ServerFault);
        stage.Services.Set(server);
        stage.Services.Set(new ServerAccess(server.Address.TrimEnd('/'), secret));
        stage.Routines.Start(StartServer(server));
        return server;
    }

    /// <summary>The first picture comes first.</summary>
    private static IEnumerator<Wait?> StartServer(LocalServer server)
    {
        yield return Wait.Frame;
        yield return Wait.Frame;
        yield return Wait.For(Task.Run(server.StartAsync));
    }
}
