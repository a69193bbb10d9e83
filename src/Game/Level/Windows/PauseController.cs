using Quillo.Engine.Animation.Tweens;
using Quillo.Engine.Drawing;
using Quillo.Engine.Objects;
using Quillo.Engine.Routines;
using Quillo.Engine.Text;
using Quillo.Engine.UI;
using Quillo.Game.Analytics;
using Quillo.Game.Data.Common.Progress;
using Quillo.Game.Level.Activities;
using Quillo.Game.Level.Events;
using Quillo.Game.Level.Preparation;
using Quillo.Game.Store;
using Quillo.Game.UI.Windows;
using Quillo.Game.World.Restaurants;

namespace Quillo.Game.Level.Windows;

/// <summary>The player wants a break. The level stands still until they go on.</summary>
public sealed class PauseController : UIWindowController, IUpdate
{
    private const string Panel = "Pause/";
    private const float SecondsToPutAway = 0.14f;
    private const float Small = 0.8f;

    private LevelCollection _level = null!;
    private LevelBoosts? _boosts;
    private bool _isPuttingAway;
    private int? _shownScore;

    public static void Open(LevelCollection level) =>
        Manager<UIManager>.Instance.OpenCookingWindow<PauseController>("Common/Pause", UIWindowType.PopupTip)?.Init(level);

    public override bool OnBack()
    {
        OnClickContinue();
        return true;
    }

    /// <summary>A dish that was on its way when the player paused still arrives, and is paid for.</summary>
    public void Update()
    {
        if (_shownScore is { } shown && shown != _level.LevelResult.CurrentScore)
            ShowGoal();
    }

    /// <summary>The player has thought better of leaving, or comes from the store. Another question may follow at once.</summary>
    protected override void OnReloadWindow() => StartRoutine(ShowAgain());

    protected override void PrivateAwake()
    {
        BindEvent(Panel + "close", _ => OnClickContinue());
        BindEvent(Panel + "Button/ContinueButton", _ => OnClickContinue());
        BindEvent(Panel + "Button/ExitButton", _ => OnClickExit());
    }

    private void Init(LevelCollection level)
    {
        _level = level;
        Manager<GameEventDispatcher>.Instance.Dispatch(GameEventConst.C_GamePause);
        GetItem<Label>(Panel + "Goal/Level")!.Text =
            level.ActivityType == EActivityType.OPS_EVENT_TYPE_ENDLESS ? "&key.UI_activity_title_tournament" : LevelTitle.Of(level);
        ShowGoal();
        ShowBoosts();
    }

    private void ShowGoal()
    {
        _shownScore = _level.LevelResult.CurrentScore;
        GoalView.ShowOn(
            GetItem<ProgressBar>(Panel + "Goal/Bar")!, GetItem<Image>(Panel + "Goal/Icon")!, GetItem<Label>(Panel + "Goal/Text")!, _level);
    }

    /// <summary>Boosts that the player did not take along still help from now on.</summary>
    private void ShowBoosts()
    {
        _boosts = new LevelBoosts(GetItem(Panel + "Boost")!, _level.LevelResult.StartBoosts, MonetizationIAPEventPlacement.PLACEMENT_LEVEL_PAUSE);
        RefreshBoosts();
    }

    private void RefreshBoosts() => _boosts?.Refresh(new LevelStartModel(
        new LevelModel(_level.CopyConfig),
        _level.IsMainKind ? LevelStartModelType.Normal
        : ActivityUtils.IsWorthWinning(_level) ? LevelStartModelType.Challenge
        : LevelStartModelType.Over));

    private void StartBoosts()
    {
        if (_boosts is not { SelectedBoosts: [_, ..] chosen })
            return;
        foreach (var boost in chosen)
        {
            if (Manager<StoreUIModel>.Instance.UseBoost((int)boost, 1, _level.ReasonOf(ItemChangeReason.PauseLevel)))
                _level.StartBoostHalfway(boost);
        }

        _level.GameUICtr.RefreshBoostIconVisible();
    }

    /// <summary>The back key gets here while a question is still on its way out. By then the panel has not come back.</summary>
    private void OnClickContinue()
    {
        if (_isPuttingAway || !GetItem("Pause")!.ActiveSelf)
            return;
        StartBoosts();
        Leave(GetItem("Pause"), closed: static () => Manager<GameEventDispatcher>.Instance.Dispatch(GameEventConst.C_GameResume));
    }

    /// <summary>The panel pops away, and may come back. On its way it answers no tap, which could open a window over the running level.</summary>
    private void PutAway(Action next)
    {
        _isPuttingAway = true;
        Stage.Pointer.Locks.Hold(this);
        var panel = GetItem("Pause")!;
        panel.Transform.SqueezeTo(Small, SecondsToPutAway, Ease.InQuad);
        panel.FadeTo(0, SecondsToPutAway, Ease.InQuad).Then(() =>
        {
            _isPuttingAway = false;
            Stage.Pointer.Locks.Release(this);
            panel.SetActive(false);
            panel.Alpha = panel.Transform.Squeeze = 1;
            next();
        });
    }

    private IEnumerator<Wait?> ShowAgain()
    {
        yield return Wait.Frame;
        if (Manager<UIManager>.Instance.Stack[^1] != this)
            yield break;
        GetItem("Pause")!.SetActive(true);
        RefreshBoosts();
    }

    /// <summary>Whoever asks whether the player really leaves is alone on the screen: first an event that has something to say, and then the kitchen.</summary>
    private void OnClickExit()
    {
        if (_isPuttingAway)
            return;
        PutAway(() =>
        {
            if (ActivityUtils.OnClickExit(_level) && !_level.GameUICtr.TryWaringBeforeFailing(goBack: null, () => ExitController.Open(_level)))
                ExitController.Open(_level);
        });
    }
}
