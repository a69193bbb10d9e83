/*
 * Starts the analytics service from the first frame, then looks in each Update for what may come
 * late: the player's id, and a server that can take the message token. The routine Start checks
 * the service, subscribes to its events and only then sets FirebaseState.Initialized, which lets
 * TellUserId here and the events of FirebasePlugin through. Tokens and links may arrive on any
 * thread, so they are posted to the stage before they are handled.
 */
using System.Globalization;
using Quillo.Engine.Objects;
using Quillo.Engine.Routines;
using Quillo.Game.Analytics;
using Quillo.Game.Sdk.Core.Events;
using Quillo.Game.Sdk.Core.Events.Services;
using Quillo.Game.Sdk.Core.Logging;
using Quillo.Game.Sdk.Core.Utilities;
using Quillo.Game.Sdk.Storage;
using Quillo.Game.Sdk.Storage.Records.Common;

namespace Quillo.Game.Sdk.Plugins.Analytics;

/// <summary>Brings the analytics service up, and tells it who plays as soon as that is known.</summary>
public sealed class CrashlyticsInit : Behaviour, IUpdate
{
    private const float SecondsBeforeRetry = 10;

    private bool _userIdSet;
    /// <summary>
    /// True while a token waits to be told to the game server.
    /// </summary>
    private bool _tokenUpdated;

    public IAnalyticsService Service { get; set; } = null!;

    /// <summary>
    /// Null until the storage is initialised, so this is asked anew at each use.
    /// </summary>
    private static StorageCommon? Common =>
        Manager<StorageManager>.Instance is { Inited: true } storage ? storage.GetStorage<StorageCommon>() : null;

    public void Update()
    {
        TellUserId();
        if (_tokenUpdated && Stage.Services.Find<IMessageAddress>() is { CanTell: true } address)
            RegisterToken(address);
    }

    private void TellUserId()
    {
        // A PlayerId of 0 counts as not known yet, and the next Update tries again.
        if (_userIdSet || !Manager<FirebaseState>.Instance.Initialized || Common is not { PlayerId: not 0 and var id })
            return;
        Service.SetUserId(id.ToString(CultureInfo.InvariantCulture));
        _userIdSet = true;
    }

    protected override void OnFirstFrame() => StartRoutine(Start());

    private IEnumerator<Wait?> Start()
    {
        var check = Service.CheckAndFixDependenciesAsync();
        yield return Wait.For(check);
        // Success is checked first, because reading Result of a failed or cancelled task would
        // throw. The log names the exception if there is one, otherwise the status.
        if (!check.IsCompletedSuccessfully || check.Result != AnalyticsStatus.Available)
        {
            DebugUtil.LogError("Could not resolve all Firebase dependencies: {0}", check.Exception?.Message ?? $"{check.Result}");
            yield break;
        }

        Service.TokenReceived += token => Stage.Posts.Post(() => OnTokenReceived(token));
        Service.MessageReceived += message => DebugUtil.Log("Firebase Received a new message: {0}", message);
        Service.LinkReceived += link => Stage.Posts.Post(() => OnLinkReceived(link));
        // Set after the handlers are in place, so whoever sees the flag finds them attached.
        Manager<FirebaseState>.Instance.Initialized = true;
        _ = Stage.Services.Find<IAnalyticsSettings>()?.FetchDataAsync();
    }

    /// <summary>The game server wants to know where messages reach this device.</summary>
    private void RegisterToken(IMessageAddress address)
    {
        // Cleared before Tell, so that Update does not tell again in each frame while the answer
        // is pending. A failure sets it again after 10 seconds, and the next Update that finds a
        // reachable server retries.
        _tokenUpdated = false;
        address.Tell(Common!.FirebaseInstanceId, () => Stage.Tweens.Delay(SecondsBeforeRetry, () => _tokenUpdated = true));
    }

    /// <summary>Whoever has the token could write to the player: the log does not name it.</summary>
    private void OnTokenReceived(string token)
    {
        DebugUtil.Log("Firebase Received a registration token");
        Manager<EventManager>.Instance.Trigger(new FirebaseInstanceIdReceived(token));
        Manager<BIManager>.Instance.SendCommonGameEvent(CommonGameEventType.COMMON_GAME_EVENT_TYPE_FIREBASE_ID_UPDATED, token);
        // RegisterToken reads the token from the storage, so it is stored before the flag is set.
        if (Common is { } common)
            common.FirebaseInstanceId = token;
        _tokenUpdated = true;
    }

    private static void OnLinkReceived(Uri link)
    {
        DebugUtil.Log("Received dynamic link {0}", link);
        Manager<EventManager>.Instance.Trigger(new DeepLinkEvent(Utils.ParseQueryString(link.Query)));
    }
}
