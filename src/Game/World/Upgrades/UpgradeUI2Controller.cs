/*
 * Offers a way to pay for a kitchen step when coins are short. Open hands over the detail model,
 * and Refresh recalculates it and picks between the gem button and the video button by its
 * ButtonType. Both ways end in Upgrade, which pays through the item model and, on success, closes
 * this window and opens the result window. When gems cannot cover the rest, the player is led to
 * buy some instead.
 */
using Quillo.Engine.Text;
using Quillo.Game.Ads;
using Quillo.Game.Ads.Windows;
using Quillo.Game.Analytics;
using Quillo.Game.Sdk.Core.Utilities;
using Quillo.Game.UI.Common;
using Quillo.Game.UI.Windows;
using Quillo.Game.Wallets;

namespace Quillo.Game.World.Upgrades;

/// <summary>The coins do not suffice for a step of the kitchen: gems pay for the rest, or a video when little is missing.</summary>
public sealed class UpgradeUI2Controller : UIWindowController
{
    private const string Path = "Common/UpgradeUI2";
    private const string Panel = "Upgrade2";
    private const string Needed = Panel + "/MidImage2/NeedMoreCoins/";
    private const string UpgradeButton = Panel + "/Button/UpgradeButton";
    private const string WatchButton = Panel + "/Button/WatchButton";
    private const RewardedVideoPositionEnum Position = RewardedVideoPositionEnum.E_UpgradeCook;

    private UpgradeDetailModel _detailModel = null!;

    private UpgradeShopItemModel Item => _detailModel.TheItemModel;

    /// <summary>
    /// The callback sets the detail model that OnOpenWindow needs for its first Refresh.
    /// </summary>
    internal static void Open(UpgradeDetailModel detailModel) =>
        Manager<UIManager>.Instance.OpenCookingWindow<UpgradeUI2Controller>(Path, UIWindowType.PopupTip, window => window._detailModel = detailModel);

    public override bool OnBack()
    {
        Leave(GetItem(Panel));
        return true;
    }

    protected override void PrivateAwake()
    {
        BindEvent(Panel + "/Title/close", _ => OnBack());
        BindEvent(UpgradeButton, _ => OnUpgrade());
        BindEvent(WatchButton, _ => OnWatch());
    }

    protected override void OnOpenWindow()
    {
        Refresh();
        CommonUtils.TweenOpen(GetItem(Panel)!.Transform);
        // Checked after Refresh, which brings ButtonType up to date, so the offer is reported only
        // when the video button is showing.
        if (_detailModel.ButtonType == UpgradeButtonType.WatchAndFind)
            QuilloBI.SendGameEvent(GameEventType.GAME_EVENT_REWARD_VIDEO_SHOW, $"{Position}");
    }

    private void Refresh()
    {
        _detailModel.Refresh();
        var isVideo = _detailModel.ButtonType == UpgradeButtonType.WatchAndFind;
        GetItem<Label>(Panel + "/Text")!.Text = isVideo ? "&key.UI_kitchen_rest_video"
            : _detailModel.TakesOnlyGems ? "&key.UI_kitchen_only_gems"
            : "&key.UI_kitchen_rest_gems";
        foreach (var part in new[] { "coin", "CoinText", "Plus" })
            GetItem(Needed + part)!.SetActive(!_detailModel.TakesOnlyGems);
        GetItem<Label>(Needed + "CoinText")!.Text = Utils.FormatNumber(_detailModel.UseCoin);
        // Beside the film stands the number of coins the video brings, beside the gem the number
        // of gems to pay.
        GetItem<Label>(Needed + "DiamondText")!.Text = Utils.FormatNumber(isVideo ? _detailModel.MissingCoins : _detailModel.UseDiamond);
        GetItem(Needed + "Gem")!.SetActive(!isVideo);
        GetItem(Needed + "Film")!.SetActive(isVideo);
        GetItem(UpgradeButton)!.SetActive(!isVideo);
        GetItem(WatchButton)!.SetActive(isVideo);
    }

    private void OnUpgrade()
    {
        if (_detailModel.ButtonType == UpgradeButtonType.Upgrade)
            Upgrade(() => _detailModel.TakesOnlyGems ? Item.UpgradeWithDiamond() : Item.Upgrade(_detailModel.UseCoin, _detailModel.UseDiamond));
        else
            Leave(GetItem(Panel), closed: () => KitchenGems.Buy(Item));
    }

    private void Upgrade(Func<bool> pay)
    {
        // Must be made before paying, because paying raises the item's level and the result window
        // shows the old values against the new.
        var before = new UpgradeDetailModel(Item);
        // If the payment is refused, the window stays open.
        if (pay())
            Leave(GetItem(Panel), closed: () => UpgradeUI3Controller.Open(before));
    }

    private void OnWatch()
    {
        QuilloBI.SendGameEvent(GameEventType.GAME_EVENT_REWARD_VIDEO_TAP, $"{Position}");
        // When no video can be shown, the offer is worked out anew.
        if (!Manager<AdLogicManager>.Instance.TryShowRewardedVideo(Position, OnVideoEnded, Pay))
            Refresh();
    }

    private void Pay()
    {
        // Read once before the wallet changes, so that the amount reported equals the amount
        // added.
        var coins = _detailModel.MissingCoins;
        Manager<CoinModel>.Instance.AddCoin(coins, new ItemChangeReasonArgs(ItemChangeReason.Ads, $"{(int)Position}"));
        VideoReward.Report(Position, Analytics.Item.Coin, coins);
    }

    private void OnVideoEnded(bool isWatched, string details)
    {
        // The video can outlast the window, whose parts must then be left alone.
        if (IsDestroyed)
            return;
        Refresh();
        if (isWatched)
            Upgrade(() => Item.Upgrade(Item.CastCoin));
    }
}
