using System.Globalization;
using System.Text.Json;
using System.Text.Json.Nodes;
using Quillo.Engine;
using Quillo.Engine.Preferences;
using Quillo.Game.Analytics;
using Quillo.Game.Sdk.Core.Device;
using Quillo.Game.Sdk.Core.Events;
using Quillo.Game.Sdk.Core.Events.Profiles;
using Quillo.Game.Sdk.Core.Events.Services;
using Quillo.Game.Sdk.Core.Logging;
using Quillo.Game.Sdk.Storage;
using Quillo.Game.Sdk.Storage.Exchange;
using Quillo.Game.Sdk.Storage.Records.Common;
using Quillo.Game.Sdk.Storage.Records.Cook;
using Quillo.Protocol;

namespace Quillo.Game.Net.Accounts;

/// <summary>
/// Keeps the game server's copy of the save up to date. When the server has one that this device has never seen, that one goes
/// on. Only if something would be lost that way does the player choose; until then nothing is uploaded.
/// </summary>
public sealed class ProfileExchange : IProfileExchange
{
    /// <summary>Says whose save lies here while it is not the logged-in player's, or not settled.</summary>
    private const string OpenChoiceKey = "SaveChoiceOpen";

    /// <summary>It would be lost.</summary>
    private const int OnlyHere = 1;

    /// <summary>Whoever it belongs to finds it again by their account.</summary>
    private const int KeptByAccount = 2;

    /// <summary>The same, but for what was played last: that would be lost.</summary>
    private const int KeptInPart = 3;

    private const int MostSent = 20;

    /// <summary>Nobody notices a program that ends a little later.</summary>
    private static readonly TimeSpan LastPatience = TimeSpan.FromSeconds(2);

    private readonly StorageManager _storage = Manager<StorageManager>.Instance;
    private readonly PreferenceStore _preferences = Manager<PreferenceStore>.Instance;
    private readonly Stage _stage = Stage.Current;
    private Action<bool>? _resolved;
    private bool _isInLevel;

    /// <summary>How many questions wait for their answers. A login that is renewed asks while an upload is on its way.</summary>
    private int _questions;

    /// <summary>The server's save, while the player has to choose.</summary>
    public Profile? InConflictProfile { get; private set; }

    /// <summary>Nothing is uploaded in this run, or what nobody here can read would be lost.</summary>
    public bool IsServerUnreadable { get; private set; }

    public bool InConflict => InConflictProfile is not null;

    /// <summary>Something is asked of the server, and its answer may be another save.</summary>
    public bool IsBusy => _questions > 0;

    /// <summary>It is not settled yet which save goes on, maybe since an earlier run: that comes before somebody plays on.</summary>
    public bool IsChoiceOpen => _preferences.HasKey(OpenChoiceKey);

    public bool CanUpload => !IsBusy && !InConflict && !IsServerUnreadable && Server.HasNetwork && Server.HasLogin;

    private static APIManager Server => Manager<APIManager>.Instance;

    private static BIManager Analytics => Manager<BIManager>.Instance;

    private static EventManager Events => Manager<EventManager>.Instance;

    /// <summary>Starts an upload of the save as it is now.</summary>
    public void UploadProfile()
    {
        if (IsBusy || !Server.HasLogin)
            return;
        _questions++;
        StartUpload();
        Server.Send<CUpdateProfile, SUpdateProfile>(
            new CUpdateProfile { Profile = MakeProfile(), OldVersion = _storage.Versions.RemoteVersionACK },
            answer =>
            {
                _questions--;

                // An answer that came damaged confirms nothing; the next upload finds out what has arrived.
                if (answer.Profile is not { } confirmed)
                    return;
                DebugUtil.Log("upload profile successs, version  = {0}", confirmed.Version);
                Confirm(confirmed);
            },
            (code, text, answer) =>
            {
                DebugUtil.Log("upload profile error {0}   {1}", code, text);
                _questions--;
                if (code == ErrorCode.ProfileNotExistsError)
                    CreateProfile(static result => DebugUtil.Log("create profile when upload not exists result: {0}", result));
                else if (code == ErrorCode.ProfileVersionConflictionError && answer?.Profile is { } profile)
                    OnServerProfileConfict(profile, null);
            });
    }

