/*
 * Fills a plate that holds both a dish for gems and an icon for other rewards, and leaves just one
 * of them visible. The reward's row, found by the prize's type, decides which. The plate needs
 * children named Dish and IconImage.
 */
using Quillo.Engine.Drawing;
using Quillo.Engine.Objects;
using Quillo.Game.Data.Common;
using Quillo.Game.Data.Common.Bonus;
using Quillo.Game.Data.Common.Store;

namespace Quillo.Game.Store.Sales.Windows;

/// <summary>A prize of the wheel on its plate. Gems lie in the smallest dish of the store that holds so many.</summary>
internal static class ServedPrize
{
    private const float HeightOfDish = 180;

    public static void Show(SceneObject served, StoreSaleBuyGetSpinSpinConfig prize)
    {
        var reward = Manager<GameConfigManager>.Instance.GetRewardConfigById(prize.Type)!;
        var isGems = (RewardType)reward.Type == RewardType.Gem;
        var (dish, picture) = (served.Find("Dish")!, served.Find("IconImage")!);
        dish.SetActive(isGems);
        picture.SetActive(!isGems);
        if (isGems)
            ProductPicture.Show(dish.Get<Image>()!, DishFor(prize.Value), HeightOfDish);
        else
            picture.Get<Image>()!.Sprite = ProductPicture.Of(reward);
    }

    private static string DishFor(int gems)
    {
        var dishes = Manager<GameConfigManager>.Instance.ShopConfigs
            .Where(static product => product.ProductType == ProductKind.Gems)
            .OrderBy(static product => product.Amount)
            .ToList();
        // Sorted by amount, the first match is the smallest: with packs of 100, 500 and 1200, 300
        // gems lie in the dish of 500, and 2000 fall back to that of 1200.
        return (dishes.Find(dish => dish.Amount >= gems) ?? dishes[^1]).Image;
    }
}
