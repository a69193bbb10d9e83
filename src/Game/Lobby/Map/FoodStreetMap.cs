using Quillo.Engine.Objects;
using Quillo.Engine.UI;
using Quillo.Game.Data;
using Quillo.Game.Home;
using Quillo.Game.Systems;
using Quillo.Game.Utilities;
using Quillo.Game.World;

namespace Quillo.Game.Lobby.Map;

/// <summary>The Food Street on the map: a stall for each chapter, among those of neighbours.</summary>
internal sealed class FoodStreetMap : UISceneObjectWrapper
{
    private const string Stalls = "Content/";

    private readonly SceneObject _street;
    private readonly IReadOnlyList<TableChapter> _chapters;
    private readonly IReadOnlyList<FSChapterView> _views;
    private bool _isShown;

    /// <param name="street">Its object.</param>
    /// <param name="left">The player leaves the map.</param>
    public FoodStreetMap(SceneObject street, Action left)
        : base(street)
    {
        _street = street;
        _chapters = [.. Rooms.GetAllChapterDatas().Where(static chapter => chapter is { Chapter_Type: (int)RoomType.FoodStreet, Rooms.Count: > 0 } && Rooms.GetFsInfoData(chapter.id) is not null)];
        _views = [.. _chapters.Select((chapter, i) => new FSChapterView(GetItem($"{Stalls}MapProperty{i + 1}")!, chapter, left))];
        for (var i = 0; i < _views.Count; i++)
            BindButton($"{Stalls}Truck{i + 1}", _views[i].OnClickEnter);
    }

    private static LevelManager Rooms => GlobalSystem<LevelManager>.Instance;

    /// <summary>The first time, the map goes to the player's chapter, or to the next one when that has just been opened.</summary>
    public void Show(bool show)
    {
        _street.SetActive(show);
        if (!show || _isShown)
            return;
        _isShown = true;
        var street = Manager<FSModel>.Instance;
        var page = Math.Max(0, _chapters.ToList().FindIndex(static chapter => chapter.id == Rooms.GetCurrentChapterId(RoomType.FoodStreet)));
        if (street.JumpToNewFS)
            page++;
        street.JumpToNewFS = false;
        if (TryGetItem($"{Stalls}MapProperty{page + 1}") is { } stall)
            GetItem<ScrollView>()!.ScrollTo(stall, 0);
    }

    public void AbortDownloads()
    {
        foreach (var view in _views)
            view.AbortDownload();
    }
}
