/*
 * Shows one room on its house's board and decides what a tap on it does: enter, choose, download
 * or refuse. OnClick checks these cases in a fixed order, and Choose moves the selection from the
 * map's CurrentRoomView to this one. A download reports back through the listener methods, which
 * redraw the state, follow the progress and, at the end, choose the room if it is open. The view
 * also points the player at a new room, and the level remembers which of the two tips has been
 * given.
 */
using System.Globalization;
using Quillo.Engine.Animation;
using Quillo.Engine.Drawing;
using Quillo.Engine.Objects;
using Quillo.Engine.Text;
using Quillo.Engine.UI;
using Quillo.Game.Analytics;
using Quillo.Game.Home;
using Quillo.Game.Home.Downloads;
using Quillo.Game.Home.Guides;
using Quillo.Game.Home.Rooms;
using Quillo.Game.Popups;
using Quillo.Game.Sdk.Assets.Downloads;
using Quillo.Game.Sounds;
using Quillo.Game.Systems;
using Quillo.Game.UI.Common;
using Quillo.Game.UI.Notices;
using Quillo.Game.Utilities;
using Quillo.Game.World.Downloads;

namespace Quillo.Game.Lobby.Map;

/// <summary>A room on the board in front of its house. When its files are missing, a tap downloads them.</summary>
public sealed class ChapterRoomView : UISceneObjectWrapper, RestaurantDownloadingListener
{
    private const string DownloadState = "Download_State";
    private const string Progress = DownloadState + "/DownloadProgress";

    private readonly SceneObject _cell;
    private readonly GameLevelSelectionMainController _map;
    private readonly PlaceDownload _download;

    public ChapterRoomView(SceneObject cell, RoomLevel level, GameLevelSelectionMainController map)
        : base(cell)
    {
        (_cell, RoomLevel, _map) = (cell, level, map);
        // RefreshState asks the download whether it is running, so this must be set before the
        // constructor ends with that call.
        _download = new PlaceDownload(this, Id) { Rooms = [level.GetID()] };
        cell.Name = $"Room{level.GetID()}";
        GetItem<Image>("RoomImg")!.Sprite = cell.Stage.Assets.Sprite("MapAtlas/" + level.GetImage, nameof(ChapterRoomView));
        BindButton(() => OnClick(autoClick: false));
        RefreshState();
    }

    public RoomLevel RoomLevel { get; }

    public bool IsSelected { get; private set; }

    /// <summary>Its house stands in the street that is shown.</summary>
    public bool IsInSight => _cell.ActiveInTree;

    /// <summary>The player should go on here, and has not been told yet.</summary>
    public bool IsNew => IsCurrent
        && RoomLevel is { IsFinished: false, IsToBeContinuedRoomLevel: false }
        && !(IsHaveRes ? RoomLevel.IsFinishChapterRoom_Enter_Guide() : RoomLevel.IsFinishChapterRoom_DownloadGuide());

    private static GuideSubSystem Guides => GlobalSystem<GuideSubSystem>.Instance;

    private string Id => RoomLevel.GetID().ToString(CultureInfo.InvariantCulture);

    private bool IsCurrent => GlobalSystem<LevelManager>.Instance.GetCurrentRoomId(RoomType.Main) == RoomLevel.GetID();

    /// <summary>
    /// A room that is still to be continued counts as present without a look at its files, so no
    /// download is offered for it.
    /// </summary>
    private bool IsHaveRes => RoomLevel.IsToBeContinuedRoomLevel || LevelResVisiter.IsRoomResReady(RoomLevel.GetID());

    public void RefreshState()
    {
        GetItem("Locked_State")!.SetActive(!RoomLevel.IsOpen);
        GetItem("Complete")!.SetActive(RoomLevel.IsFinished);
        GetItem<Label>("Board/RoomName")!.Text = RoomLevel.GetRoomName();
        // The lock and the missing files are shown independently, so a room can have both signs.
        // Inside the download sign, the icon gives way to the progress while the download runs.
        GetItem(DownloadState)!.SetActive(!IsHaveRes);
        GetItem(DownloadState + "/Icon")!.SetActive(!_download.IsRunning);
        GetItem(Progress)!.SetActive(_download.IsRunning);
    }

    public static void TellWhatLockedRoomsWaitFor() => UIInterface.ShowMsgBox(new PopupInfo
    {
        Title = "&key.UI_map_special_tips_title",
        Content = "&key.UI_map_special_tips_common",
        TxtOk = "&key.UI_map_special_tips_button",
    });

