using System.Globalization;
using System.Security.Cryptography;
using System.Text;
using Quillo.Engine.Preferences;
using Quillo.Game.Sdk.Core.Ciphers;
using Quillo.Game.Sdk.Core.Logging;
using Quillo.Game.Sdk.Storage.Device;
using Quillo.Game.Sdk.Storage.Exchange;
using Quillo.Game.Sdk.Storage.Json;
using Quillo.Game.Sdk.Storage.Model;
using Quillo.Game.Sdk.Storage.Records.Common;

namespace Quillo.Game.Sdk.Storage;

/// <summary>
/// Keeps the save: the root records that all features read and change in place. Nobody has to ask for a save: a
/// change is safe within a second, or on the next frame where its record says so.
/// </summary>
public sealed class StorageManager : IChangeCounter, IDisposable
{
    private const string StorageKey = "StorageData";
    private const string LocalVersionKey = "StorageVersion";
    private const string RemoteVersionAckKey = "RemoteStorageVersion";
    private const string RemoteVersionLocalKey = "RemoteVersionLocal";
    private const string PlayedVersionKey = "PlayedVersion";
    private const string PlayedAtKey = "PlayedAt";
    private const string RunOnceKey = "RunOnce";
    private const string LostKey = "SaveLost";
    private const string PlayedOn = "played on ";

    /// <summary>The uploads that no answer has come to.</summary>
    internal const string SentKey = "UploadsOnTheirWay";

    /// <summary>All that is kept of a player's save.</summary>
    private static readonly string[] SaveKeys =
        [StorageKey, LocalVersionKey, RemoteVersionAckKey, RemoteVersionLocalKey, PlayedVersionKey, PlayedAtKey, SentKey];

    private readonly PreferenceStore _preferences;
    private readonly RijndaelManager _cipher;
    private readonly Func<long> _utcMilliseconds;
    private readonly SaveRoots _roots = new();
    private readonly string _run = Guid.NewGuid().ToString("N");

    private SaveVersions _savedVersions;
    private ulong _playedVersion;
    private ulong _notedVersion;
    private bool _ignoresChanges;

    public StorageManager()
        : this(
            Manager<PreferenceStore>.Instance,
            Manager<RijndaelManager>.Instance,
            static () => Clock.DeviceNow)
    {
    }

    public StorageManager(PreferenceStore preferences, RijndaelManager cipher, Func<long> utcMilliseconds)
    {
        _preferences = preferences;
        _cipher = cipher;
        _utcMilliseconds = utcMilliseconds;
    }

    /// <summary>The records were filled from a text: whatever was made from their old content is out of date.</summary>
    public event Action? Rebuilt;

    /// <summary>Another save took the place of this one; true when it belongs to no player yet.</summary>
    public event Action<bool>? Replaced;

    /// <summary>Something is wrong with the saved data, and the player should know.</summary>
    public event Action<PreferenceNotice>? Noticed;

    public bool Inited { get; private set; }

    public SaveVersions Versions { get; set; }

    /// <summary>When somebody has last played with this save, in milliseconds since 1970; 0 when nobody has.</summary>
    public ulong PlayedAt { get; private set; }

    /// <summary>Somebody plays with this save in this run. What the program notes by itself while it starts is no play.</summary>
    public bool IsPlayed { get; set; }

    /// <summary>The game server has not got all that was played. What a game notes by itself that was left open does not count.</summary>
    public bool HasUnsentPlay => _playedVersion > Versions.RemoteVersionACK;

    /// <summary>
    /// The player is at a level and has tapped a moment ago: what changes is theirs until this time of the device. A computer may
    /// sleep from one frame to the next.
    /// </summary>
    public long AttendedUntil { get; set; }

    /// <summary>What the device's clock lacks, in milliseconds. Other computers hear when this save was played.</summary>
    public long ClockError { get; set; }

    /// <summary>
    /// The save could not be read, now or at an earlier start, and nobody knows yet whether the game server has a copy. That
    /// comes before the player goes on.
    /// </summary>
    public bool IsLost => _preferences.HasKey(LostKey);

