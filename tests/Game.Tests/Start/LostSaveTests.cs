/*
 * Damages the files of a game between two starts and checks that coins and level survive, and
 * whether the player is told. A local server keeps the uploaded copy, and both starts use the same
 * folder. The server and the games take their time from one field, which a test can move forward.
 */
using Quillo.Engine.Preferences;
using Quillo.Game.Sdk.Core.Ciphers;
using Quillo.Game.Sdk.Storage;
using Quillo.Game.Sdk.Storage.Records.Cook;
using Quillo.Game.Wallets;
using Quillo.Server;
using Quillo.Server.Api;

namespace Quillo.Game.Tests.Start;

/// <summary>Whatever becomes of the files here, the player goes on from the newest copy that there is.</summary>
public sealed class LostSaveTests : IAsyncLifetime
{
    /// <summary>
    /// The same number as in the "set 1001 4321" command below.
    /// </summary>
    private const int Coins = 4321;

    private readonly DirectoryInfo _folder = Directory.CreateTempSubdirectory("lost-save");
    private readonly LocalServer _server;
    private DateTimeOffset _now = new(2026, 5, 1, 9, 0, 0, TimeSpan.Zero);
    private ServedGame? _game;

    /// <summary>
    /// The server reads the field anew at each call, so moving it reaches the running server; a
    /// game gets the time only when it starts.
    /// </summary>
    public LostSaveTests() => _server = new LocalServer(
        files: null, new ApiSetup(Path.Combine(_folder.FullName, "game.db"), static () => "secret", () => _now) { IsForOneGame = true });

    private string Preferences => Path.Combine(_folder.FullName, "preferences");

    public Task InitializeAsync() => _server.StartAsync();

    public async Task DisposeAsync()
    {
        // The game and the server go before the folder, which holds the preferences and the
        // database.
        _game?.Dispose();
        await _server.DisposeAsync();
        _folder.Delete(recursive: true);
    }

    [Theory]
    [InlineData("one key", 0, false)]
    [InlineData("both keys", 0, true)]
    [InlineData("the save", 0, true)]
    [InlineData("the save", 3, true)] // The last login holds for a day.
    [InlineData("all preferences", 0, true)]
    public void The_next_start_plays_on(string damaged, int daysLater, bool isTold)
    {
        Start();
        Play("until Login/PlayButton\nwait 60\ntap Login/PlayButton\nuntil UIDecorationMain/PlayButton\nreach 1031\nset 1001 4321\nwait 10");
        // The server must have the progress before the files are damaged, since its copy may be
        // the only one left.
        _game!.WaitForUpload();
        _game.Dispose();

        Damage(damaged);
        _now += TimeSpan.FromDays(daysLater);
        Start();
        Play("until Login/PlayButton\nwait 60");
        // With one key damaged, its copy is still whole, and no notice may come. In the other
        // cases it comes and has to be tapped away.
        Play(isTold ? "until CatNotice/notice/ButtonObject/RetryButton\nwait 30\ntap notice/ButtonObject/RetryButton\ngone CatNotice/notice" : "gone CatNotice/notice");
        Play("tap Login/PlayButton\nuntil UIDecorationMain/PlayButton\nwait 60\ngone Notice/notice");
        // After "reach 1031" the highest level won is 1023.
        Assert.Equal((Coins, 1023), (Manager<CoinModel>.Instance.CoinNumber, Manager<StorageManager>.Instance.GetStorage<StorageCook>().MaxLevel));
    }

    /// <summary>Closing the game is no answer.</summary>
    [Fact]
    public void What_nobody_has_read_is_told_at_the_next_start()
    {
        File.WriteAllText(Preferences, "broken");
        Start();
        Play("until CatNotice/notice/Save");
        // The game ends with the notice unanswered, so the second start has to show it again; the
        // third, after the tap, must not.
        _game!.Dispose();
        Start();
        Play("until CatNotice/notice/Save\nwait 30\ntap notice/ButtonObject/RetryButton\ngone CatNotice/notice\nwait 10");
        _game.Dispose();
        Start();
        Play("until Login/PlayButton\nwait 120\ngone CatNotice/notice");
    }

    private void Damage(string what)
    {
        // "both keys" passes this test and the next, so the copy and the key are cut; "one key"
        // passes only the next.
        if (what.EndsWith("keys", StringComparison.Ordinal))
            Cut(Preferences + ".key.copy");
        if (what.Contains("key", StringComparison.Ordinal))
            Cut(Preferences + ".key");
        // This comes after the cuts, so that the garbage is enciphered with the secret in use once
        // the keys are lost.
        if (what == "both keys")
            KeepGarbage("token", "refreshToken");
        // Four characters too many spoil the save alone; the other preferences stay readable.
        if (what == "the save")
            File.WriteAllText(Preferences, File.ReadAllText(Preferences).Replace("\"StorageData\":\"", "\"StorageData\":\"AAAA", StringComparison.Ordinal));
        if (what == "all preferences")
            Cut(Preferences);
    }

    /// <summary>One new key in 256 takes for deciphered what it can't decipher: this happens with such a key.</summary>
    private void KeepGarbage(params IEnumerable<string> names)
    {
        var preferences = new PreferenceFile(Preferences);
        var garbage = new RijndaelManager(preferences.Secret).EncryptBytesToBytes([0x8d, 0x0a, 0x00, 0xe2, 0x41]);
        foreach (var name in names)
            preferences.SetString(name, Convert.ToBase64String(garbage));
        preferences.Save();
        preferences.Flush();
    }

    /// <summary>
    /// Keeps the first 20 bytes, so the file exists but is incomplete. A shorter file would throw.
    /// </summary>
    private static void Cut(string file) => File.WriteAllBytes(file, File.ReadAllBytes(file)[..20]);

    /// <summary>
    /// The same folder each time makes this a restart, not a new player.
    /// </summary>
    private void Start() => _game = new ServedGame(_server, _folder.FullName, _now);

    private void Play(string commands) => _game!.Play(commands);
}
