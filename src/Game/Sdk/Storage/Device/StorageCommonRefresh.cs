/*
 * Copies device facts and attribution answers into the common record of the save. Update adds up
 * the time and calls UpdateStorageCommon when an interval has passed; that method can also be
 * called directly, which leaves the timer alone. Most texts are filled only while they are empty,
 * but the platform and the version code are written anew each time. Attribution may be set late,
 * and until then its part is skipped.
 */
using System.Globalization;
using Quillo.Game.Sdk.Storage.Records.Common;

namespace Quillo.Game.Sdk.Storage.Device;

/// <summary>
/// Keeps in the save what the device and the attribution service know. They may know it late, so it is asked for
/// again and again, at longer and longer intervals.
/// </summary>
public sealed class StorageCommonRefresh(StorageCommon common, DeviceFacts device)
{
    private const float LongestInterval = 64;

    /// <summary>
    /// Doubles with each timed refresh up to LongestInterval: the waits are just over 1, 2, 4, 8,
    /// 16, 32 and 64 seconds, then 64 again and again.
    /// </summary>
    private float _interval = 1;
    private float _elapsed;

    /// <summary>The program was updated: the old and the new version code.</summary>
    public event Action<string, string>? NativeVersionChanged;

    public IAttributionProvider? Attribution { get; set; }

    public void Update(float seconds)
    {
        _elapsed += seconds;
        if (_elapsed <= _interval)
            return;
        _elapsed = 0;
        if (_interval < LongestInterval)
            _interval *= 2;
        UpdateStorageCommon();
    }

    public void UpdateStorageCommon()
    {
        common.Platform = device.Platform;
        if (Attribution is not null)
            Exchange(Attribution);

        common.DeviceType = Keep(common.DeviceType, device.DeviceType);
        common.DeviceModel = Keep(common.DeviceModel, device.DeviceModel);
        common.DeviceMemory = Keep(common.DeviceMemory, Text(device.TotalMemory));

        var version = Text(device.VersionCode);
        // An empty saved version, as in a new save, raises no event. Handlers run before the new
        // version is stored, so the save still holds the old one while they work; afterwards both
        // are equal and the next refresh stays silent.
        if (!string.IsNullOrEmpty(common.NaviveVersion) && common.NaviveVersion != version)
            NativeVersionChanged?.Invoke(common.NaviveVersion, version);
        common.NaviveVersion = version;
    }

    private void Exchange(IAttributionProvider provider)
    {
        common.AdjustId = Keep(common.AdjustId, provider.TrackeeId);
        common.InviteCode = Keep(common.InviteCode, provider.InviteCode);
        common.Idfa = Keep(common.Idfa, provider.Idfa);
        // The player id and the push token go the other way, from the save to the service, at each
        // refresh once they are there.
        if (common.PlayerId != 0)
            provider.SetSessionParameter("playerId", Text(common.PlayerId));
        if (!string.IsNullOrEmpty(common.FirebaseInstanceId))
            provider.SetPushToken(common.FirebaseInstanceId);
        if (provider.Attribution is { } attribution)
            Keep(attribution);
    }

    /// <summary>
    /// Each field is kept on its own, so a later answer can fill gaps but not replace a known
    /// campaign or network.
    /// </summary>
    private void Keep(InstallAttribution attribution)
    {
        var marketing = common.Marketing;
        marketing.Tracker = Keep(marketing.Tracker, attribution.TrackerName);
        marketing.Network = Keep(marketing.Network, attribution.Network);
        marketing.Campaign = Keep(marketing.Campaign, attribution.Campaign);
        marketing.AdGroup = Keep(marketing.AdGroup, attribution.AdGroup);
        marketing.Creative = Keep(marketing.Creative, attribution.Creative);
        marketing.ClickLabel = Keep(marketing.ClickLabel, attribution.ClickLabel);
    }

    /// <summary>The first answer stays.</summary>
    private static string Keep(string known, string answer) => string.IsNullOrEmpty(known) ? answer : known;

    private static string Text(IFormattable number) => number.ToString(null, CultureInfo.InvariantCulture);
}
