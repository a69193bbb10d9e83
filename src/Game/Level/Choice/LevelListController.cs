using System.Numerics;
using Quillo.Engine.Layout;
using Quillo.Engine.Objects;
using Quillo.Engine.UI;
using Quillo.Game.Events;
using Quillo.Game.Level.Preparation;
using Quillo.Game.Sounds;
using Quillo.Game.UI.Views;
using Quillo.Game.World;
using Quillo.Game.World.Restaurants;

namespace Quillo.Game.Level.Choice;

/// <summary>
/// The list of a restaurant's levels, up to the box that the next keys open, with the panel of the chosen one beside it.
/// </summary>
public sealed partial class LevelListController : Behaviour
{
    private const int CellsInRow = 3;
    private const int RowsInView = 3;
    private const float SecondsBetweenRows = 0.04f;

    private readonly List<LevelCellController> _controllers = [];
    private EnterRestaurantParm _parm = null!;
    private LevelPropertyView _view = null!;
    private IReadOnlyList<LevelModel> _models = [];
    private Toggle _toggle = null!;
    private ScrollView _scrollRect = null!;
    private LevelStart2PlayStateView _state1 = null!;
    private LevelFindJobStateView _state2 = null!;
    private LevelBoxStateView _state3 = null!;
    private bool _isOn;

    public LevelCellController? SelectedCell => _controllers.Find(static cell => cell.IsSelected);

    public void Init(
        LevelPropertyView view, Toggle toggle, EnterRestaurantParm parm, LevelStart2PlayStateView state1, LevelFindJobStateView state2)
    {
        (_view, _toggle, _parm, _state1, _state2) = (view, toggle, parm, state1, state2);
        _state3 = new LevelBoxStateView(Object.Find("InformationGroup/State3")!, () => _controllers[^1].OnClick());
        _models = [.. parm.WorldModel.LevelsOf(parm.MapId)];
        _isOn = false;
        toggle.IsOn = true;
        ToggleValueChanged();
        toggle.Changed += _ =>
        {
            Manager<AudioManager>.Instance.PlaySound(SfxNameConst.panel_in);
            ToggleValueChanged();
        };
    }

    /// <summary>Chooses the level that the player came for, or else the one that comes next.</summary>
    public void FocusFirst()
    {
        if (_parm.TargetLevelModel is { } target)
            Focus(target, moveScrollView: true);
        else
            Focus2CellBaseOnDefaultRules();
    }

    public void DeselectAll()
    {
        foreach (var cell in _controllers)
            cell.OnSelected(false);
    }

    /// <summary>Chooses a cell and shows what the player can do there.</summary>
    /// <param name="model">
    /// The first one when left out. One of a later restaurant stands for the last cell, and a locked one for the level that comes next.
    /// </param>
    /// <param name="moveScrollView">Whether the list goes there.</param>
    public void Focus(LevelModel? model, bool moveScrollView)
    {
        model ??= _models[0];
        if (model.LevelState == LevelState.Locked)
            model = RestaurantUtils.FindLevel(_parm.RestaurantModel) ?? model;
        var cell = Find(model);
        if (cell is null && _controllers.Count > 0 && model.StaticData.RestaurantId > _models[0].StaticData.RestaurantId)
        {
            cell = _controllers[^1];
            model = cell.LevelModel;
        }

        cell?.OnSelected(true);
        ShowPanel(model);
        if (moveScrollView)
            Scroll2Cell(model, scrollFrames: 0);
    }

    protected override void OnCreated()
    {
        _scrollRect = Object.Find("SelectGroup/ScrollView")!.Get<ScrollView>()!;
        Object.Hear<TouchLevelCellEvent>(OnFocus);
        Object.Hear<UnlockNewRoundEvent>(OnUnlockNewRound);
    }

    private void ToggleValueChanged()
    {
        Object.SetActive(_toggle.IsOn);
        if (_toggle.IsOn && !_isOn)
            Refresh();
        _isOn = _toggle.IsOn;
    }

    /// <summary>Makes the cells, once for each opening of the window.</summary>
    private void Refresh()
    {
        if (_controllers.Count > 0)
            return;
        foreach (var model in _models)
        {
            CreateCell(model);
            if (model.LevelState == LevelState.KeyBox)
                break;
        }

        if (_controllers[^1].LevelModel.LevelState != LevelState.KeyBox && FindBehindLast() is { } behind)
            CreateCell(behind);
        for (var i = 0; i < _controllers.Count; i++)
            _controllers[i].Land(i / CellsInRow * SecondsBetweenRows);
        ShowNote();
    }

    private LevelCellController CreateCell(LevelModel model)
    {
        var cell = Stage.Templates.Make(LevelCellView.AssetPath4Behaviour, _scrollRect.Content)!.Add<LevelCellController>();
        cell.Init(_parm, model);
        _controllers.Add(cell);
        return cell;
    }

    /// <summary>The box of the next restaurant, or the gate to a town that is still closed.</summary>
    private LevelModel? FindBehindLast() =>
        _parm.WorldModel.FindBehind(_parm.RestaurantModel) is { LevelState: LevelState.KeyBox } behind ? behind : null;

    private void Focus2CellBaseOnDefaultRules() =>
        Focus(RestaurantUtils.FindLevel(_parm.RestaurantModel) ?? _models[^1], moveScrollView: true);

    private void ShowPanel(LevelModel model)
    {
        HidePanels();
        switch (model.LevelState)
        {
            case LevelState.Hide:
                break;
            case LevelState.KeyBox:
                _state3.SetActive(true);
                _state3.ShowOpen(false);
                _state3.ShowName(_parm.WorldModel.NameBehind(model));
                break;
            case LevelState.Star3:
                _state2.SetActive(true);
                _state2.Refresh(model);
                break;
            default:
                _state1.SetActive(true);
                _state1.Refresh(model);
                break;
        }
    }

    private void HidePanels()
    {
        _state1.SetActive(false);
        _state2.SetActive(false);
        _state3.SetActive(false);
    }

    private void OnFocus(TouchLevelCellEvent raised)
    {
        var model = raised.Cell.LevelModel;
        Focus(model, moveScrollView: false);
        StartRoutine(StartGuiderGotoPlay(model));
    }

    private LevelCellController? Find(LevelModel model) => _controllers.Find(cell => cell.LevelModel == model);

    /// <summary>Brings the row of a cell to the top, as far as the list goes.</summary>
    private void Scroll2Cell(LevelModel model, int scrollFrames)
    {
        var shown = _controllers.Where(static cell => cell.Object.ActiveSelf).ToList();
        var place = shown.FindIndex(cell => cell.LevelModel == model);
        if (place < 0)
            return;
        Stage.Layout.Run();
        var rows = (shown.Count + CellsInRow - 1) / CellsInRow;
        var top = Math.Max(0, Math.Min(place / CellsInRow, rows - RowsInView));
        var grid = _scrollRect.Content.Get<Grid>()!;
        _scrollRect.ScrollTo(new Vector2(0, top * (grid.CellSize.Y + grid.Gap.Y)), scrollFrames / 60f);
    }
}
