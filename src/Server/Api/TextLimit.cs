using Quillo.Protocol;

namespace Quillo.Server.Api;

/// <summary>Keeps out what is longer than anything that a game sends: it would fill the disk.</summary>
internal static class TextLimit
{
    /// <summary>Names, and ids of devices, products and events, have less than half of it.</summary>
    public const int Name = 200;

    /// <summary>By which a phone's notices find it.</summary>
    public const int Address = 2000;

    public const int Report = 1 << 15;

    public const int Description = 1 << 16;

    /// <summary>The save of somebody who has done everything has less than a tenth of it.</summary>
    public const int Save = 8 << 20;

    /// <exception cref="ApiError">The text is longer.</exception>
    public static void Check(int longest, params ReadOnlySpan<string> texts)
    {
        foreach (var text in texts)
            Check(longest, text.Length);
    }

    /// <exception cref="ApiError">It is more.</exception>
    public static void Check(int longest, int length)
    {
        if (length > longest)
            throw new ApiError(ErrorCode.ParameterError, "too long to be real");
    }
}
