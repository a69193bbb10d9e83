using Quillo.Game.Analytics;
using Quillo.Game.Store.Window;

namespace Quillo.Game.World.Upgrades;

/// <summary>Leads players to the store who lack gems for their kitchen.</summary>
internal static class KitchenGems
{
    /// <param name="item">What they want to make better.</param>
    public static void Buy(UpgradeShopItemModel item) => StoreUIController.Open(
        StoreUIController.StoreType.Purchase,
        new BIIAPExtra { Placement = MonetizationIAPEventPlacement.PLACEMENT_UPGRADE_KITCHEN, Data1 = $"{item.Mapid}", Data2 = $"{item.ID}" });
}
