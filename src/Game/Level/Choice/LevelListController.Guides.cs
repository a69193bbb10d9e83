/*
 * Runs the timed scenes of the level list: a won key flying to its box, the levels rolling out of
 * an opened box, and the guides that point at cells and buttons. StartGuider begins the chain when
 * the window opens; StartKeyAnimation then plays the flight, offers each cell its guide and ends
 * with the forced and the boost guides. An UnlockNewRoundEvent starts the other chain, which adds
 * cells and then either focuses the opened level or points at it. Both share the cell list, the
 * selected cell and the mask over the list, and wait for each scene to end before the next begins.
 */
using System.Numerics;
using Quillo.Engine.Animation.Tweens;
using Quillo.Engine.Routines;
using Quillo.Game.Analytics;
using Quillo.Game.Data.Common;
using Quillo.Game.Data.Common.Progress;
using Quillo.Game.Home.Guides;
using Quillo.Game.Level.Preparation;
using Quillo.Game.Sdk.Core.Logging;
using Quillo.Game.UI.Common;
using Quillo.Game.World;
using Quillo.Game.World.Restaurants;
using Quillo.Game.World.Upgrades;

namespace Quillo.Game.Level.Choice;

/// <summary>What moves by itself in the list: keys fly to their box, new levels roll out, and guides point at the next step.</summary>
public sealed partial class LevelListController
{
    private const string KeyTemplate = "UI/Cooking/Common/Key";
    private const float SecondsBetweenCells = 0.15f;

    private const float KeyRiseSeconds = 25 / 60f;
    private const float KeyRestSeconds = 25 / 60f;
    private const float KeyFlightSeconds = 34 / 60f;
    /// <summary>
    /// Counted from the start of the flight, not from its end: the flight takes 34/60 of a second,
    /// so the key rests on its box for the remaining 6/60, a tenth of a second.
    /// </summary>
    private const float SecondsUntilKeyIsGone = 40 / 60f;
    private const float SecondsUntilNextCell = 10 / 60f;

    private static WorldGuideManager Guides => Manager<WorldGuideManager>.Instance;

    /// <summary>The window has opened.</summary>
    public IEnumerator<Wait?> StartGuider()
    {
        yield return Wait.EndOfFrame;
        yield return Wait.For(StartRoutine(StartKeyAnimation()));
    }

    /// <summary>Whether the level that teaches to come back for more keys is won, and the guide to them still due.</summary>
    private static bool IsGuiderCollectFrag(LevelModel model)
    {
        var level = Manager<GameConfigManager>.Instance.GlobalConfig.SelectStar2LevelPassLevel;
        // True only for the configured level itself, and only between winning it and winning the
        // one whose id is one higher.
        return model.IsTargetLevelModel(level)
            && CommonUtils.IsPassedLevel(level)
            && CommonUtils.IsLevelUnlocked(level + 1)
            && !CommonUtils.IsPassedLevel(level + 1)
            && !Guides.IsFinished(GuideStepEnum.E_CollectFrag);
    }

    /// <summary>
    /// The state tells apart the stages of one step: E_Select_1031 is due with KeyBox while the
    /// third level is still boxed, and with Normal once it has been opened. A finished step is not
    /// due in any state.
    /// </summary>
    private static bool IsDue(LevelModel model, int levelId, LevelState state, GuideStepEnum step) =>
        model.StaticData.LevelId == levelId && model.LevelState == state && !Guides.IsFinished(step);

    /// <summary>Before the second level, newcomers read why it is not 1-2. The list has room for it as long as its first box is closed.</summary>
    private void ShowNote() => Object.Find("SelectGroup/Note")!.SetActive(
        _models.Any(static model => IsDue(model, LevelIds.Second, LevelState.Normal, GuideStepEnum.E_Select_1021)));

