/*
 * Spoils the database file of a LocalServer between two starts and checks that the next start
 * warns once, keeps the spoilt file byte for byte under another name and begins anew, and that the
 * start after it has nothing to say. Each LogIn is one whole run of a server over the same file.
 */
using Quillo.Server;
using Quillo.Server.Api;

namespace Quillo.Game.Tests.Net;

public sealed class DamagedServerTests : IDisposable
{
    private readonly DirectoryInfo _folder = Directory.CreateTempSubdirectory("damaged-server");

    /// <summary>
    /// Hides the class of the same name, which is why the test writes System.IO.File in full.
    /// </summary>
    private string File => Path.Combine(_folder.FullName, "game.db");

    public void Dispose() => _folder.Delete(recursive: true);

    [Theory]
    [InlineData("no database")]
    [InlineData("a torn page")]
    public async Task A_damaged_state_is_set_aside_and_a_new_one_begins(string damage)
    {
        Assert.Empty(await LogIn());
        var bytes = await System.IO.File.ReadAllBytesAsync(File);
        // Either the first three bytes are overwritten, or the first 4096 are kept and everything
        // behind them is filled.
        if (damage == "no database")
            bytes = [1, 2, 3, .. bytes.AsSpan(3)];
        else
            bytes.AsSpan(4096, bytes.Length - 4096).Fill(0xA5);
        await System.IO.File.WriteAllBytesAsync(File, bytes);

        Assert.Single(await LogIn());
        Assert.Equal(bytes, await System.IO.File.ReadAllBytesAsync(File + ".unreadable-1"));
        Assert.Empty(await LogIn());
    }

    /// <summary>What the server had to say.</summary>
    private async Task<IReadOnlyList<string>> LogIn()
    {
        var told = new List<string>();
        // Disposed before the method returns, so the test can rewrite the file afterwards.
        await using var server = new LocalServer(files: null, new ApiSetup(File, static () => KilledServer.Secret, static () => DateTimeOffset.UtcNow) { Warn = told.Add });
        await server.StartAsync();
        using var caller = new ServerCaller(KilledServer.Secret) { Address = server.Address };
        await caller.Login("device");
        return told;
    }
}
