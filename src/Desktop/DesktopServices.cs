using Quillo.Desktop.Servers;
using Quillo.Engine;
using Quillo.Engine.Preferences;
using Quillo.Game.Data.Remote;
using Quillo.Game.Sdk.Assets;
using Quillo.Game.Sdk.Core;
using Quillo.Game.Sdk.Core.Device;
using Quillo.Services;

namespace Quillo.Desktop;

/// <summary>What a desktop has in place of a phone's services.</summary>
internal static class DesktopServices
{
    public static void AddTo(Stage stage, LaunchOptions options, GameFiles files)
    {
        stage.Services.Set<PreferenceStore>(new PreferenceFile(Path.Combine(options.DataFolder, "preferences")));

        // Whoever lets a script play does not want to find its pages in their own browser.
        if (!options.Headless)
            stage.Services.Set<IBrowser>(new DesktopBrowser(stage));
        stage.Services.Set<IRemoteConfig>(new LocalRemoteConfig(Path.Combine(options.DataFolder, "RemoteConfig")));
        LocalServices.AddTo(stage, options.DataFolder, options.AdFault, options.HasAppleLogin, PictureFolderOf(options), hasScreen: !options.Headless);
        stage.Services.Set(new Reachability { Status = options.IsOffline ? NetworkStatus.NoNetwork : NetworkStatus.Wifi });
        var server = options.ServerAt ?? OwnServer.AddTo(stage, options, files);
        stage.Services.Set(server);
        stage.Services.Set(new AssetPlaces
        {
            DataFolder = options.IsDataFolderChosen ? options.DataFolder : files.Downloads ?? options.DataFolder,
            PackageFolder = files.Package,
            ServerAddress = files.Server is null ? null : server.Address + "/",
        });
    }

    /// <summary>The player's own pictures, unless this game keeps all its files in a place of its own.</summary>
    private static string? PictureFolderOf(LaunchOptions options) =>
        !options.IsDataFolderChosen && Environment.GetFolderPath(Environment.SpecialFolder.MyPictures) is { Length: > 0 } pictures
            ? Path.Combine(pictures, "Quillo")
            : null;
}