    /// <summary>First the keys of the level just won fly to their box, then all guides have their turn.</summary>
    private IEnumerator<Wait?> StartKeyAnimation()
    {
        var client = Manager<ClientMgr>.Instance;
        // Without parameters the level is -1 and the keys are 0, so no key flies. They are cleared
        // right after reading, so that opening the list again does not repeat the flight.
        var (won, keys) = (client.EnterWorldParm?.RewardCompletedLevelId ?? -1, client.EnterWorldParm?.RewardFragment ?? 0);
        client.EnterWorldParm = null;

        // Whoever plays on at once would miss what newcomers are shown next.
        var guider = Manager<FCUpgradeGuider>.Instance;
        // Raised before the flight and the cell guides, and lowered only once the forced guide has
        // returned.
        _view.__Mask.SetActive(guider.IsForcedGuideDue(won));
        if (keys > 0
            && _controllers.Find(cell => cell.LevelModel.IsTargetLevelModel(won)) is { } start
            && _controllers.Find(static cell => cell.LevelModel.LevelState == LevelState.KeyBox) is { } end)
            yield return Wait.For(StartRoutine(FlyKey(start, end)));

        // A copy is walked because the loop waits between cells, and a list that changed in the
        // meantime would throw on the next step.
        foreach (var cell in _controllers.ToArray())
            yield return Wait.For(StartRoutine(StartGuiderTouchCell(cell.LevelModel)));
        yield return Wait.For(Stage.Routines.Start(guider.StartGuiderForce(won)));
        _view.__Mask.SetActive(false);
        yield return Wait.For(Stage.Routines.Start(BoostGuider.StartGuider(_state1, SelectedCell)));
    }

    /// <summary>Nobody has to watch: the player may start the next level, or open the box, while the key is on its way.</summary>
    private IEnumerator<Wait?> FlyKey(LevelCellController start, LevelCellController end)
    {
        // Kept to notice whether the player picks another cell during the flight, and as the place
        // to scroll back to afterwards.
        var chosen = SelectedCell;
        // The model already counts the won key, so the label holds it back until it lands: 4 of 6
        // reads 3/6 for now.
        end.RefreshKeyCount(beforeKeyAnimation: 1);
        Scroll2Cell(start.LevelModel, scrollFrames: 0);
        yield return Wait.Seconds(0.1f);

        var key = Stage.Templates.Make(KeyTemplate, _view.__Flight)!;
        key.Transform.Position = start.GetUnlockedKeyPosition();
        key.Add<LevelCollectKeyController>().Init(end);
        yield return Wait.Seconds(KeyRiseSeconds);
        if (IsUndisturbed())
            Scroll2Cell(end.LevelModel, scrollFrames: 30);
        yield return Wait.Seconds(KeyRestSeconds);
        // Read only after the rise and the rest, so the flight sets off from where the key is by
        // then.
        var from = key.Transform.Position;
        Stage.Tweens.Number(0, 1, KeyFlightSeconds, Approach, Ease.Linear, key);
        yield return Wait.Seconds(SecondsUntilKeyIsGone);

        key.Destroy();
        // The player may have opened the box meanwhile. Refreshing the count would then put a box
        // animation on a cell that now shows a level.
        if (end.LevelModel.LevelState != LevelState.KeyBox)
            yield break;
        end.RefreshKeyCount(beforeKeyAnimation: 0);
        // A box that can be opened gets the view; otherwise the list returns to the cell chosen
        // before, and with none chosen it stays where it is.
        if (IsUndisturbed() && (end.CanKeyBoxOpen ? end : chosen) is { } next)
        {
            Scroll2Cell(next.LevelModel, scrollFrames: 10);
            yield return Wait.Seconds(SecondsUntilNextCell);
        }

        // The list may still glide below the key.
        void Approach(float way) => key.Transform.Position = Vector2.Lerp(from, end.GetLockedKeyPosition(), way);

        // Scrolling by itself stops as soon as the player selects something else, the list is
        // hidden or the box is open. The key flies on regardless.
        bool IsUndisturbed() => SelectedCell == chosen && Object.ActiveInTree && end.LevelModel.LevelState == LevelState.KeyBox;
    }

