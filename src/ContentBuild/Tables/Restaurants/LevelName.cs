using System.Globalization;

namespace Quillo.ContentBuild.Tables.Restaurants;

/// <summary>Levels as people write them: "4-1" is the first level of the fourth cell. In restaurant 3, its id is 3041.</summary>
public static class LevelName
{
    public static int ToId(int map, string name)
    {
        var parts = name.Split('-');
        return parts.Length == 2 && Number(parts[0]) is > 0 and < 100 && Number(parts[1]) is >= 1 and <= 3
            ? map * 1000 + Number(parts[0]) * 10 + Number(parts[1])
            : throw new FormatException($"\"{name}\" is not a level: a cell has three, as in \"1-1\", \"1-2\" and \"1-3\".");
    }

    private static int Number(string text) =>
        int.TryParse(text, NumberStyles.None, CultureInfo.InvariantCulture, out var value) ? value : -1;
}
