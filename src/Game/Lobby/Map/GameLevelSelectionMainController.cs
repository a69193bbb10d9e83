/*
 * Runs the map window: it shows the home street, the harbour or the Food Street, and takes the
 * player into the chosen room. Opening the window builds the Food Street, opens rooms that are
 * due, creates the chapter views and chooses the current room, in that order, because each step
 * reads what the earlier ones set up. Room views write CurrentRoomView and ask for the enter
 * button, which appears when that room is in sight. Scrolling and the arrows share the current
 * page, and a routine tells stories and gives tips once the window is open.
 */
using System.Numerics;
using Quillo.Engine.Objects;
using Quillo.Engine.Routines;
using Quillo.Engine.Text;
using Quillo.Engine.UI;
using Quillo.Game.Data.Rows.Home;
using Quillo.Game.Home;
using Quillo.Game.Home.Downloads;
using Quillo.Game.Home.Guides;
using Quillo.Game.Home.Rooms;
using Quillo.Game.Home.Stories;
using Quillo.Game.Popups.Settings;
using Quillo.Game.Sdk.Assets.Downloads;
using Quillo.Game.Systems;
using Quillo.Game.UI.Common;
using Quillo.Game.UI.Windows;
using Quillo.Game.Wallets;
using Quillo.Game.World;

namespace Quillo.Game.Lobby.Map;

/// <summary>
/// The street with the houses of the home, its neighbours and the station. The player chooses a room on the board of its house, and goes there. The same
/// window shows the Food Street, and in the second town its harbour.
/// </summary>
public sealed class GameLevelSelectionMainController : UIWindowController
{
    private const string Houses = "Street/Content/";
    private const string Harbour = "Harbour";
    private const string HarbourHouses = Harbour + "/Content/";
    private const string Switch = "UI_Interactive/SwitchBar";
    private const string Title = "UI_Interactive/Top/TitleBoard/MapName";
    /// <summary>
    /// The height of a street in its own units; FillWindow scales it to the window.
    /// </summary>
    private const float StreetHeight = 750;
    private const int FirstWorld = 1;
    private const float ScrollSeconds = 0.5f;
    private const float BeforeGuide = 0.2f;

    /// <summary>
    /// The main room that was current when the window opened. Close goes back to it, even if the
    /// player has chosen another one on the map.
    /// </summary>
    private int _oldRoom;
    /// <summary>
    /// The room before _oldRoom in the order of the chapters, or 0 if there is none. Close falls
    /// back on it.
    /// </summary>
    private int _preRoom;
    private int _page;
    /// <summary>
    /// When the scroll started by GoToPage ends. Until then FollowStreet leaves the page alone.
    /// </summary>
    private double _turnEnd;
    private IReadOnlyList<TableChapter> _chapters = [];
    /// <summary>
    /// The stops of the home street from start to end: its houses, then the station. Houses in the
    /// harbour are not among them.
    /// </summary>
    private IReadOnlyList<(SceneObject Place, string Name)> _pages = [];
    /// <summary>
    /// Set when the window opens, before the switch can show the Food Street; the arrows ask it
    /// while that street is shown.
    /// </summary>
    private FoodStreetMap _foodStreet = null!;

    public IReadOnlyList<ChapterView> ChapterViews { get; private set; } = [];

    /// <summary>The chosen room.</summary>
    public ChapterRoomView? CurrentRoomView { get; set; }

    private static bool IsInFirstTown => Manager<ClientMgr>.Instance.CurrWorldId == FirstWorld;

    private static LevelManager Levels => GlobalSystem<LevelManager>.Instance;

    private bool IsFoodStreetShown => GetItem("FoodStreet")!.ActiveSelf;

    private bool AreHousesShown => GetItem("Street")!.ActiveSelf;

    /// <summary>A room may be in the other town, or its house at another place of the street.</summary>
    private bool IsRoomInSight => CurrentRoomView is { IsInSight: true } && (!AreHousesShown || IsOnScreen(HouseOf(CurrentRoomView)));