    /// <summary>Shows the guide to a cell, when one is due.</summary>
    private IEnumerator<Wait?> StartGuiderTouchCell(LevelModel model)
    {
        // At most one guide is chosen per cell, the first that is due. Callers wait for the result
        // as a routine, so a cell without a guide gets an empty one rather than null.
        if (IsDue(model, LevelIds.First, LevelState.Normal, GuideStepEnum.E_Select_1011))
            return StartGuiderScroll2Cell(model, GuideStepEnum.E_Select_1011);
        if (IsDue(model, LevelIds.Second, LevelState.Normal, GuideStepEnum.E_Select_1021))
            return Report(GameEventType.GAME_EVENT_FTE_HIGHLIGHT_ENTRY_2_1, GuideStepEnum.E_Select_1021);
        // Besides the closed box this asks for enough keys to pay for it, since the tap would
        // otherwise only bring up the popup about missing keys.
        if (IsDue(model, LevelIds.Third, LevelState.KeyBox, GuideStepEnum.E_Select_1031) && KeyModel.PlayerKeys >= model.KeysCost)
            return Report(GameEventType.GAME_EVENT_FTE_POP_UNLOCK_ROUND, GuideStepEnum.E_Select_1031);
        if (IsGuiderCollectFrag(model))
            return StartGuiderScroll2Cell(model, GuideStepEnum.E_CollectFrag, tutorialId: 501);
        return Enumerable.Empty<Wait?>().GetEnumerator();

        // Not an iterator itself, so the event is sent as soon as this is called, before the
        // returned routine scrolls or points anywhere.
        IEnumerator<Wait?> Report(GameEventType raised, GuideStepEnum step)
        {
            QuilloBI.SendGameEvent(raised);
            return StartGuiderScroll2Cell(model, step);
        }
    }

    /// <summary>What is chosen already asks for no tap: the hand goes on to its button.</summary>
    private IEnumerator<Wait?> StartGuiderScroll2Cell(LevelModel model, GuideStepEnum step, int tutorialId = -1)
    {
        yield return Wait.EndOfFrame;
        Scroll2Cell(model, scrollFrames: 0);
        yield return Wait.EndOfFrame;
        // A guide with a tutorial id points at the cell even if it is selected. Without one, a
        // selected cell is skipped: a box leads to the open button, which does the same as tapping
        // the cell, and a level leads to its play button.
        if (tutorialId >= 0 || Find(model) is not { IsSelected: true } chosen)
            PointAtCell(model, step, subStep: 1, tutorialId);
        else if (model.LevelState == LevelState.KeyBox)
            Guides.TryShowGuide(new WorldGuideData(step, _state3.OpenButton, chosen.OnClick) { SubStep = 1, IsSave = false });
        else
            yield return Wait.For(StartRoutine(StartGuiderGotoPlay(model)));
    }

    private void PointAtCell(LevelModel model, GuideStepEnum step, int subStep, int tutorialId = -1)
    {
        // The model may have no cell in the list, and then no guide is shown.
        if (Find(model) is not { } cell)
            return;
        Guides.TryShowGuide(new WorldGuideData(step, cell.Object, cell.OnClick)
        {
            SubStep = subStep,
            TutorialId = tutorialId,
            IsSave = false,
        });
    }

    /// <summary>A cell was chosen: the guide goes on to the button that starts its level.</summary>
    private IEnumerator<Wait?> StartGuiderGotoPlay(LevelModel model)
    {
        if (IsDue(model, LevelIds.First, LevelState.Normal, GuideStepEnum.E_Select_1011))
            return PointAtPlay(GuideStepEnum.E_Select_1011, subStep: 1, isSave: true);
        if (IsDue(model, LevelIds.Second, LevelState.Normal, GuideStepEnum.E_Select_1021))
        {
            return PointAtPlay(
                GuideStepEnum.E_Select_1021,
                subStep: 2,
                shown: GameEventType.GAME_EVENT_FTE_HIGHLIGHT_PLAY_ENTRY_2_1,
                tapped: GameEventType.GAME_EVENT_FTE_TAP_PLAY_2_1);
        }

        // The third level takes three substeps: its box is 1, the opened cell is 2 and the play
        // button here is 3. The second level has no box to open, so its play button is already 2.
        if (IsDue(model, LevelIds.Third, LevelState.Normal, GuideStepEnum.E_Select_1031))
        {
            return PointAtPlay(
                GuideStepEnum.E_Select_1031,
                subStep: 3,
                shown: GameEventType.GAME_EVENT_FTE_HIGHLIGHT_PLAY_ENTRY_3_1,
                tapped: GameEventType.GAME_EVENT_FTE_TAP_PLAY_3_1);
        }

        return IsGuiderCollectFrag(model)
            ? PointAtPlay(GuideStepEnum.E_CollectFrag, subStep: 2, isSave: true, tutorialId: 502, shown: GameEventType.GAME_EVENT_FTE_TAP_TIER2_1_1_2)
            : Enumerable.Empty<Wait?>().GetEnumerator();
    }

