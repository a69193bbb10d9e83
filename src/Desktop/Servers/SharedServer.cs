/*
 * Runs the game server as a program of its own and lets others look up where it is. RunAsync takes
 * the folder's lock and holds it while ServeAsync starts the server, writes its address and secret
 * to access.json and waits for a signal to end. Find reads that file back, also for ServeAsync
 * itself, which thus keeps port and secret across restarts.
 */
using System.Runtime.InteropServices;
using System.Text.Json;
using System.Text.Json.Serialization;
using Quillo.Game.Sdk.Core.Settings;
using Quillo.Server;
using Quillo.Server.Api;

namespace Quillo.Desktop.Servers;

/// <summary>
/// A server without a game, for several games on this machine. Its folder keeps the state, and tells them where it is and
/// what it enciphers messages with.
/// </summary>
internal static partial class SharedServer
{
    /// <summary>
    /// Counted in hex digits of four bits each, so 32 of them carry 128 random bits.
    /// </summary>
    private const int SecretLength = 32;

    /// <summary>Serves until the program is ended. The result is its exit code.</summary>
    public static async Task<int> RunAsync(string folder, LaunchOptions options, GameFiles files)
    {
        try
        {
            PrivateFolder.Make(folder);
            using var own = DataFolderLock.Take(folder);
            // Null means that somebody else holds the folder. The lock is held until ServeAsync
            // has returned.
            if (own is not null)
            {
                await ServeAsync(folder, options, files);
                return 0;
            }

            Console.Error.WriteLine($"Another server or game keeps its state in '{folder}'.");
        }
        catch (Exception failure) when (failure is IOException or UnauthorizedAccessException)
        {
            Console.Error.WriteLine($"The server can't keep its state in '{folder}': {failure.Message}");
        }

        return 1;
    }

    /// <summary>The server that has its state in a folder; null when none was ever there.</summary>
    public static ServerAccess? Find(string folder)
    {
        var file = FileIn(folder);
        try
        {
            // Broken JSON, an empty secret or an address that is not absolute gives null, as a
            // missing file does. A file that can't be opened throws instead, and RunAsync turns
            // that into exit code 1.
            return File.Exists(file)
                && JsonSerializer.Deserialize(File.ReadAllText(file), AccessJson.Default.ServerAccess) is { Secret.Length: > 0 } access
                && Uri.IsWellFormedUriString(access.Address, UriKind.Absolute)
                ? access
                : null;
        }
        catch (JsonException)
        {
            return null;
        }
    }

    private static async Task ServeAsync(string folder, LaunchOptions options, GameFiles files)
    {
        var known = Find(folder);
        // A file that is there but yields nothing is set aside first, since Keep would overwrite
        // it.
        if (known is null && File.Exists(FileIn(folder)))
            Console.Error.WriteLine($"The server's address and secret can't be read. They are kept as {DamagedFile.SetAside(FileIn(folder))}, and new ones made.");
        var secret = known?.Secret ?? System.Security.Cryptography.RandomNumberGenerator.GetHexString(SecretLength, lowercase: true);
        var began = DateTimeOffset.UtcNow;
        var start = options.Clock ?? began;
        // The clock runs on from the chosen start: with a start of 12:00, it says 12:15 a quarter
        // of an hour after the launch.
        var state = new ApiSetup(Path.Combine(folder, "game.db"), () => secret, () => start + (DateTimeOffset.UtcNow - began)) 
        {
            GameFolder = options.DataFolder,
            Warn = Console.Error.WriteLine,
        };

        // Games that run already look for it where it was.
        await using var server = new LocalServer(files.Server, state, known is null ? 0 : new Uri(known.Address).Port);
        server.Faults.Set(options.ServerFault);
        await server.StartAsync();
        // Comes after the start, so that a server that fails to start announces no address.
        Keep(folder, new ServerAccess(server.Address.TrimEnd('/'), secret));
        Console.WriteLine($"The game server is at {server.Address} with its state in {folder}.");

        var ended = new TaskCompletionSource();
        using var terminated = PosixSignalRegistration.Create(PosixSignal.SIGTERM, End);
        using var interrupted = PosixSignalRegistration.Create(PosixSignal.SIGINT, End);
        await ended.Task;

        void End(PosixSignalContext signal)
        {
            // Without this the signal would end the process before the server is disposed of.
            // TrySetResult bears a second signal, where SetResult would throw.
            signal.Cancel = true;
            ended.TrySetResult();
        }
    }

    private static string FileIn(string folder) => Path.Combine(folder, "access.json");

    /// <summary>Whoever can read it can read everybody's messages.</summary>
    private static void Keep(string folder, ServerAccess access)
    {
        var part = FileIn(folder) + ".part";
        PrivateFolder.MakeFile(part);
        File.WriteAllText(part, JsonSerializer.Serialize(access, AccessJson.Default.ServerAccess));
        // The text is complete before it gets its final name, so a game that reads meanwhile does
        // not find half of it.
        File.Move(part, FileIn(folder), overwrite: true);
    }

    [JsonSerializable(typeof(ServerAccess))]
    private sealed partial class AccessJson : JsonSerializerContext;
}
