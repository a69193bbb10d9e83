/*
 * Gives each test a real server of its own, with a database in a temporary folder and a clock that
 * shows Now plus ClockShift. xUnit calls InitializeAsync before the test and DisposeAsync after
 * it. Tests reach the server through a ServerCaller or through games from StartGame, which are
 * disposed of here.
 */
using System.Text;
using Microsoft.Data.Sqlite;
using Quillo.Engine.Preferences;
using Quillo.Game.Sdk.Core.Settings;
using Quillo.Protocol;
using Quillo.Server;
using Quillo.Server.Api;

namespace Quillo.Game.Tests.Net;

/// <summary>The real game server, and as many installations of the game as a test needs.</summary>
public abstract class ServerTest : IAsyncLifetime
{
    protected const string Secret = "0123456789abcdef";

    public static readonly DateTimeOffset Now = new(2026, 5, 1, 9, 0, 0, TimeSpan.Zero);

    private readonly DirectoryInfo _folder = Directory.CreateTempSubdirectory("server");
    private readonly List<TestDevice> _devices = [];

    /// <summary>
    /// The clock is a function, so a ClockShift that is set during a test takes effect at once. It
    /// does not move the clocks of the devices.
    /// </summary>
    protected ServerTest() =>
        Server = new LocalServer(files: null, new ApiSetup(DatabaseFile, static () => Secret, () => Now + ClockShift));

    protected LocalServer Server { get; }

    protected string DatabaseFile => Path.Combine(_folder.FullName, "game.db");

    protected TimeSpan ClockShift { get; set; }

    public Task InitializeAsync() => Server.StartAsync();

    public async Task DisposeAsync()
    {
        // Games go first, as they may still upload while closing, and the folder last, as the
        // server has its database there. A test may have disposed of a device already.
        foreach (var device in _devices)
            device.Dispose();
        await Server.DisposeAsync();
        _folder.Delete(recursive: true);
    }

    /// <summary>What the social network gives to somebody who has signed in there.</summary>
    protected static string SignIn(string id, string? name = null) => SocialPass.Make(
        new SocialUser(SocialProviders.Facebook, id, name ?? $"Name of {id}", $"{id}@example.org"), Now.AddDays(60), Encoding.UTF8.GetBytes(Secret));

    protected void LoseServerState()
    {
        using var data = new SqliteConnection($"Data Source={DatabaseFile};Pooling=False");
        data.Open();
        using var command = data.CreateCommand();
        // Clearing sqlite_sequence lets new ids start over, so they can meet old ones that a
        // device remembers. The rounds stay.
        command.CommandText = "DELETE FROM players; DELETE FROM devices; DELETE FROM sessions; DELETE FROM profiles; DELETE FROM sqlite_sequence";
        command.ExecuteNonQuery();
    }

    /// <summary>
    /// Passing the preferences of an earlier device starts the same installation again; without
    /// them it is a new one.
    /// </summary>
    private protected TestDevice StartGame(PreferenceStore? preferences = null)
    {
        var device = new TestDevice(new ServerAccess(Server.Address.TrimEnd('/'), Secret), preferences ?? new PreferenceStore());
        _devices.Add(device);
        return device;
    }
}
