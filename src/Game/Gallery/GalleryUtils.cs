using Quillo.Game.Analytics;
using Quillo.Game.Data;
using Quillo.Game.Gallery.Packs;
using Quillo.Game.Gallery.Tables;
using Quillo.Game.UI.Common;
using Quillo.Game.UI.Notices;
using Quillo.Game.UI.Windows;
using Quillo.Game.Wallets;
using Quillo.Game.World;
using Quillo.Game.World.Restaurants;

namespace Quillo.Game.Gallery;

/// <summary>Buys packs, and knows which restaurants are in the album.</summary>
public static partial class GalleryUtils
{
    private static GalleryConfigManager Tables => Manager<GalleryConfigManager>.Instance;

    private static GalleryModelManager Album => Manager<GalleryModelManager>.Instance;

    private static IEnumerable<RestaurantModel> Restaurants =>
        Manager<ClientMgr>.Instance.WorldModels.Values.SelectMany(static world => world.AllRestaurants);

    /// <summary>Buys a pack and opens it. Its cards are the player's before anything moves on the screen.</summary>
    /// <param name="bag">The pack on sale.</param>
    /// <param name="guide">Whether a guide has led here.</param>
    public static void ClickLottery(CardBagConfig bag, bool guide)
    {
        if (!CheckCoins(bag.ItemPrice))
            return;
        Pay(bag.ItemPrice, $"{bag.CardBagId}");
        GalleryCardLotteryResultController.Open(Lottery(), guide, bag);
    }

    /// <summary>The restaurant to which a page belongs.</summary>
    public static RestaurantModel? FindRestaurant(int mapRoom) =>
        Restaurants.FirstOrDefault(restaurant => restaurant.StaticData.MapRoom == mapRoom);

    /// <param name="restaurant">Null for pages that belong to none.</param>
    /// <param name="popTip">Tells the player how to open it.</param>
    public static bool IsRestaurantUnlocked(RestaurantModel? restaurant, bool popTip)
    {
        if (restaurant is not { RestauState: RestaurantState.Locked })
            return true;
        if (popTip)
            SendToLevels("&key.UI_gallery_card_unlock");
        return false;
    }

    public static bool IsRestaurantUnlocked(int mapRoom, bool popTip) => IsRestaurantUnlocked(FindRestaurant(mapRoom), popTip);

    /// <summary>The last open restaurant of the road; no others decide how far the player is.</summary>
    /// <param name="mapRooms">All open restaurants: those of the road, then those of the Food Street.</param>
    public static int GetLastUnlockedRestaurant(out List<int> mapRooms)
    {
        mapRooms = [];
        foreach (var world in Manager<ClientMgr>.Instance.WorldModels.Values)
        {
            mapRooms.AddRange(world.AllRestaurants
                .Where(static restaurant => !restaurant.StaticData.IsFs)
                .TakeWhile(static restaurant => restaurant.RestauState != RestaurantState.Locked)
                .Select(static restaurant => restaurant.StaticData.MapRoom));
        }

        var last = mapRooms.LastOrDefault();
        mapRooms.AddRange(Restaurants
            .Where(static restaurant => restaurant is { StaticData.IsFs: true, RestauState: not RestaurantState.Locked })
            .Select(static restaurant => restaurant.StaticData.MapRoom));
        return last;
    }

    /// <summary>Shows the newest level, or the box behind which it lies.</summary>
    internal static void GoToLevels()
    {
        if (RestaurantUtils.FindLevelNewest() >= 0)
            return;
        Manager<UIManager>.Instance.CloseAllWindows(destroy: true);
        CookingDataUtils.OpenCookingStart(-1);
    }

    /// <summary>Whether the player can pay; whoever can't is shown where coins are earned.</summary>
    private static bool CheckCoins(int price)
    {
        if (price <= Manager<CoinModel>.Instance.CoinNumber)
            return true;
        SendToLevels("&key.UI_upgrade_outofcoins_confirm_title");
        return false;
    }

    private static void Pay(int price, string what)
    {
        if (price > 0)
            Manager<CoinModel>.Instance.CostCoin(price, new ItemChangeReasonArgs(ItemChangeReason.BuyCardBag, what));
    }

    private static void SendToLevels(string text) => CommonUtils.OpenCommonConfirmWindow(new NoticeUIData
    {
        DescString = text,
        OKButtonText = "&key.UI_gallery_go_level",
        OKCallback = GoToLevels,
    });
}
