using Quillo.Engine.Drawing;
using Quillo.Engine.Objects;
using Quillo.Engine.UI;
using Quillo.Game.Data.Rows.Home;
using Quillo.Game.Home;
using Quillo.Game.Home.Rooms;
using Quillo.Game.Systems;
using Quillo.Game.UI.Common;
using Quillo.Game.Utilities;
using Quillo.Game.Wallets;
using Quillo.Game.World;
using Quillo.Game.World.FoodStreet;

namespace Quillo.Game.Lobby.Map;

/// <summary>The Food Street on the map: a stall for each chapter, among those of neighbours.</summary>
internal sealed class FoodStreetMap : UISceneObjectWrapper
{
    private const string Stalls = "Content/";

    /// <summary>The first level that makes the street worth seeing is this many cells before the one that opens it.</summary>
    private const int CellsOfAnticipation = 3;

    private readonly SceneObject _street;
    private readonly SceneObject _purse;
    private readonly Action _turned;
    private readonly IReadOnlyList<TableChapter> _chapters;
    private readonly IReadOnlyList<FSChapterView> _views;
    private bool _isShown;
    private int _page = -1;

    /// <param name="street">Its object.</param>
    /// <param name="purse">Shows the money of the chapter in sight.</param>
    /// <param name="turned">Another chapter is in sight.</param>
    /// <param name="left">The player leaves the map.</param>
    public FoodStreetMap(SceneObject street, SceneObject purse, Action turned, Action left)
        : base(street)
    {
        (_street, _purse, _turned) = (street, purse, turned);
        _chapters = [.. Rooms.GetAllChapterDatas().Where(static chapter => chapter is { Chapter_Type: (int)RoomType.FoodStreet, Rooms.Count: > 0 } && Rooms.GetFsInfoData(chapter.id) is not null)];
        _views = [.. _chapters.Select((chapter, i) => new FSChapterView(GetItem($"{Stalls}MapProperty{i + 1}")!, chapter, left))];
        for (var i = 0; i < _views.Count; i++)
            ShowFront(i + 1, _views[i]);
        GetItem<ScrollView>()!.Scrolled += FollowScroll;
    }

    public bool HasPrevious => _page > 0;

    public bool HasNext => _page < _views.Count - 1;

    private static LevelManager Rooms => GlobalSystem<LevelManager>.Instance;

    /// <summary>The player has been there, or hears of it soon.</summary>
    public static bool IsKnown()
    {
        var street = Manager<FSModel>.Instance;
        var opens = street.GetMinLockLevel();
        return DataUtils.IsIdValid(opens)
            ? Manager<ClientMgr>.Instance.MainMaxLevel >= opens - (10 * CellsOfAnticipation)
            : street.HasBeenOpen;
    }

    /// <summary>The first time, the map goes to the player's chapter, or to the next one when that has just been opened.</summary>
    public void Show(bool show)
    {
        _street.SetActive(show);
        if (!show || _isShown)
            return;
        _isShown = true;
        var street = Manager<FSModel>.Instance;
        var chapter = Rooms.GetCurrentChapterId(RoomType.FoodStreet);
        if (street.JumpToNewFS)
            chapter = street.FindNextToFurnish(chapter)?.id ?? chapter;
        street.JumpToNewFS = false;
        GoTo(Math.Max(0, _chapters.ToList().FindIndex(known => known.id == chapter)), 0);
        FollowScroll();
    }

    public void AbortDownloads()
    {
        foreach (var view in _views)
            view.AbortDownload();
    }

    /// <summary>Goes on to the next chapter, or back.</summary>
    public void Turn(int by, float seconds) => GoTo(Math.Clamp(_page + by, 0, _views.Count - 1), seconds);

    /// <summary>Nobody cooks in a restaurant that is still on its way.</summary>
    private void ShowFront(int number, FSChapterView view)
    {
        var front = $"{Stalls}Truck{number}";
        _street.Listen(front, view.OnClickEnter);
        StreetPictures.ShowFront(GetItem<Image>(front)!, view.Info, isClosed: !view.IsOwned);
        TryGetItem($"{Stalls}Steam{number}")?.SetActive(view.IsOwned);
    }

    private void GoTo(int page, float seconds)
    {
        if (TryGetItem($"{Stalls}MapProperty{page + 1}") is { } stall)
            GetItem<ScrollView>()!.ScrollTo(stall, seconds);
    }

    /// <summary>The purse shows the money of the chapter that is nearest.</summary>
    private void FollowScroll()
    {
        var middle = _street.Transform.Middle.X;
        var page = Enumerable.Range(0, _views.Count).MinBy(i => MathF.Abs(_views[i].Place.X - middle));
        if (page == _page)
            return;
        _page = page;
        var (wallets, money) = (GlobalSystem<UserData>.Instance, _views[page].MoneyId);
        _purse.Find("Icon")!.Get<Image>()!.Sprite = wallets.GetResourceIcon(money);
        _purse.Get<RollingNumber>()!.JumpTo(wallets.GetRes(money));
        _turned();
    }
}