    /// <summary>Without one nothing is uploaded, and all changes wait for it.</summary>
    public IProfileExchange? Exchange { get; set; }

    public StorageCommonRefresh? CommonRefresh { get; set; }

    /// <summary>While this is false, nothing is saved or uploaded by itself.</summary>
    public bool UploadEnable { get; set; } = true;

    /// <summary>Save on the next frame.</summary>
    public bool SyncForce { get; set; }

    /// <summary>Upload on the next frame on which that is possible.</summary>
    public bool SyncForceRemote { get; set; }

    /// <summary>Seconds since the last save that came by itself.</summary>
    public float LocalTickTime { get; set; }

    /// <summary>Seconds since the last upload that came by itself.</summary>
    public float RemoteTickTime { get; set; }

    /// <summary>Changes that ask for nothing are saved together, this many seconds apart.</summary>
    public float LocalInterval { get; set => field = value > 0 ? value : field; } = 1;

    /// <summary>Changes that ask for nothing are uploaded together, this many seconds apart.</summary>
    public float RemoteInterval { get; set => field = value > 0 ? value : field; } = 30;

    /// <summary>Under this name, a save keeps its <see cref="PlayMark"/> of this device.</summary>
    public string PlayedKey => PlayedOn + _roots.Find<StorageCommon>()?.DeviceId;

    /// <summary>Of all devices on which somebody has played with this save.</summary>
    private IEnumerable<KeyValuePair<string, PlayMark>> PlayMarks => FindPlayMarks(GetStorage<StorageCommon>().Extensions);

    /// <summary>Takes the root records, in the order in which they are saved, and loads the save into them.</summary>
    public void Init(params IEnumerable<StorageBase> roots)
    {
        if (Inited)
            return;
        foreach (var root in roots)
        {
            root.HeldBy(this);
            _roots.Add(root);
        }

        Inited = true;
        ReadFromLocal();
    }

    public T GetStorage<T>()
        where T : StorageBase =>
        _roots.Find<T>() ?? throw new InvalidOperationException($"{typeof(T).Name} is no root record, or the save is not loaded yet.");

    /// <summary>One frame.</summary>
    public void Update(float seconds)
    {
        if (!Inited || !UploadEnable)
            return;
        UpdateLocal(seconds);
        UpdateRemote(seconds);
        CommonRefresh?.Update(seconds);
        while (Noticed is not null && _preferences.TakeNotice() is { } notice)
            Noticed(notice);
    }

    /// <summary>Saves now. From then on the end of the program takes nothing back.</summary>
    public void SaveToLocal()
    {
        WriteSave(writesNulls: false);
        SyncForce = false;
        _preferences.Save();
    }

    /// <summary>
    /// For the moments after which the program may be gone: the window closes or is minimised, a level ends. Returns
    /// when the disk has everything, or false when it can't take it.
    /// </summary>
    public bool SaveAndFlush()
    {
        if (Inited && Versions != _savedVersions)
            SaveToLocal();
        return _preferences.Flush();
    }

    /// <summary>For the end of the program. The next game, here or elsewhere, goes on from what was played in this one.</summary>
    public void SaveAndUpload()
    {
        SaveAndFlush();
        if (!Inited || !UploadEnable || IsLost || !Versions.IsUploadDue || Exchange is not { } exchange)
            return;
        exchange.UploadLast();
        SaveAndFlush();
    }

    /// <summary>The game may still change the save while it ends.</summary>
    public void Dispose() => SaveAndFlush();

    /// <summary>The save as the game server gets it.</summary>
    public string ToJson() => Encoding.UTF8.GetString(_roots.Write(writesNulls: true));

    /// <summary>Fills the records from a text. One that can't be read changes nothing and gives false.</summary>
    public bool FromJson(string json)
    {
        if (!TryFill(Encoding.UTF8.GetBytes(json), clearsFirst: false))
            return false;
        PlayedAt = FindPlayedAt();
        Rebuilt?.Invoke();
        return true;
    }

    /// <summary>Whether a text holds a save that this version of the game understands.</summary>
    public bool CanRead(string json) => _roots.CanRead(Encoding.UTF8.GetBytes(json));

