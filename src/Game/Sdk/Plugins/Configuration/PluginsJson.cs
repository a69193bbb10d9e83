using System.Text.Json.Serialization;

namespace Quillo.Game.Sdk.Plugins.Configuration;

[JsonSourceGenerationOptions(PropertyNameCaseInsensitive = true)]
[JsonSerializable(typeof(Dictionary<string, int>))]
[JsonSerializable(typeof(AdmobConfigInfo))]
[JsonSerializable(typeof(AdjustConfigInfo))]
[JsonSerializable(typeof(AdColonyConfigInfo))]
[JsonSerializable(typeof(AudienceConfigInfo))]
[JsonSerializable(typeof(FirebaseConfigInfo))]
[JsonSerializable(typeof(FacebookConfigInfo))]
[JsonSerializable(typeof(ChartboostConfigInfo))]
[JsonSerializable(typeof(IronSourceConfigInfo))]
[JsonSerializable(typeof(LoricAdsConfigInfo))]
[JsonSerializable(typeof(OneSignalConfigInfo))]
[JsonSerializable(typeof(AppLovinConfigInfo))]
[JsonSerializable(typeof(MAXConfigInfo))]
[JsonSerializable(typeof(TapjoyConfigInfo))]
[JsonSerializable(typeof(APTPluginInfo))]
[JsonSerializable(typeof(SDKJsonConfig))]
internal sealed partial class PluginsJson : JsonSerializerContext;
