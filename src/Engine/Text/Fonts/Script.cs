using HarfBuzzSharp;

namespace Quillo.Engine.Text.Fonts;

/// <summary>What a language asks of fonts.</summary>
/// <param name="Family">The family that has its letters.</param>
/// <param name="Signs">The family that has its commas and points where they belong.</param>
/// <param name="Language">Its name in fonts, by which they choose between the forms of a character.</param>
/// <param name="Letters">The letters it is written with.</param>
internal sealed record Script(string Family, string Signs, Language Language, HarfBuzzSharp.Script Letters)
{
    public const string MainFamily = "Fredoka";

    /// <param name="language">One of the game's own language codes.</param>
    public static Script Of(string language) => language switch
    {
        "jp" => new Script("Japanese", "Japanese", new Language("ja"), HarfBuzzSharp.Script.Han),
        "kr" => new Script("Korean", "Korean", new Language("ko"), HarfBuzzSharp.Script.Hangul),
        "zh" => new Script("Chinese", "Japanese", new Language("zh-Hans"), HarfBuzzSharp.Script.Han),
        "zht" => new Script("Chinese", "Chinese", new Language("zh-Hant"), HarfBuzzSharp.Script.Han),
        _ => new Script(MainFamily, MainFamily, new Language(language), HarfBuzzSharp.Script.Latin),
    };
}