    /// <summary>
    /// Puts the server's save in the place of this one. A text that can't be read changes nothing and gives false.
    /// </summary>
    public bool ReplaceWith(string json, ulong version)
    {
        var common = GetStorage<StorageCommon>();
        var player = PlayerIdentity.Of(common);
        if (!Replace(Encoding.UTF8.GetBytes(json), SaveVersions.OfServer(version), playedVersion: 0))
            return false;

        // The server may have got it before its player had an account.
        if (player.HasAccount && !PlayerIdentity.Of(common).HasAccount)
            player.PutInto(common);
        TellOfReplacement(common.PlayerId == 0);
        SaveToLocal();
        return true;
    }

    /// <summary>
    /// When somebody has last played with this save after it had parted from another one; 0 when nobody has. A clock that was wrong before
    /// that does not matter.
    /// </summary>
    public ulong FindPlayedAtApartFrom(StorageManager other)
    {
        var isSameKitchen = GetStorage<StorageCommon>().InstalledAt == other.GetStorage<StorageCommon>().InstalledAt;
        return FindPlayBeyond(isSameKitchen ? other.PlayMarks.ToDictionary() : []).Select(static mark => mark.At).DefaultIfEmpty().Max();
    }

    /// <summary>What was played with this save, on whatever device, and is not in another one.</summary>
    /// <param name="other">The marks of that one.</param>
    internal IEnumerable<PlayMark> FindPlayBeyond(Dictionary<string, PlayMark> other) => PlayMarks
        .Where(mark => !other.TryGetValue(mark.Key, out var known) || mark.Value.IsAfter(known))
        .Select(static mark => mark.Value);

    /// <summary>Among all that a save notes beside its records.</summary>
    internal static IEnumerable<KeyValuePair<string, PlayMark>> FindPlayMarks(IEnumerable<KeyValuePair<string, string>> extensions) => extensions
        .Where(static entry => entry.Key.StartsWith(PlayedOn, StringComparison.Ordinal))
        .Select(static entry => KeyValuePair.Create(entry.Key, PlayMark.Parse(entry.Value)));

    /// <summary>The save waits here under a name until its player is back. The next save puts it in safety.</summary>
    public void PutAway(string name)
    {
        // It must name all that the one has whose place it will take.
        WriteSave(writesNulls: true);
        foreach (var key in SaveKeys)
            _preferences.SetString(KeyOf(key, name), _preferences.GetString(key));
    }

    /// <summary>Goes on with the save that waits here under a name, or begins anew.</summary>
    /// <returns>Whether there was one that can be read.</returns>
    public bool TakeOut(string name)
    {
        var isHere = HasAway(name);
        foreach (var key in SaveKeys)
        {
            _preferences.SetString(key, _preferences.GetString(KeyOf(key, name)));
            _preferences.DeleteKey(KeyOf(key, name));
        }

        if (isHere && Decipher(StorageKey) is { } text && Replace(text, ReadVersions(), ReadNumber(PlayedVersionKey)))
        {
            PlayedAt = ReadNumber(PlayedAtKey) ?? PlayedAt;
            return true;
        }

        if (isHere)
            StartAnew();
        Empty();
        return false;
    }

    public bool HasAway(string name) => _preferences.HasKey(KeyOf(StorageKey, name));

    /// <summary>The same save is another player's now: of all that was played, the server has nothing.</summary>
    public void ForgetServer()
    {
        _preferences.DeleteKey(SentKey);
        Versions = Versions with { RemoteVersionACK = 0, RemoteVersionSYN = 0 };
        CountAllAsPlay();
    }

    /// <summary>Whatever the save holds would be missed.</summary>
    public void CountAllAsPlay() => _playedVersion = Versions.LocalVersion;

    /// <summary>Gives the player what comes by itself on any computer: nobody would miss it, so that it is no play.</summary>
    public void GiveByItself(Action give)
    {
        var played = _playedVersion;
        give();
        _playedVersion = played;
    }

    /// <summary>This save takes the place of the server's.</summary>
    public void KeepOver(ulong serverVersion)
    {
        Versions = Versions.KeptOver(serverVersion);
        CountAllAsPlay();
    }

