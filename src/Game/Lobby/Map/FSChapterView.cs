/*
 * Shows one Food Street chapter as a board and lets the player download or enter its yard.
 * OnClickEnter checks ownership first, then the files, and goes in when both are there. The
 * download reports through the listener methods, and RefreshState turns ownership, files and a
 * running download into the visible buttons. For a yard that is not owned, the texts tell whether
 * a level or an earlier chapter is missing.
 */
using System.Globalization;
using System.Numerics;
using Quillo.Engine.Objects;
using Quillo.Engine.Text;
using Quillo.Engine.UI;
using Quillo.Game.Analytics;
using Quillo.Game.Data.Languages;
using Quillo.Game.Data.Rows.FoodStreet;
using Quillo.Game.Data.Rows.Home;
using Quillo.Game.Home;
using Quillo.Game.Home.Downloads;
using Quillo.Game.Sdk.Assets.Downloads;
using Quillo.Game.Systems;
using Quillo.Game.UI.Common;
using Quillo.Game.UI.Notices;
using Quillo.Game.Utilities;
using Quillo.Game.World;
using Quillo.Game.World.Downloads;

namespace Quillo.Game.Lobby.Map;

/// <summary>The board in front of a restaurant of the Food Street: how far its yard is furnished, and the way in.</summary>
public sealed class FSChapterView : UISceneObjectWrapper, RestaurantDownloadingListener
{
    private const string Buttons = "ButtonGroup/";

    private readonly TableChapter _chapter;
    /// <summary>
    /// The first room of the chapter, and the one this board deals with. The chapter must have a
    /// room; FoodStreetMap leaves out those without.
    /// </summary>
    private readonly int _room;
    private readonly PlaceDownload _download;
    private readonly Action _left;

    /// <param name="card">The board.</param>
    /// <param name="chapter">Its chapter.</param>
    /// <param name="left">The player leaves the map.</param>
    public FSChapterView(SceneObject card, TableChapter chapter, Action left)
        : base(card)
    {
        (_chapter, _room, _left) = (chapter, chapter.Rooms[0], left);
        // MapId is looked up through the chapter, so the fields above must be set before this. The
        // download covers both the restaurant and the room, as IsHaveRes asks for both.
        _download = new PlaceDownload(this, _room.ToString(CultureInfo.InvariantCulture)) { Restaurants = [MapId], Rooms = [_room] };
        GetItem<Label>("Name")!.Text = chapter.Name;
        card.Listen(Buttons + "EnterBtn", OnClickEnter);
        card.Listen(Buttons + "DownloadBtn", () => _download.Start());
        card.Listen(Buttons + "StopBtn", () =>
        {
            _download.AbortAll();
            // RefreshState asks whether the download is running, so it follows the abort.
            RefreshState();
        });
        RefreshState();
    }

    /// <summary>What its yard costs.</summary>
    public int MoneyId => Info?.Currency_Id ?? 0;

    /// <summary>
    /// Can be null; MoneyId and MapId then fall back to 0.
    /// </summary>
    public TableFs_Info? Info => Rooms.GetFsInfoData(_chapter.id);

    /// <summary>The restaurant has come, and the yard is the player's.</summary>
    public bool IsOwned => Rooms.IsFsRoomOwend(_room);

    /// <summary>
    /// FoodStreetMap compares this with the middle of the street to find the chapter in sight.
    /// </summary>
    public Vector2 Place => GetItem("Name")!.Transform.Position;

    private static LevelManager Rooms => GlobalSystem<LevelManager>.Instance;

    private static FSModel Street => Manager<FSModel>.Instance;

    private int MapId => Info?.Cooking_Id ?? 0;

    private bool IsHaveRes => LevelResVisiter.IsRoomResReady(_room) && LevelResVisiter.IsCookingResReady(MapId);

    /// <summary>The player has come far enough; what is missing is that the chapter before ends.</summary>
    private bool IsLevelWon => Manager<ClientMgr>.Instance.MainMaxLevel >= Street.GetFSOpenLevelByChapterId(_chapter.id);

    public void AbortDownload() => _download.Abort();

    /// <summary>Goes in, or tells what the yard waits for.</summary>
    public void OnClickEnter()
    {
        // Ownership is asked first, so a tap on a locked yard explains the lock and does not start
        // a download.
        if (!IsOwned)
            TellWhatItWaitsFor();
        else if (!IsHaveRes)
            _download.Start();
        else
            Enter();
    }

    void RestaurantDownloadingListener.Prepare2Download()
    {
        RefreshState();
        Follow(0);
    }

    void DownloadingListener.OnDownloading(float progress) => Follow(progress);

