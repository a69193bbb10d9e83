/*
 * Shows an item's picture at each level, its values, and its experience or price, and handles the
 * button that upgrades it. Refresh stores the detail model and redraws everything from it; OnClick
 * later acts on that same model. Both buttons share the one handler, which decides by experience
 * whether to upgrade or to open the window for getting more.
 */
using System.Numerics;
using Quillo.Engine.Drawing;
using Quillo.Engine.Objects;
using Quillo.Engine.Text;
using Quillo.Engine.UI;
using Quillo.Game.Data.Languages;
using Quillo.Game.Data.Maps.Kitchen;
using Quillo.Game.Sdk.Core.Utilities;
using Quillo.Game.UI.Common;
using Quillo.Game.Wallets;

namespace Quillo.Game.World.Upgrades;

/// <summary>What a thing of the kitchen does at each of its levels, and how it gets there.</summary>
public sealed class FoodCookerUpgradeStateView
{
    private static readonly Vector2 Room = new(124, 112);

    /// <summary>
    /// The index is the level that the item has now, so each level below the maximum needs a place
    /// here.
    /// </summary>
    private static readonly Vector2[] ArrowPlaces = [new(-82, 6), new(82, 24)];

    private readonly SceneObject _panel;
    /// <summary>
    /// Null until the first Refresh; a click before that does nothing.
    /// </summary>
    private UpgradeDetailModel? _detailModel;

    public FoodCookerUpgradeStateView(SceneObject panel)
    {
        _panel = panel;
        Find<Button>("UpgradeButton").Listen(OnClick);
        Find<Button>("DiamondButton").Listen(OnClick);
    }

    public SceneObject Slider => _panel.Find("Slider")!;

    public SceneObject UpgradeButton => _panel.Find("UpgradeButton")!;

    public void SetActive(bool isShown) => _panel.SetActive(isShown);

    public void Refresh(UpgradeDetailModel detailModel)
    {
        _detailModel = detailModel;
        var item = detailModel.TheItemModel;
        Write("NameText", Texts.Get(item.StaticData.Name));
        // Levels count from 0 and stands from 1, so level 0 goes on Stand1.
        for (var level = 0; level <= UpgradeConfig.MaxLevel; level++)
            KitchenPictures.Show(Find<Image>($"View/Stand{level + 1}/Foot/Thing"), item.Mapid, item.Configs[level], Room);
        Show("View/Arrow", !item.IsMaxLevel);
        // At the top level there is no next step and no entry in ArrowPlaces to read.
        if (!item.IsMaxLevel)
            _panel.Find("View/Arrow")!.Transform.LocalPosition = ArrowPlaces[item.Level];

        KitchenValues.Show(_panel.Find("UpgradeInfoGroup")!, detailModel, rises: !item.IsMaxLevel);
        ShowExperience(item);
    }

    /// <summary>Takes the next step, or shows how to get what it lacks.</summary>
    public void OnClick()
    {
        if (_detailModel?.TheItemModel is not { } item)
            return;
        if (!item.HasEnoughExp)
        {
            CookerLevelUpAtRestaurantUIController.Open(_detailModel);
            return;
        }

        // The new model works out its values in its constructor, so it must be made before the
        // upgrade to hold the old ones. Its item is the live one and does change.
        var before = new UpgradeDetailModel(item);
        item.UpgradeWithCookerExp();
        UpgradeUI3Controller.Open(before);
    }

    private void ShowExperience(UpgradeShopItemModel item)
    {
        var need = item.StaticData.CookerExp;
        Show("Slider", !item.IsMaxLevel);
        Show("Hat", !item.IsMaxLevel);
        Show("UpgradeButton", item.HasEnoughExp);
        Show("DiamondButton", !item.IsMaxLevel && !item.HasEnoughExp);
        Write("DescriptionText", Texts.Get(item.IsMaxLevel ? "&key.UpgradeItem_Exp_Full"
            : item.HasEnoughExp ? "&key.UpgradeItem_Tips_Up"
            : "&key.UI_kitchen_buy_or_win"));
        if (item.IsMaxLevel)
            return;
        // A need of 0 would divide by zero, so the bar stays empty then. Experience beyond the
        // need fills it just once: 30 of 40 gives 0.75, 50 of 40 gives 1, though the text still
        // reads 50 / 40.
        Find<ProgressBar>("Slider").Value = need == 0 ? 0 : Math.Min(1, (float)item.CookerExp / need);
        Write("Slider/ExpText", $"{item.CookerExp} / {need}");
        if (!item.HasEnoughExp)
            ShowPrice(item);
    }

    /// <summary>Coins first, when the player has enough of them.</summary>
    private void ShowPrice(UpgradeShopItemModel item)
    {
        // Coins count only if they cover the whole price. At a price of 500, a player with 500
        // sees 500 and the coin, while one with 499 sees the gem price of the entire step, not of
        // the missing coin.
        var hasCoins = Manager<CoinModel>.Instance.CoinNumber >= item.CastCoin;
        Write("DiamondButton/PriceText", Utils.FormatNumber(hasCoins ? item.CastCoin : item.GetUpgradeDiamondCount()));
        Find<Image>("DiamondButton/Bolt").Sprite = _panel.Stage.Assets.Sprite(hasCoins ? "UICommon/coin" : "UICommon/gem", nameof(FoodCookerUpgradeStateView));
    }

    private void Show(string path, bool isShown) => _panel.Find(path)!.SetActive(isShown);

    private void Write(string path, string text) => Find<Label>(path).Text = text;

    private T Find<T>(string path)
        where T : class => _panel.Find(path)!.Get<T>()!;
}
