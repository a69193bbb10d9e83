using System.Diagnostics;
using Quillo.Server;
using Quillo.Server.Api;

namespace Quillo.Game.Tests.Net;

/// <summary>A game server in a program of its own, which tells its address and runs until it is killed.</summary>
internal static class KilledServer
{
    public const string Secret = "a secret between two programs";

    public static Process Start(string folder) =>
        Process.Start(new ProcessStartInfo("dotnet", [typeof(KilledServer).Assembly.Location, nameof(KilledServer), folder])
        {
            RedirectStandardOutput = true,
            RedirectStandardInput = true,
        })!;

    /// <summary>Ends by itself when nobody is left to kill it.</summary>
    public static async Task RunAsync(string folder)
    {
        await using var server = new LocalServer(files: null, new ApiSetup(Path.Combine(folder, "game.db"), static () => Secret, () => DateTimeOffset.UtcNow));
        await server.StartAsync();
        Console.WriteLine(server.Address);
        await Console.In.ReadToEndAsync();
    }
}