    /// <summary>Chooses the room; a second tap goes there.</summary>
    /// <param name="autoClick">The map chooses by itself, and says nothing about a locked room.</param>
    public void OnClick(bool autoClick)
    {
        if (!autoClick)
        {
            UIGuidePortraitController.HideGuide();
            Manager<AudioManager>.Instance.PlaySound(SfxNameConst.button_s);
        }

        // This comes before the other checks and holds for autoClick as well: a call on a room
        // that is already selected enters it.
        if (IsSelected)
        {
            _map.EnterCurrentRoom();
            return;
        }

        // Files come before the lock, so a tap on a locked room with missing files starts the
        // download instead of shaking the board.
        if (!IsHaveRes)
            StartDownload(autoClick);
        else if (RoomLevel.IsOpen)
            Choose();
        else if (!autoClick)
            Refuse();
    }

    public void SetSelected(bool select)
    {
        IsSelected = select;
        GetItem("Selected")!.SetActive(select);
        GetItem("Board")!.SetActive(select);
        // Unselecting leaves the map's CurrentRoomView and its enter button alone; whoever
        // unselects must choose another room, as Choose does.
        if (!select)
            return;
        // SetShowEnter looks at CurrentRoomView to see whether the room is in sight, so this is
        // set first.
        _map.CurrentRoomView = this;
        _map.SetShowEnter(true);
    }

    public void AbortDownload() => _download.Abort();

    /// <summary>Points at a room that the player has not entered yet, or that is still to be downloaded; each once.</summary>
    public bool StartDownLoadOrEnterGuide()
    {
        if (!IsCurrent || RoomLevel.IsToBeContinuedRoomLevel)
            return false;
        // The files decide which tip is due, and each has its own memory in the level: a room can
        // first be pointed at for its download and later for its entrance.
        return IsHaveRes
            ? Point("&key.UI_Special_Tips_New_Room_Enter", RoomLevel.IsFinishChapterRoom_Enter_Guide(), RoomLevel.SetFinishChapterRoom_Enter_Guide)
            : Point("&key.UI_Special_Tips_New_Room_Download", RoomLevel.IsFinishChapterRoom_DownloadGuide(), RoomLevel.SetFinishChapterRoom_DownloadGuide);
    }

    void RestaurantDownloadingListener.Prepare2Download()
    {
        // The state is redrawn and the ring goes back to 0, so a new attempt does not begin with
        // the progress of the last one.
        RefreshState();
        Follow(0);
    }

    void DownloadingListener.OnDownloading(float progress) => Follow(progress);

    void DownloadingListener.OnDownloadFinished()
    {
        RefreshState();
        QuilloBI.SendGameEvent(GameEventType.GAME_EVENT_DOWNLOAD_ROOM, Id);
        // Chooses directly, because OnClick would enter the room if it were already selected.
        if (RoomLevel.IsOpen)
            Choose();
        StartDownLoadOrEnterGuide();
    }

    void DownloadingListener.OnDownloadResFailed() => Fail();

    private void Choose()
    {
        // The old room is unselected first. If that is this same room, the next line selects it
        // again.
        _map.CurrentRoomView?.SetSelected(false);
        SetSelected(true);
    }

    private void StartDownload(bool autoClick)
    {
        // When the map chooses by itself, a room with missing files is neither downloaded nor
        // selected.
        if (!autoClick)
            _download.Start();
    }

    /// <summary>
    /// Returns true when a tip was really shown. If the guide cannot be shown, nothing is
    /// remembered and a later call tries again. A finished room is marked as told without a tip and
    /// gives false, so that the search for a room to point at goes on.
    /// </summary>
    private bool Point(string tip, bool isDone, Action setDone)
    {
        if (isDone)
            return false;
        if (!RoomLevel.IsFinished && !Guides.TryShowGuideWithTip(_cell, tip, new(0, 160), isSmallTip: true, showArrow: true))
            return false;
        setDone();
        return !RoomLevel.IsFinished;
    }

    private void Follow(float progress)
    {
        GetItem<ProgressBar>(Progress + "/Ring")!.Value = progress;
        GetItem<Label>(Progress + "/Percent")!.Text = CommonUtils.PercentText(progress);
    }

    private void Fail()
    {
        RefreshState();
        LevelResVisiter.TipDownLoadError();
    }

    private void Refuse()
    {
        _cell.Get<Animator>()?.Play("shake");
        TellWhatLockedRoomsWaitFor();
    }
}