    /// <param name="isNew">It belongs to no player yet.</param>
    public void TellOfReplacement(bool isNew) => Replaced?.Invoke(isNew);

    /// <param name="playedVersion">How far somebody has played; null when nobody knows, and all may be play.</param>
    private bool Replace(byte[] text, SaveVersions versions, ulong? playedVersion)
    {
        var common = _roots.Find<StorageCommon>();
        var (device, pushAddress, language) = (common?.DeviceId, common?.FirebaseInstanceId, common?.Locale);
        if (!TryFill(text, clearsFirst: true))
            return false;

        Versions = versions;
        IsPlayed = false;
        _playedVersion = playedVersion ?? versions.LocalVersion;
        _notedVersion = versions.LocalVersion;
        PlayedAt = FindPlayedAt();

        // Whoever has a save on the server has had what new players get.
        if (versions.LocalVersion > 0)
            _preferences.SetString(RunOnceKey, bool.TrueString);

        // The device that uploaded the save is another one: it must not be taken for this one, nor get its messages.
        if (!string.IsNullOrEmpty(device))
            common!.DeviceId = device;
        if (!string.IsNullOrEmpty(pushAddress))
            common!.FirebaseInstanceId = pushAddress;
        if (!string.IsNullOrEmpty(language) && common!.Locale.Length == 0)
            common.Locale = common.OrigLocale = language;
        Rebuilt?.Invoke();
        return true;
    }

    private void Empty()
    {
        _preferences.DeleteKey(RunOnceKey);

        // Amounts stay as they are when a text does not name them: this one names all.
        Replace([.. _roots.WriteEmpty()], default, playedVersion: 0);
    }

    /// <summary>The server's copy has taken the place of a lost save, or there is none.</summary>
    public void EndLoss() => _preferences.DeleteKey(LostKey);

    /// <summary>Another player begins here, and finds what a new installation gives. What belongs to the device stays.</summary>
    public void BeginAnew()
    {
        Empty();
        TellOfReplacement(isNew: true);
        SaveToLocal();
    }

    public void Clear() => _roots.Clear();

    /// <summary>Deletes all preferences and begins anew: nothing stays of the player, nor of the device.</summary>
    public void ClearAll()
    {
        _preferences.DeleteAll();
        Clear();
        BeginAnew();
    }

    public void Reload()
    {
        if (Inited)
            return;
        Inited = true;
        Clear();
        ReadFromLocal();
    }

    public void Release()
    {
        if (!Inited)
            return;
        SaveToLocal();
        Inited = false;
    }

    /// <summary>
    /// Runs an action once for each installation. What it changes and the mark that it ran are saved in one piece,
    /// so that no gift is lost or given twice.
    /// </summary>
    public bool RunOnce(Action action)
    {
        if (_preferences.HasKey(RunOnceKey))
            return false;
        action();
        _preferences.SetString(RunOnceKey, bool.TrueString);
        SaveToLocal();
        return true;
    }

    void IChangeCounter.CountChanges(uint changes, SaveRequests requests)
    {
        if (_ignoresChanges)
            return;
        Versions = Versions with { LocalVersion = Versions.LocalVersion + changes };
        if (IsPlayed && _utcMilliseconds() < AttendedUntil)
            CountAllAsPlay();
        SyncForce |= (requests & SaveRequests.Save) != 0;
        SyncForceRemote |= (requests & SaveRequests.Upload) != 0;
    }

    private void WriteSave(bool writesNulls)
    {
        StampTime();
        SetEnciphered(StorageKey, _roots.Write(writesNulls));
        SetNumber(LocalVersionKey, Versions.LocalVersion);
        SetNumber(RemoteVersionAckKey, Versions.RemoteVersionACK);
        SetNumber(RemoteVersionLocalKey, Versions.RemoteVersionSYN);
        SetNumber(PlayedVersionKey, _playedVersion);
        SetNumber(PlayedAtKey, PlayedAt);
        _savedVersions = Versions;
    }

    private static string KeyOf(string key, string name) => $"{key} of {name}";

