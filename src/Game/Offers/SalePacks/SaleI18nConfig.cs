namespace Quillo.Game.Offers.SalePacks;

/// <summary>A text in the languages that a sale speaks.</summary>
public sealed class SaleI18nConfig
{
    public string Key { get; set; } = "";
    public string Cn { get; set; } = "";
    public string En { get; set; } = "";
    public string De { get; set; } = "";
    public string Fr { get; set; } = "";
    public string Kr { get; set; } = "";
    public string Jp { get; set; } = "";

    /// <summary>The text in a language; empty in any other.</summary>
    public string GetI18nString(string? language) => language switch
    {
        "cn" => Cn,
        "en" => En,
        "de" => De,
        "fr" => Fr,
        "kr" => Kr,
        "jp" => Jp,
        _ => "",
    };
}
