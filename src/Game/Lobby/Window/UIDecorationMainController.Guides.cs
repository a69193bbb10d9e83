using System.Numerics;
using Quillo.Game.Analytics;
using Quillo.Game.Data;
using Quillo.Game.Home;
using Quillo.Game.Home.Guides;
using Quillo.Game.Home.Rooms;
using Quillo.Game.Systems;
using Quillo.Game.World;

namespace Quillo.Game.Lobby.Window;

/// <content>What the window points at, and the words beside its pins.</content>
public sealed partial class UIDecorationMainController
{
    private const float AutoPlayDuration = 30;
    private const int FirstSelectItemGuide = 9;
    private const string WayToLooks = "BubbleTree_EnterGuide";

    private float _autoGuideTipDelta;

    private static GuideSubSystem Guides => GlobalSystem<GuideSubSystem>.Instance;

    /// <summary>The rewards of the level have landed: from now on newcomers look at what the home points at.</summary>
    public void EndArrival(bool pointsAtCleaning)
    {
        _isArriving = false;

        // Whoever has opened a window in the meantime hears of the broom and the pins when they are back.
        _isBroomUnseen = pointsAtCleaning;
        _hasNewPins = true;
        PointAtCleaning();
        if (IsInFront)
            PointAtPins();
    }

    /// <summary>Points at the way to the next level.</summary>
    public void ShowGotoTinyGameGuide()
    {
        if (UIGuidePortraitController.TryShowGuide(PlayButton, GuideId.FirstClickGotoTinyGame, showArrow: true))
            QuilloBI.SendGameEvent(GameEventType.GAME_EVENT_FTE_COLOR_LEVEL_GUIDE_1);
    }

    /// <summary>Shows a word beside one pin.</summary>
    /// <param name="visible">False hides all words.</param>
    /// <param name="key">What it says.</param>
    /// <param name="checkRes">Only beside a place that the player can pay.</param>
    public void SetBubbleGuideTipVisible(bool visible, string key, bool checkRes)
    {
        foreach (var bubble in _bubbles.All)
            bubble.SetGuideTipVisible(false, "");
        if (visible)
            _bubbles.All.FirstOrDefault(bubble => !checkRes || CanPay(bubble))?.SetGuideTipVisible(true, key);
    }

    /// <summary>Tells what pays for a place whose price the player lacks, unless there is another one that they can pay.</summary>
    public void TellWhatPays(string key)
    {
        if (!_bubbles.All.Any(CanPay) && _bubbles.All.FirstOrDefault(static pin => pin.IsStar || Manager<ClientMgr>.Instance.IsInFoodStreet) is { } place)
            place.SetGuideTipVisible(true, key);
    }

    /// <summary>
    /// Leads to the room's drawing, once, when the player knows how to furnish a place, and no new button draws their eyes.
    /// </summary>
    public bool TryShowEnterBubbleTreeGuide() =>
        !IsFurnishing
        && !_lobby.HasArrival
        && Level is { IsCleaned: true }
        && Guides.IsFinished(FirstSelectItemGuide, checkSave: true)
        && IsFirst(WayToLooks)
        && _lobby.LeadToLooks();

    /// <summary>Points at the way to the levels of a yard in the Food Street, once.</summary>
    public bool TryShowEnterFSCookingGuide() =>
        IsFirst("FSCooking_EnterGuide")
        && Guides.TryShowGuideWithTip(PlayButton, "&key.UI_share_unlock_restaurant_msg", Vector2.Zero, isSmallTip: false, showArrow: true);

    /// <summary>Points at the way to the other rooms when this one is finished and the player has not seen the next.</summary>
    public bool TryShowEnterChapterMapGuide()
    {
        var levels = GlobalSystem<LevelManager>.Instance;
        var room = levels.CurrentInRoomId;
        if (IsFurnishing || Level is not { IsFinished: true } || levels.GetCurrentRoomId(RoomType.Main) == room)
            return false;
        var next = levels.GetNextRoomId(levels.GetChapterIdByRoomId(room), room);
        return DataUtils.IsIdValid(next)
            && levels.GetRoomLevel(next) is { } nextLevel
            && !nextLevel.IsFinishChapterRoom_Enter_Guide()
            && Object.Find("MsgUI/BtnRoomList") is { } button
            && Guides.TryShowGuideWithTip(button, "&key.UI_Special_Tips_New_Room_Unlocked", new Vector2(60, 120), isSmallTip: true);
    }

    private static bool CanPay(UIBubble2 pin) => Level?.CheckWatchNode(pin.GetId()) == LevelError.Success;

    private void PointAtPins()
    {
        _hasNewPins = false;
        HomeGuides.PointAtPins([.. _bubbles.All]);
    }

    /// <summary>Once the player sees it.</summary>
    private void PointAtCleaning()
    {
        if (!_isBroomUnseen || _isArriving || !IsInFront)
            return;
        _isBroomUnseen = false;
        HomeGuides.PointAtCleaning(GetItem("CleanButton/PlaceBg")!);
    }

    /// <summary>Whoever has not touched the room for a while is told what they can furnish, unless somebody speaks already.</summary>
    private void RemindOfPins()
    {
        if (!IsInFront || UIGuidePortraitController.Target is not null)
        {
            _autoGuideTipDelta = 0;
            return;
        }

        _autoGuideTipDelta += Stage.Time.Delta;
        if (_autoGuideTipDelta <= AutoPlayDuration)
            return;
        _autoGuideTipDelta = 0;
        if (!_bubbles.All.Any(static bubble => bubble.IsGuideTipVisible && CanPay(bubble)))
            SetBubbleGuideTipVisible(true, "&key.UI_Special_Tips_Node_Ready", checkRes: true);
    }

    /// <summary>Whether something that happens once in a save happens now.</summary>
    private static bool IsFirst(string key)
    {
        if (CookingDataUtils.GetStorageExtensionData(key) is not ("" or "false"))
            return false;
        CookingDataUtils.SetStorageExtensionData(key, "true");
        return true;
    }
}