    private SceneObject UIRootNode => GetItem("UI_Interactive")!;

    public override bool OnBack()
    {
        GoBack();
        return true;
    }

    /// <summary>
    /// A request to show the button is granted when the chosen room is in sight. With false, the
    /// room is not looked at, so this can be called before there are chapter views.
    /// </summary>
    public void SetShowEnter(bool show) => GetItem("UI_Interactive/EnterBtn")!.SetActive(show && IsRoomInSight);

    public void EnterCurrentRoom()
    {
        // Does nothing without a chosen room, or when its house is in a street that is hidden now.
        if (CurrentRoomView is not { IsInSight: true, RoomLevel: var room })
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
        BindEvent("BackButton", _ => GoBack());
        BindEvent("SetButton", static _ => SetController.Open());
        BindEvent("UI_Interactive/Next", _ => Turn(1));
        BindEvent("UI_Interactive/Previous", _ => Turn(-1));
        // Turning the toggle on leads to ShowFoodStreet through the binding below, so the gate and
        // the tab take the same path.
        BindEvent(Houses + "Gate", _ => GetItem<Toggle>(Switch + "/Restaurant")!.IsOn = true);
        BindValueChange(Switch + "/Restaurant", ShowFoodStreet);
        GetItem<ScrollView>("Street")!.Scrolled += FollowStreet;
    }

    /// <summary>
    /// Paired with OnDisabled, so that the window follows the screen's size while it is enabled and
    /// no longer.
    /// </summary>
    protected override void OnEnabled() => Stage.Screen.Resized += FillWindow;

    protected override void OnDisabled() => Stage.Screen.Resized -= FillWindow;

    protected override void OnOpenWindow()
    {
        HomeMusic.Play();
        _foodStreet = new FoodStreetMap(GetItem("FoodStreet")!, GetItem("UI_Interactive/StreetMoney")!, ShowArrows, HideUi);
        var harbour = new HarbourMap(GetItem(Harbour)!, HideUi);
        // Needs the Food Street made above. It also decides which street is active, and the checks
        // for what is in sight depend on that.
        ShowStreets(isFoodStreet: false);
        FillWindow();
        _chapters = [.. Levels.GetAllChapterDatas().Where(static chapter => chapter.Chapter_Type == (int)RoomType.Main && HasRooms(chapter))];
        SetShowEnter(false);
        GetItem<RollingNumber>("UI_Interactive/Stars")!.JumpTo(Manager<StarModel>.Instance.StarNumber);
        // Comes before the views are built, so that a room opened here is drawn as open and can be
        // chosen.
        RefreshUnlockState();
        RefreshChapters();
        // The harbour gets the house of the chosen room in the second town, and null in the first
        // town or without a room in sight.
        harbour.GoTo(IsInFirstTown || !IsRoomInSight ? null : HouseOf(CurrentRoomView));
        harbour.PutPin(ChapterViews.Any(view => view.HasPin && view.House.Parent == GetItem(HarbourHouses.TrimEnd('/'))));
        // Comes last, as it may turn to the Food Street at once, and coming back from there needs
        // the pages.
        ShowSwitch();
    }

    protected override void OnCloseWindow(bool destroy)
    {
        // A room's download reports to its view, so each is aborted with the window, before the
        // download manager drops what is left.
        foreach (var room in ChapterViews.SelectMany(static chapter => chapter.RoomViews))
            room.AbortDownload();
        _foodStreet.AbortDownloads();
        Manager<DownloadManager>.Instance.AbortAllDownloadTask();
    }

    /// <summary>A house without a room that can be entered belongs to neighbours.</summary>
    private static bool HasRooms(TableChapter chapter) => Levels.GetAllRoomLevels(chapter.id).Any(static room => !room.IsToBeContinuedRoomLevel);

    private void HideUi() => UIRootNode.SetActive(false);

