using System.Text.Json.Serialization;
using Quillo.Game.Data.Common.Ads;

namespace Quillo.Game.Ads.RewardAd;

[JsonSourceGenerationOptions(PropertyNameCaseInsensitive = true)]
[JsonSerializable(typeof(RewardAdTables))]
[JsonSerializable(typeof(Dictionary<string, int>))]
[JsonSerializable(typeof(AdConfig))]
[JsonSerializable(typeof(Dictionary<int, AdSettingConfig>))]
public sealed partial class RewardAdJson : JsonSerializerContext;
