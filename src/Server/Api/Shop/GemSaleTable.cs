using System.Text.Json;

namespace Quillo.Server.Api.Shop;

/// <summary>What "sales.json" says.</summary>
internal sealed record GemSaleTable(int Level, IReadOnlyDictionary<string, GemSale> Sales, JsonElement Prizes)
{
    private static readonly JsonSerializerOptions Format = new() { ReadCommentHandling = JsonCommentHandling.Skip };

    public static GemSaleTable Read()
    {
        using var file = typeof(GemSaleTable).Assembly.GetManifestResourceStream("Quillo.Server.Api.Shop.sales.json")!;
        return JsonSerializer.Deserialize<GemSaleTable>(file, Format)!;
    }
}
