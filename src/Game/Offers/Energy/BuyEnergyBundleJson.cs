using System.Text.Json.Serialization;

namespace Quillo.Game.Offers.Energy;

[JsonSourceGenerationOptions(PropertyNameCaseInsensitive = true)]
[JsonSerializable(typeof(BuyEnergyBundleTables))]
public sealed partial class BuyEnergyBundleJson : JsonSerializerContext;
