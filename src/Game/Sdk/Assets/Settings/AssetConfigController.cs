using System.Text.Json;
using System.Text.Json.Serialization;
using Quillo.Engine;
using Quillo.Game.Sdk.Core.Settings;

namespace Quillo.Game.Sdk.Assets.Settings;

/// <summary>The settings of the bundles, which come with the program.</summary>
public sealed class AssetConfigController
{
    /// <summary>Of this game, read when they are first asked for.</summary>
    public static AssetConfigController Instance => Stage.Current.Services.Get(static () => SettingsFile.Read(AssetJson.Default.AssetConfigController));

    /// <summary>Grows with each release; every one has a manifest of its own on the server.</summary>
    public string VersionCode { get; set; } = "1";

    public IReadOnlyList<BundleGroup> Groups { get; set; } = [];

    /// <summary>Content is read from bundles.</summary>
    [JsonIgnore]
    public bool UseAssetBundle { get; set; }

    /// <summary>For programs whose shipped bundles have to be copied before they can be read; this one reads them where they are.</summary>
    public bool CopyBundleToDownloadPath { get; set; } = true;

    public bool LocalMode() => CopyBundleToDownloadPath;

    public bool BundleMode() => !CopyBundleToDownloadPath || UseAssetBundle;

    public string ToJson() => JsonSerializer.Serialize(this, AssetJson.Default.AssetConfigController);
}
