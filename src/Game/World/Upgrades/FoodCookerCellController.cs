/*
 * Draws one cell of a kitchen list and lets the player choose it. Init must come first, because it
 * sets the models that the rest reads. A touch moves the selection among the neighbours and hands
 * this cell's detail model to the panels, which both tabs share. A RefreshUpgradeShopEvent with
 * the item's id redraws the cell, and an item about to unlock is first drawn closed and then
 * opened by a routine.
 */
using System.Numerics;
using Quillo.Engine.Animation;
using Quillo.Engine.Drawing;
using Quillo.Engine.Objects;
using Quillo.Engine.Routines;
using Quillo.Engine.Text;
using Quillo.Engine.UI;
using Quillo.Game.Events;
using Quillo.Game.Sounds;
using Quillo.Game.UI.Common;
using Quillo.Game.UI.Windows;

namespace Quillo.Game.World.Upgrades;

/// <summary>A food or a device in the list of a kitchen.</summary>
public sealed class FoodCookerCellController : Behaviour
{
    private static readonly Vector2 Room = new(94, 86);

    private IReadOnlyList<FoodCookerCellController> _neighbours = [];
    private UpgradeDetailModel _detailModel = null!;
    private KitchenPanels _panels = null!;
    private bool _isOpening;

    public UpgradeShopItemModel Model => _detailModel.TheItemModel;

    public FoodCookerUpgradeStateView UpgradePanel => _panels.Upgrade;

    public bool IsSelected => Part("SelectedState").ActiveSelf;

    public bool IsShowingUpgradeNotice => Part("UpgradeNotice").ActiveSelf;

    private SceneObject LockedImage => Part(Model.StaticData.IsFood ? "CookerLid" : "Cookerbox");

    internal void Init(UpgradeShopItemModel item, KitchenPanels panels, IReadOnlyList<FoodCookerCellController> neighbours)
    {
        _detailModel = new UpgradeDetailModel(item);
        _panels = panels;
        // The list passes its own collection, which is still growing at this point, so a cell also
        // reaches those added after it. With a copy, OnTouch would leave later cells selected.
        _neighbours = neighbours;
        Part("SelectedState").SetActive(false);
        Part("").Get<Button>()!.Listen(() => OnTouch(force: false), SfxNameConst.tap_food);
        Object.Hear<RefreshUpgradeShopEvent>(RefreshItem);
        Refresh();
    }

    /// <summary>Chooses the cell, so that the panel beside the list shows it.</summary>
    public void OnTouch(bool force)
    {
        // The list forces the touch when its tab is shown, since the other tab may have filled the
        // shared panel while this cell stayed selected.
        if (IsSelected && !force)
            return;
        foreach (var cell in _neighbours)
            cell.Part("SelectedState").SetActive(cell == this);
        _detailModel.Refresh();
        _panels.Show(_detailModel);
    }

    public void ShowRecommend(bool isShown) => Part("Recommend").SetActive(isShown);

    /// <summary>Whoever has turned to the other tab finds the thing open when they come back.</summary>
    protected override void OnEnabled()
    {
        // If the flag is still set, the opening routine did not reach its end, so its final look
        // is applied at once.
        if (!_isOpening)
            return;
        _isOpening = false;
        Part("FX_Firwork_Yellow").SetActive(false);
        ShowLook(isOpen: true);
    }

    private SceneObject Part(string name) => Object.Find(name.Length == 0 ? "Cell" : "Cell/" + name)!;

    private void Refresh()
    {
        KitchenPictures.Show(Part("Picture/CookerImage").Get<Image>()!, Model.Mapid, Model.StaticData, Room);
        ShowLook(Model.ItemState == UpgradeShopItemState.Unlock);
        Part("UnlockLevel").SetActive(Model.ItemState == UpgradeShopItemState.Locked);
        Part("LockedState").SetActive(Model.ItemState == UpgradeShopItemState.Locked);
        if (Model.ItemState == UpgradeShopItemState.Locked)
            Part("UnlockLevel/Text").Get<Label>()!.Text = FoodCookerLockedStateView.NameOfLevel(Model.UnlockLevelId);
        else if (Model.ItemState == UpgradeShopItemState.WillUnlock)
            StartRoutine(PlayWillUnlockAnim());
    }

    private void ShowLook(bool isOpen)
    {
        Part("Picture").SetActive(isOpen);
        // Both covers go off first, because LockedImage gives only the one for this kind: the lid
        // for a food, the box for a device.
        Part("CookerLid").SetActive(false);
        Part("Cookerbox").SetActive(false);
        LockedImage.SetActive(!isOpen);
        Part("LevelGroup").SetActive(isOpen);
        Part("LevelGroup/Level1").SetActive(Model.Level >= 1);
        Part("LevelGroup/Level2").SetActive(Model.Level >= 2);
        Part("UpgradeNotice").SetActive(isOpen && Model.HasEnoughExp);
        // Each redraw clears the mark; the list's SetRecommend puts it back where it belongs.
        ShowRecommend(false);
    }

    private void RefreshItem(RefreshUpgradeShopEvent raised)
    {
        // An event with -1 stops here as well: it is meant for the lists and tabs, which then work
        // out their marks anew.
        if (raised.ItemId != Model.ID)
            return;
        _detailModel.Refresh();
        Refresh();
        Part("").Get<Animator>()!.Play("Upgrade");
        if (IsSelected)
            _panels.Show(_detailModel);
    }

    /// <summary>The box or the lid comes off. Touch waits for it only while a guide is about to point there.</summary>
    private IEnumerator<Wait?> PlayWillUnlockAnim()
    {
        var root = Manager<UIManager>.Instance.Root;
        if (Manager<FCUpgradeGuider>.Instance.IsLeading)
            root.EnableTouch(false, this);
        _isOpening = true;
        yield return Wait.EndOfFrame;
        Part("").Get<Animator>()!.Play(Model.StaticData.IsFood ? "CookerUnlock_2" : "CookerUnlock_1");
        // This comes before the timed waits, so it is done even if the routine is cut short during
        // one of them.
        Model.SaveIntroduced();
        // The waits add up to 0.79 + 0.19 + 0.02 = 1 second and place both sounds within the
        // animation, so they must change together with it.
        yield return Wait.Seconds(0.79f);
        Manager<AudioManager>.Instance.PlaySound(SfxNameConst.upgrade);
        yield return Wait.Seconds(0.19f);
        Manager<AudioManager>.Instance.PlaySound(SfxNameConst.upgrade_unlock);
        yield return Wait.Seconds(0.02f);
        _isOpening = false;
        ShowLook(isOpen: true);
        Manager<EventDispatcher>.Instance.DispatchEvent(new RefreshUpgradeShopEvent(-1));
        // The event with -1 redraws no panel, so the chosen cell does it here.
        if (IsSelected)
            _panels.Show(_detailModel);
        root.EnableTouch(true, this);
    }
}
