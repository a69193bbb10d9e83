using Quillo.Engine.Objects;
using Quillo.Engine.UI;
using Quillo.Game.Data.Maps.Kitchen;
using Quillo.Game.Events;

namespace Quillo.Game.World.Upgrades;

/// <summary>The two tabs of a restaurant's window on which its foods and devices get better.</summary>
public sealed class KitchenTabs : Behaviour
{
    private UpgradeShopModel _shop = null!;
    private FoodCookerListController _foods = null!;
    private FoodCookerListController _cookers = null!;

    /// <param name="mapId">The restaurant.</param>
    /// <param name="levelId">The level that the player looks at.</param>
    public void Init(int mapId, int levelId)
    {
        _shop = Manager<ClientMgr>.Instance.EneterUpgradeShop(mapId);
        var states = Object.Find("__FoodCookerStates")!;
        var levelTab = Tab("LevelToggle");
        levelTab.Changed += isOn => states.SetActive(!isOn);
        states.SetActive(!levelTab.IsOn);

        var panels = new KitchenPanels(states.Find("__FCStateInfo")!, states.Find("__FCLockedState")!);
        _foods = Object.Find("FoodToggleList")!.Add<FoodCookerListController>();
        _foods.Init(Tab("FoodToggle"), _shop, UpgradeConfigType.Food, panels);
        _cookers = Object.Find("CookerToggleList")!.Add<FoodCookerListController>();
        _cookers.Init(Tab("CookerToggle"), _shop, UpgradeConfigType.Cooker, panels);
        Refresh(levelId);
        Manager<FCUpgradeGuider>.Instance.OnLevelPropertyOpen(levelTab, Tab("CookerToggle"));
    }

    /// <summary>The shown cell of a food or device.</summary>
    public SceneObject? FindCell(int itemId) => _foods.FindCell(itemId) ?? _cookers.FindCell(itemId);

    /// <summary>Opens the tab on which something can get better now, or would help.</summary>
    public void FindUpgrade()
    {
        var opensFoods = _shop.FindAdvice(_foods.SelectedLevelId) is { } advice
            ? advice.Item.StaticData.UpgradeConfigType == UpgradeConfigType.Food
            : IsReady(UpgradeConfigType.Food);
        Tab(opensFoods ? "FoodToggle" : "CookerToggle").IsOn = true;
    }

    /// <summary>
    /// A tab with something to have at once bears an arrow; without any, a dot stands where something would help in the
    /// chosen level.
    /// </summary>
    public void Refresh(int levelId)
    {
        _foods.SelectedLevelId = _cookers.SelectedLevelId = levelId;
        foreach (var item in _shop.ShopItemList)
            item.LevelToPlay = levelId;
        var isAnyReady = IsReady(UpgradeConfigType.Food) || IsReady(UpgradeConfigType.Cooker);
        foreach (var (tab, type) in new[] { ("FoodToggle", UpgradeConfigType.Food), ("CookerToggle", UpgradeConfigType.Cooker) })
        {
            Tab(tab).Object.Find("UpgradeNotice")!.SetActive(IsReady(type));
            Tab(tab).Object.Find("RedPoint")!.SetActive(!isAnyReady && _shop.FindRecommendUpgradeConfigId(type, levelId) >= 0);
        }
    }

    protected override void OnCreated() => Object.Hear(OnShopChanged, RefreshUpgradeShopEvent.EventType);

    private void OnShopChanged() => Refresh(_foods.SelectedLevelId);

    private Toggle Tab(string name) => Object.Find("ToggleGroup/" + name)!.Get<Toggle>()!;

    private bool IsReady(UpgradeConfigType type) => _shop.ShopItemList.Any(item =>
        item.StaticData.UpgradeConfigType == type && item.ItemState != UpgradeShopItemState.Locked && item.HasEnoughExp);
}