    /// <summary>Whoever has heard of the Food Street can look at it from here.</summary>
    private void ShowSwitch()
    {
        var street = Manager<FSModel>.Instance;
        var isKnown = FoodStreetMap.IsKnown();
        GetItem(Switch)!.SetActive(isKnown);
        GetItem("UI_Interactive/Top")!.SetActive(!isKnown && IsInFirstTown);
        GetItem<Label>(Switch + "/Home/Text")!.Text = IsInFirstTown ? "&key.UI_map_houses" : "&key.UI_map_harbour";
        Manager<SecondClock>.Instance.Follow(Object, () =>
        {
            GetItem(Switch + "/Time")!.SetActive(street.IsFSOpenNow);
            GetItem<Label>(Switch + "/Time/Text")!.Text = street.GetTotalLastTimeString();
        });
        // Coming from a restaurant, or with a new one to see, the window starts in the Food
        // Street. FoodStreetMap.Show clears JumpToNewFS when it first shows the street.
        if (street.IsInFSHome || street.JumpToNewFS)
            GetItem<Toggle>(Switch + "/Restaurant")!.IsOn = true;
    }

    private void ShowFoodStreet(bool show)
    {
        // The street must be active before FoodStreetMap scrolls to a chapter and measures which
        // one is nearest.
        ShowStreets(show);
        GetItem<Label>(Title)!.Text = show ? "&key.UI_street_title" : _pages[_page].Name;
        _foodStreet.Show(show);
        FillWindow();
    }

    private void ShowStreets(bool isFoodStreet)
    {
        GetItem("FoodStreet")!.SetActive(isFoodStreet);
        GetItem("Street")!.SetActive(!isFoodStreet && IsInFirstTown);
        GetItem(Harbour)!.SetActive(!isFoodStreet && !IsInFirstTown);
        GetItem("UI_Interactive/StreetMoney")!.SetActive(isFoodStreet);
        GetItem("UI_Interactive/Stars")!.SetActive(!isFoodStreet);
        // Both this and the enter button ask which street is active, so they follow the switching
        // above.
        ShowArrows();
        SetShowEnter(CurrentRoomView is not null);
        GetItem("UI_Interactive/HomeTown")!.SetActive(!isFoodStreet && !IsInFirstTown);
    }

    /// <summary>A street is as high as the window, whatever its shape; a short one grows until it is as wide, too.</summary>
    private void FillWindow()
    {
        // Brings the sizes up to date before they are read below.
        Stage.Layout.Run();
        var window = Object.Transform.Size;
        foreach (var name in new[] { "Street", Harbour, "FoodStreet" })
        {
            var street = GetItem(name)!.Transform;
            // In a window of 1600 by 900 with content 2000 wide, the scale is the larger of 1.2
            // and 0.8. With content 1000 wide it becomes 1.6, and the street is then higher than
            // the window.
            var scale = MathF.Max(window.Y / StreetHeight, window.X / street.Object.Find("Content")!.Transform.Size.X);
            // The width is divided by the scale that the next line applies, so the street ends up
            // exactly as wide as the window.
            street.Size = new Vector2(window.X / scale, StreetHeight);
            street.Scale = new Vector2(scale);
        }
    }

    /// <summary>Behind each finished room, the next door is open.</summary>
    private void RefreshUnlockState()
    {
        foreach (var chapter in _chapters)
        {
            foreach (var room in Levels.GetAllRoomLevels(chapter.id).Where(static room => room.IsFinished))
            {
                // A last room has no next level and fails the pattern, as do rooms that are open
                // already or still to be continued.
                if (Levels.GetRoomLevel(Levels.GetNextRoomId(chapter.id, room.GetID())) is { IsOpen: false, IsToBeContinuedRoomLevel: false } next)
                    next.Open();
            }
        }
    }

