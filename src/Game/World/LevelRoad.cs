using Quillo.Game.Analytics;
using Quillo.Game.Data;
using Quillo.Game.Level.Host;
using Quillo.Game.Sdk.Storage;
using Quillo.Game.UI;
using Quillo.Game.World.Wallets;

namespace Quillo.Game.World;

/// <summary>Until players choose their levels on a map, they play them one after another.</summary>
public static class LevelRoad
{
    private static StorageCook Save => Manager<StorageManager>.Instance.GetStorage<StorageCook>();

    /// <summary>Where the player goes on: the last level, or the one behind it when that is won.</summary>
    public static int Present
    {
        get
        {
            var last = Manager<ClientMgr>.Instance.CurrentLastFightLevelId;
            return last == 0 || CommonUtils.IsPassedLevel(last) ? After(last) : last;
        }
    }

    /// <summary>The level behind another one; behind the last comes the last.</summary>
    public static int After(int levelId)
    {
        var next = levelId;
        foreach (var map in Manager<MapConfigManager>.Instance.MapConfigDict.Values)
        {
            foreach (var level in map.CopyConfigs)
            {
                if (level.LevelId > levelId && (next == levelId || level.LevelId < next))
                    next = level.LevelId;
            }
        }

        return next;
    }

    /// <summary>Keeps what the player has earned.</summary>
    public static void Finish(LevelResult result)
    {
        Manager<ClientMgr>.Instance.IsLastLevelSuccess = result.IsSuccess;
        if (!result.IsSuccess)
        {
            CommonUtils.LevelFailed(result.LevelId);
            return;
        }

        var reason = result.LevelCollection.ReasonOf(ItemChangeReason.PassLevel);
        var isFirstTime = !CommonUtils.IsPassedLevel(result.LevelId);
        CommonUtils.LevelPassed(result.LevelId);
        Save.MaxLevel = Math.Max(Save.MaxLevel, result.LevelId);
        Manager<CoinModel>.Instance.AddCoin(result.RewardCoins, reason);
        if (!isFirstTime)
            return;
        Manager<DiamondModel>.Instance.AddDiamond(result.RewardDiamond, reason);
        Save.FragmentCount += result.RewardFragment;
    }
}