    public void UploadLast()
    {
        if (InConflict || IsServerUnreadable || !Server.HasNetwork || !Server.HasLogin)
            return;
        using var patience = new CancellationTokenSource(LastPatience);
        var answer = Upload();

        // An earlier upload that was still under way has got there first. Then the server takes the next one.
        if (answer is { Code: ErrorCode.ProfileVersionConflictionError, Message: SUpdateProfile { Profile: { Force: false } server } }
            && IsKnown(server)
            && Settle(server.Version) is { } settled)
        {
            _storage.Versions = settled;
            answer = Upload();
        }

        if (answer is { IsSuccess: true, Message: SUpdateProfile { Profile: { } confirmed } })
            Confirm(confirmed);

        ApiAnswer? Upload()
        {
            StartUpload();
            return Server.SendLast(new CUpdateProfile { Profile = MakeProfile(), OldVersion = _storage.Versions.RemoteVersionACK }, patience.Token);
        }
    }

    /// <summary>Compares the save with the server's after a login; the server gets it when it has none.</summary>
    /// <param name="callback">True when both are settled. A conflict is settled when the player has chosen.</param>
    public void GetOrCreateProfile(Action<bool>? callback)
    {
        if (!Server.HasLogin)
        {
            callback?.Invoke(false);
            return;
        }

        _questions++;
        Report(CommonGameEventType.COMMON_GAME_EVENT_TYPE_PROFILE_GET_START);
        Server.Send<CGetProfile, SGetProfile>(
            new CGetProfile { OldVersion = _storage.Versions.RemoteVersionACK },
            _ =>
            {
                // An upload that was on its way when the last run ended has not arrived. The next one must be known again.
                _storage.Versions = _storage.Versions.Settled(_storage.Versions.RemoteVersionACK) ?? _storage.Versions;
                _preferences.DeleteKey(OpenChoiceKey);
                Report(CommonGameEventType.COMMON_GAME_EVENT_TYPE_PROFILE_GET_SUCESS);
                _questions--;
                _storage.EndLoss();
                callback?.Invoke(true);
                Events.Trigger(new ProfileFetchedEvent());
            },
            (code, text, answer) =>
            {
                Report(CommonGameEventType.COMMON_GAME_EVENT_TYPE_PROFILE_GET_FAILURE, $"{code}", text);
                _questions--;
                if (code == ErrorCode.ProfileNotExistsError)
                    CreateProfile(callback);
                else if (code == ErrorCode.ProfileVersionConflictionError && answer?.Profile is { } profile)
                    OnServerProfileConfict(profile, callback);
                else
                    callback?.Invoke(false);
            });
    }

    /// <summary>A level begins, maybe in a kitchen that is another one's: what is won there is only here.</summary>
    public void BeginLevel()
    {
        _isInLevel = true;
        if (_preferences.GetInt(OpenChoiceKey) == KeptByAccount)
            _preferences.SetInt(OpenChoiceKey, KeptInPart);
    }

    /// <summary>Whose kitchen it is may have waited for that.</summary>
    public void EndLevel()
    {
        _isInLevel = false;
        _storage.SyncForceRemote |= IsChoiceOpen;
    }

