using System.Text.Json.Serialization;

namespace Quillo.Game.Sdk.Plugins.Records;

[JsonSourceGenerationOptions(PropertyNamingPolicy = JsonKnownNamingPolicy.CamelCase)]
[JsonSerializable(typeof(DataStatLogin))]
[JsonSerializable(typeof(DataStatPurchase))]
internal sealed partial class DataStatJson : JsonSerializerContext;
