namespace Quillo.Game.Data.Languages;

/// <summary>A text that came from the server with an activity, in all languages the server knows.</summary>
public sealed class AddedI18nConfig
{
    public string Key { get; set; } = "";
    public string En { get; set; } = "";
    public string De { get; set; } = "";
    public string Fr { get; set; } = "";
    public string Kr { get; set; } = "";
    public string Jp { get; set; } = "";
    public string Pt { get; set; } = "";
    public string Es { get; set; } = "";
    public string It { get; set; } = "";
    public string Id { get; set; } = "";
    public string Ru { get; set; } = "";
    public string Vi { get; set; } = "";
    public string Tr { get; set; } = "";
    public string Th { get; set; } = "";
    public string Nl { get; set; } = "";
    public string Zh { get; set; } = "";
    public string Zht { get; set; } = "";

    /// <summary>The text in a language. Languages that the server does not know get English ones.</summary>
    public string GetI18nString(string? code) => code switch
    {
        "de" => De,
        "fr" => Fr,
        "kr" => Kr,
        "jp" => Jp,
        "pt" => Pt,
        "es" => Es,
        "it" => It,
        "id" => Id,
        "ru" => Ru,
        "vi" => Vi,
        "tr" => Tr,
        "th" => Th,
        "nl" => Nl,
        "zh" => Zh,
        "zht" => Zht,
        _ => En,
    };
}
