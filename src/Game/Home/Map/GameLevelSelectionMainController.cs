/*
 * Runs the map window, from opening to the way back into a room. Opening fits the street to the
 * window, opens rooms that follow finished ones, builds the chapter views, selects the current
 * room and scrolls to its house. After that a routine plays a story if one is due, then the guide.
 * The room views write CurrentRoomView, which EnterCurrentRoom reads; leaving by Close ignores
 * that choice and uses the rooms noted at opening.
 */
using Quillo.Engine.Objects;
using Quillo.Engine.Routines;
using Quillo.Engine.Text;
using Quillo.Engine.UI;
using Quillo.Game.App.Root;
using Quillo.Game.Data;
using Quillo.Game.Popups;
using Quillo.Game.UI.Windows;
using Quillo.Game.World.Wallets;
using System.Numerics;

namespace Quillo.Game.Home.Map;

/// <summary>The street with all houses of the home. The player chooses a room on the board of its house, and goes there.</summary>
public sealed class GameLevelSelectionMainController : UIWindowController
{
    private const string Houses = "Street/Content/";
    private const float StreetHeight = 750;
    private const float ScrollSeconds = 0.5f;
    private const float BeforeGuide = 0.2f;

    /// <summary>
    /// The current main room when the map opened. Choosing another room on the map doesn't change
    /// it.
    /// </summary>
    private int _oldRoom;
    /// <summary>
    /// The room before _oldRoom in chapter order, or 0 if there is none; Close falls back on it.
    /// </summary>
    private int _preRoom;
    private int _page;
    private IReadOnlyList<TableChapter> _chapters = [];

    public IReadOnlyList<ChapterView> ChapterViews { get; private set; } = [];

    /// <summary>The chosen room.</summary>
    public ChapterRoomView? CurrentRoomView { get; set; }

    private static LevelManager Levels => GlobalSystem<LevelManager>.Instance;

    private SceneObject UIRootNode => GetItem("UI_Interactive")!;

    public override bool OnBack()
    {
        Close();
        return true;
    }

    public void SetShowEnter(bool show) => GetItem("UI_Interactive/EnterBtn")!.SetActive(show);

    public void EnterCurrentRoom()
    {
        // Without a chosen room there is nowhere to go, and the map stays as it is.
        if (CurrentRoomView is not { RoomLevel: var room })
            return;
        UIRootNode.SetActive(false);
        var id = room.GetID();
        Levels.EnterRoomLevel(id);
        Levels.SetCurrentChapterAndRoom(Levels.GetChapterIdByRoomId(id), id);
    }

    protected override void PrivateAwake()
    {
        IsPlayDefaultOpenAudio = false;
        IsPlayDefaultCloseAudio = false;
        BindEvent("UI_Interactive/EnterBtn", _ => EnterCurrentRoom());
        BindEvent("BackButton", _ => Close());
        BindEvent("SetButton", static _ => SetController.Open());
        BindEvent("UI_Interactive/Next", _ => Turn(1));
        BindEvent("UI_Interactive/Previous", _ => Turn(-1));
    }

    /// <summary>
    /// Listens only while enabled; the handler is taken off again in OnDisabled, so that it isn't
    /// added twice.
    /// </summary>
    protected override void OnEnabled() => Stage.Screen.Resized += FillWindow;

    protected override void OnDisabled() => Stage.Screen.Resized -= FillWindow;

    protected override void OnOpenWindow(object[] arguments)
    {
        FillWindow();
        _chapters = [.. Levels.GetAllChapterDatas().Where(static chapter => chapter.Chapter_Type == (int)RoomType.Main)];
        SetShowEnter(false);
        GetItem<RollingNumber>("UI_Interactive/Stars")!.JumpTo(Manager<StarModel>.Instance.StarNumber);
        // Must come before RefreshChapters, since the room views read IsOpen as they are built and
        // would show a newly opened room as locked.
        RefreshUnlockState();
        RefreshChapters();
    }

    /// <summary>The street is as high as the window, whatever its shape.</summary>
    private void FillWindow()
    {
        // The layout runs first so that the window's size read below is up to date.
        Stage.Layout.Run();
        var window = Object.Transform.Size;
        // The street keeps its height of 750 units and is scaled to fit: a window of 1600 by 900
        // gives a scale of 1.2 and a street about 1333 units wide.
        var scale = window.Y / StreetHeight;
        var street = GetItem("Street")!.Transform;
        street.Size = new Vector2(window.X / scale, StreetHeight);
        street.Scale = new Vector2(scale);
    }

