/*
 * Connects a PushChannel of a game to a PushServer, which stands beside the ordinary test server
 * and can push, answer and hang up on demand. Login goes to the ordinary server, and the channel
 * takes its token from the account. StartListening builds both ends, and after that the tests run
 * frames until something has come through. The field _heard collects what the callback gets.
 */
using Quillo.Engine.Objects;
using Quillo.Game.Net;
using Quillo.Game.Net.Accounts;
using Quillo.Game.Net.Push;
using Quillo.Game.Sdk.Core.Events;
using Quillo.Game.Sdk.Core.Events.Services;
using Quillo.Game.Sdk.Core.Settings;
using Quillo.Protocol;
using Quillo.Services;
using System.Text;

namespace Quillo.Game.Tests.Net;

/// <summary>The line by which the server speaks first.</summary>
public sealed class PushChannelTests : ServerTest, IAsyncLifetime
{
    /// <summary>
    /// The entry of an ordinary request, changed to go over the line and to wait no longer than 3.
    /// </summary>
    private static readonly APIEntry Pushed = APIConfig.APIEntries[nameof(CHeartBeat)] with { Scheme = "ws", Timeout = 3 };

    private readonly PushServer _other = new(Secret);
    private readonly List<ulong> _heard = [];

    async Task IAsyncLifetime.InitializeAsync()
    {
        // This member is explicit, so the plain call reaches the inherited method and not itself.
        // The ordinary server must run as well, for the login.
        await InitializeAsync();
        await _other.StartAsync();
    }

    async Task IAsyncLifetime.DisposeAsync()
    {
        await DisposeAsync();
        await _other.DisposeAsync();
    }

    [Fact]
    public void The_server_speaks_first_to_players_who_are_logged_in_and_nobody_reads_the_token()
    {
        var (device, channel) = StartListening();
        // Without a login this must not connect. The same call after the login does.
        channel.InitWebsocket();
        Assert.False(channel.WebsocketConnted);
        Assert.True(device.Login());
        channel.InitWebsocket();
        device.Until(() => channel.WebsocketConnted);

        channel.OnPush<SHeartBeat>(answer => _heard.Add(answer.Timestamp));
        _ = _other.Push(nameof(SHeartBeat), new SHeartBeat { Timestamp = 5 });
        // Nobody listens for this one. Its log entry tells that the push sent before it has
        // arrived too, and the frame after it lets the callback run.
        _ = _other.Push(nameof(SClaimMail), new SClaimMail());
        device.Until(() => device.Log.Any(entry => entry.Text.Contains("websocket push SClaimMail no callbacks", StringComparison.Ordinal)));
        Update(device, channel);
        Assert.Equal([5UL], _heard);

        // Single also demands that the two calls of InitWebsocket led to one connection only.
        var token = _other.Callers.Single()["x-token"].ToString();
        Assert.NotEmpty(token);
        Assert.DoesNotContain(device.Log, entry => entry.Text.Contains(token, StringComparison.Ordinal));
    }

    [Fact]
    public void A_closed_line_is_opened_again()
    {
        var (device, channel) = StartListening();
        Assert.True(device.Login());
        var isHeard = false;
        // Subscribed before the frame that opens the line, so the event can't be missed.
        device.Get<EventManager>().Subscribe<SocketIOConnected>(_ => isHeard = true);
        Update(device, channel);
        device.Until(() => isHeard);
        device.Run(seconds: 2);
        _ = _other.HangUp();
        // WebsocketConnted may still be true from the first line, so a second caller is needed as
        // proof of a new one.
        device.Until(() => _other.Callers.Count >= 2 && channel.WebsocketConnted);
    }

    [Theory]
    [InlineData(ErrorCode.Success, true)]
    [InlineData(ErrorCode.ServerMaintainingError, false)]
    [InlineData((ErrorCode)(-1), false)]
    public void A_request_gets_its_answer_over_the_line(ErrorCode code, bool isSuccess)
    {
        var (device, channel) = StartListening();
        Assert.True(device.Login());
        channel.InitWebsocket();
        device.Until(() => channel.WebsocketConnted);
        _other.AnswerCode = code;
        ApiAnswer? end = null;
        // Send is a routine that runs over several frames and needs a behaviour in the scene to
        // carry it.
        new SceneObject("Asker").Add<Asker>().StartRoutine(channel.Send(Pushed, new CHeartBeat(), answer => end = answer));
        device.Until(() => end is not null);
        // Code, text and message arrive even when the server refuses. Only IsSuccess depends on
        // the code.
        Assert.Equal((code, "why", isSuccess, 7UL), (end!.Code, end.Text, end.IsSuccess, ((SHeartBeat)end.Message!).Timestamp));
    }

    private (TestDevice Device, PushChannel Channel) StartListening()
    {
        var device = StartGame();
        LocalServices.AddTo(device.Stage, Path.GetDirectoryName(DatabaseFile)!);
        ConfigurationController.Instance.SocketIOEnabled = true;
        var account = device.Get<AccountManager>();
        // The headers are given as a function because the channel is built before the login. The
        // token is read when it is needed, not here.
        return (device, new PushChannel(_other.Address, Encoding.UTF8.GetBytes(Secret), () => new Dictionary<string, string> { ["x-token"] = account.Token }));
    }

    /// <summary>One frame of the channel.</summary>
    private static void Update(TestDevice device, PushChannel channel)
    {
        // Zero seconds, so a frame is run without moving the clock.
        device.Run(seconds: 0);
        channel.Update(seconds: 0);
    }

    private sealed class Asker : Behaviour;
}
