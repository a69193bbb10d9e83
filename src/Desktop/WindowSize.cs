using System.Globalization;
using System.Numerics;

namespace Quillo.Desktop;

/// <summary>
/// Whoever has made the window larger finds it so at the next start. It is known before the window opens, and thus before the
/// preferences are read.
/// </summary>
/// <param name="folder">Where the game keeps its files.</param>
internal sealed class WindowSize(string folder)
{
    private const int Least = 200;

    private readonly string _file = Path.Combine(folder, "window");

    /// <summary>Null at the first start, and when the file says nothing sensible.</summary>
    public Vector2? Find()
    {
        try
        {
            return File.ReadAllText(_file).Split('x') is [var width, var height]
                && int.TryParse(width, NumberStyles.None, CultureInfo.InvariantCulture, out var x)
                && int.TryParse(height, NumberStyles.None, CultureInfo.InvariantCulture, out var y)
                && Math.Min(x, y) >= Least
                ? new Vector2(x, y)
                : null;
        }
        catch (Exception failure) when (failure is IOException or UnauthorizedAccessException)
        {
            return null;
        }
    }

    /// <summary>A disk that takes nothing is told of where it matters.</summary>
    public void Keep(Vector2 size)
    {
        try
        {
            File.WriteAllText(_file, string.Create(CultureInfo.InvariantCulture, $"{size.X:0}x{size.Y:0}"));
        }
        catch (Exception failure) when (failure is IOException or UnauthorizedAccessException)
        {
        }
    }
}
