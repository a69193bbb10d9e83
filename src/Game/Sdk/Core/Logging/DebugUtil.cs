using System.Diagnostics;
using System.Globalization;
using Quillo.Engine;

namespace Quillo.Game.Sdk.Core.Logging;

/// <summary>
/// Lines for developers, in the engine's log. A release build writes only errors: the others are not even put
/// together there. So nothing may depend on a line, and no secret may stand in one.
/// </summary>
public static class DebugUtil
{
    /// <summary>Switches all but errors off while the game runs. Without a game, as in tools, they are off.</summary>
    public static bool LogEnable
    {
        get => Stage.IsRunning && Manager<Switch>.Instance.IsOn;
        set => Manager<Switch>.Instance.IsOn = value;
    }

    [Conditional("DEBUG")]
    public static void Log(string format, params ReadOnlySpan<object?> arguments)
    {
        if (LogEnable)
            Stage.Current.Log.Info(Fill(format, arguments));
    }

    [Conditional("DEBUG")]
    public static void Log(object? value) => Log("{0}", value);

    [Conditional("DEBUG")]
    public static void LogWarning(string format, params ReadOnlySpan<object?> arguments)
    {
        if (LogEnable)
            Stage.Current.Log.Warn(Fill(format, arguments));
    }

    [Conditional("DEBUG")]
    public static void LogWarning(object? value) => LogWarning("{0}", value);

    public static void LogError(string format, params ReadOnlySpan<object?> arguments) =>
        Stage.Current.Log.Error(Fill(format, arguments));

    public static void LogError(object? value) => LogError("{0}", value);

    public static void LogError(Exception error) => Stage.Current.Log.Error(error);

    /// <summary>A line as log files have it, with the time of day before it.</summary>
    public static string GetLogString(string format, params ReadOnlySpan<object?> arguments) =>
        string.Create(CultureInfo.InvariantCulture, $"{DateTime.Now:HH:mm:ss.fff} {Fill(format, arguments)}");

    /// <summary>A text without arguments may hold braces of its own. One that can't be filled is written as it is.</summary>
    private static string Fill(string format, ReadOnlySpan<object?> arguments)
    {
        if (arguments.IsEmpty)
            return format;
        try
        {
            return string.Format(CultureInfo.InvariantCulture, format, arguments);
        }
        catch (FormatException)
        {
            return $"{format} ({string.Join(", ", arguments)})";
        }
    }

    private sealed class Switch
    {
        public bool IsOn { get; set; } = true;
    }
}
