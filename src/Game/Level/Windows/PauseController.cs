using Quillo.Engine.Animation;
using Quillo.Engine.Animation.Tweens;
using Quillo.Engine.Drawing;
using Quillo.Engine.Text;
using Quillo.Engine.UI;
using Quillo.Game.Activities;
using Quillo.Game.Level.Events;
using Quillo.Game.UI.Windows;

namespace Quillo.Game.Level.Windows;

/// <summary>The player wants a break. The level stands still until a short count has run down.</summary>
public sealed class PauseController : UIWindowController
{
    private const string Panel = "Pause/";

    private LevelCollection _level = null!;

    public static void Open(LevelCollection level) =>
        Manager<UIManager>.Instance.OpenCookingWindow<PauseController>("Common/Pause", UIWindowType.PopupTip)?.Init(level);

    public override bool OnBack()
    {
        OnClickContinue();
        return true;
    }

    /// <summary>The player has thought better of leaving.</summary>
    protected override void OnReloadWindow() => GetItem("Pause")!.SetActive(true);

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
        GoalView.ShowOn(
            GetItem<ProgressBar>(Panel + "Goal/Bar")!, GetItem<Image>(Panel + "Goal/Icon")!, GetItem<Label>(Panel + "Goal/Text")!, level);
    }

    private void OnClickContinue()
    {
        var count = GetItem("Count")!;
        if (count.ActiveSelf)
            return;
        GetItem("Pause")!.SetActive(false);
        GetItem("Veil")!.SetActive(false);
        count.SetActive(true);
        Object.After(count.Get<Animator>()!.LengthOf("count"), GoOn);
    }

    private void GoOn()
    {
        CloseWindowWithinUIMgr(destroy: true);
        Manager<GameEventDispatcher>.Instance.Dispatch(GameEventConst.C_GameResume);
    }

    private void OnClickExit()
    {
        if (_level.ActivityType == EActivityType.NONE && !_level.GameUICtr.TryWaringBeforeFailing(goBack: null, Exit))
            Exit();

        void Exit()
        {
            GetItem("Pause")!.SetActive(false);
            ExitController.Open(_level);
        }
    }
}
