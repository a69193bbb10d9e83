using Quillo.Engine.Objects;
using Quillo.Engine.Text;
using Quillo.Engine.UI;
using Quillo.Game.Events;
using Quillo.Game.Level.Preparation;
using Quillo.Game.UI.Views;
using Quillo.Game.UI.Windows;
using Quillo.Game.World;
using Quillo.Game.World.Restaurants;
using Quillo.Game.World.Upgrades;

namespace Quillo.Game.Level.Choice;

/// <summary>The window of a restaurant, in which the player chooses a level and starts it.</summary>
public sealed class LevelPropertyController : UIWindowController, ILevelWindow, IApplicationListener
{
    private const string Panel = "ROOT";
    private const string Levels = Panel + "/LevelToggleList";

    private readonly LevelPropertyView _view = new();
    private LevelListController _levelList = null!;
    private KitchenTabs _kitchen = null!;

    /// <summary>The window while it is open.</summary>
    public static LevelPropertyController? Opened => ILevelWindow.Opened as LevelPropertyController;

    /// <summary>The restaurant that it shows.</summary>
    public EnterRestaurantParm Shown { get; set; } = null!;

    public int MapId { get; private set; }

    /// <inheritdoc/>
    public Action? CloseOver { get; set; }

    /// <summary>Something moves that nobody should interrupt.</summary>
    public bool IsBusy => _view.__Mask.ActiveSelf;

    private Toggle LevelToggle => GetItem<Toggle>(Panel + "/ToggleGroup/LevelToggle")!;

    /// <summary>Where a food or device stands in the list that shows now; null when it does not.</summary>
    public SceneObject? FindKitchenCell(int itemId) => _kitchen.FindCell(itemId);

    /// <summary>Shows a level in the open window.</summary>
    public void FocusOnLevel(LevelModel model)
    {
        if (!LevelToggle.IsOn)
            return;
        _levelList.DeselectAll();
        _levelList.Focus(model, moveScrollView: true);
    }

    /// <summary>While keys fly and boxes open, the way back waits like all touch.</summary>
    public override bool OnBack()
    {
        if (!IsBusy && !Stage.Pointer.Locks.AreHeld)
            OnCloseClick();
        return true;
    }

    public void OnQuit() => Manager<FCUpgradeGuider>.Instance.Save();

    protected override void PrivateAwake()
    {
        _view.FindChildren(Object, resetPosition: true);
        _levelList = GetItem(Levels)!.Add<LevelListController>();
        _kitchen = GetItem(Panel)!.Add<KitchenTabs>();
        BindEvent(Panel + "/close", _ => OnCloseClick());
        Object.Hear(OnCloseEvent, CloseLevelPropertyEvent.EventType);
        Object.Hear<TouchLevelCellEvent>(OnLevelCellSelected);
    }

    protected override void OnOpenWindow()
    {
        var parm = Shown;
        MapId = parm.MapId;
        GetItem<Label>(Panel + "/Title/TitleText")!.Text = parm.RestaurantModel.StaticData.MapName;

        var start = GetItem(Levels + "/InformationGroup/State1")!.GetOrAdd<LevelStart2PlayStateView>();
        start.Init(_view.__Mask);
        var find = new LevelFindJobStateView(GetItem(Levels + "/InformationGroup/State2")!);
        _levelList.Init(_view, LevelToggle, parm, start, find);
        _levelList.FocusFirst();
        _kitchen.Init(parm.MapId, _levelList.SelectedCell?.LevelModel.StaticData.LevelId ?? int.MaxValue);
        if (parm.Tab == OpenLevelUIEvent.Tab.Upgrade)
            _kitchen.FindUpgrade();
        else
            StartRoutine(_levelList.StartGuider());

        IHomeWindow.Opened?.ShowRoomInfo(false);
    }

    protected override void OnCloseWindow(bool destroy)
    {
        Manager<FCUpgradeGuider>.Instance.Save();
        IHomeWindow.Opened?.ShowRoomInfo(true);
    }

    private void OnLevelCellSelected(TouchLevelCellEvent raised) =>
        _kitchen.Refresh(raised.Cell.LevelModel.StaticData.LevelId);

    /// <summary>Something else takes its place.</summary>
    private void OnCloseEvent()
    {
        CloseWindowWithinUIMgr(destroy: true);
        CloseOver?.Invoke();
    }

    private void OnCloseClick() => Leave(GetItem(Panel), Shown.WayBack, CloseOver);
}
