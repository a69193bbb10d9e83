namespace Quillo.Game.Data;

/// <summary>What the game says, in the player's language.</summary>
public static class Texts
{
    private static LocalizationManager Language => Manager<LocalizationManager>.Instance;

    /// <summary>The text of a key, which may begin with "&amp;key."; the bare key when there is none.</summary>
    public static string Get(string key) => Language.GetLocalizedString(key);

    /// <summary>The same with values in the places of its "%s", in order.</summary>
    public static string Get(string key, params IReadOnlyList<object?> values) => Language.GetLocalizedStringWithFormats(key, values);
}
