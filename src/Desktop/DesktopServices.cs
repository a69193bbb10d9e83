using Quillo.Engine;
using Quillo.Engine.Preferences;
using Quillo.Engine.Routines;
using Quillo.Game.Ads;
using Quillo.Game.Data;
using Quillo.Game.Sdk.Assets;
using Quillo.Game.Sdk.Core;
using Quillo.Server;
using Quillo.Services.Ads;

namespace Quillo.Desktop;

/// <summary>What a desktop has in place of a phone's services.</summary>
internal static class DesktopServices
{
    public static void AddTo(Stage stage, LaunchOptions options, GameFiles files)
    {
        stage.Services.Set<PreferenceStore>(new PreferenceFile(Path.Combine(options.DataFolder, "preferences")));
        stage.Services.Set<IBrowser>(new DesktopBrowser());
        stage.Services.Set<IRemoteConfig>(new LocalRemoteConfig(Path.Combine(options.DataFolder, "RemoteConfig")));
        stage.Services.Set<IRewardedVideo>(new WaitedVideo());
        stage.Services.Set(new Reachability { Status = options.IsOffline ? NetworkStatus.NoNetwork : NetworkStatus.Wifi });
        stage.Services.Set(new AssetPlaces
        {
            DataFolder = options.IsDataFolderChosen ? options.DataFolder : files.Downloads ?? options.DataFolder,
            PackageFolder = files.Package,
            ServerAddress = files.Server is { } served ? AddServer(stage, served, options.ServerFault) : null,
        });
    }

    private static string AddServer(Stage stage, string files, ServerFault fault)
    {
        var server = new LocalServer(files);
        server.Faults.Set(fault);
        stage.Services.Set(server);
        stage.Routines.Start(StartServer(server));
        return server.Address;
    }

    /// <summary>The first picture comes first.</summary>
    private static IEnumerator<Wait?> StartServer(LocalServer server)
    {
        yield return Wait.Frame;
        yield return Wait.Frame;
        yield return Wait.For(Task.Run(server.StartAsync));
    }
}