    /// <summary>Behind each finished room, the next door is open.</summary>
    private void RefreshUnlockState()
    {
        foreach (var chapter in _chapters)
        {
            foreach (var room in Levels.GetAllRoomLevels(chapter.id).Where(static room => room.IsFinished))
            {
                // Rooms that are already open, and those that only announce a continuation, are
                // left alone. A missing next room fails the pattern as well.
                if (Levels.GetRoomLevel(Levels.GetNextRoomId(chapter.id, room.GetID())) is { IsOpen: false, IsToBeContinuedRoomLevel: false } next)
                    next.Open();
            }
        }
    }

    private void RefreshChapters()
    {
        _oldRoom = Levels.GetCurrentRoomId(RoomType.Main);
        // With rooms 1, 2, 3 and current room 3 this gives 2; with current room 1 nothing is taken
        // and it gives 0.
        _preRoom = _chapters.SelectMany(static chapter => chapter.Rooms).TakeWhile(room => room != _oldRoom).LastOrDefault();
        // Chapters without rooms are dropped before numbering, so the first chapter that has rooms
        // gets Map1, the next Map2.
        ChapterViews = [.. _chapters.Where(static chapter => chapter.Rooms.Count > 0)
            .Select((chapter, i) => new ChapterView(GetItem($"{Houses}Map{i + 1}")!, chapter, this))];
        var rooms = ChapterViews.SelectMany(static chapter => chapter.RoomViews).ToList();
        // The automatic tap selects the room without a sound. Nothing is selected if the room is
        // locked or not on the map.
        rooms.Find(room => room.RoomLevel.GetID() == _oldRoom)?.OnClick(autoClick: true);
        // A room found in no chapter gives -1, which becomes page 0. The 0 seconds make the street
        // start there without a scroll.
        GoToPage(Math.Max(0, _chapters.ToList().FindIndex(chapter => chapter.Rooms.Contains(_oldRoom))), 0);
        StartRoutine(StartFinishGuide([.. rooms.Where(static room => room.RoomLevel.IsFinished)]));
    }

    private void Turn(int by) => GoToPage(Math.Clamp(_page + by, 0, ChapterViews.Count - 1), ScrollSeconds);

    private void GoToPage(int page, float seconds)
    {
        _page = page;
        GetItem<ScrollView>("Street")!.ScrollTo(ChapterViews[page].House, seconds);
        GetItem<Label>("UI_Interactive/Top/TitleBoard/MapName")!.Text = ChapterViews[page].TableChapter.Name;
        GetItem("UI_Interactive/Previous")!.SetActive(page > 0);
        GetItem("UI_Interactive/Next")!.SetActive(page < ChapterViews.Count - 1);
    }

    /// <summary>A finished room may have a story to tell on the street; then the player is shown where to go on.</summary>
    private IEnumerator<Wait?> StartFinishGuide(IReadOnlyList<ChapterRoomView> finished)
    {
        yield return Wait.EndOfFrame;
        yield return Wait.EndOfFrame;
        if (finished.Count == 0)
            yield break;
        var stories = GlobalSystem<StorySubSystem>.Instance;
        // The first finished room in street order with a story to start wins; other stories wait
        // for a later visit.
        var teller = finished.FirstOrDefault(room => stories.IfCanStartTamselStory(TamselStoryType.CompleteEnterMap, $"{room.RoomLevel.GetID()}"));
        if (teller is null)
        {
            StartRoutine(StartDownLoadOrEnterGuide());
            yield break;
        }

        // The controls stay hidden during the story. Its callback brings them back and only then
        // starts the guide, so the two don't overlap.
        UIRootNode.SetActive(false);
        stories.StartTamselStory(TamselStoryType.CompleteEnterMap, $"{teller.RoomLevel.GetID()}", () =>
        {
            UIRootNode.SetActive(true);
            StartRoutine(StartDownLoadOrEnterGuide());
        });
    }

    private IEnumerator<Wait?> StartDownLoadOrEnterGuide()
    {
        yield return Wait.Seconds(BeforeGuide);
        // Any is used for its side effect: it asks room after room and stops at the first that
        // shows a guide, so at most one appears.
        _ = ChapterViews.SelectMany(static chapter => chapter.RoomViews).Any(static room => room.StartDownLoadOrEnterGuide());
    }

    /// <summary>Back to where the player came from.</summary>
    private void Close()
    {
        UIRootNode.SetActive(false);
        // Returns to the old room if its files are ready, or if no earlier room exists; otherwise
        // to the room before it.
        Levels.EnterRoomLevel(LevelResVisiter.IsRoomResReady(_oldRoom) || _preRoom == 0 ? _oldRoom : _preRoom);
    }
}