    private void RefreshChapters()
    {
        _oldRoom = Levels.GetCurrentRoomId(RoomType.Main);
        // Of rooms 1, 2 and 3, room 3 gives 2, and room 1 gives 0 because nothing stands before
        // it.
        _preRoom = _chapters.SelectMany(static chapter => chapter.Rooms).TakeWhile(room => room != _oldRoom).LastOrDefault();
        // The houses are matched by position: the first chapter in the list gets Map1, the second
        // Map2. The property must be set before a room is chosen below, since SetShowEnter
        // searches it for the room's house.
        ChapterViews = [.. _chapters.Select((chapter, i) => new ChapterView(FindHouse(i + 1), chapter, this))];
        var street = GetItem(Houses.TrimEnd('/'));
        _pages = [.. ChapterViews.Where(view => view.House.Parent == street).Select(static view => (view.House, view.TableChapter.Name)), (GetItem(Houses + "Station")!, "&key.UI_map_station")];
        var rooms = ChapterViews.SelectMany(static chapter => chapter.RoomViews).ToList();
        // Chooses the current room without sound or download. If its files are missing or it is
        // locked, no room is chosen and the enter button stays hidden.
        rooms.Find(room => room.RoomLevel.GetID() == _oldRoom)?.OnClick(autoClick: true);

        // From the station, a train goes to a house in the other town.
        GoToPage(Math.Clamp(_chapters.ToList().FindIndex(chapter => chapter.Rooms.Contains(_oldRoom)), 0, _pages.Count - 1), 0);
        StartRoutine(StartFinishGuide([.. rooms.Where(static room => room.RoomLevel.IsFinished)]));
    }

    /// <summary>
    /// Looks in the home street first, then in the harbour, which must have the house if the street
    /// does not.
    /// </summary>
    private SceneObject FindHouse(int number) => Object.Find($"{Houses}Map{number}") ?? GetItem($"{HarbourHouses}Map{number}")!;

    /// <summary>
    /// Throws if no house has the room, so it is to be asked about a room that belongs to one of
    /// the chapter views.
    /// </summary>
    private SceneObject HouseOf(ChapterRoomView? room) => ChapterViews.First(view => view.RoomViews.Contains(room)).House;

    private bool IsOnScreen(SceneObject house)
    {
        var window = Object.Transform;
        // Measured from the window's left edge: in a window 1600 wide, a house with its middle at
        // 1700 is off the screen, even if part of it can be seen.
        var middle = window.ToLocal(house.Transform.Middle).X - window.Corner.X;
        return middle > 0 && middle < window.Size.X;
    }

    private void Turn(int by)
    {
        if (IsFoodStreetShown)
            _foodStreet.Turn(by, ScrollSeconds);
        else
            GoToPage(Math.Clamp(_page + by, 0, _pages.Count - 1), ScrollSeconds);
    }

    private void GoToPage(int page, float seconds)
    {
        // Set before the scroll begins, because scrolling calls FollowStreet, which compares the
        // time with it.
        _turnEnd = Stage.Time.Now + seconds;
        GetItem<ScrollView>("Street")!.ScrollTo(_pages[page].Place, seconds);
        ShowPage(page);
    }

    private void ShowPage(int page)
    {
        _page = page;
        GetItem<Label>(Title)!.Text = _pages[page].Name;
        ShowArrows();
    }

    /// <summary>Whoever drags the street reads above it where they are. An arrow tells it at once, before the street is there.</summary>
    private void FollowStreet()
    {
        // Dragging can carry the chosen room's house off the screen or back, and the enter button
        // goes with it.
        SetShowEnter(CurrentRoomView is not null);

        // At an end, what stands there counts: in a very wide window, the other end may be nearer to the middle.
        var window = Object.Transform;
        // The point of comparison moves across the window with the scroll: at the start it is the
        // left edge, halfway the middle, at the end the right edge.
        var seen = window.ToWorld(window.Corner + (window.Size * GetItem<ScrollView>("Street")!.NormalizedPosition)).X;
        var page = Enumerable.Range(0, _pages.Count).MinBy(page => MathF.Abs(_pages[page].Place.Transform.Middle.X - seen));
        // During a turn the old page is still the nearest at first. Without the check of the time,
        // the title would jump back to it, and the next tap on an arrow would count from there.
        if (page != _page && Stage.Time.Now > _turnEnd)
            ShowPage(page);
    }

