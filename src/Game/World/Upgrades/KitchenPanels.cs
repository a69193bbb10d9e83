/*
 * Switches between the upgrade panel and the locked panel by the item's state, and refreshes just
 * the one that it shows.
 */
using Quillo.Engine.Objects;
using Quillo.Game.Sounds;

namespace Quillo.Game.World.Upgrades;

/// <summary>Shows the chosen thing of the kitchen: what it does and costs, or what opens it.</summary>
internal sealed class KitchenPanels(SceneObject upgradePanel, SceneObject lockedPanel)
{
    public FoodCookerUpgradeStateView Upgrade { get; } = new(upgradePanel);

    public FoodCookerLockedStateView Locked { get; } = new(lockedPanel);

    public void Show(UpgradeDetailModel detailModel)
    {
        // An item about to unlock already counts as open here, even while its cell still shows the
        // cover.
        var isLocked = detailModel.TheItemModel.ItemState == UpgradeShopItemState.Locked;
        Upgrade.SetActive(!isLocked);
        Locked.SetActive(isLocked);
        if (!isLocked)
        {
            Upgrade.Refresh(detailModel);
            return;
        }

        // The sound comes with every showing of a locked item, including the forced touch when a
        // tab opens.
        Manager<AudioManager>.Instance.PlaySound(SfxNameConst.upgrade_locked);
        Locked.Refresh(detailModel);
    }
}
