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
using Quillo.Game.Sdk.Storage.Model;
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
    /// <summary>Is there as long as the server may have another save of this player.</summary>
    private const string OpenChoiceKey = "SaveUnsettled";

    /// <summary>In a save that a server got first after it had lost its state: when that was.</summary>
    private const string LossKey = "given back at";

    private const int MostSent = 20;

    /// <summary>Nobody notices a program that ends a little later.</summary>
    private static readonly TimeSpan LastPatience = TimeSpan.FromSeconds(2);

    private readonly StorageManager _storage = Manager<StorageManager>.Instance;
    private readonly PreferenceStore _preferences = Manager<PreferenceStore>.Instance;
    private readonly EarlierChoice _earlier = new(Manager<StorageManager>.Instance, Manager<PreferenceStore>.Instance);
    private readonly Stage _stage = Stage.Current;
    private Action<bool>? _resolved;

    /// <summary>Another player's save lies here, which the game hears of when it is settled; true for a new one.</summary>
    private bool? _untold;

    /// <summary>How many questions wait for their answers. A login that is renewed asks while an upload is on its way.</summary>
    private int _questions;

    /// <summary>The server's save, while the player has to choose.</summary>
    public Profile? InConflictProfile { get; private set; }

    /// <summary>Nothing is uploaded in this run, or what nobody here can read would be lost.</summary>
    public bool IsServerUnreadable { get; private set; }

    /// <summary>The save that came last from the server was sent by this device, which has lost it since, as when its disk is full.</summary>
    public bool IsOwnCopy { get; private set; }

    public bool InConflict => InConflictProfile is not null;

    /// <summary>Something is asked of the server, and its answer may be another save.</summary>
    public bool IsBusy => _questions > 0;

    /// <summary>It is not settled yet which save goes on, maybe since an earlier run: that comes before somebody plays on.</summary>
    public bool IsChoiceOpen => _preferences.HasKey(OpenChoiceKey);

    /// <summary>Nobody is torn out of a level: what is not settled waits for its end.</summary>
    public bool IsInLevel { get; private set; }

    /// <summary>Somebody signs in, who may be another one: they can't choose for whoever has played here.</summary>
    internal bool IsLeaving { get; set; }

    public bool CanUpload => !IsBusy && !InConflict && !IsServerUnreadable && Server.HasNetwork && Server.HasLogin;

    private static APIManager Server => Manager<APIManager>.Instance;

    private static BIManager Analytics => Manager<BIManager>.Instance;

    private static EventManager Events => Manager<EventManager>.Instance;

    /// <summary>Goes on where an earlier version of the game has ended.</summary>
    public void SettleEarlierChoice()
    {
        if (!_earlier.Settle())
            return;
        _preferences.SetInt(OpenChoiceKey, 1);
        _storage.SaveToLocal();
    }

    /// <summary>Starts an upload of the save as it is now.</summary>
    public void UploadProfile()
    {
        if (IsBusy || !Server.HasLogin)
            return;
        if (IsChoiceOpen)
        {
            GetOrCreateProfile(null);
            return;
        }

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
        if (InConflict || IsChoiceOpen || IsServerUnreadable || !Server.HasNetwork || !Server.HasLogin)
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
        if (!Server.HasLogin || (IsInLevel && IsChoiceOpen))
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
                TellOfChange();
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
                    Fail(callback);
            });
    }

    public void BeginLevel() => IsInLevel = true;

    /// <summary>Something may have waited for that, and whoever shuts their laptop now wants to go on elsewhere.</summary>
    public void EndLevel()
    {
        IsInLevel = false;
        _storage.SyncForceRemote = true;
    }

    /// <summary>Gives the server its first copy.</summary>
    public void CreateProfile(Action<bool>? callback)
    {
        var isNew = IsChoiceOpen && !IsWorthKeeping;
        TellOfChange();
        _questions++;
        if (_storage.Versions.RemoteVersionACK > 0)
            Marks[LossKey] = Text((ulong)Clock.DeviceNow);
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
                if (isNew)
                    Events.Trigger(new ConfirmWindowEvent("&key.UI_kitchen_new"));
                _storage.EndLoss();
                callback?.Invoke(true);
                Events.Trigger(new ProfileCreatedEvent());
            },
            (code, text, _) =>
            {
                Report(CommonGameEventType.COMMON_GAME_EVENT_TYPE_PROFILE_CREATE_FAILURE, $"{code}", text);
                _questions--;
                _stage.Log.Warn($"create profile failed errno = {code} errmsg = {text}");
                Fail(callback);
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
        else if (!server.Force && !IsLeaving && (IsInLevel || HasMore(server)) && WasOnlyOpened(server))
        {
            // Whoever has only had a look elsewhere goes on here, also with a level that runs.
            ResolveProfileConfict(server, useServer: false);
        }
        else if (server.Force || !(HasMore(server) || (TakesBackWhatWasLeft(server) && HasMore(server))))
        {
            ResolveProfileConfict(server, useServer: true);
        }
        else if (IsLeaving)
        {
            _resolved = null;
            callback?.Invoke(false);
        }
        else
        {
            InConflictProfile = server;
            _preferences.SetInt(OpenChoiceKey, 1);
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
        IsOwnCopy = IsSentFromHere(server);
        if (useServer && _storage.ReplaceWith(server.Json, server.Version))
        {
            _untold = null;
        }
        else
        {
            useServer = false;
            _storage.KeepOver(server.Version);
        }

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

    /// <summary>Another player is logged in now, whose save the server may have.</summary>
    /// <param name="next">Who it is, as the server knows them.</param>
    /// <param name="isSomebodyElse">
    /// It is not the one who has played here until now, under another number or as a guest. Each goes on with their own save.
    /// </param>
    internal void ChangePlayer(SLogin next, bool isSomebodyElse)
    {
        IsServerUnreadable = false;
        InConflictProfile = null;
        _preferences.SetInt(OpenChoiceKey, 1);
        var common = _storage.GetStorage<StorageCommon>();
        if (isSomebodyElse)
        {
            _storage.PutAway(common.FacebookId.Length > 0 ? common.FacebookId : common.AppleAccountId);
            _untold = !_storage.TakeOut(FindAway(next) ?? "");
        }
        else
        {
            common.Extensions.Clear();
            _storage.ForgetServer();
        }
    }

    /// <summary>The kitchen that lay here could not be read. Somebody signs in, whose own may wait here.</summary>
    internal void ReplaceLost(SLogin next)
    {
        if (!_storage.IsLost || IsWorthKeeping || FindAway(next) is not { } name)
            return;
        _storage.EndLoss();
        _preferences.SetInt(OpenChoiceKey, 1);
        _untold = !_storage.TakeOut(name);
    }

    /// <summary>
    /// Earlier versions of the game went by the number, which changes when the server loses its state. Where both are here,
    /// somebody has gone back to one of them: what it has left is newer.
    /// </summary>
    private string? FindAway(SLogin player) =>
        new[] { Text(player.PlayerId), player.FacebookId, player.AppleAccountId }.FirstOrDefault(_storage.HasAway);

    /// <summary>Something would be lost with this save.</summary>
    private bool HasMore(Profile server) => IsWorthKeeping && ((_storage.HasUnsentPlay && !HasAll(server)) || HasLostPlay(server));

    /// <summary>
    /// The server has lost its state. Since then, another device has brought an older save, which lacks what was played last, be it here or
    /// elsewhere.
    /// </summary>
    private bool HasLostPlay(Profile server) => HasLostState(server) && _storage.FindPlayBeyond(ReadPlayMarks(server)).Any();

    private bool HasLostState(Profile server) =>
        server.Version < _storage.Versions.RemoteVersionACK
        || (ReadCommon(server, "extensions", LossKey) is { } loss && loss != Marks.GetValueOrDefault(LossKey));

    /// <summary>Since this device has had the server's copy, nobody has played the same kitchen elsewhere: all that would be missed is here.</summary>
    private bool WasOnlyOpened(Profile server) =>
        !HasLostState(server)
        && ReadCommon(server, "installedAt") == Text(_storage.GetStorage<StorageCommon>().InstalledAt)
        && ReadPlayMarks(server) is { Count: > 0 } marks
        && marks.Values.All(mark => mark.Version > 0 && mark.Version <= _storage.Versions.RemoteVersionACK);

    private bool TakesBackWhatWasLeft(Profile server)
    {
        if (!IsChoiceOpen || ReadCommon(server, "installedAt") is not { } beganAt || !_earlier.GiveBack(beganAt))
            return false;
        _untold = false;
        return true;
    }

    /// <summary>A level was won here, or something paid for.</summary>
    private bool IsWorthKeeping => _storage.GetStorage<StorageCook>().MaxLevel > 0 || _storage.GetStorage<StorageCommon>().RevenueCount > 0;

    private void TellOfChange()
    {
        var isNew = _untold;
        _untold = null;
        if (isNew is { } told)
            _storage.TellOfReplacement(told);
    }

    private void Fail(Action<bool>? callback)
    {
        TellOfChange();
        callback?.Invoke(false);
    }

    /// <summary>Two devices may have counted to the same version: only what this one has sent is its own.</summary>
    private bool IsKnown(Profile server) => server.Version == _storage.Versions.RemoteVersionACK || IsSentFromHere(server);

    private static bool IsSentFromHere(Profile server) => ReadCommon(server, "deviceId") == DeviceHelper.GetDeviceId();

    /// <summary>Several games in a row may have ended before they knew whether their last upload had got there.</summary>
    private SaveVersions? Settle(ulong serverVersion) => _storage.Versions.Settled(serverVersion)
        ?? (!_storage.IsLost && Sent.Contains(Text(serverVersion)) ? _storage.Versions.UploadConfirmed(serverVersion) : null);

    private StorageDictionary<string, string> Marks => _storage.GetStorage<StorageCommon>().Extensions;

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

    /// <summary>All that was played here got there, though its answer never came, or the disk did not take what came next.</summary>
    private bool HasAll(Profile server)
    {
        _storage.SaveToLocal();
        return Marks.TryGetValue(_storage.PlayedKey, out var played)
            && ReadPlayMarks(server).TryGetValue(_storage.PlayedKey, out var known)
            && known.Includes(PlayMark.Parse(played));
    }

    private static Dictionary<string, PlayMark> ReadPlayMarks(Profile profile) => FindCommon(profile, "extensions") is JsonObject extensions
        ? StorageManager.FindPlayMarks(extensions.Select(static entry => KeyValuePair.Create(entry.Key, $"{entry.Value}"))).ToDictionary()
        : [];

    private static string? ReadCommon(Profile profile, params ReadOnlySpan<string> path) => FindCommon(profile, path)?.ToString();

    private static JsonNode? FindCommon(Profile profile, params ReadOnlySpan<string> path)
    {
        try
        {
            var found = JsonNode.Parse(profile.Json)?["StorageCommon"];
            foreach (var name in path)
                found = found?[name];
            return found;
        }
        catch (Exception failure) when (failure is JsonException or InvalidOperationException)
        {
            return null;
        }
    }

    private void EndConflict()
    {
        TellOfChange();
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
