using System.Numerics;
using Quillo.Engine;
using Quillo.Engine.Objects;
using Quillo.Game.Analytics;
using Quillo.Game.Data;
using Quillo.Game.Data.Common.Progress;
using Quillo.Game.Data.Rows;
using Quillo.Game.Data.Rows.Story;
using Quillo.Game.Home;
using Quillo.Game.Home.Guides;
using Quillo.Game.Home.Stories;
using Quillo.Game.Systems;
using Quillo.Game.UI.Rewards;
using Quillo.Game.UI.Windows;
using Quillo.Game.Wallets;
using Quillo.Game.World;

namespace Quillo.Game.Lobby.Window;

/// <summary>Which step of the first room is explained when: cleaning, the first pins, their prices, and where stars come from.</summary>
internal static class HomeGuides
{
    private const int StoryRoom = 10001;
    private const int StarsStory = 1000197;

    private static GuideSubSystem Guides => GlobalSystem<GuideSubSystem>.Instance;

    /// <summary>
    /// Whoever has just won the first level cleans the first room before going elsewhere. Nobody is kept who can't pay for it, or
    /// who has played on without it.
    /// </summary>
    public static bool IsCleaningFirst =>
        Manager<NewcomerSwitch>.Instance.IsOn
        && !CookingDataUtils.IsFirstRoomCleaned()
        && Manager<ClientMgr>.Instance.MainMaxLevel == LevelIds.First
        && GlobalSystem<LevelManager>.Instance.GetRoomLevel(StoryRoom)?.CheckClean() == LevelError.Success;

    public static void PointAtCleaning(SceneObject button)
    {
        if (!button.ActiveInTree)
            return;
        UIGuidePortraitController.TryShowGuide(button, GuideId.FirstCleanClickBubble, showArrow: true);
        QuilloBI.SendGameEvent(GameEventType.GAME_EVENT_FTE_CLEAN_START);
        if (GlobalSystem<LevelManager>.Instance.CurrentInRoomId == StoryRoom)
            QuilloBI.SendGameEvent(GameEventType.GAME_EVENT_FTE_STORY_ROOM_CLEAN);
    }

    /// <summary>
    /// New pins have come in the first room: the first one is explained, and then one more that the player can pay for. After that
    /// the way to the kitchen is shown, and whoever comes back from there hears of the first pin that costs stars.
    /// </summary>
    public static void PointAtPins(IReadOnlyCollection<UIBubble2> pins)
    {
        if (pins.Count == 0 || Guides.IsShowingGuide() || GlobalSystem<LevelManager>.Instance.CurrentInRoomId != StoryRoom)
            return;
        var first = pins.First();
        if (IsAffordable(first) && TryPoint(first, GuideId.FirstClickBubble))
            QuilloBI.SendGameEvent(GameEventType.GAME_EVENT_FTE_DECOR_SLOT_GUIDE);
        else if (Guides.IsFinished(GuideId.FirstClickBubble) && pins.FirstOrDefault(IsAffordable) is { } next && TryPoint(next, GuideId.SecondClickBubble))
            return;
        else if (Manager<ClientMgr>.Instance.MainMaxLevel == LevelIds.First)
            UIDecorationMainController.Opened?.ShowGotoTinyGameGuide();
        else if (pins.FirstOrDefault(static pin => pin.IsStar) is { } star)
            UIGuidePortraitController.TryShowGuide(star.Button!.Object, GuideId.FirstShowStarBubble, showArrow: true);
    }

    /// <summary>The player has tapped a pin: the first two times, a hand shows how to drag.</summary>
    public static void OnPinTapped(UIBubble2 pin)
    {
        UIGuidePortraitController.HideGuide();
        if (pin.IsStar)
            Guides.SetFinished(GuideId.FirstShowStarBubble);
        ShowDragging();
    }

    /// <summary>The broom is the first thing that is dragged.</summary>
    public static void OnCleanTapped()
    {
        Finish(GuideId.FirstCleanClickBubble);
        ShowDragging();
    }

    /// <summary>The player has done what a guide pointed at.</summary>
    public static void Finish(GuideId guide)
    {
        UIGuidePortraitController.HideGuide();
        Guides.SetFinished(guide);
    }

    private static void ShowDragging()
    {
        if (!Guides.IsFinished(GuideId.FirstDragBubble))
        {
            QuilloBI.SendGameEvent(GameEventType.GAME_EVENT_FTE_DECOR_SLOT_TAP);
            Guides.SetShowingGuide(GuideId.FirstDragBubble);
        }
        else if (!Guides.IsFinished(GuideId.SecondDragBubble))
        {
            Guides.SetShowingGuide(GuideId.SecondDragBubble);
        }
    }

    /// <summary>Tells where stars come from when a place costs more than the player has; false when that is known, or none are left.</summary>
    public static bool ExplainStars(ItemData cost, SceneObject playButton)
    {
        if (cost.Id != (int)ResourceId.Star || !LevelRoad.PaysStars)
            return false;
        if (GlobalSystem<StorySubSystem>.Instance.StartDialog(StarsStory, ReturnHome))
            return true;
        if (!UIGuidePortraitController.TryShowGuide(playButton, GuideId.FirstLackStar, showArrow: true))
            return false;
        Guides.SetFinished(GuideId.FirstLackStar);
        return true;
    }

    /// <summary>Says a word about a place that was just furnished, if there is one to say, and goes on after it.</summary>
    public static void TellAfterNode(int nodeId, Action next)
    {
        if (!HasWordOn(nodeId) || !UIGuidePortraitController.TryShowNormalGuide(WordOn(nodeId)!.en, next, PlaceOf(nodeId)))
        {
            next();
            return;
        }

        Guides.SetShowingGuide(GuideId.FinishLastRoomNode);
        Guides.SetFinished(nodeId);
    }

    public static bool HasWordOn(int nodeId) => WordOn(nodeId) is not null && !Guides.IsFinished(nodeId);

    /// <summary>A story has taken the place of the home's window; afterwards it comes back.</summary>
    public static void ReturnHome()
    {
        if (UIDecorationMainController.Opened is null)
            Manager<UIManager>.Instance.OpenHomeWindow(UINameConst.UIDecorationMain);
    }

    private static TableGuide? WordOn(int nodeId) =>
        GlobalSystem<DataVisiter>.Instance.GetTableGuide((int)GuideTriggerType.RoomNode, $"{nodeId}");

    /// <summary>Where a piece stands in the world.</summary>
    private static Vector2? PlaceOf(int nodeId) => GlobalSystem<RoomManager>.Instance.GetCurrentRoom()?.GetNode(nodeId) is { } piece
        ? Stage.Current.UiCamera.ToWorld(piece.ScreenPos)
        : null;

    private static bool IsAffordable(UIBubble2 pin) =>
        GlobalSystem<LevelManager>.Instance.CurrentRoomLevel?.CheckWatchNode(pin.GetId()) == LevelError.Success;

    private static bool TryPoint(UIBubble2 pin, GuideId guide)
    {
        // What is not learned yet shows again, but only when the game was started anew.
        if (Guides.IsFinished((int)guide, checkSave: false) || !UIGuidePortraitController.TryShowGuide(pin.Button!.Object, guide, showArrow: true))
            return false;
        Guides.SetFinished(guide);
        return true;
    }
}
