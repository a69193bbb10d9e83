using Quillo.Engine;
using Quillo.Engine.Preferences;
using Quillo.Game.Data;
using Quillo.Game.Sdk.Assets;
using Quillo.Game.Sdk.Core;

namespace Quillo.Desktop;

/// <summary>What a desktop has in place of a phone's services.</summary>
internal static class DesktopServices
{
    public static void AddTo(Stage stage, LaunchOptions options)
    {
        stage.Services.Set<PreferenceStore>(new PreferenceFile(Path.Combine(options.DataFolder, "preferences")));
        stage.Services.Set<IRemoteConfig>(new LocalRemoteConfig(Path.Combine(options.DataFolder, "RemoteConfig")));
        stage.Services.Set(new AssetPlaces { DataFolder = options.DataFolder });
        stage.Services.Set(new Reachability { Status = options.IsOffline ? NetworkStatus.NoNetwork : NetworkStatus.Wifi });
    }
}
