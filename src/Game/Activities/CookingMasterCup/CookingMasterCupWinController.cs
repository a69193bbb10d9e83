/*
 * Celebrates a won level of the cup and leads the player home. Opening reports the result,
 * concludes the level as won and plays the stage forward from how it stood before the win: the
 * plate turns gold, then either the next plate opens or the gift becomes ready. The button and
 * back both end in GoHome.
 */
using Quillo.Engine.Animation;
using Quillo.Engine.Animation.Tweens;
using Quillo.Engine.Drawing;
using Quillo.Engine.Text;
using Quillo.Game.Activities.Windows;
using Quillo.Game.Data.Languages;
using Quillo.Game.Level;
using Quillo.Game.Level.Windows;
using Quillo.Game.UI.Windows;
using Quillo.Game.World;

namespace Quillo.Game.Activities.CookingMasterCup;

/// <summary>A level of the cup is won: its plate turns gold, and the next one opens.</summary>
public sealed class CookingMasterCupWinController : EventWindow
{
    private const float SecondsUntilGold = 0.6f;
    private const float SecondsUntilNext = 1.1f;

    private LevelCollection _level = null!;

    protected override ActivityEntityBaseModel Event => Cup;

    private static CookingMasterCupActivityModel Cup => Manager<CookingMasterCupActivityModel>.Instance;

    public static void Open(LevelCollection level) => Cup.OpenWindow<CookingMasterCupWinController>(window => window._level = level);

    public override bool OnBack()
    {
        GoHome();
        return true;
    }

    protected override void PrivateAwake() => BindEvent(Root + "Button", _ => GoHome());

    protected override void OnOpenWindow()
    {
        ShowTime(Root + "Timer");
        _level.LevelResult.SendEvent(isFromQuit: false);
        LevelExit.Conclude(_level, isWon: true);
        TapShield.Raise(this);
        // LevelIndex already counts this win, so the level just won is the one before it.
        ShowStage(won: Cup.LevelIndex - 1);
    }

    /// <summary>Nobody is sent away from a won level, but only a gift that is won already can still be had.</summary>
    protected override void OnEventEnded()
    {
        if (!Cup.CanReceiveCurStageReward)
            GetItem<Label>(Root + "Board/Text")!.Text = "&key.UI_activity_over";
    }

    private void ShowStage(int won)
    {
        var stage = CookingMasterCupActivityModel.StageOf(won);
        var place = won % CookingMasterCupActivityModel.LevelsOfStage;
        // With five levels to a stage, won = 6 gives stage 2, place 1 and left 3: plate 1 turns
        // gold after 0.6 seconds and plate 2 opens after 1.1. With won = 4, left is 0; there is no
        // plate to open, and the gift becomes ready instead.
        var left = CookingMasterCupActivityModel.LevelsOfStage - place - 1;
        var plates = new CupPlates(GetItem(Root + "Plates")!, stage);
        // Draws the won level as still the next one, so that there is something to turn to gold.
        plates.Show(won);
        plates.Turn(place, CupPlateLook.Won, SecondsUntilGold);
        ShowGift(stage, isReady: false);
        if (left > 0)
            plates.Turn(place + 1, CupPlateLook.Next, SecondsUntilNext);
        else
            Object.After(SecondsUntilNext, () => ShowGift(stage, isReady: true));
        GetItem<Label>(Root + "Board/Text")!.Text = left == 0
            ? "&key.UI_cup_gift_waits"
            : Texts.Count(left, "&key.UI_cup_win_left", "&key.UI_cup_wins_left");
    }

    private void ShowGift(int stage, bool isReady)
    {
        GetItem<Image>(Root + "Gift/Box")!.Sprite = Stage.Assets.Sprite($"CookingMasterCupAtlas/{Cup.GetGift(stage)?.PackUI}{(isReady ? "-ready" : "")}", Name);
        if (isReady)
            GetItem<Animator>(Root + "Gift")!.Play("giftready");
    }

    private static void GoHome()
    {
        // The result was reported on opening, so leaving only has to remember the win before the
        // way home begins.
        LevelExit.Remember(isWon: true);
        LevelExit.GoHome(new EnterWorldParm());
    }
}
