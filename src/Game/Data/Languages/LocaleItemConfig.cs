namespace Quillo.Game.Data.Languages;

/// <summary>A text in one language.</summary>
public sealed class LocaleItemConfig
{
    public string Key { get; set; } = "";
    public string Value { get; set; } = "";
}
