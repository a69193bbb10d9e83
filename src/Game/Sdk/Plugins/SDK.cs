using System.Diagnostics;
using Quillo.Engine;
using Quillo.Engine.Diagnostics;
using Quillo.Engine.Web;
using Quillo.Game.Analytics;
using Quillo.Game.Sdk.Core.Device;
using Quillo.Game.Sdk.Core.Logging;
using Quillo.Game.Sdk.Plugins.Ads;
using Quillo.Game.Sdk.Plugins.Analytics;
using Quillo.Game.Sdk.Plugins.Configuration;
using Quillo.Game.Sdk.Plugins.Consent;
using Quillo.Game.Sdk.Plugins.Links;
using Quillo.Game.Sdk.Plugins.Login;
using Quillo.Game.Sdk.Plugins.Records;
using Quillo.Game.Sdk.Plugins.Roles;

namespace Quillo.Game.Sdk.Plugins;

/// <summary>
/// Starts the outside services that this build uses, and holds their providers. One that is missing or fails to start
/// leaves its place empty: whoever asks must bear that.
/// </summary>
public sealed class SDK
{
    private const int FrameWidth = 49;

    private readonly Stage _stage = Stage.Current;
    private bool _initialized;

    /// <summary>Where signing in with the social account is reported.</summary>
    public UserLoginDispatcher LoginDispatcher { get; } = new();

    public IUserLogin? LoginService { get; private set; }

    public UserLoginDispatcher AppleLoginDispatcher { get; } = new();

    /// <summary>Missing unless the program has it; nothing is started for it.</summary>
    public IUserLogin? AppleLoginService => _stage.Services.Find<IAppleLogin>();

    public AdsEventDispatcher AdsDispatcher { get; } = new();

    public AdsManager? AdsManager { get; private set; }

    public GroupLogProvider LogService { get; } = new();

    public AdjustPlugin? AdjustPlugin { get; private set; }

    /// <summary>The attribution again, once it has started.</summary>
    public IDataStatProvider? DataProvider { get; private set; }

    public FirebasePlugin? FirebasePlugin { get; private set; }

    /// <summary>The analytics again, once they have started.</summary>
    public IDataStatProvider? Firebase { get; private set; }

    public APTPlugin? AptPlugin { get; private set; }

    /// <summary>Starts everything once, also when the first time has failed.</summary>
    public void Initialize(bool isLowPowerDevice)
    {
        if (_initialized)
            return;
        _initialized = true;
        _stage.Guard(isLowPowerDevice, InitializeAllServices);
    }

    /// <summary>Reads which plug-ins this build uses, unless somebody has asked before.</summary>
    public static void LoadConfig() => _ = Manager<PluginsInfoManager>.Instance;

    /// <summary>The layer leaves nothing behind that would have to be cleared away.</summary>
    public static void Clear()
    {
    }

    /// <summary>Whether an iPhone must offer its own account wherever others are offered.</summary>
    public static bool GetiOSAddSignInWithAppleState() => false;

    /// <summary>Passes an event on to the outside services that count it too.</summary>
    public void OnThirdPartyTracking(string eventName)
    {
        if (BIManager.GetThirdPartyTrackingConfig(eventName) is not { } row)
            return;
        if (row.EnableFirebase)
            FirebasePlugin?.TrackEvent(eventName);
        if (row.EnableAdjust && row.AdjustEventToken.Length > 0)
            AdjustPlugin?.TrackEvent(eventName, 0, "{}");
        if (row.EnableFacebook && _stage.Services.Find<ISocialNetwork>() is { IsInitialized: true } network)
            network.LogEvent(eventName);
    }

    /// <summary>Lets go of a plug-in, and of all ads.</summary>
    public void DisposePlugin(string pluginId)
    {
        LoginService?.DisposePlugin(pluginId);
        AdsManager?.Clear();
        LogService.DisposePlugin(pluginId);
        FormatDebug("Ombrel.DisposePlugin ----> {0} is disposed!", pluginId);
    }

    /// <summary>Writes a line of this layer into the log, in a frame that catches the eye.</summary>
    [Conditional("DEBUG")]
    public static void FormatDebug(string format, params ReadOnlySpan<object?> arguments) => DebugUtil.Log(Frame("log", format), arguments);

    [Conditional("DEBUG")]
    public static void FormatWarning(string format, params ReadOnlySpan<object?> arguments) => DebugUtil.LogWarning(Frame("warning", format), arguments);

    public static void FormatError(string format, params ReadOnlySpan<object?> arguments) => DebugUtil.LogError(Frame("error", format), arguments);

    /// <summary>Reports an error that stands in the log; its other lines are for developers.</summary>
    public static void LogMessageReceived(string message, string stackTrace, LogLevel type)
    {
        if (type == LogLevel.Error)
            Manager<BIManager>.Instance.SendErrorEvent($"{type}", message, stack: stackTrace);
    }

    private static string Frame(string tag, string format)
    {
        var edge = new string('*', FrameWidth) + "\n";
        return $"{edge}{edge}      [Ombrel {tag}]      {format}\n{edge}{edge}\n";
    }

    private void InitializeAllServices(bool isLowPowerDevice)
    {
        LoadConfig();
        Manager<DeepLinkPlugin>.Instance.Init();
        Start<IAnalyticsService>(PluginNames.FireBase, service =>
        {
            FirebasePlugin = new FirebasePlugin(service, this);
            FirebasePlugin.Initialize();
            Firebase = FirebasePlugin;
        });
        Start<ISocialNetwork>(PluginNames.FaceBook, network =>
        {
            var login = new FacebookSDKPlugin(network, LoginDispatcher);
            login.Initialize();
            LoginService = login;
        });
        Start<IAttributionService>(PluginNames.Adjust, service =>
        {
            AdjustPlugin = new AdjustPlugin(service);
            AdjustPlugin.Initialize();
            DataProvider = AdjustPlugin;
        });
        _stage.Guard(isLowPowerDevice, StartAds);
        Start<IPerformanceTuner>(PluginNames.APT, tuner =>
        {
            AptPlugin = new APTPlugin(tuner);
            AptPlugin.Initialize();
        });
        Manager<UmpManager>.Instance.Init();
        Manager<WebTransport>.Instance.UserAgent = DeviceHelper.GetUserAgent();
    }

    private void StartAds(bool isLowPowerDevice)
    {
        AdsManager = Manager<AdsManager>.Instance;
        AdsManager.Initialize(isLowPowerDevice);
    }

    /// <summary>A service that fails costs only itself.</summary>
    private void Start<T>(string plugin, Action<T> start)
        where T : class
    {
        if (Manager<PluginsInfoManager>.Instance.UsePlugin(plugin) && _stage.Services.Find<T>() is { } service)
            _stage.Guard(service, start);
    }
}
