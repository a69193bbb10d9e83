/*
 * Sends requests through the APIManager of a started game and checks how each one ends: with an
 * answer, or with an ErrorCode and a text. The constructor starts the device; a test then sends,
 * and _device.Until lets the game run until the callbacks have noted their result. Server.Faults
 * disturbs the way to the server, while ClockShift and the Shift of the stage's time move the
 * clocks. EndOf bundles sending and waiting for requests that end later; those refused within Send
 * itself have to be noted by hand in _ends.
 */
using Quillo.Engine.Diagnostics;
using Quillo.Game.Net;
using Quillo.Game.Net.Accounts;
using Quillo.Game.Sdk.Core.Device;
using Quillo.Game.Sdk.Core.Settings;
using Quillo.Game.Systems;
using Quillo.Protocol;

namespace Quillo.Game.Tests.Net;

public sealed class ApiManagerTests : ServerTest
{
    private readonly TestDevice _device;
    /// <summary>
    /// Filled by the callbacks in the order in which they run. The test framework makes a new
    /// instance for each test, so it starts out empty.
    /// </summary>
    private readonly List<string> _ends = [];

    public ApiManagerTests() => _device = StartGame();

    private APIManager Api => _device.Get<APIManager>();

    [Fact]
    public void What_can_never_be_sent_is_refused_at_once()
    {
        // The answer class does not belong to this request, which gives ParameterError; the next
        // request has no entry in the mapping at all.
        Api.Send<CLogin, SGetProfile>(new CLogin(), null, (code, _, _) => _ends.Add($"{code}"));
        Api.Send<CListProfiles, SListProfiles>(new CListProfiles(), null, (code, text, _) => _ends.Add($"{code} {text}"));
        // Nothing has waited in between, so both callbacks must have run inside Send. The texts
        // are compared letter for letter.
        Assert.Equal(["ParameterError", "ApiNotExistsError api mapping dosen't contain the CListProfiles"], _ends);
        Assert.Single(_device.Log, entry => entry.Level == LogLevel.Error);
    }

    [Fact]
    public void A_request_that_does_not_come_through_says_why()
    {
        Assert.Equal("TokenExpireError not login", EndOf(new CGetProfile()));
        Assert.True(_device.Login());

        // From here on one cause is set at a time and taken back before the next, so each code can
        // be put down to a single fault.
        Server.Faults.CutsAt = 0.5;
        Assert.Equal(ErrorCode.UnknownError, CodeOf(new CGetProfile()));
        Server.Faults.CutsAt = null;
        Server.Faults.Spoils = true;
        Assert.Equal(ErrorCode.UnknownError, CodeOf(new CGetProfile()));
        Server.Faults.Spoils = false;
        Server.Faults.IsOffline = true;
        Assert.Equal(ErrorCode.UnknownError, CodeOf(new CGetProfile()));
        Server.Faults.IsOffline = false;
        // A refusal by the server keeps its own code, unlike the broken transports above, which
        // all end as UnknownError. It is not taken back here, yet the last request succeeds: it
        // does not last.
        Server.Faults.Refuse(nameof(CGetProfile), ErrorCode.ServerMaintainingError);
        Assert.Equal(ErrorCode.ServerMaintainingError, CodeOf(new CGetProfile()));
        Server.Faults.Hangs = true;
        // A server that hangs would answer nothing, so a short timeout is set for the request to
        // end on.
        ConfigurationController.Instance.Beta = new ServerSettings { APIServerTimeout = 5 };
        Assert.Equal("HttpTimeoutError http request timeout", EndOf(new CGetProfile()));
        Server.Faults.Hangs = false;

        Manager<Reachability>.Instance.Status = NetworkStatus.NoNetwork;
        Assert.Equal("NetworkError no network", EndOf(new CGetProfile()));
        Manager<Reachability>.Instance.Status = NetworkStatus.Wifi;
        // The one request here that is meant to succeed, and so the one that carries an
        // OldVersion, taken from the game's own storage.
        Assert.Equal("Success", EndOf(new CGetProfile { OldVersion = Manager<Quillo.Game.Sdk.Storage.StorageManager>.Instance.Versions.RemoteVersionACK }));
    }

    [Fact]
    public void Whoever_knows_no_classes_gets_the_answer_that_belongs_to_a_request()
    {
        Api.Send(new CListProfiles(), onError: (code, _, _) => _ends.Add($"{code}"));
        Assert.Equal(["ApiNotExistsError"], _ends);
        Api.Send(new CGetConfig(), answer => _ends.Add(answer.GetType().Name));
        Api.Send(new CGetProfile(), onError: (_, text, _) => _ends.Add(text));
        // The unknown request has ended within Send; the other two, even the one that fails for
        // want of a login, report only while the game runs.
        Assert.Single(_ends);
        _device.Until(() => _ends.Count == 3);
        // The order of the last two is not fixed, so the list is sorted. Ordinal order puts
        // capitals before small letters, which is why "not login" comes last.
        Assert.Equal(["ApiNotExistsError", "SGetConfig", "not login"], _ends.OrderBy(static end => end, StringComparer.Ordinal));
    }

    [Fact]
    public void An_expired_login_is_renewed_while_requests_wait_for_it()
    {
        Assert.True(_device.Login());
        Server.Faults.Refuse(nameof(CHeartBeat), ErrorCode.TokenExpireError);
        Api.HeartBeat();
        var account = _device.Get<AccountManager>();
        // Either state will do, as the renewal may already have begun when the condition is looked
        // at. What matters is that the next request is sent while the login is not valid.
        _device.Until(() => account.LoginStatus is LoginStatus.TOKEN_EXPIRED or LoginStatus.LOGIN_LOCKING);
        Assert.Equal("Success", EndOf(new CListMail()));
        Assert.True(account.HasLogin);
    }

