namespace Quillo.Game.Data.Languages;

/// <summary>What the game says, in the player's language.</summary>
public static class Texts
{
    private static LocalizationManager Language => Manager<LocalizationManager>.Instance;

    /// <summary>The text of a key, which may begin with "&amp;key."; the bare key when there is none.</summary>
    public static string Get(string key) => Language.GetLocalizedString(key);

    /// <summary>The same with values in the places of its "%s", in order.</summary>
    public static string Get(string key, params IReadOnlyList<object?> values) => Language.GetLocalizedStringWithFormats(key, values);

    /// <summary>What is said of a number of things: one key for a single one, another for more, with the number in its "%s".</summary>
    public static string Count(int count, string one, string more) => count == 1 ? Get(one) : Get(more, count);
}
