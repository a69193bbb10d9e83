using System.Collections.Frozen;
using System.Globalization;
using System.Text;
using Google.Protobuf;
using Quillo.Engine.Objects;
using Quillo.Engine.Routines;
using Quillo.Engine.Web;
using Quillo.Game.Analytics;
using Quillo.Game.Data.Languages;
using Quillo.Game.Net.Accounts;
using Quillo.Game.Net.Push;
using Quillo.Game.Sdk.Core.Device;
using Quillo.Game.Sdk.Core.Logging;
using Quillo.Game.Sdk.Core.Native;
using Quillo.Game.Sdk.Core.Settings;
using Quillo.Game.Sdk.Plugins;
using Quillo.Game.Sdk.Storage;
using Quillo.Game.Sdk.Storage.Records.Common;
using Quillo.Game.Systems;
using Quillo.Protocol;

namespace Quillo.Game.Net;

/// <summary>
/// Talks to the game server. Each request ends with one of its two callbacks, in a later frame; only what can never be
/// sent is refused at once. No frame hears of more than one answer and one error. Nothing is sent twice, but for what the
/// server has not looked at because the player's login had run out.
/// </summary>
/// <remarks>
/// When another player has signed in since, a request ends as if the connection had been lost: what was asked for one player
/// must bring nothing to the next.
/// </remarks>
public sealed class APIManager : Behaviour, IUpdate
{
    private const float HeartBeatInterval = 60;

    private static readonly ApiAnswer PlayerGone = new(ErrorCode.HttpError, "another player has signed in");

    private readonly ServerClock _clock = Manager<ServerClock>.Instance;
    private readonly DeliveryQueue _answers = new();
    private readonly DeliveryQueue _errors = new();
    private readonly Reachability _reachability = Manager<Reachability>.Instance;
    private readonly ConfigurationController _settings = ConfigurationController.Instance;
    private readonly FrozenDictionary<string, APIEntry> _entries = APIConfig.Load(ConfigurationController.Instance.APIConfigClassName);
    private readonly bool _isServerSafe = IsSafe(ConfigurationController.Instance.APIServerURL);
    private ApiLine? _line;
    private PushChannel? _push;
    private float _heartBeatTimer;
    private long _lastFrameAt = Clock.DeviceNow;
    private int _exchanges;

    public bool HasNetwork => _reachability.HasNetwork && _isServerSafe;

    /// <summary>An answer of the server is on its way.</summary>
    internal bool IsAsking => Volatile.Read(ref _exchanges) > 0;

    public bool HasLogin => LoginStatus == LoginStatus.LOGIN;

    public LoginStatus LoginStatus => Account.LoginStatus;

    /// <summary>By which the server can speak first.</summary>
    public PushChannel Push => _push ??= new PushChannel(_settings.APIServerURL, Encoding.UTF8.GetBytes(_settings.APIServerSecret), DescribeCaller);

    private static ulong Player => Manager<StorageManager>.Instance is { Inited: true } storage ? storage.GetStorage<StorageCommon>().PlayerId : 0;

    private static AccountManager Account => Manager<AccountManager>.Instance;

    /// <summary>
    /// Sends a request as soon as the player is logged in, which most requests need. Whoever sends it must not change it
    /// any more.
    /// </summary>
    /// <param name="request">One of the requests in <see cref="APIConfig"/>.</param>
    /// <param name="onResponse">Gets the answer that belongs to it.</param>
    /// <param name="onError">Gets the reason, and what the server has answered all the same, if anything.</param>
    public void Send<TReq, TResp>(TReq request, Action<TResp>? onResponse = null, Action<ErrorCode, string, TResp?>? onError = null)
        where TReq : class, IMessage<TReq>
        where TResp : class, IMessage<TResp>
    {
        var name = typeof(TReq).Name;
        var answerName = typeof(TResp).Name;
        if (name[0] != 'C' || answerName[0] != 'S' || !name.AsSpan(1).SequenceEqual(answerName.AsSpan(1)))
        {
            DebugUtil.LogError("request type {0} response type {1} not match", name, answerName);
            onError?.Invoke(ErrorCode.ParameterError, "request and response type not match", null);
        }
        else
        {
            Begin(request, answer => onResponse?.Invoke((TResp)answer), (code, text, answer) => onError?.Invoke(code, text, (TResp?)answer));
        }
    }

    /// <summary>
    /// Sends a request whose class the caller does not know, and hands over the answer that belongs to it. Whoever knows both
    /// classes names them.
    /// </summary>
    public void Send(IMessage request, Action<IMessage>? onResponse = null, Action<ErrorCode, string, IMessage?>? onError = null)
    {
        DebugUtil.LogError("APIManager.Send is deprecated, please use APIManager.Send<T1,T2> instead for {0}.", request.Descriptor.Name);
        Begin(request, answer => onResponse?.Invoke(answer), (code, text, answer) => onError?.Invoke(code, text, answer));
    }

