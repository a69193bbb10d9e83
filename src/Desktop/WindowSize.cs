using System.Globalization;
using System.Numerics;

namespace Quillo.Desktop;

/// <summary>
/// Whoever has made the window larger, or maximised it, finds it so at the next start. It is known before the window opens, and
/// thus before the preferences are read.
/// </summary>
/// <param name="folder">Where the game keeps its files.</param>
internal sealed class WindowSize(string folder)
{
    private const int Least = 200;
    private const string Maximised = " maximised";

    private readonly string _file = Path.Combine(folder, "window");

    /// <summary>Null at the first start, and when the file says nothing sensible.</summary>
    public (Vector2 Size, bool IsMaximised)? Find()
    {
        try
        {
            var text = File.ReadAllText(_file);
            return text.Replace(Maximised, "", StringComparison.Ordinal).Split('x') is [var width, var height]
                && int.TryParse(width, NumberStyles.None, CultureInfo.InvariantCulture, out var x)
                && int.TryParse(height, NumberStyles.None, CultureInfo.InvariantCulture, out var y)
                && Math.Min(x, y) >= Least
                ? (new Vector2(x, y), text.EndsWith(Maximised, StringComparison.Ordinal))
                : null;
        }
        catch (Exception failure) when (failure is IOException or UnauthorizedAccessException)
        {
            return null;
        }
    }

    /// <summary>A disk that takes nothing is told of where it matters.</summary>
    /// <param name="size">To which the window returns when it is maximised.</param>
    public void Keep(Vector2 size, bool isMaximised)
    {
        try
        {
            File.WriteAllText(_file, string.Create(CultureInfo.InvariantCulture, $"{size.X:0}x{size.Y:0}{(isMaximised ? Maximised : "")}"));
        }
        catch (Exception failure) when (failure is IOException or UnauthorizedAccessException)
        {
        }
    }
}
