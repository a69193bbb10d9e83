/*
 * Fills the purchase window for a bundle. The base class calls LoadUi as the window opens; it
 * finds the bundle by the product's id, shows the first item in the fixed icon and spreads the
 * others around the bag. All of them go into the inherited Rewards, from which the base class
 * flies them once the button has closed the window.
 */
using System.Numerics;
using Quillo.Engine.Animation;
using Quillo.Engine.Drawing;
using Quillo.Engine.Text;
using Quillo.Game.Data.Common;
using Quillo.Game.Data.Common.Bonus;
using Quillo.Game.Data.Common.Store;
using Quillo.Game.Sdk.Core.Utilities;

namespace Quillo.Game.Store.Purchased;

/// <summary>Opens a gift bag: what is in it floats above, and is the player's with the tap on the button.</summary>
public sealed class shopPurchase2Controller : shopPurchaseController
{
    /// <summary>Where things float, counted from the bag's middle.</summary>
    private static readonly Vector2[] Places = [new(-178, 96), new(178, 96), new(-330, -8), new(330, -8), new(-440, -130), new(440, -130)];

    protected override void LoadUi(ShopConfig product)
    {
        if (Manager<GameConfigManager>.Instance.BundleConfigs.FirstOrDefault(row => row.ShopItemId == product.Id) is not { } bundle)
            return;
        // The base class may just have added gems, and an earlier opening may have left its items;
        // they would fly as well.
        Rewards.Clear();
        GetItem<Label>(Main + "Title/Text")!.Text = "&key." + bundle.Name;
        GetItem<Image>(Main + "Closed")!.Sprite = Stage.Assets.Sprite("UIStore/" + bundle.Icon, nameof(shopPurchase2Controller));
        GetItem<Image>(Main + "Bag")!.Sprite = Stage.Assets.Sprite("PurchaseAtlas/" + bundle.Icon, nameof(shopPurchase2Controller));
        GetItem<Label>(Main + "IconImage/Text")!.Text = Utils.FormatNumber(bundle.BundleItemCountList[0]);
        Rewards.Add((bundle.BundleItemList[0], GetItem(Main + "IconImage")!, (int)bundle.BundleItemCountList[0]));

        var content = GetItem(Main + "Content")!;
        content.DestroyChildren();
        // Item 0 already stands in the fixed icon.
        for (var i = 1; i < bundle.BundleItemList.Count; i++)
        {
            var item = GiftbagReward.Create(content, bundle.BundleItemList[i], (int)bundle.BundleItemCountList[i]);
            // Item 1 takes place 0, at (-178, 96); item 7 gives 6 % 6 = 0 and shares it.
            item.Transform.AnchoredPosition = Places[(i - 1) % Places.Length];
            item.Transform.Scale = new Vector2(2);
            // Only the flight counts a time as 1; the label made above keeps the full amount.
            Rewards.Add((bundle.BundleItemList[i], item, IsTime(bundle.BundleItemList[i]) ? 1 : (int)bundle.BundleItemCountList[i]));
        }

        GetItem<Animator>("Main")!.Play("open");
    }

    /// <summary>However long it lasts, it is one thing that flies.</summary>
    private static bool IsTime(int rewardId) =>
        RewardsConfig.IsType(rewardId, RewardType.InfinityEnergy) || RewardsConfig.IsType(rewardId, RewardType.FsInfinityEnergy);
}