    /// <summary>For the end of the program, when no frame comes any more: waits for the answer. Null when the patience ends first.</summary>
    internal ApiAnswer? SendLast(IMessage request, CancellationToken patience)
    {
        var exchange = Exchange(_entries[request.Descriptor.ClrType.Name], request, TimeSpan.FromSeconds(_settings.APIServerTimeout), patience);
        try
        {
            exchange.Wait(patience);
            return exchange.Result;
        }
        catch (OperationCanceledException)
        {
            return null;
        }
    }

    public void SaveServerTime(ulong serverTime) => _clock.Save((long)serverTime, Clock.DeviceNow);

    public long GetServerTimeOffset() => _clock.ServerTimeOffset;

    public ulong GetLastSyncServerTime() => (ulong)_clock.LastSyncServerTime;

    public ulong GetLastSyncLocalTime() => (ulong)_clock.LastSyncLocalTime;

    /// <summary>Asks for the time, and shows the server that somebody plays.</summary>
    public void HeartBeat()
    {
        Send<CHeartBeat, SHeartBeat>(
            new CHeartBeat(),
            answer => SaveServerTime(answer.Timestamp),
            static (code, text, _) => DebugUtil.LogWarning("heart beat errno = {0} errmsg = {1}", code, text));
        Manager<SDK>.Instance.AdjustPlugin?.TrackEvent("heart_beat", 0, "{}");
    }

    /// <summary>Forgets who is logged in.</summary>
    public void Clear() => Account.Clear();

    public void Update()
    {
        // No frames come while the window is minimised or the computer sleeps, and the player may have gone on elsewhere.
        var now = Clock.DeviceNow;
        _heartBeatTimer += Math.Max(Stage.Time.RealDelta, (now - _lastFrameAt) / 1000f);
        _lastFrameAt = now;
        if (_heartBeatTimer > HeartBeatInterval)
        {
            _heartBeatTimer = 0;
            HeartBeat();
        }

        if (_settings.SocketIOEnabled && _isServerSafe)
            Push.Update(Stage.Time.RealDelta);
        _answers.DeliverNext();
        _errors.DeliverNext();
    }

    private void Begin(IMessage request, Action<IMessage> onResponse, Action<ErrorCode, string, IMessage?> onError)
    {
        var name = request.Descriptor.Name;
        if (!_entries.TryGetValue(name, out var entry))
        {
            onError(ErrorCode.ApiNotExistsError, "api mapping dosen't contain the " + name, null);
            return;
        }

        var question = new Question(entry, request, entry.IgnoreAuth ? 0 : Player, Tell);
        StartRoutine(_push?.Carries(entry) == true ? _push.Send(entry, request, answer => Finish(question, answer, Account.Token)) : Send(question));

        void Tell(ApiAnswer answer)
        {
            if (answer.IsSuccess)
                onResponse(answer.Message!);
            else
                onError(answer.Code, answer.Text, answer.Message);
        }
    }

    private IEnumerator<Wait?> Send(Question question, bool isLastTry = false)
    {
        var (entry, request) = (question.Entry, question.Request);
        if (!HasNetwork)
        {
            End(question, new ApiAnswer(ErrorCode.NetworkError, "no network"));
            yield break;
        }

        var timeout = Math.Max(_settings.APIServerTimeout, entry.Timeout);
        if (!entry.IgnoreAuth && !HasLogin)
        {
            if (LoginStatus == LoginStatus.LOGOUT)
            {
                End(question, new ApiAnswer(ErrorCode.TokenExpireError, "not login"));
                yield break;
            }

            var lastMoment = Stage.Time.RealNow + timeout;
            yield return Wait.Until(() => HasLogin || Stage.Time.RealNow >= lastMoment);
            if (!HasLogin)
            {
                End(question, new ApiAnswer(ErrorCode.HttpTimeoutError, "timeout wating for login lock"));
                yield break;
            }
        }

        if (question.IsAskerGone)
        {
            End(question, PlayerGone);
            yield break;
        }

        using var abort = new CancellationTokenSource();
        var token = Account.Token;
        var exchange = Exchange(entry, request, TimeSpan.FromSeconds(timeout), abort.Token);
        yield return Wait.For(exchange, timeout);
        if (!exchange.IsCompleted)
        {
            abort.Cancel();
            End(question, new ApiAnswer(ErrorCode.HttpTimeoutError, "http request timeout"));
            yield break;
        }

        Finish(question, exchange.Result, token, isLastTry);
    }

