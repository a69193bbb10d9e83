using Quillo.Game.Sdk.Core.Events;
using Quillo.Game.Sdk.Core.Events.Profiles;
using Quillo.Game.Sdk.Storage;
using Quillo.Game.Sdk.Storage.Records.Cook;
using Quillo.Game.Social;
using Quillo.Game.Systems;
using Quillo.Game.UI.Common;
using Quillo.Server;
using Quillo.Server.Api;

namespace Quillo.Game.Tests.Start;

/// <summary>The table in the README of src/Game/Net, played line by line on two computers with one server.</summary>
public sealed class WhoseKitchenTests : IAsyncLifetime
{
    private static readonly DateTimeOffset Now = new(2026, 5, 1, 9, 0, 0, TimeSpan.Zero);

    private const string Welcome = "until Done/GoButton 3000\nwait 90\ntap Done/GoButton\nuntil UIDecorationMain/PlayButton 3000\nwait 30";

    private readonly DirectoryInfo _folder = Directory.CreateTempSubdirectory("whose-kitchen");
    private readonly LocalServer _server;
    private readonly Dictionary<string, ServedGame> _games = [];
    private int _questions;

    public WhoseKitchenTests() => _server = new LocalServer(
        files: null, new ApiSetup(Path.Combine(_folder.FullName, "game.db"), static () => "secret", static () => Now));

    public Task InitializeAsync() => _server.StartAsync();

    public async Task DisposeAsync()
    {
        foreach (var game in _games.Values)
            game.Dispose();
        await _server.DisposeAsync();
        _folder.Delete(recursive: true);
    }

    [Fact]
    public void Whoever_signs_in_or_out_keeps_what_was_there()
    {
        const int adas = 1031, brunos = 2031, guests = 3021;
        Begin("first", adas);
        Begin("second", brunos);
        Assert.Equal(adas, SignIn("first", "ada"));
        Assert.Equal(brunos, SignIn("second", "bruno"));
        Close("second");

        Assert.Equal(adas, SignOut("first"));
        Assert.Equal(brunos, SignIn("first", "bruno"));
        Assert.Equal(brunos, SignOut("first"));
        Assert.Equal(adas, SignIn("first", "ada"));
        Assert.Equal(brunos, Restart("second"));

        Assert.Equal(adas, SignOut("first"));
        Assert.Equal(0, SignIn("first", "chidi", $"until Notice/notice 3000\nwait 30\ntap notice/ButtonObject/RetryButton\ngone Notice/notice\n{Welcome}"));
        Assert.Equal(0, Restart("first"));
        Assert.Equal(0, SignOut("first"));
        Assert.Equal(adas, SignIn("first", "ada"));
        Assert.Equal(0, _questions);

        // Nothing but this computer leads to what a guest has played.
        Begin("third", guests);
        SignIn("third", "ada", "until ChooseProgress/Choose/Panel/OldButton 3000");
        Assert.Equal(1, _questions);
    }

    private void Begin(string computer, int level)
    {
        Directory.CreateDirectory(FolderOf(computer));
        Restart(computer);
        _games[computer].Play($"reach {level}");
    }

    private int Restart(string computer)
    {
        StartAnew(computer).Play("until Login/PlayButton\nwait 60\ntap Login/PlayButton\nuntil UIDecorationMain/PlayButton 3000\nwait 30");
        return LevelOf(computer);
    }

    /// <summary>On the front, after a break.</summary>
    private int SignIn(string computer, string person, string then = Welcome)
    {
        StartAnew(computer).Play($"""
            until Login/SaveProgressButton
            wait 60
            tap Login/SaveProgressButton
            until SaveProgress/Root/Buttons/FBSignButton
            wait 60
            tap Buttons/FBSignButton
            until People/{person}
            wait 60
            tap People/{person}
            {then}
            """);
        return LevelOf(computer);
    }

    private int SignOut(string computer)
    {
        _games[computer].Play("wait 1");
        GlobalSystem<FaceBookSubSystem>.Instance.Logout();
        _games[computer].Play("until ButtonGroup/ButtonOK\nwait 30\ntap ButtonGroup/ButtonOK\nuntil Login/PlayButton\nwait 60\ntap Login/PlayButton\nuntil UIDecorationMain/PlayButton 3000");
        return LevelOf(computer);
    }

    private void Close(string computer)
    {
        if (_games.Remove(computer, out var game))
            game.Dispose();
    }

    private ServedGame StartAnew(string computer)
    {
        Close(computer);
        var game = _games[computer] = new ServedGame(_server, FolderOf(computer), Now);
        Manager<EventManager>.Instance.Subscribe<ProfileConflictEvent>(_ => _questions++);
        return game;
    }

    private string FolderOf(string computer) => Path.Combine(_folder.FullName, computer);

    /// <summary>The cell that comes after the last one that was won.</summary>
    private int LevelOf(string computer)
    {
        _games[computer].Play("wait 1");
        var highest = Manager<StorageManager>.Instance.GetStorage<StorageCook>().MaxLevel;
        return highest == 0 ? 0 : CommonUtils.GetNextLevelOnMainRoad(highest);
    }
}
