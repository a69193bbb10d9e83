namespace Quillo.Game.Sdk.Plugins.Records;

/// <summary>Texts and numbers as plug-ins pass them on.</summary>
public static class Util
{
    /// <summary>The parts of a message.</summary>
    public static IReadOnlyList<string> DecodeEngineMessage(string? message) => Split(message, Constants.EngineSendMessageDelimiter);

    /// <summary>The fields of a record.</summary>
    public static IReadOnlyList<string> DecodeStructString(string? text) => Split(text, Constants.StructDelimiter);

    /// <summary>Puts the fields of a record together. They may hold a secret, so no log has them.</summary>
    public static string EncodeStructString(IEnumerable<string>? fields) => string.Join(Constants.StructDelimiter, fields ?? []);

    /// <summary>The whole number that lies so far between two others, rounded up.</summary>
    /// <param name="value">0 for the smaller one, 1 for the larger one.</param>
    /// <param name="a">One of them.</param>
    /// <param name="b">The other one.</param>
    public static int Float01MapToInteger(float value, int a, int b)
    {
        var (low, high) = (Math.Min(a, b), Math.Max(a, b));

        // With more digits, a tenth of ten would lie just above one.
        return (int)Math.Min(high, low + (double)MathF.Ceiling(((float)high - low) * value));
    }

    /// <summary>Leaves out what needs two characters, as emoji do, for systems that can't show them.</summary>
    public static string? RemoveEmojiFromString(string? text) =>
        text is null ? null : string.Concat(text.Where(static letter => !char.IsSurrogate(letter)));

    private static IReadOnlyList<string> Split(string? text, char delimiter) => string.IsNullOrEmpty(text) ? [] : text.Split(delimiter);
}
