/*
 * Counts rewarded videos per day in StorageCommon and sends a named event when the count reaches
 * 15, 20, 30 and 50. Each step sent leaves its bit in AdCountStageState, which is cleared together
 * with the count when a new day begins.
 */
using Quillo.Engine;
using Quillo.Game.Sdk.Core.Utilities;
using Quillo.Game.Sdk.Plugins;
using Quillo.Game.Sdk.Plugins.Login;
using Quillo.Game.Sdk.Storage;
using Quillo.Game.Sdk.Storage.Records.Common;

namespace Quillo.Game.Ads;

/// <summary>Tells the outside services when a player has earned many rewards with videos in one day, once for each step.</summary>
public sealed class RewardedMilestones
{
    private static readonly (int Views, int Bit, string Event)[] Stages =
    [
        (15, 0x1, "RV_DIDREWARD_STAGE_1"),
        (20, 0x10, "RV_DIDREWARD_STAGE_2"),
        (30, 0x100, "RV_DIDREWARD_STAGE_3"),
        (50, 0x1000, "RV_DIDREWARD_STAGE_4"),
    ];

    public void AddRewardWatchCount()
    {
        var common = Manager<StorageManager>.Instance.GetStorage<StorageCommon>();
        // A reset time beyond tomorrow's, as after the clock was set back, also starts afresh;
        // otherwise the old count would run on until then.
        if (common.AdCountResetTime < Utils.TotalSeconds() || common.AdCountResetTime > Utils.GetTomorrowTimestamp())
        {
            common.AdCountResetTime = Utils.GetTomorrowTimestamp();
            common.AdCountStageState = 0;
            common.AdRewardWatchedCount = 0;
        }

        common.AdRewardWatchedCount++;
        foreach (var (views, bit, name) in Stages)
        {
            // At a count of 20 with state 0x1, the first step is skipped, the second is sent and
            // the state becomes 0x11.
            if (common.AdRewardWatchedCount < views || (common.AdCountStageState & bit) != 0)
                continue;
            common.AdCountStageState |= bit;
            if (Stage.Current.Services.Find<ISocialNetwork>() is { IsInitialized: true } network)
                network.LogEvent(name);
            Manager<SDK>.Instance.OnThirdPartyTracking(name);
        }
    }
}
