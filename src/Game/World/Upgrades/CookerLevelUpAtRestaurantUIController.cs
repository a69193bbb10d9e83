/*
 * Offers three ways on for one kitchen item that lacks experience: coins, gems, or a level to
 * cook. Open stores the model, OnOpenWindow fills the labels from it, and the buttons bound in
 * PrivateAwake act on the same model. Each of the three buttons closes this window through Leave
 * and passes the next step as the closed callback, so the follow-up window starts from there.
 */
using System.Numerics;
using Quillo.Engine.Drawing;
using Quillo.Engine.Text;
using Quillo.Engine.UI;
using Quillo.Game.Data.Languages;
using Quillo.Game.Sdk.Core.Utilities;
using Quillo.Game.UI.Common;
using Quillo.Game.UI.Windows;
using Quillo.Game.World.Restaurants;

namespace Quillo.Game.World.Upgrades;

/// <summary>A thing of the kitchen lacks experience: the player pays for it with coins or gems, or goes and cooks for it.</summary>
public sealed class CookerLevelUpAtRestaurantUIController : UIWindowController
{
    private const string Panel = "CookerLevelUpAtRestaurantUI";
    private const string CoinUpgradeItem = Panel + "/UpgradeUILayout/CoinUpgradeItem";
    private const string InstantlyUpgradeItem = Panel + "/UpgradeUILayout/InstantlyUpgradeItem";
    private const string ExpUpgradeItem = Panel + "/UpgradeUILayout/ExpUpgradeItem";

    private static readonly Vector2 Room = new(150, 124);

    /// <summary>
    /// Set by the callback in Open; OnOpenWindow and the button handlers read it without a null
    /// check, so it must be there before they run.
    /// </summary>
    private UpgradeDetailModel _detailModel = null!;

    internal static void Open(UpgradeDetailModel detailModel) =>
        Manager<UIManager>.Instance.OpenWindowIn<CookerLevelUpAtRestaurantUIController>("Common", UIWindowType.PopupTip, window => window._detailModel = detailModel);

    public override bool OnBack()
    {
        Leave(GetItem(Panel));
        return true;
    }

    protected override void PrivateAwake()
    {
        BindEvent(Panel + "/Title/close", _ => Leave(GetItem(Panel)));
        BindEvent(CoinUpgradeItem + "/UpgradeButton", _ => OnCoins());
        BindEvent(InstantlyUpgradeItem + "/UpgradeButton", _ => OnLevelUp());
        BindEvent(ExpUpgradeItem + "/UpgradeButton", _ => Leave(GetItem(Panel), closed: FindLevel));
    }

    protected override void OnOpenWindow()
    {
        var item = _detailModel.TheItemModel;
        var need = item.StaticData.CookerExp;
        Write("/Title/Text", Texts.Get(item.StaticData.Name));
        Write("/Text", Texts.Get("&key.UI_kitchen_hats_missing", $"{need - item.CookerExp}"));
        Write("/Slider/ExpText", $"{item.CookerExp} / {need}");
        // The cast keeps the fraction: 90 of 120 gives 0.75, where integer division would give 0.
        // Math.Max avoids dividing by zero when no experience is needed.
        GetItem<ProgressBar>(Panel + "/Slider")!.Value = (float)item.CookerExp / Math.Max(1, need);
        GetItem<Label>(CoinUpgradeItem + "/UpgradeButton/PriceText")!.Text = Utils.FormatNumber(item.CastCoin);
        GetItem<Label>(InstantlyUpgradeItem + "/UpgradeButton/UpgrateText")!.Text = $"{item.GetUpgradeDiamondCount()}";
        KitchenPictures.Show(GetItem<Image>(InstantlyUpgradeItem + "/View/Foot/Thing")!, item.Mapid, item.GetNextConfig(), Room);
        CommonUtils.TweenOpen(GetItem(Panel)!.Transform);
    }

    private void Write(string path, string text) => GetItem<Label>(Panel + path)!.Text = text;

    private void FindLevel() => RestaurantUtils.FindLevelFromCookerLevelUpAtRestaurantUI(_detailModel);

    /// <summary>Whoever has too few is offered another way to pay for the rest.</summary>
    private void OnCoins()
    {
        // Built before the upgrade call, since below it the constructor would meet an item already
        // upgraded. Only success passes it on; failure hands over _detailModel.
        var before = new UpgradeDetailModel(_detailModel.TheItemModel);
        if (_detailModel.TheItemModel.Upgrade(_detailModel.TheItemModel.CastCoin))
            Leave(GetItem(Panel), closed: () => UpgradeUI3Controller.Open(before));
        else
            Leave(GetItem(Panel), closed: () => UpgradeUI2Controller.Open(_detailModel));
    }

    /// <summary>
    /// As with coins, but no price is passed in, and a false result leads to KitchenGems.Buy for
    /// the same item.
    /// </summary>
    private void OnLevelUp()
    {
        var before = new UpgradeDetailModel(_detailModel.TheItemModel);
        if (_detailModel.TheItemModel.UpgradeWithDiamond())
            Leave(GetItem(Panel), closed: () => UpgradeUI3Controller.Open(before));
        else
            Leave(GetItem(Panel), closed: () => KitchenGems.Buy(_detailModel.TheItemModel));
    }
}
