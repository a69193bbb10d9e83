using System.Globalization;
using Quillo.Game.Sdk.Core.Utilities;
using Quillo.Game.Sdk.Storage.Records.Cook;

namespace Quillo.Game.Ads;

/// <content>What the player has watched. A day ends at midnight in UTC; a pause between videos runs on across it.</content>
public sealed partial class AdLogicModel
{
    private StorageCook Cook => _storage.GetStorage<StorageCook>();

    /// <summary>Today's videos at a place, with those that count there too.</summary>
    public int GetRewardedVideoWatchCount(RewardedVideoPositionEnum pos)
    {
        TryToSetAdResetTime();
        return Cook.AdVideoWatchCount.GetValueOrDefault(GetStringKeyViaEnum(pos));
    }

    /// <summary>The largest limit among the place and those at which its videos count too; 0 where there are none.</summary>
    public int GetRewardedVideoWatchCap(RewardedVideoPositionEnum pos)
    {
        if (GetAdRewardConfig(pos) is not { } row)
            return 0;
        var linked = row.LimitPerDayCoeffect.Select(place => AdRewardConfigs.GetValueOrDefault(place)?.LimitPerDay ?? int.MinValue);
        return linked.Append(row.LimitPerDay).Max();
    }

    public bool IsRewardedVideoMeetCap(RewardedVideoPositionEnum pos) =>
        GetRewardedVideoWatchCap(pos) is >= 0 and var cap && GetRewardedVideoWatchCount(pos) >= cap;

    /// <summary>Counts a video that starts, and begins the pause after it.</summary>
    public void AddRewardedVideoWatchCount(RewardedVideoPositionEnum pos)
    {
        TryToSetAdResetTime();
        Count((int)pos);
        RecordRewardedVideoCD(pos);
        foreach (var place in GetAdRewardConfig(pos)?.LimitPerDayCoeffect ?? [])
            Count(place);
    }

    public bool IsRewardedVideoInCD(RewardedVideoPositionEnum pos) =>
        Cook.AdVideoWatchTime.TryGetValue(GetStringKeyViaEnum(pos), out var started)
        && Math.Abs(Utils.TotalSeconds() - started) < GetRewardedVideoCDinSeconds(pos);

    public long GetRewardedVideoCDinSeconds(RewardedVideoPositionEnum pos) => GetAdRewardConfig(pos)?.ShowInterval ?? 0;

    public long GetRewardedVideoCDinMilliseconds(RewardedVideoPositionEnum pos) => GetRewardedVideoCDinSeconds(pos) * 1000;

    /// <summary>Begins the pause at a place although there was no video.</summary>
    public void RecordRewardedVideoCD(RewardedVideoPositionEnum pos) =>
        Cook.AdVideoWatchTime[GetStringKeyViaEnum(pos)] = Utils.TotalSeconds();

    public void ResetRewardedVideoCD(RewardedVideoPositionEnum pos)
    {
        if (Cook.AdVideoWatchTime.ContainsKey(GetStringKeyViaEnum(pos)))
            Cook.AdVideoWatchTime[GetStringKeyViaEnum(pos)] = 0;
    }

    /// <summary>Today's clips that nobody had asked for, if anybody counts them.</summary>
    public int GetIntersititailWatchCount()
    {
        TryToSetAdResetTime();
        return Cook.AdSettingWatchCount;
    }

    public void AddInterstitialWatchCount()
    {
        TryToSetAdResetTime();
        Cook.AdSettingWatchCount++;
    }

    private static string GetStringKeyViaEnum(RewardedVideoPositionEnum pos) => KeyOf((int)pos);

    private static string KeyOf(int place) => place.ToString(CultureInfo.InvariantCulture);

    /// <summary>The first question of a new day begins the counts anew. That comes tomorrow at the latest.</summary>
    private void TryToSetAdResetTime()
    {
        if (Cook.AdResetTime >= Utils.TotalSeconds() && Cook.AdResetTime <= Utils.GetTomorrowTimestamp())
            return;
        Cook.AdResetTime = Utils.GetTomorrowTimestamp();
        foreach (var place in Cook.AdVideoWatchCount.Keys.ToArray())
            Cook.AdVideoWatchCount[place] = 0;
        Cook.AdSettingWatchCount = 0;
    }

    private void Count(int place) =>
        Cook.AdVideoWatchCount[KeyOf(place)] = Cook.AdVideoWatchCount.GetValueOrDefault(KeyOf(place)) + 1;
}