    /// <summary>
    /// Redraws the board and stops there: unlike a room of the home, the yard is not chosen or
    /// pointed at, and the player taps again to go in.
    /// </summary>
    void DownloadingListener.OnDownloadFinished()
    {
        RefreshState();
        QuilloBI.SendGameEvent(GameEventType.GAME_EVENT_DOWNLOAD_ROOM, $"{_room}");
    }

    void DownloadingListener.OnDownloadResFailed() => Fail();

    private void RefreshState()
    {
        // Without ownership the lock shows. With it, either the progress and the way in appear, or
        // the download button; that button gives way to the slider and the stop button while the
        // download runs.
        var isHere = IsHaveRes;
        var level = Rooms.GetRoomLevel(_room);
        // A room without a level counts as 0 of 0, which the bar below shows as empty instead of
        // dividing by zero.
        var (done, all) = (level?.GetAllFinishedNodeItems().Count ?? 0, level?.GetAllNodeItems().Count ?? 0);
        GetItem("Locked")!.SetActive(!IsOwned);
        GetItem("Progress")!.SetActive(IsOwned && isHere);
        GetItem(Buttons + "EnterBtn")!.SetActive(IsOwned && isHere);
        GetItem(Buttons + "DownloadBtn")!.SetActive(IsOwned && !isHere && !_download.IsRunning);
        GetItem(Buttons + "DownloadingSlider")!.SetActive(_download.IsRunning);
        GetItem(Buttons + "StopBtn")!.SetActive(_download.IsRunning);
        GetItem(Buttons + "DoubleRewardLabel")!.SetActive(Street.GetOpenedFSChapter() == _chapter.id);
        GetItem<Label>("Progress/Text")!.Text = $"{done}/{all}";
        GetItem<ProgressBar>("Progress/Bar")!.Value = all == 0 ? 0 : (float)done / all;
        // Set even while the lock is hidden. If the level is reached, the text names the chapter
        // to wait for, otherwise the level.
        GetItem<Label>("Locked/Text")!.Text = IsLevelWon ? WaitingText : Texts.Get("&key.UI_Food_Street_Notice_Lock_Btn", OpeningLevel);
        GetItem<Label>(Buttons + "DownloadBtn/Text")!.Text =
            Texts.Get("&key.UI_download_mb", CommonUtils.MegabytesText(_download.Size));
    }

    /// <summary>
    /// The yards come one after another: each when the one before it is finished, or its time is over. The chapter of that one, or 0.
    /// </summary>
    private int ChapterBefore => Rooms.GetAllFsInfoDatas()
        .TakeWhile(info => info.id != _chapter.id)
        .LastOrDefault(static info => Street.GetFSOpenCountByCookingId(info.Cooking_Id) <= 0)?.id ?? Street.GetOpenedFSChapter();

    private string WaitingText => WaitFor("&key.UI_street_after", "&key.UI_street_coming");

    /// <summary>
    /// Names the chapter that ChapterBefore finds. Of chapters 1, 2 and 3, seen from 3, that is 2
    /// if its open count is 0 or less, else 1 on the same condition, else the one now open. Without
    /// data for it, the second text comes back as a bare key.
    /// </summary>
    private string WaitFor(string after, string coming) => Rooms.GetChapterData(ChapterBefore) is { } before
        ? Texts.Get(after, Texts.Get(before.Name))
        : coming;

    private string OpeningLevel => LevelRoad.NameOf(Street.GetFSOpenLevelByChapterId(_chapter.id));

    /// <summary>
    /// There are three cases: the chapter to wait for is the one now open, it is another one, or
    /// the player's level is too low. In the last, the text depends on whether the street has been
    /// open before.
    /// </summary>
    private void TellWhatItWaitsFor() => CommonUtils.OpenCommonConfirmWindow(new NoticeUIData
    {
        DescString = IsLevelWon
            ? ChapterBefore == Street.GetOpenedFSChapter() ? "&key.UI_Food_Street_Notice_Room_2_Open_Text" : WaitFor("&key.UI_street_after_text", "&key.UI_street_coming_text")
            : Texts.Get(Street.HasBeenOpen ? "&key.UI_Food_Street_Notice_Lock_Btn" : "&key.UI_tip_unlock_lv_text_FS", OpeningLevel),
    });

    private void Enter()
    {
        // The map hides its controls before the room is entered; the chapter and room are set as
        // current last, in the same order as in the map's EnterCurrentRoom.
        _left();
        Rooms.EnterRoomLevel(_room);
        Rooms.SetCurrentChapterAndRoom(_chapter.id, _room);
    }

    private void Follow(float progress)
    {
        GetItem<ProgressBar>(Buttons + "DownloadingSlider")!.Value = progress;
        GetItem<Label>(Buttons + "DownloadingSlider/Percent")!.Text = CommonUtils.PercentText(progress);
    }

    private void Fail()
    {
        RefreshState();
        LevelResVisiter.TipDownLoadError();
    }
}
