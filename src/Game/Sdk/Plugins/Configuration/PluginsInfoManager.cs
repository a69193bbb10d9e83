/*
 * Loads the plug-in settings once, in the constructor, and answers from that map afterwards. Read
 * goes through the names in Classes rather than those in the text, and turns each entry it finds
 * into the settings class of that name. Without the file the map stays empty and no plug-in counts
 * as used, while text that is no JSON makes the constructor throw.
 */
using System.Text.Json;
using System.Text.Json.Serialization.Metadata;
using Quillo.Game.Sdk.Core.Logging;
using Quillo.Game.Sdk.Core.Settings;
using Quillo.Game.Sdk.Plugins.Records;

namespace Quillo.Game.Sdk.Plugins.Configuration;

/// <summary>
/// Knows which plug-ins this build uses, and their settings. They ship enciphered; people write them in
/// "content/settings/enciphered".
/// </summary>
public sealed class PluginsInfoManager
{
    public const string FileName = "PluginsConfig";

    private const string MapMember = "m_Map";

    /// <summary>
    /// Which class the settings of each plug-in are read into. A new plug-in needs a line here and
    /// its class in PluginsJson; without the line its entry is skipped without notice.
    /// </summary>
    private static readonly Dictionary<string, JsonTypeInfo> Classes = new()
    {
        [PluginNames.Admob] = PluginsJson.Default.AdmobConfigInfo,
        [PluginNames.Adjust] = PluginsJson.Default.AdjustConfigInfo,
        [PluginNames.AdColony] = PluginsJson.Default.AdColonyConfigInfo,
        [PluginNames.Audience] = PluginsJson.Default.AudienceConfigInfo,
        [PluginNames.FireBase] = PluginsJson.Default.FirebaseConfigInfo,
        [PluginNames.FaceBook] = PluginsJson.Default.FacebookConfigInfo,
        [PluginNames.Chartboost] = PluginsJson.Default.ChartboostConfigInfo,
        [PluginNames.IronSource] = PluginsJson.Default.IronSourceConfigInfo,
        [PluginNames.LoricAds] = PluginsJson.Default.LoricAdsConfigInfo,
        [PluginNames.OneSignal] = PluginsJson.Default.OneSignalConfigInfo,
        [PluginNames.AppLovin] = PluginsJson.Default.AppLovinConfigInfo,
        [PluginNames.MAX] = PluginsJson.Default.MAXConfigInfo,
        [PluginNames.Tapjoy] = PluginsJson.Default.TapjoyConfigInfo,
        [PluginNames.APT] = PluginsJson.Default.APTPluginInfo,
    };

    private readonly PluginConfigInfo _configInfo;

    public PluginsInfoManager()
    {
        if (SettingsFile.ReadEnciphered(FileName) is { } text)
        {
            _configInfo = Read(text);
            return;
        }

        DebugUtil.LogError("the PluginConfig.txt file is not exist!!");
        DebugUtil.LogWarning("Load Plugin Config Failed!!");
        _configInfo = new PluginConfigInfo();
    }

    /// <summary>Reads the settings from their plain text. Names that no plug-in has are left out.</summary>
    /// <exception cref="JsonException">The text is no such settings.</exception>
    public static PluginConfigInfo Read(string text)
    {
        var info = new PluginConfigInfo();
        using var document = JsonDocument.Parse(text);
        // Without a "m_Map" object in the root object the result is empty, not an error.
        if (!document.RootElement.TryGetProperty(MapMember, out var map) || map.ValueKind != JsonValueKind.Object)
            return info;
        foreach (var (name, type) in Classes)
        {
            // Plug-in names must match in case, though the members inside an entry need not. An
            // entry that is null deserializes to null and is left out, so "Adjust": null means the
            // same as no entry.
            if (map.TryGetProperty(name, out var entry) && entry.Deserialize(type) is PluginsInfoBase plugin)
                info.Map[name] = plugin;
        }

        DebugUtil.Log("Load PluginConfig.txt from Resources Complete!");
        return info;
    }

    /// <summary>
    /// Answers without a log entry, whereas GetPluginConfig logs an error for a plug-in that is not
    /// there.
    /// </summary>
    public bool UsePlugin(string pluginName) => _configInfo.Map.ContainsKey(pluginName);

    /// <summary>The settings of a plug-in, or null when the build does not use it.</summary>
    public T? GetPluginConfig<T>(string pluginName)
        where T : PluginsInfoBase
    {
        if (_configInfo.Map.TryGetValue(pluginName, out var info))
            return info as T;
        DebugUtil.LogError("Don't contain the plugin config : {0}", pluginName);
        return null;
    }
}