    /// <summary>Gives the server its first copy. Nobody begins with the kitchen of somebody else.</summary>
    public void CreateProfile(Action<bool>? callback)
    {
        if (_preferences.GetInt(OpenChoiceKey) is KeptByAccount or KeptInPart)
        {
            // Nobody is torn out of a level.
            if (_isInLevel)
            {
                callback?.Invoke(false);
                return;
            }

            BeginAnew();
        }

        _questions++;
        StartUpload();
        var request = new CCreateProfile { Profile = MakeProfile() };
        Report(CommonGameEventType.COMMON_GAME_EVENT_TYPE_PROFILE_CREATE_START);
        Server.Send<CCreateProfile, SCreateProfile>(
            request,
            _ =>
            {
                Report(CommonGameEventType.COMMON_GAME_EVENT_TYPE_PROFILE_CREATE_SUCCESS);
                _questions--;
                DebugUtil.Log("create profile success");
                Confirm(request.Profile);
                _preferences.DeleteKey(OpenChoiceKey);
                _storage.EndLoss();
                callback?.Invoke(true);
                Events.Trigger(new ProfileCreatedEvent());
            },
            (code, text, _) =>
            {
                Report(CommonGameEventType.COMMON_GAME_EVENT_TYPE_PROFILE_CREATE_FAILURE, $"{code}", text);
                _questions--;
                _stage.Log.Warn($"create profile failed errno = {code} errmsg = {text}");
                callback?.Invoke(false);
            });
    }

    /// <summary>Finds out whether the server's save is one that this device has sent itself.</summary>
    public void OnServerProfileConfict(Profile server, Action<bool>? callback)
    {
        var versions = _storage.Versions;
        DebugUtil.LogWarning(
            "profile conflict: remote_version={0} remote_version_ack={1} remote_version_local={2}, local_version={3} force={4}",
            server.Version, versions.RemoteVersionACK, versions.RemoteVersionSYN, versions.LocalVersion, server.Force);
        _resolved = callback ?? _resolved;
        if (!server.Force && IsKnown(server) && Settle(server.Version) is { } settled)
        {
            _storage.Versions = settled;
            EndConflict();
        }
        else if (!_storage.CanRead(server.Json))
        {
            // A later version of the game has written it, or something is damaged: it stays as it is.
            IsServerUnreadable = true;
            Events.Trigger(new ConfirmWindowEvent("&key.UI_save_server_unreadable"));
            EndConflict();
        }
        else if (server.Force || !IsOnlyHere)
        {
            ResolveProfileConfict(server, useServer: true);
        }
        else
        {
            InConflictProfile = server;
            _preferences.SetInt(OpenChoiceKey, OnlyHere);
            _preferences.Save();
            Events.Trigger(new ProfileConflictEvent(server));
            Report(
                CommonGameEventType.COMMON_GAME_EVENT_TYPE_PROFILE_CONFLICT,
                [Text(server.Version), Text(versions.RemoteVersionACK), Text(versions.RemoteVersionSYN), Text(versions.LocalVersion), $"{server.Force}"]);
        }
    }

    /// <summary>Goes on with the server's save, or puts this one in its place. One that can't be read is not taken.</summary>
    public void ResolveProfileConfict(Profile server, bool useServer)
    {
        if (useServer)
            useServer = _storage.ReplaceWith(server.Json, server.Version);
        if (!useServer)
            _storage.Versions = _storage.Versions.KeptOver(server.Version);
        _storage.SaveToLocal();
        Events.Trigger(new ProfileResolvedEvent(useServer));
        Report(CommonGameEventType.COMMON_GAME_EVENT_TYPE_PROFILE_CONFLICT_RESOLVED, $"{useServer}");
        EndConflict();
    }

    public void ResolveProfileConfictWithServer()
    {
        if (InConflictProfile is { } server)
            ResolveProfileConfict(server, useServer: true);
    }

    /// <summary>Another player is logged in now: what the server had confirmed says nothing of that player's save.</summary>
    /// <param name="isKept">The one who was here before finds their kitchen again by their account.</param>
    /// <param name="isSent">It is there as they have left it.</param>
    internal void ForgetServer(bool isKept, bool isSent)
    {
        // The next one must neither get it nor lose it.
        if (isKept && !isSent && !IsChoiceOpen)
        {
            _storage.SetAside(_storage.GetStorage<StorageCommon>().PlayerId);
            isSent = true;
        }

        IsServerUnreadable = false;
        _preferences.SetInt(OpenChoiceKey, (isKept, isSent) switch
        {
            (false, _) => OnlyHere,
            (_, false) => KeptInPart,
            _ => KeptByAccount,
        });
        _preferences.DeleteKey(StorageManager.SentKey);
        _storage.Versions = _storage.Versions with { RemoteVersionACK = 0, RemoteVersionSYN = 0 };
    }

