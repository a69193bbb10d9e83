using Quillo.Game.Gallery.Tables;
using Quillo.Game.World;
using Quillo.Game.World.FoodStreet;
using Quillo.Game.World.Restaurants;
using Quillo.Game.World.Travel;

namespace Quillo.Game.Gallery;

/// <summary>The way from an award to the levels that bring it.</summary>
public static class AwardWays
{
    extension(RestaurantUtils)
    {
        /// <summary>Shows where an award can be won: in its restaurant, also when that lies in another town.</summary>
        public static void FindLevel(CardConfig cfg)
        {
            var client = Manager<ClientMgr>.Instance;
            if (cfg.LevelMapRoom is not { } room || GalleryUtils.FindRestaurant(room) is not { } restaurant)
                GalleryUtils.GoToLevels();
            else if (client.WorldModel?.Restaurants.Contains(restaurant) == true)
                RestaurantUtils.ShowLevelToWin(restaurant.StaticData.MapId);
            else if (restaurant.StaticData.IsFs)
                StreetWays.EnterYardOf(restaurant.StaticData.MapId);
            else
                Journey.DoIn(restaurant.WorldId, "album", () => RestaurantUtils.FindLevel(cfg));
        }
    }
}
