/*
 * Shows one room's state on the map and handles taps on it. The first tap on an open room selects
 * it and makes it the map's CurrentRoomView; a tap on the selected room has the map enter it. The
 * map also taps the current room itself when it opens, and later asks the rooms in turn whether
 * one has a guide to show.
 */
using Quillo.Engine.Animation;
using Quillo.Engine.Drawing;
using Quillo.Engine.Objects;
using Quillo.Engine.Text;
using Quillo.Game.App.Audio;
using Quillo.Game.App.Root;
using Quillo.Game.App.Utilities;
using Quillo.Game.Popups;
using Quillo.Game.UI.Notices;

namespace Quillo.Game.Home.Map;

/// <summary>A room on the board in front of its house.</summary>
public sealed class ChapterRoomView : UISceneObjectWrapper
{
    private readonly SceneObject _cell;
    private readonly GameLevelSelectionMainController _map;

    public ChapterRoomView(SceneObject cell, RoomLevel level, GameLevelSelectionMainController map)
        : base(cell)
    {
        (_cell, RoomLevel, _map) = (cell, level, map);
        cell.Name = $"Room{level.GetID()}";
        GetItem<Image>("RoomImg")!.Sprite = cell.Stage.Assets.Sprite("MapAtlas/" + level.GetImage, nameof(ChapterRoomView));
        BindButton(() => OnClick(autoClick: false));
        RefreshState();
    }

    public RoomLevel RoomLevel { get; }

    public bool IsSelected { get; private set; }

    private static GuideSubSystem Guides => GlobalSystem<GuideSubSystem>.Instance;

    private bool IsCurrent => GlobalSystem<LevelManager>.Instance.GetCurrentRoomId(RoomType.Main) == RoomLevel.GetID();

    public void RefreshState()
    {
        GetItem("Locked_State")!.SetActive(!RoomLevel.IsOpen);
        GetItem("Complete")!.SetActive(RoomLevel.IsFinished);
        GetItem<Label>("Board/RoomName")!.Text = RoomLevel.GetRoomName();
    }

    /// <summary>Chooses the room; a second tap goes there.</summary>
    /// <param name="autoClick">The map chooses by itself, and says nothing about a locked room.</param>
    public void OnClick(bool autoClick)
    {
        if (!autoClick)
            Manager<AudioManager>.Instance.PlaySound(SfxNameConst.button_s);
        if (IsSelected)
        {
            _map.EnterCurrentRoom();
            return;
        }

        if (RoomLevel.IsOpen)
        {
            // The earlier room must be deselected first, because SetSelected(true) puts this view
            // in CurrentRoomView and the old one could no longer be reached there.
            _map.CurrentRoomView?.SetSelected(false);
            SetSelected(true);
        }
        else if (!autoClick)
        {
            _cell.Get<Animator>()?.Play("shake");
            UIInterface.ShowMsgBox(new PopupInfo
            {
                Title = "&key.UI_map_special_tips_title",
                Content = "&key.UI_map_special_tips_common",
                TxtOk = "&key.UI_map_special_tips_button",
            });
        }
    }

    public void SetSelected(bool select)
    {
        IsSelected = select;
        GetItem("Selected")!.SetActive(select);
        GetItem("Board")!.SetActive(select);
        // Deselecting changes only this view. The map keeps its CurrentRoomView and its enter
        // button until another room is selected.
        if (!select)
            return;
        _map.CurrentRoomView = this;
        _map.SetShowEnter(true);
    }

    /// <summary>Points at a room that the player has not entered yet, once.</summary>
    public bool StartDownLoadOrEnterGuide()
    {
        // Only the player's current main room can have the guide, and only until it is recorded as
        // done.
        if (!IsCurrent || RoomLevel.IsFinishChapterRoom_Enter_Guide())
            return false;
        // If the guide can't be shown, nothing is recorded, so a later visit to the map tries
        // again. A finished room skips the guide.
        if (!RoomLevel.IsFinished && !Guides.TryShowGuideWithTip(_cell, "&key.UI_Special_Tips_New_Room_Enter", new(0, 160), isSmallTip: true, radius: 110, showArrow: true))
            return false;
        RoomLevel.SetFinishChapterRoom_Enter_Guide();
        // True means that a guide is now showing, which ends the map's search. A finished room is
        // recorded as done too, but returns false.
        return !RoomLevel.IsFinished;
    }
}