    /// <summary>Whoever is back goes on with what they had left here.</summary>
    internal void TakeBack(ulong player)
    {
        // Saved with it in one piece: it is theirs, whenever the program ends.
        var choice = _preferences.GetInt(OpenChoiceKey);
        _preferences.DeleteKey(OpenChoiceKey);
        if (!_storage.TakeBack(player))
            _preferences.SetInt(OpenChoiceKey, choice);
    }

    /// <summary>Something was won that nobody would find again without the save that lies here.</summary>
    private bool IsOnlyHere => _storage.GetStorage<StorageCook>().MaxLevel > 0 && _preferences.GetInt(OpenChoiceKey) switch
    {
        OnlyHere or KeptInPart => true,
        KeptByAccount => false,
        _ => _storage.HasUnsentPlay,
    };

    /// <summary>The kitchen is new, but who has signed in stays signed in.</summary>
    private void BeginAnew()
    {
        var common = _storage.GetStorage<StorageCommon>();
        var player = (common.PlayerId, common.FacebookId, common.FacebookName, common.FacebookEmail, common.AppleAccountId);
        _storage.BeginAnew();
        (common.PlayerId, common.FacebookId, common.FacebookName, common.FacebookEmail, common.AppleAccountId) = player;
        _preferences.DeleteKey(OpenChoiceKey);
        Events.Trigger(new ConfirmWindowEvent("&key.UI_kitchen_new"));
    }

    /// <summary>Two devices may have counted to the same version: only what this one has sent is its own.</summary>
    private bool IsKnown(Profile server) => server.Version == _storage.Versions.RemoteVersionACK || DeviceOf(server) == DeviceHelper.GetDeviceId();

    /// <summary>Several games in a row may have ended before they knew whether their last upload had got there.</summary>
    private SaveVersions? Settle(ulong serverVersion) => _storage.Versions.Settled(serverVersion)
        ?? (!_storage.IsLost && Sent.Contains(Text(serverVersion)) ? _storage.Versions.UploadConfirmed(serverVersion) : null);

    private string[] Sent => _preferences.GetString(StorageManager.SentKey).Split(' ');

    /// <summary>If the program ends now, the next one must know its own upload again.</summary>
    private void StartUpload()
    {
        _storage.Versions = _storage.Versions.UploadStarted();
        _preferences.SetString(StorageManager.SentKey, string.Join(' ', Sent.Append(Text(_storage.Versions.LocalVersion)).Distinct().TakeLast(MostSent)));
        _storage.SaveToLocal();
    }

    private void Confirm(Profile confirmed)
    {
        _storage.Versions = _storage.Versions.UploadConfirmed(confirmed.Version);
        _preferences.DeleteKey(StorageManager.SentKey);
    }

    private static string? DeviceOf(Profile profile)
    {
        try
        {
            return JsonNode.Parse(profile.Json)?["StorageCommon"]?["deviceId"]?.GetValue<string>();
        }
        catch (Exception failure) when (failure is JsonException or InvalidOperationException)
        {
            return null;
        }
    }

    private void EndConflict()
    {
        InConflictProfile = null;
        _preferences.DeleteKey(OpenChoiceKey);
        _preferences.DeleteKey(StorageManager.SentKey);
        _storage.EndLoss();
        var resolved = _resolved;
        _resolved = null;
        resolved?.Invoke(true);
    }

    private Profile MakeProfile() => new() { Json = _storage.ToJson(), Version = _storage.Versions.LocalVersion };

    private static void Report(CommonGameEventType type, params string[] texts) => Analytics.SendCommonGameEvent(type, texts);

    private static string Text(ulong number) => number.ToString(CultureInfo.InvariantCulture);
}
