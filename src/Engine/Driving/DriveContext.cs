using System.Globalization;
using Quillo.Engine.Routines;

namespace Quillo.Engine.Driving;

/// <summary>What the commands of a script work on.</summary>
/// <param name="stage">The running game.</param>
/// <param name="output">Where printed lines go.</param>
/// <param name="takePicture">Saves the next picture to a file.</param>
public sealed class DriveContext(Stage stage, TextWriter output, Action<string> takePicture)
{
    public Stage Stage { get; } = stage;

    public TextWriter Output { get; } = output;

    public ObjectFinder Objects { get; } = new(stage);

    /// <summary>Saves the next picture. A slow machine leaves some out, so whoever asks waits until it is there.</summary>
    public Wait TakePicture(string file)
    {
        if (Path.GetDirectoryName(Path.GetFullPath(file)) is { } folder)
            Directory.CreateDirectory(folder);
        File.Delete(file);
        takePicture(file);
        return Wait.Until(() => File.Exists(file));
    }

    public static int Int(IReadOnlyList<string> arguments, int index, int? otherwise = null)
    {
        if (index >= arguments.Count)
            return otherwise ?? throw new DriveException("a number is missing");
        return int.TryParse(arguments[index], NumberStyles.AllowLeadingSign, CultureInfo.InvariantCulture, out var number)
            ? number
            : throw new DriveException($"'{arguments[index]}' is not a whole number");
    }

    public static string Text(IReadOnlyList<string> arguments, int index) =>
        index < arguments.Count ? arguments[index] : throw new DriveException("a word is missing");
}
