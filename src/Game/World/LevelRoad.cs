using Quillo.Game.Analytics;
using Quillo.Game.App.Root;
using Quillo.Game.Data;
using Quillo.Game.Level.Host;
using Quillo.Game.UI;
using Quillo.Game.UI.Notices;
using Quillo.Game.World.Restaurants;
using Quillo.Game.World.Wallets;

namespace Quillo.Game.World;

/// <summary>Until players choose their levels themselves, they are led from one to the next, and keys open rounds at once.</summary>
public static class LevelRoad
{
    private static ClientMgr Client => Manager<ClientMgr>.Instance;

    /// <summary>Where the player goes on; the last level when there is nothing left to win.</summary>
    public static int Next => Client.WorldModel?.GetRecommendedNextLevel() is > 0 and var level ? level : Client.CurrentMaxLevel;

    /// <summary>What players call the next level, as in "4-2".</summary>
    public static string NextName => Client.WorldModel?.GetLevelModel(Next)?.StaticData.DisplayID ?? "";

    /// <summary>Lets the player cook on after a level, or says that nothing is left to win.</summary>
    public static void GoOn()
    {
        if (Client.WorldModel?.GetRecommendedNextLevel() is > 0)
            CookingDataUtils.PlayLevel(Next);
        else
            CommonUtils.OpenCommonConfirmWindow(new NoticeUIData { DescString = UIMsgBoxController.UI_POPUP_ALLLEVELSCOMPLETED_Content });
    }

    /// <summary>Keeps what the player has earned.</summary>
    public static void Finish(LevelResult result)
    {
        Client.IsFinishLevelJustNow = true;
        if (!result.IsSuccess)
        {
            Client.LevelFailed(result.LevelId);
            return;
        }

        var reason = result.LevelCollection.ReasonOf(ItemChangeReason.PassLevel);
        Manager<CoinModel>.Instance.AddCoin(result.RewardCoins, reason);
        if (!CommonUtils.IsPassedLevel(result.LevelId))
        {
            Manager<DiamondModel>.Instance.AddDiamond(result.RewardDiamond, reason);
            Manager<KeyModel>.Instance.AddKey(result.RewardFragment, reason);
            Manager<StarModel>.Instance.AddStar(
                (int)GlobalSystem<DataVisiter>.Instance.GetGlobalNumberConfig(ColorGlobalNumberConfigKey.LevelStar), reason);
        }

        Client.FinishLevel(result.LevelId);
        Client.IsLastLevelSuccess = true;
        RestaurantUtils.TryUnlockRestaurant(CookingDataUtils.GetCurrentMapId());
    }
}