    private IEnumerator<Wait?> PointAtPlay(
        GuideStepEnum step, int subStep, bool isSave = false, int tutorialId = -1, GameEventType? shown = null, GameEventType? tapped = null)
    {
        // As an iterator this does nothing until its routine runs, so the shown event is sent
        // after the frame, together with the guide and not when the caller picks it.
        yield return Wait.EndOfFrame;
        Report(shown);
        Guides.TryShowGuide(new WorldGuideData(step, _state1.PlayButton.Object, Play)
        {
            SubStep = subStep,
            IsSave = isSave,
            TutorialId = tutorialId,
        });

        void Play()
        {
            // The guide's tap starts the level through the panel itself, and the tapped event is
            // sent after that call returns.
            _state1.Play();
            Report(tapped);
        }

        static void Report(GameEventType? raised)
        {
            if (raised is { } type)
                QuilloBI.SendGameEvent(type);
        }
    }

    private void OnUnlockNewRound(UnlockNewRoundEvent raised) => StartRoutine(StartGuiderUnlockNewRound(raised.LevelId));

    /// <summary>A box of this restaurant has opened: its levels roll out one by one, up to the next box.</summary>
    private IEnumerator<Wait?> StartGuiderUnlockNewRound(int levelId)
    {
        // New levels are added behind the last cell, so the box that opened has to be that one.
        // Any other id is logged and left alone before the mask goes up, so the list stays usable.
        var unlocked = _controllers[^1];
        if (unlocked.LevelModel.StaticData.LevelId != levelId)
        {
            DebugUtil.LogError("OnUnlockNewRound: {0} != {1}", levelId, unlocked.LevelModel.StaticData.LevelId);
            yield break;
        }

        // Covers the list while cells are being added. It must come down again before the closing
        // guide, which waits for a tap.
        _view.__Mask.SetActive(true);
        DeselectAll();
        HidePanels();
        _state3.SetActive(true);
        _state3.ShowOpen(true);
        unlocked.PlayOpenBoxAnimation();
        yield return Wait.Seconds(1.3f);
        // The model was unlocked before the event was raised, but the cell is redrawn only now, so
        // the box stays visible while it opens.
        unlocked.Refresh();
        foreach (var model in NewLevels(unlocked.LevelModel))
        {
            CreateCell(model).PlayAppearAnimation();
            Scroll2Cell(model, scrollFrames: 8);
            yield return Wait.Seconds(SecondsBetweenCells);
        }

        _view.__Mask.SetActive(false);
        yield return Wait.For(StartRoutine(StartGuiderAfterUnlockNewRound(unlocked.LevelModel)));
    }

    private IEnumerable<LevelModel> NewLevels(LevelModel unlocked)
    {
        // If the opened level is followed by two levels, a box and more levels, the two levels and
        // the box are returned and the rest stays out. That box becomes the last cell, as the next
        // opening requires.
        foreach (var model in _models.SkipWhile(model => model != unlocked).Skip(1))
        {
            yield return model;
            if (model.LevelState == LevelState.KeyBox)
                yield break;
        }

        // Reached only when no box stopped the loop; whatever FindBehindLast gives then closes the
        // list, or nothing if it gives null.
        if (FindBehindLast() is { } next)
            yield return next;
    }

    private IEnumerator<Wait?> StartGuiderAfterUnlockNewRound(LevelModel model)
    {
        // Without a due guide the opened level is focused, but the list is not scrolled back to it
        // from the cells that have just appeared.
        if (!IsDue(model, LevelIds.Third, LevelState.Normal, GuideStepEnum.E_Select_1031))
        {
            Focus(model, moveScrollView: false);
            yield break;
        }

        QuilloBI.SendGameEvent(GameEventType.GAME_EVENT_FTE_TAP_UNLOCK_ROUND);
        // The tap on the box is reported before this wait and the highlight after it, so the two
        // events go out in the order of the steps they stand for.
        yield return Wait.EndOfFrame;
        QuilloBI.SendGameEvent(GameEventType.GAME_EVENT_FTE_HIGHLIGHT_ENTRY_3_1);
        PointAtCell(model, GuideStepEnum.E_Select_1031, subStep: 2);
    }
}