    private void UpdateLocal(float seconds)
    {
        LocalTickTime += seconds;
        var isDue = LocalTickTime > LocalInterval && (Versions != _savedVersions || _preferences.HasUnsaved);
        if (!isDue && !SyncForce)
            return;
        LocalTickTime = 0;
        SaveToLocal();
    }

    private void UpdateRemote(float seconds)
    {
        RemoteTickTime += seconds;
        var isDue = SyncForceRemote || RemoteTickTime > RemoteInterval;
        if (!isDue || !Versions.IsUploadDue || Exchange is not { CanUpload: true })
            return;
        SyncForceRemote = false;
        RemoteTickTime = 0;
        Exchange.UploadProfile();
    }

    private void ReadFromLocal()
    {
        Versions = _savedVersions = default;
        if (!_preferences.HasKey(StorageKey))
        {
            DebugUtil.Log("No local storage data can read! ");
            return;
        }

        if (Decipher(StorageKey) is not { } text || !TryFill(text, clearsFirst: false))
        {
            StartAnew();
            return;
        }

        Versions = _savedVersions = ReadVersions();
        PlayedAt = ReadNumber(PlayedAtKey) ?? FindPlayedAt();
        _playedVersion = _notedVersion = ReadNumber(PlayedVersionKey) ?? Versions.LocalVersion;
        DebugUtil.Log("read the save: {0}", Versions);
        Rebuilt?.Invoke();
    }

    /// <summary>
    /// The save is broken. It is kept for whoever can mend it, and the game goes on like a new installation: with all
    /// versions at 0 the server's copy wins over the empty save.
    /// </summary>
    private void StartAnew()
    {
        _preferences.KeepAside();
        _preferences.DeleteKey(RunOnceKey);
        _preferences.SetInt(LostKey, 1);
    }

    private bool TryFill(byte[] text, bool clearsFirst)
    {
        if (!_roots.CanRead(text))
            return false;
        _ignoresChanges = true;
        if (clearsFirst)
            _roots.Clear();
        _roots.Read(text);
        _ignoresChanges = false;
        return true;
    }

    /// <summary>On whatever device that was. A game that was left open goes on saving, and is played no later for that.</summary>
    private ulong FindPlayedAt()
    {
        if (_roots.Find<StorageCommon>() is not { } common)
            return 0;
        return PlayMarks.Select(static mark => mark.Value.At).DefaultIfEmpty(common.UpdatedAt).Max();
    }

    private void StampTime()
    {
        if (_roots.Find<StorageCommon>() is not { } common)
            return;
        _ignoresChanges = true;
        common.UpdatedAt = (ulong)_utcMilliseconds();
        if (_playedVersion > _notedVersion)
        {
            if (IsPlayed)
                PlayedAt = (ulong)((long)common.UpdatedAt + ClockError);
            _notedVersion = _playedVersion;
            common.Extensions[PlayedKey] = new PlayMark(PlayedAt, _run, _playedVersion).ToString();
        }

        _ignoresChanges = false;
    }

    private SaveVersions ReadVersions() =>
        ReadNumber(LocalVersionKey) is { } local
        && ReadNumber(RemoteVersionAckKey) is { } confirmed
        && ReadNumber(RemoteVersionLocalKey) is { } uploaded
            ? new SaveVersions(local, confirmed, uploaded)
            : default;

    private ulong? ReadNumber(string key) =>
        ulong.TryParse(Decipher(key), NumberStyles.None, CultureInfo.InvariantCulture, out var number) ? number : null;

    private void SetNumber(string key, ulong number)
    {
        Span<byte> text = stackalloc byte[20];
        number.TryFormat(text, out var length, provider: CultureInfo.InvariantCulture);
        SetEnciphered(key, text[..length]);
    }

    private void SetEnciphered(string key, ReadOnlySpan<byte> text) =>
        _preferences.SetString(key, Convert.ToBase64String(_cipher.EncryptBytesToBytes(text)));

    private byte[]? Decipher(string key)
    {
        try
        {
            return _cipher.DecryptBytesFromBytes(Convert.FromBase64String(_preferences.GetString(key)));
        }
        catch (Exception failure) when (failure is FormatException or CryptographicException or ArgumentNullException)
        {
            return null;
        }
    }
}
