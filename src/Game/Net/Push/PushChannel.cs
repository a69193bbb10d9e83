using System.Globalization;
using Google.Protobuf;
using Quillo.Engine;
using Quillo.Engine.Routines;
using Quillo.Game.Analytics;
using Quillo.Game.Net.Accounts;
using Quillo.Game.Sdk.Core.Events;
using Quillo.Game.Sdk.Core.Events.Services;
using Quillo.Game.Sdk.Core.Logging;
using Quillo.Game.Sdk.Core.Settings;
using Quillo.Protocol;

namespace Quillo.Game.Net.Push;

/// <summary>
/// A line to the game server that stays open while the player is logged in, so that the server can speak first. It is off
/// unless the settings switch it on.
/// </summary>
/// <param name="server">The server's address.</param>
/// <param name="secret">Enciphers all bodies.</param>
/// <param name="describeCaller">Tells who calls, as the headers of a request do. A line has none: it stands in its address.</param>
public sealed class PushChannel(string server, byte[] secret, Func<IReadOnlyDictionary<string, string>> describeCaller)
{
    private const float ReconnectInterval = 10;

    private readonly Stage _stage = Stage.Current;
    private readonly ConfigurationController _settings = ConfigurationController.Instance;
    private readonly Dictionary<string, Action<byte[]>> _pushCallbacks = [];
    private readonly DeliveryQueue _pushes = new();
    private IPushLine? _line;
    private Listener? _listener;
    private float _websocketAutoReconnectTimer = ReconnectInterval;

    public bool WebsocketConnted => _line is { IsOpen: true };

    private static BIManager Analytics => Manager<BIManager>.Instance;

    private static EventManager Events => Manager<EventManager>.Instance;

    /// <summary>Hears of each message of a class that the server sends. Whoever subscribes later takes the place of the one before.</summary>
    public void OnPush<T>(Action<T> callback)
        where T : IMessage<T>, new()
    {
        var parser = new MessageParser<T>(static () => new T());
        if (_pushCallbacks.ContainsKey(typeof(T).Name))
            DebugUtil.Log("push callback duplicated, replacing...");
        _pushCallbacks[typeof(T).Name] = body =>
        {
            var message = (T)new MessageBody(body, IsGzip: false).Unpack(parser, secret);
            _pushes.Add(typeof(T).Name, () => callback(message));
        };
    }

    /// <summary>Opens the line, if the player is logged in and it is not open yet.</summary>
    public void InitWebsocket()
    {
        if (!_settings.SocketIOEnabled || !Manager<AccountManager>.Instance.HasLogin || WebsocketConnted)
            return;
        if (_stage.Services.Find<IPushLines>() is not { } lines)
            return;
        _line?.Close();
        _websocketAutoReconnectTimer = 0;
        _listener = new Listener(this);
        _line = lines.Open(new Uri(server), new Dictionary<string, string>(describeCaller()) { ["x-encrypted"] = "true" }, _listener);
    }

    /// <summary>The next line is opened at once, with what the player is logged in by now.</summary>
    public void CloseWebsocket()
    {
        if (WebsocketConnted)
            _line!.Close();
    }

    /// <summary>Lets one push a frame reach who has subscribed to it.</summary>
    internal void Update(float seconds)
    {
        _pushes.DeliverNext();
        if (!_settings.SocketIOEnabled || WebsocketConnted)
            return;
        _websocketAutoReconnectTimer += seconds;
        if (_websocketAutoReconnectTimer < ReconnectInterval)
            return;
        _websocketAutoReconnectTimer = 0;
        InitWebsocket();
    }

    /// <summary>Whether a request takes this way.</summary>
    internal bool Carries(APIEntry entry) => entry.Scheme is "ws" or "wss" && WebsocketConnted;

