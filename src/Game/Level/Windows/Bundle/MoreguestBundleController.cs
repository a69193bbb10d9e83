/*
 * Shows the pack that belongs to a missing boost and starts its purchase. SetData finds the row by
 * boost, finds the store product by the row's ShopItemId, and fills the price, name and three
 * rewards. It also keeps the level and the row, which OnButtonClick reads later, so it must run
 * before a tap can count. The tap goes to the caller's accept first, which receives OnButtonClick
 * as the action to run.
 */
using Quillo.Engine.Drawing;
using Quillo.Engine.Objects;
using Quillo.Engine.Text;
using Quillo.Engine.UI;
using Quillo.Game.Analytics;
using Quillo.Game.Data.Common;
using Quillo.Game.Data.Common.Bonus;
using Quillo.Game.Data.Common.Cooking;
using Quillo.Game.Sdk.Storage;
using Quillo.Game.Sdk.Storage.Records.Cook;
using Quillo.Game.Sounds;
using Quillo.Game.Store;
using Quillo.Game.UI.Common;

namespace Quillo.Game.Level.Windows.Bundle;

/// <summary>Shows a pack beside a second chance, and sells it.</summary>
public sealed class MoreguestBundleController : Behaviour
{
    /// <summary>
    /// SetData reads exactly this many rewards by index, so both reward lists of a row need at
    /// least three entries; zipping them cuts the longer one.
    /// </summary>
    private const int Cells = 3;

    private LevelCollection _level = null!;
    private MoreguestBundleConfig _config = null!;

    /// <param name="level">The level that it would save.</param>
    /// <param name="boost">What the player lacks.</param>
    /// <param name="accept">Sells it, unless there is nothing to save any more.</param>
    public void SetData(LevelCollection level, BoostTypeEnum boost, Action<Action> accept)
    {
        _level = level;
        // The boost must have a row in the table. GetOpenState returns false without one, so it is
        // the question to ask before coming here.
        _config = Manager<MoreguestBundleConfigManager>.Instance.GetConfig(boost)!;
        var product = Manager<GameConfigManager>.Instance.ShopConfigs.FirstOrDefault(row => row.Id == _config.ShopItemId);
        Object.Find("PriceButton")!.Get<Button>()!.SetListener(() => accept(OnButtonClick));
        Object.Find("PriceButton/__PriceText")!.Get<Label>()!.Text = Manager<StoreUIModel>.Instance.GetPriceText(product);
        Object.Find("BG/__PropText")!.Get<Label>()!.Text = "&key." + _config.Name;
        // This can draw today's random reward and save it, so the cells show the same item that
        // the purchase later reports.
        var rewards = Manager<MoreguestBundleModel>.Instance.GetRewardWithRandom(_config);
        for (var i = 0; i < Cells; i++)
            Show(Object.Find($"PropsGroup/PropCell{i + 1}")!, Object.Find($"Basket/Thing{i + 1}")!, rewards[i]);
        StoreUIModel.SendMonetizationDisplayBI(MonetizationIAPEventPlacement.PLACEMENT_FAIL_BUNDLE, product?.Product_Id ?? "");
    }

    private static void Show(SceneObject cell, SceneObject thing, (int RewardId, int Count) reward)
    {
        var row = Manager<GameConfigManager>.Instance.GetRewardConfigById(reward.RewardId)!;
        cell.Find("Icon")!.Get<Image>()!.Sprite = CommonUtils.GetRewardImage(row.SmallImage);
        cell.Find("QuantityText")!.Get<Label>()!.Text = RewardsConfig.ParseRewardNumText(row, reward.Count);
        thing.Get<Image>()!.Sprite = CommonUtils.GetRewardImage(row.BigImage);
    }

    private void OnButtonClick()
    {
        Manager<AudioManager>.Instance.PlaySound(SfxNameConst.button_s);
        // The drawn item is read from the save at the tap, not when the pack was shown.
        Manager<StoreUIModel>.Instance.Purchase(_config.ShopItemId, new BIIAPExtra
        {
            Placement = MonetizationIAPEventPlacement.PLACEMENT_FAIL_BUNDLE,
            Data1 = $"{_level.LevelId}",
            Data2 = $"{Manager<StorageManager>.Instance.GetStorage<StorageCook>().MoreGuestBundleRandomItemId}",
        });
    }
}