    [Fact]
    public void Whoever_leaves_the_game_open_over_night_plays_on_in_the_morning()
    {
        Assert.True(_device.Login());
        ClockShift = TimeSpan.FromHours(25);
        var ends = new List<string>();
        // Three at once meet the old login. A failure would be listed with its code and text, so
        // the check below can say what went wrong.
        for (var i = 0; i < 3; i++)
            Api.Send<CListMail, SListMail>(new CListMail(), _ => ends.Add("Success"), (code, text, _) => ends.Add($"{code} {text}"));
        _device.Until(() => ends.Count == 3);
        Assert.All(ends, static end => Assert.Equal("Success", end));
    }

    [Fact]
    public void What_was_asked_for_one_player_brings_nothing_to_the_next()
    {
        Assert.True(_device.Login());
        var common = _device.Common;
        string? end = null;
        Api.Send<CListMail, SListMail>(new CListMail(), _ => end = "Success", (code, _, _) => end = $"{code}");
        // The player changes while the request is under way. Its answer must then end in the error
        // callback and never reach the success callback.
        common.PlayerId++;
        _device.Until(() => end is not null);
        Assert.Equal("HttpError", end);
    }

    [Fact]
    public void No_frame_hears_of_two_answers()
    {
        var frames = new List<long>();
        // All five are sent before the game runs on, so several answers may be there at once. Five
        // different frame numbers prove that they were handed out one per frame.
        for (var i = 0; i < 5; i++)
            Api.Send<CGetConfig, SGetConfig>(new CGetConfig(), _ => frames.Add(_device.Stage.Time.Frame));
        _device.Until(() => frames.Count == 5);
        Assert.Equal(5, frames.Distinct().Count());
    }

    [Fact]
    public void Whoever_fails_at_an_answer_is_named_and_stops_nobody()
    {
        Api.Send<CGetConfig, SGetConfig>(new CGetConfig(), static _ => throw new InvalidOperationException("This was on purpose."));
        Assert.Equal("Success", EndOf<CGetConfig, SGetConfig>(new CGetConfig()));
        // This wait is the check itself: the exception must turn up in the log as an error whose
        // text begins with the name of the request.
        _device.Until(() => _device.Log.Any(static entry => entry.Level == LogLevel.Error && entry.Text.StartsWith(nameof(CGetConfig), StringComparison.Ordinal)));
    }

    /// <summary>The device's clock leads for two hours after an answer, and never backwards.</summary>
    [Theory]
    [InlineData(0, 0)]
    [InlineData(7_200, 7_200)]
    [InlineData(7_201, 0)]
    [InlineData(-1, 0)]
    public void The_servers_time_goes_on_without_it(int seconds, int passed)
    {
        var api = Api;
        _device.Stage.Time.UseWallClock(() => Now);
        // Server time is in milliseconds and the shift in seconds. 7,200 seconds later the clock
        // must read 1,000,000 + 7,200,000 = 8,200,000; one second more, and it stays at 1,000,000.
        api.SaveServerTime(1_000_000);
        _device.Stage.Time.Shift = TimeSpan.FromSeconds(seconds);
        Assert.Equal(1_000_000 + (passed * 1000), _device.Get<ServerClock>().Now);
    }

    /// <summary>It came while the window was minimised, and the server has failed since.</summary>
    [Fact]
    public void An_answer_that_has_waited_for_an_hour_does_not_set_the_servers_time_back()
    {
        var (api, hasEnded) = (Api, false);
        api.Send<CGetConfig, SGetConfig>(new CGetConfig(), _ => hasEnded = true);
        // Waits without letting the game run a frame: the answer arrives, but its callback has to
        // wait until after the clock has moved.
        SpinWait.SpinUntil(() => !api.IsAsking, TimeSpan.FromMinutes(1));
        Server.Faults.IsOffline = true;
        _device.Stage.Time.Shift = TimeSpan.FromHours(1);
        _device.Until(() => hasEnded);
        // The difference is in milliseconds and is cut down to whole minutes, so the moments the
        // test itself takes do not matter. Had the clock been set when the answer was handed out,
        // the hour would be missing.
        Assert.Equal(60, (_device.Get<ServerClock>().Now - Now.ToUnixTimeMilliseconds()) / 60_000);
    }

    /// <summary>
    /// Takes the first word of what EndOf returns, so "ServerMaintainingError some text" becomes
    /// that code whatever the text says.
    /// </summary>
    private ErrorCode CodeOf(CGetProfile request) => Enum.Parse<ErrorCode>(EndOf(request).Split(' ')[0]);

    /// <summary>
    /// The compiler cannot work out the answer class from the request alone, so these overloads
    /// name it.
    /// </summary>
    private string EndOf(CGetProfile request) => EndOf<CGetProfile, SGetProfile>(request);

    private string EndOf(CListMail request) => EndOf<CListMail, SListMail>(request);

    private string EndOf<TReq, TResp>(TReq request)
        where TReq : class, Google.Protobuf.IMessage<TReq>
        where TResp : class, Google.Protobuf.IMessage<TResp>
    {
        string? end = null;
        Api.Send<TReq, TResp>(request, _ => end = "Success", (code, text, _) => end = $"{code} {text}");
        // Neither callback may run within Send. A request that is refused at once would therefore
        // fail here.
        Assert.Null(end);
        _device.Until(() => end is not null);
        return end!;
    }
}