    /// <summary>Passes an answer on. Whoever leaves the game open over night is logged in again, and notices nothing.</summary>
    private void Finish(Question question, ApiAnswer answer, string token, bool isLastTry = false)
    {
        Take(question.Entry, answer, token);
        if (!isLastTry && !question.Entry.IgnoreAuth && answer.Code == ErrorCode.TokenExpireError && LoginStatus != LoginStatus.LOGOUT)
            StartRoutine(Send(question, isLastTry: true));
        else
            End(question, answer);
    }

    private void End(Question question, ApiAnswer answer) => (answer.IsSuccess ? _answers : _errors).Add(
        question.Entry.Name, () => question.Ended(question.IsAskerGone ? PlayerGone : answer));

    private Task<ApiAnswer> Exchange(APIEntry entry, IMessage request, TimeSpan timeout, CancellationToken abort)
    {
        var line = _line ??= new ApiLine(Manager<WebTransport>.Instance, _settings.APIServerURL, Encoding.UTF8.GetBytes(_settings.APIServerSecret));
        var headers = MakeHeaders(entry);
        var time = Stage.Time;
        Interlocked.Increment(ref _exchanges);
        return Task.Run(Ask, CancellationToken.None);

        async Task<ApiAnswer> Ask()
        {
            try
            {
                var answer = await line.SendAsync(entry, request, headers, timeout, abort).ConfigureAwait(false);
                return answer with { ArrivedAt = time.UtcMilliseconds };
            }
            finally
            {
                Interlocked.Decrement(ref _exchanges);
            }
        }
    }

    /// <summary>What the server tells with every answer counts before anybody hears of the answer.</summary>
    /// <param name="entry">What was asked.</param>
    /// <param name="answer">What came back.</param>
    /// <param name="token">With which it was asked; another request may have brought a new one since.</param>
    private void Take(APIEntry entry, ApiAnswer answer, string token)
    {
        if (answer.ServerTime is { } time)
            _clock.Save((long)time, answer.ArrivedAt);
        if (answer.Code == ErrorCode.TokenExpireError && token == Account.Token)
            Account.OnTokenExpire();
        else if (answer.Code == ErrorCode.RefreshTokenExpireError && !Account.IsLoggedInElsewhere)
            Account.OnRefreshTokenExpire();
        else if (answer.Code == ErrorCode.FacebookAuthExpireError)
            Manager<FacebookManager>.Instance.OnFacebookAuthExpire();
        if (answer.Failure is { } failure)
            Manager<BIManager>.Instance.SendException(failure, entry.Name);
    }

    /// <summary>What leaves this machine must be enciphered by more than the game's own key.</summary>
    private static bool IsSafe(string address)
    {
        var isSafe = Uri.TryCreate(address, UriKind.Absolute, out var server) && (server.Scheme == Uri.UriSchemeHttps || server.IsLoopback);
        if (!isSafe && address.Length > 0)
            DebugUtil.LogError("The game server {0} is not used: it needs https.", address);
        return isSafe;
    }

    private static Dictionary<string, string> MakeHeaders(APIEntry entry) => new(DescribeCaller())
    {
        ["content-type"] = "application/octet-stream",
        [MessageHeaders.Method] = entry.Method,
        ["Accept-Language"] = Manager<LocalizationManager>.Instance.GetCurrentLocale(),
    };

    private static Dictionary<string, string> DescribeCaller()
    {
        var headers = new Dictionary<string, string>
        {
            [MessageHeaders.Type] = "protobuf",
            [MessageHeaders.AcceptGzip] = "1",
            [MessageHeaders.Platform] = DeviceHelper.GetPlatformString(),
            [MessageHeaders.ClientVersionName] = DeviceHelper.GetAppVersion(),
            [MessageHeaders.ClientVersionCode] = OrvaneNativeBridge.VersionCode.ToString(CultureInfo.InvariantCulture),
            ["User-Agent"] = DeviceHelper.GetUserAgent(),
            [MessageHeaders.DeviceId] = DeviceHelper.GetDeviceId(),
        };
        if (Manager<StorageManager>.Instance is { Inited: true } storage)
            headers[MessageHeaders.UserGroup] = storage.GetStorage<StorageCommon>().AdsPredictUserGroup.ToString(CultureInfo.InvariantCulture);
        if (Account.Token.Length > 0)
            headers[MessageHeaders.Token] = Account.Token;
        return headers;
    }

    /// <param name="Player">Who asks; 0 for whoever it is.</param>
    /// <param name="Ended">Hears the answer, in a frame of its own.</param>
    private sealed record Question(APIEntry Entry, IMessage Request, ulong Player, Action<ApiAnswer> Ended)
    {
        public bool IsAskerGone => Player != 0 && Player != APIManager.Player;
    }
}