    /// <summary>Sends a request over the open line. Whoever has opened it is known there, so that it needs no headers.</summary>
    internal IEnumerator<Wait?> Send(APIEntry entry, IMessage request, Action<ApiAnswer> end)
    {
        var answered = new TaskCompletionSource<PushMessage>(TaskCreationOptions.RunContinuationsAsynchronously);
        var body = MessageBody.Pack(request, secret, entry.Gzip);
        _line!.Ask(entry.Name, body.Bytes, body.IsGzip, message => answered.TrySetResult(message));
        yield return Wait.For(answered.Task, Math.Max(_settings.APIServerTimeout, entry.Timeout));
        end(answered.Task.IsCompleted ? Read(entry, answered.Task.Result) : new ApiAnswer(ErrorCode.HttpTimeoutError, "websocket timeout"));
    }

    /// <summary>An answer has a code, a text, the body, and a switch for a compressed one.</summary>
    private ApiAnswer Read(APIEntry entry, PushMessage message)
    {
        try
        {
            if (message.Values is not [var number, var text, ..] || !int.TryParse(number, CultureInfo.InvariantCulture, out var code))
                throw new InvalidDataException("The answer has no code.");
            var isGzip = message.Values.Count > 2 && bool.TryParse(message.Values[2], out var isOn) && isOn;
            return new ApiAnswer((ErrorCode)code, text)
            {
                IsSuccess = code == 0,
                Message = new MessageBody(message.Body, isGzip).Unpack(entry.Response, secret),
            };
        }
        catch (InvalidDataException failure)
        {
            DebugUtil.LogError("APIManager Exception {0} ", failure.Message);
            return new ApiAnswer(ErrorCode.UnknownError, failure.Message) { Failure = failure };
        }
    }

    private void OnConnected()
    {
        DebugUtil.Log("SocketIO Connect");
        Events.Trigger(new SocketIOConnected());
        Analytics.SendCommonGameEvent(CommonGameEventType.COMMON_GAME_EVENT_TYPE_SOCKET_IO_CONNECTED);
    }

    private void OnDisconnected(bool hasBeenUsed)
    {
        DebugUtil.Log("SocketIO Disconnect");
        Events.Trigger(new SocketIODisconnected());
        Analytics.SendCommonGameEvent(CommonGameEventType.COMMON_GAME_EVENT_TYPE_SOCKET_IO_DISCONNECTED);

        // A server that drops every line at once is not called without end.
        if (hasBeenUsed)
            InitWebsocket();
    }

    private static void OnError()
    {
        DebugUtil.LogError("SocketIO Error");
        Events.Trigger(new SocketIOError());
        Analytics.SendCommonGameEvent(CommonGameEventType.COMMON_GAME_EVENT_TYPE_SOCKET_IO_ERROR);
    }

    private void OnMessage(string name, PushMessage message)
    {
        switch (name)
        {
            case "/debug":
                DebugUtil.Log("websocket debug: {0}", message);
                break;
            case "/error":
                DebugUtil.LogError("websocket error: {0}", message);
                break;
            case "/push" when message.Values is [var kind, ..]:
                Take(kind, message.Body);
                break;
        }
    }

    private void Take(string kind, byte[] body)
    {
        if (!_pushCallbacks.TryGetValue(kind, out var take))
        {
            DebugUtil.LogError("websocket push {0} no callbacks", kind);
            return;
        }

        try
        {
            take(body);
        }
        catch (InvalidDataException failure)
        {
            DebugUtil.LogError("websocket push {0} can't be read: {1}", kind, failure.Message);
        }
    }

    /// <summary>Brings what happens on one line to the main thread. Nobody listens any more when another line has taken its place.</summary>
    private sealed class Listener(PushChannel channel) : IPushListener
    {
        private const float ShortestUse = 1;

        private readonly Stage _stage = Stage.Current;
        private double? _openedAt;

        public void OnOpened() => Post(() =>
        {
            _openedAt = _stage.Time.RealNow;
            channel.OnConnected();
        });

        public void OnClosed() => Post(() => channel.OnDisconnected(_stage.Time.RealNow - _openedAt >= ShortestUse));

        public void OnFailed() => Post(OnError);

        public void OnMessage(string name, PushMessage message) => Post(() => channel.OnMessage(name, message));

        private void Post(Action heard) => _stage.Posts.Post(() =>
        {
            if (channel._listener == this)
                heard();
        });
    }
}
