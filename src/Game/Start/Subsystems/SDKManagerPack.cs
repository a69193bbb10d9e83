/*
 * Sets up tables, downloads, the SDK and the storage's refresh, and passes on what they report.
 * Init prepares what needs neither network nor save; Start then goes by NetworkSubSystem's answer
 * and hooks into the storage. News from the storage goes two ways, as an event for the game and as
 * a report to analytics.
 */
using Quillo.Game.Analytics;
using Quillo.Game.Data.Remote;
using Quillo.Game.Data.Rows;
using Quillo.Game.Sdk.Assets;
using Quillo.Game.Sdk.Assets.Downloads;
using Quillo.Game.Sdk.Assets.Versions;
using Quillo.Game.Sdk.Core.Device;
using Quillo.Game.Sdk.Core.Events;
using Quillo.Game.Sdk.Core.Events.Profiles;
using Quillo.Game.Sdk.Core.Native;
using Quillo.Game.Sdk.Core.Settings;
using Quillo.Game.Sdk.Core.Timers;
using Quillo.Game.Sdk.Plugins;
using Quillo.Game.Sdk.Storage;
using Quillo.Game.Sdk.Storage.Device;
using Quillo.Game.Sdk.Storage.Records.Common;
using Quillo.Game.Systems;
using Quillo.Game.Utilities;

namespace Quillo.Game.Start.Subsystems;

/// <summary>Starts the services below the game and lets the game hear of what happens in them.</summary>
public sealed class SDKManagerPack : GlobalSystem<SDKManagerPack>, IInitable, IStart
{
    private readonly EventManager _events = Manager<EventManager>.Instance;

    /// <summary>A desktop has none.</summary>
    public string AdvertisingId => "";

    public void Init()
    {
        // Any thread may ask these, but the object that counts the frames for them can only be made on this one.
        _ = Manager<DelayActionManager>.Instance;
        _ = Manager<SingleActionManager>.Instance;

        // Designers try tables in a folder of their own, without a new build.
        var testTables = ConfigurationController.Instance.Version == VersionStatus.DEBUG
            ? Path.Combine(Manager<AssetPlaces>.Instance.DataFolder, "TestConfig")
            : "";
        // Outside a debug build the second place is an empty string, so the test folder is named
        // only to debug builds.
        Manager<TableManager>.Instance.InitLocation(PathManager.JsonConfigPath, testTables);

        var downloads = Manager<DownloadManager>.Instance;
        downloads.SetMaxDownloadsCount(1);
        // File changes go straight to the event manager, so listeners need not know the download
        // manager.
        downloads.FileChanged += _events.Trigger;
        Manager<SDK>.Instance.Initialize(isLowPowerDevice: false);
    }

    public void Start()
    {
        // UseNetwork is false until NetworkSubSystem.Init has run, so starting before it would put
        // the game into offline mode even with a network.
        if (!GlobalSystem<NetworkSubSystem>.Instance.UseNetwork)
            Manager<VersionManager>.Instance.StartOfflineMode();

        // The task is not awaited: Start goes on at once, and the fetched configuration may arrive
        // well after it.
        _ = Manager<ChangeableConfig>.Instance.FetchDataAsync();
        var storage = Manager<StorageManager>.Instance;
        storage.Replaced += TellOfReplacement;
        // The plugin and the version handler hang on this very object. Whoever puts another one in
        // its place has to attach both again.
        storage.CommonRefresh = new StorageCommonRefresh(storage.GetStorage<StorageCommon>(), GetDeviceFacts());
        storage.CommonRefresh.Attribution = Manager<SDK>.Instance.AdjustPlugin;
        storage.CommonRefresh.NativeVersionChanged += TellOfVersion;
    }

    private void TellOfVersion(string from, string to)
    {
        _events.Trigger(new NativeVersionChanged(from, to));
        Manager<BIManager>.Instance.SendCommonGameEvent(CommonGameEventType.COMMON_GAME_EVENT_TYPE_NATIVE_VERSION_CHANGED, from, to);
    }

    /// <summary>
    /// The flag reaches analytics as text, "True" or "False", while the event carries it as a bool.
    /// </summary>
    private void TellOfReplacement(bool clear)
    {
        _events.Trigger(new ProfileReplacedEvent(clear));
        Manager<BIManager>.Instance.SendCommonGameEvent(CommonGameEventType.COMMON_GAME_EVENT_TYPE_PROFILE_REPLACED, $"{clear}");
    }

    /// <summary>
    /// The facts are read once, when Start builds the refresh.
    /// </summary>
    private static DeviceFacts GetDeviceFacts() => new(
        DeviceHelper.GetPlatform(),
        DeviceHelper.GetDeviceType(),
        DeviceHelper.GetDeviceModel(),
        DeviceHelper.GetTotalMemory(),
        OrvaneNativeBridge.VersionCode);
}
