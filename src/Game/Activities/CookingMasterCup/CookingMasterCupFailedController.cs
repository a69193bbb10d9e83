/*
 * Shows a lost level of the cup and leads the player home from it. Open hands over the level and
 * whether another try is allowed; opening then pauses the game, concludes the level as lost, draws
 * the stage as it stood and lets its plates turn back one by one. The model hears of the loss
 * last, when the drawing has read its index. Close, both buttons and back end in GoHome, and
 * YesButton calls Retry before it.
 */
using Quillo.Engine.Drawing;
using Quillo.Engine.Text;
using Quillo.Game.Activities.Windows;
using Quillo.Game.Data.Languages;
using Quillo.Game.Level;
using Quillo.Game.Level.Windows;
using Quillo.Game.UI.Windows;
using Quillo.Game.World;

namespace Quillo.Game.Activities.CookingMasterCup;

/// <summary>A level of the cup is lost: the plates of its stage lock again, from the right. Who has left may not try again.</summary>
public sealed class CookingMasterCupFailedController : EventWindow
{
    private const float SecondsUntilLock = 0.6f;
    private const float SecondsBetweenLocks = 0.14f;

    private LevelCollection _level = null!;
    private bool _canRetry;

    protected override ActivityEntityBaseModel Event => Cup;

    /// <summary>Another try needs the event itself, whatever time there is for rewards.</summary>
    /// <inheritdoc/>
    protected override long TimeLeft => Cup.GetActivityLeftTime();

    private static CookingMasterCupActivityModel Cup => Manager<CookingMasterCupActivityModel>.Instance;

    public static void Open(LevelCollection level, bool canRetry) =>
        Cup.OpenWindow<CookingMasterCupFailedController>(window => (window._level, window._canRetry) = (level, canRetry));

    public override bool OnBack()
    {
        GoHome();
        return true;
    }

    protected override void PrivateAwake()
    {
        BindEvent(Root + "Close", _ => GoHome());
        BindEvent(Root + "Buttons/NoButton", _ => GoHome());
        BindEvent(Root + "Buttons/YesButton", _ =>
        {
            Cup.Retry();
            GoHome();
        });
    }

    protected override void OnOpenWindow()
    {
        _level.SceneFsmGame.Pause();
        ShowTime(Root + "Timer");
        GetItem(Root + "Buttons/YesButton")!.SetActive(_canRetry);
        LevelExit.Conclude(_level, isWon: false);
        TapShield.Raise(this);
        GetItem<Label>(Root + "Title/Ribbon/Text")!.Text = GoalView.WasClose(_level.LevelResult) ? "&key.UI_cup_lost" : "&key.UI_cup_missed";
        LostRules.Show(GetItem(Root + "Rules")!, _level);
        // CurLevelIndex is read before RecoveryLevelIndex is called, so the plates start from the
        // row in which the level was lost.
        ShowStage(Cup.CurLevelIndex);
        Cup.RecoveryLevelIndex(win: false);
    }

    /// <summary>The player reads first how it ended. There is no other try.</summary>
    protected override void OnEventEnded()
    {
        GetItem(Root + "Buttons/YesButton")!.SetActive(false);
        ShowEnd(GetItem<Label>(Root + "Board/Text")!, GetItem(Root + "Board/Hint")!);
    }

    private void ShowStage(int lost)
    {
        var stage = CookingMasterCupActivityModel.StageOf(lost);
        // With five levels to a stage, a loss at index 7 gives place 2 and first 6, the number on
        // the leftmost plate of stage 2. Plates 2 and 1 lock after 0.6 and 0.74 seconds, and plate
        // 0 turns to Next after 0.88. At place 0 nothing locks, and plate 0 turns after 0.6
        // seconds.
        var place = lost % CookingMasterCupActivityModel.LevelsOfStage;
        var first = lost - place + 1;
        var plates = new CupPlates(GetItem(Root + "Plates")!, stage);
        plates.Show(lost);
        for (var i = place; i > 0; i--)
            plates.Turn(i, CupPlateLook.Locked, SecondsUntilLock + ((place - i) * SecondsBetweenLocks));
        plates.Turn(0, CupPlateLook.Next, SecondsUntilLock + (place * SecondsBetweenLocks));
        GetItem<Image>(Root + "Gift")!.Sprite = Stage.Assets.Sprite("CookingMasterCupAtlas/" + Cup.GetGift(stage)?.PackUI, Name);
        GetItem<Label>(Root + "Board/Text")!.Text =
            Texts.Get("&key.UI_cup_starts_again", first);
    }

    private void GoHome()
    {
        // The result counts as a quit when no other try was on offer at opening; hiding YesButton
        // later does not change _canRetry.
        _level.LevelResult.SendEvent(isFromQuit: !_canRetry);
        LevelExit.GoHome(new EnterWorldParm());
    }
}
