using System.ComponentModel;
using System.Diagnostics;

namespace Quillo.Services.Reminders;

/// <summary>A small program of the system that does its work and ends.</summary>
public static class SystemProgram
{
    /// <summary>The player who leaves the game does not wait for a program that hangs.</summary>
    private static readonly TimeSpan Patience = TimeSpan.FromSeconds(2);

    /// <summary>Runs it without a shell, so that no argument can be more than text.</summary>
    /// <returns>False when there is no such program, or when it fails or hangs.</returns>
    public static bool Run(string name, IReadOnlyList<string> arguments)
    {
        try
        {
            using var running = Process.Start(new ProcessStartInfo(name, arguments)
            {
                CreateNoWindow = true,
                RedirectStandardOutput = true,
                RedirectStandardError = true,
            })!;
            if (running.WaitForExit(Patience))
                return running.ExitCode == 0;
            running.Kill(entireProcessTree: true);
            return false;
        }
        catch (Exception failure) when (failure is Win32Exception or InvalidOperationException)
        {
            return false;
        }
    }
}
