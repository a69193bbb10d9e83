/*
 * Fills one tab with cells for the shop items of its kind and keeps one of them chosen. Init ties
 * the list to its toggle; ShowTab then makes the cells on first showing, sets the recommendation,
 * informs the guide and touches a cell to fill the shared panel. Later shop events only move the
 * recommendation mark, since the cells redraw themselves.
 */
using System.Numerics;
using Quillo.Engine.Drawing;
using Quillo.Engine.Objects;
using Quillo.Engine.Routines;
using Quillo.Engine.UI;
using Quillo.Game.Data.Maps.Kitchen;
using Quillo.Game.Events;
using Quillo.Game.Sounds;

namespace Quillo.Game.World.Upgrades;

/// <summary>A tab with the foods or the devices of a kitchen. Its cells are made when it is first shown.</summary>
public sealed class FoodCookerListController : Behaviour
{
    private const string Template = "UI/Cooking/Common/FoodCookerCell";
    private const float RecommendDelay = 0.1f;

    private static readonly Vector2 TabRoom = new(66, 58);

    private readonly List<FoodCookerCellController> _controllers = [];
    private UpgradeShopModel _model = null!;
    private UpgradeConfigType _upgradeConfigType;
    private KitchenPanels _panels = null!;

    /// <summary>The level for which the player wants to be ready.</summary>
    public int SelectedLevelId { get; set; } = int.MaxValue;

    private IEnumerable<UpgradeShopItemModel> Items =>
        _model.ShopItemList.Where(item => item.StaticData.UpgradeConfigType == _upgradeConfigType);

    /// <param name="toggle">The tab.</param>
    /// <param name="model">The kitchen.</param>
    /// <param name="upgradeConfigType">Foods or devices.</param>
    /// <param name="panels">What shows the chosen thing; both tabs share it.</param>
    internal void Init(Toggle toggle, UpgradeShopModel model, UpgradeConfigType upgradeConfigType, KitchenPanels panels)
    {
        (_model, _upgradeConfigType, _panels) = (model, upgradeConfigType, panels);
        toggle.Changed += ToggleValueChanged;
        // The tab's icon is the first item's picture at level 0; without items the icon stays as
        // it is.
        if (Items.FirstOrDefault() is { } first)
            KitchenPictures.Show(toggle.Object.Find("Icon/Thing")!.Get<Image>()!, first.Mapid, first.Configs[0], TabRoom);
        // The handler serves later changes, so the toggle's present state has to be applied here.
        Object.SetActive(toggle.IsOn);
        if (toggle.IsOn)
            ShowTab();
    }

    /// <summary>
    /// Null while this tab is hidden or the cell is not made yet, which lets KitchenTabs go on to
    /// ask the other list.
    /// </summary>
    internal SceneObject? FindCell(int itemId) =>
        _controllers.Find(cell => cell.Model.ID == itemId && cell.Object.ActiveInTree)?.Object.Find("Cell");

    protected override void OnCreated() => Object.Hear(RefreshItem, RefreshUpgradeShopEvent.EventType);

    private void ToggleValueChanged(bool isOn)
    {
        Object.SetActive(isOn);
        if (!isOn)
            return;
        Manager<AudioManager>.Instance.PlaySound(SfxNameConst.panel_in);
        ShowTab();
    }

    /// <summary>
    /// The earlier choice is kept, or else the first cell is taken. The recommendation comes after
    /// MakeCells, because a new cell starts with its mark off.
    /// </summary>
    private void ShowTab()
    {
        if (_controllers.Count == 0)
            MakeCells();
        SetRecommend();
        var isUnlocking = _controllers.Exists(static cell => cell.Model.ItemState == UpgradeShopItemState.WillUnlock);
        Manager<FCUpgradeGuider>.Instance.OnTabShown(_controllers, _upgradeConfigType == UpgradeConfigType.Cooker, isUnlocking ? 1 : 0);
        (_controllers.Find(static cell => cell.IsSelected) ?? _controllers.FirstOrDefault())?.OnTouch(force: true);
    }

    private void MakeCells()
    {
        var content = Object.Find("SelectGroup/ScrollView/Viewport/Content")!;
        foreach (var item in Items)
        {
            var cell = Stage.Templates.Make(Template, content)!.Add<FoodCookerCellController>();
            _controllers.Add(cell);
            cell.Init(item, _panels, _controllers);
        }
    }

    private void RefreshItem()
    {
        // A shown list waits 0.1 seconds, so that a cell redrawn by the same event has cleared its
        // mark before the marks are set. A hidden one sets them directly.
        if (Object.ActiveInTree)
            StartRoutine(RefreshRecommend());
        else
            SetRecommend();
    }

    private IEnumerator<Wait?> RefreshRecommend()
    {
        yield return Wait.Seconds(RecommendDelay);
        SetRecommend();
    }

    /// <summary>Points at the thing that helps most, unless something can be had at once.</summary>
    private void SetRecommend()
    {
        // The value -1 stands for no recommendation. One cell with an upgrade notice is enough to
        // take the mark from all cells.
        var recommended = _controllers.Exists(static cell => cell.IsShowingUpgradeNotice)
            ? -1
            : _model.FindRecommendUpgradeConfigId(_upgradeConfigType, SelectedLevelId);
        // A recommended item that is locked or still about to unlock gets no mark.
        foreach (var cell in _controllers)
            cell.ShowRecommend(cell.Model.ID == recommended && cell.Model.ItemState == UpgradeShopItemState.Unlock);
    }
}
