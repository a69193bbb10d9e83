using System.Diagnostics;
using System.Globalization;
using Quillo.Engine;

namespace Quillo.Game.Sdk.Core;

/// <summary>
/// Lines for developers, in the engine's log. A release build writes only errors: the others are not even put
/// together there. So nothing may depend on a line, and no secret may stand in one.
/// </summary>
public static class DebugUtil
{
    /// <summary>Switches all but errors off while the game runs.</summary>
    public static bool LogEnable
    {
        get => Manager<Switch>.Instance.IsOn;
        set => Manager<Switch>.Instance.IsOn = value;
    }

    [Conditional("DEBUG")]
    public static void Log(string format, params ReadOnlySpan<object?> arguments)
    {
        if (LogEnable)
            Stage.Current.Log.Info(Fill(format, arguments));
    }

    [Conditional("DEBUG")]
    public static void LogWarning(string format, params ReadOnlySpan<object?> arguments)
    {
        if (LogEnable)
            Stage.Current.Log.Warn(Fill(format, arguments));
    }

    public static void LogError(string format, params ReadOnlySpan<object?> arguments) =>
        Stage.Current.Log.Error(Fill(format, arguments));

    public static void LogError(Exception error) => Stage.Current.Log.Error(error);

    /// <summary>A text without arguments may hold braces of its own.</summary>
    private static string Fill(string format, ReadOnlySpan<object?> arguments) =>
        arguments.IsEmpty ? format : string.Format(CultureInfo.InvariantCulture, format, arguments);

    private sealed class Switch
    {
        public bool IsOn { get; set; } = true;
    }
}