    private void ShowArrows()
    {
        // In the harbour neither street is shown, so both arrows stay hidden.
        GetItem("UI_Interactive/Previous")!.SetActive(IsFoodStreetShown ? _foodStreet.HasPrevious : AreHousesShown && _page > 0);
        GetItem("UI_Interactive/Next")!.SetActive(IsFoodStreetShown ? _foodStreet.HasNext : AreHousesShown && _page < _pages.Count - 1);
    }

    /// <summary>A finished room may have a story to tell on the street; then the player is shown where to go on.</summary>
    private IEnumerator<Wait?> StartFinishGuide(IReadOnlyList<ChapterRoomView> finished)
    {
        yield return Wait.EndOfFrame;
        yield return Wait.EndOfFrame;
        // Without a finished room there is neither a story nor a tip.
        if (finished.Count == 0)
            yield break;
        var stories = GlobalSystem<StorySubSystem>.Instance;
        var teller = finished.FirstOrDefault(room => stories.IfCanStartTamselStory(TamselStoryType.CompleteEnterMap, $"{room.RoomLevel.GetID()}"));
        if (teller is null)
        {
            StartRoutine(StartDownLoadOrEnterGuide());
            yield break;
        }

        // The controls stay hidden during the story. The callback brings them back before the
        // guide starts, as the guide waits until they are visible.
        UIRootNode.SetActive(false);
        stories.StartTamselStory(TamselStoryType.CompleteEnterMap, $"{teller.RoomLevel.GetID()}", () =>
        {
            UIRootNode.SetActive(true);
            StartRoutine(StartDownLoadOrEnterGuide());
        });
    }

    /// <summary>Points at the way on as soon as the player sees it, and no longer when they are leaving.</summary>
    private IEnumerator<Wait?> StartDownLoadOrEnterGuide()
    {
        yield return Wait.Seconds(BeforeGuide);
        // Leaving the map hides the controls, so this condition stays false and no tip appears on
        // the way out.
        yield return Wait.Until(() => !IsFoodStreetShown && UIRootNode.ActiveSelf && !Stage.Pointer.Locks.AreHeld && !Manager<UIManager>.Instance.IsCovered(this));
        var rooms = ChapterViews.SelectMany(static chapter => chapter.RoomViews);
        // A new room out of sight is in the other town, so the tip points at the way there: the
        // station, or the button to the home town. Otherwise the rooms in sight are tried in turn,
        // and the search stops at the first that shows its tip.
        if (rooms.Any(static room => room is { IsNew: true, IsInSight: false }))
            GlobalSystem<GuideSubSystem>.Instance.TryShowGuideWithTip(GetItem(IsInFirstTown ? Houses + "Station" : "UI_Interactive/HomeTown")!, "&key.UI_Special_Tips_New_Room_Unlocked", new(60, 120), isSmallTip: true, showArrow: true);
        else
            _ = rooms.Any(static room => room.IsInSight && room.StartDownLoadOrEnterGuide());
    }

    /// <summary>Whoever went through the gate, and sees no tabs yet, comes back through it.</summary>
    private void GoBack()
    {
        if (IsFoodStreetShown && !GetItem(Switch)!.ActiveSelf)
            GetItem<Toggle>(Switch + "/Home")!.IsOn = true;
        else
            Close();
    }

    /// <summary>Back to where the player came from.</summary>
    private void Close()
    {
        HideUi();
        // A player who came from a restaurant goes back to that one, whatever room is chosen on
        // the map.
        if (Manager<FSModel>.Instance.IsInFSHome)
        {
            Levels.EnterRoomLevel(Levels.FsCurrentInRoomId);
            return;
        }

        // If the old room's files are missing, the player goes to the room before it; with no such
        // room, _preRoom is 0 and the old one is entered all the same.
        Levels.EnterRoomLevel(LevelResVisiter.IsRoomResReady(_oldRoom) || _preRoom == 0 ? _oldRoom : _preRoom);
    }
}
