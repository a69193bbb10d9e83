using Quillo.Game.Analytics;
using Quillo.Game.App.Root;
using Quillo.Game.Data;
using Quillo.Game.Level.Host;
using Quillo.Game.UI;
using Quillo.Game.World.Restaurants;
using Quillo.Game.World.Wallets;

namespace Quillo.Game.World;

/// <summary>From one level to the next.</summary>
public static class LevelRoad
{
    private static ClientMgr Client => Manager<ClientMgr>.Instance;

    /// <summary>Where the player goes on; the last level when there is nothing left to win.</summary>
    public static int Next => Client.WorldModel?.GetRecommendedNextLevel() is > 0 and var level ? level : Client.CurrentMaxLevel;

    /// <summary>What stands on buttons that lead to the next level, as in "Play 4-2".</summary>
    public static string PlayText
    {
        get
        {
            var texts = Manager<LocalizationManager>.Instance;
            var restaurant = Client.WorldModel?.GetRestaurantModelById(CookingDataUtils.GetNewestRestaurantId());
            return restaurant is not null && RestaurantUtils.FindLevel(restaurant) is { LevelState: >= LevelState.Normal } next
                ? texts.GetLocalizedStringWithFormat("&key.UI_play_level", next.StaticData.DisplayID)
                : texts.GetLocalizedString("&key.UI_button_play");
        }
    }

    /// <summary>Keeps what the player has earned.</summary>
    /// <returns>What the home shows of it.</returns>
    public static EnterWorldParm Finish(LevelResult result)
    {
        Client.IsFinishLevelJustNow = true;
        if (!result.IsSuccess)
        {
            Client.LevelFailed(result.LevelId);
            return new EnterWorldParm();
        }

        var parm = new EnterWorldParm
        {
            RewardCoins = result.RewardCoins,
            RewardCompletedLevelId = result.LevelId,
            MapId = CommonUtils.GetMapIdByLevelId(result.LevelId),
            IsCompletedReunlockLevel = CommonUtils.IsReunlockLevel(result.LevelId),
        };
        var reason = result.LevelCollection.ReasonOf(ItemChangeReason.PassLevel);
        Manager<CoinModel>.Instance.AddCoin(result.RewardCoins, reason);
        if (!CommonUtils.IsPassedLevel(result.LevelId))
        {
            parm.RewardDiamond = result.RewardDiamond;
            parm.RewardFragment = result.RewardFragment;
            parm.RewardStar = (int)GlobalSystem<DataVisiter>.Instance.GetGlobalNumberConfig(ColorGlobalNumberConfigKey.LevelStar);
            Manager<DiamondModel>.Instance.AddDiamond(parm.RewardDiamond, reason);
            Manager<KeyModel>.Instance.AddKey(parm.RewardFragment, reason);
            Manager<StarModel>.Instance.AddStar(parm.RewardStar, reason);
        }

        Client.FinishLevel(result.LevelId);
        Client.IsLastLevelSuccess = true;
        return parm;
    }
}
