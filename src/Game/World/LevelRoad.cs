using Quillo.Game.Data;
using Quillo.Game.World.Restaurants;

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
}
