using System.Text.Json.Serialization;

namespace Quillo.Game.Offers.SalePacks;

[JsonSourceGenerationOptions(PropertyNameCaseInsensitive = true)]
[JsonSerializable(typeof(ServerSaleTables))]
public sealed partial class ServerSaleJson : JsonSerializerContext;
