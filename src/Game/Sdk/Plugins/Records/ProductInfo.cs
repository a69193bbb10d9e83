using System.Globalization;

namespace Quillo.Game.Sdk.Plugins.Records;

/// <summary>Something to buy, as a plug-in describes it. As a text it has five fields; the local price stays behind.</summary>
public sealed record ProductInfo
{
    private const int Fields = 5;

    public string ProductId { get; init; } = "";

    public string Description { get; init; } = "";

    public string Title { get; init; } = "";

    public string LocalePrice { get; init; } = "";

    public ProductType ProductType { get; init; } = ProductType.Consume;

    public int Price { get; init; }

    /// <summary>Reads a product from the fields of a text; null when some are missing.</summary>
    /// <exception cref="FormatException">Its type or price is no number.</exception>
    public static ProductInfo? Decode(IReadOnlyList<string>? fields, int startIndex) => fields is null || fields.Count < startIndex + Fields ? null : new ProductInfo
    {
        ProductId = fields[startIndex],
        ProductType = (ProductType)int.Parse(fields[startIndex + 1], CultureInfo.InvariantCulture),
        Price = int.Parse(fields[startIndex + 2], CultureInfo.InvariantCulture),
        Description = fields[startIndex + 3],
        Title = fields[startIndex + 4],
    };

    /// <summary>Reads as many whole products as there are.</summary>
    public static IReadOnlyList<ProductInfo> DecodeMany(IReadOnlyList<string>? fields, int startIndex)
    {
        var products = new List<ProductInfo>();
        while (Decode(fields, startIndex + (products.Count * Fields)) is { } product)
            products.Add(product);
        return products;
    }

    public IReadOnlyList<string> Encode() =>
        [ProductId, ((int)ProductType).ToString(CultureInfo.InvariantCulture), Price.ToString(CultureInfo.InvariantCulture), Description, Title];

    public override string ToString() =>
        $"[ProductInfo id:{ProductId} title:{Title} price:{Price} localePrice:{LocalePrice} type:{(int)ProductType} description:{Description}]";
}
