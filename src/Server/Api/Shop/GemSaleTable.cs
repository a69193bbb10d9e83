using System.Text.Json;

namespace Quillo.Server.Api.Shop;

/// <summary>What "sales.json" says.</summary>
internal sealed record GemSaleTable(int Level, IReadOnlyDictionary<string, GemSale> Sales, JsonElement Prizes);
