using Quillo.Engine;
using Quillo.Game.Analytics;
using Quillo.Game.Data;
using Quillo.Game.Data.Rows;
using Quillo.Game.Data.Rows.FoodStreet;
using Quillo.Game.Data.Rows.Home;
using Quillo.Game.Data.Worlds;
using Quillo.Game.Home.Downloads;
using Quillo.Game.Home.Rooms;
using Quillo.Game.Sdk.Storage;
using Quillo.Game.Sdk.Storage.Records.Main;
using Quillo.Game.Systems;

namespace Quillo.Game.Home;

/// <summary>The rooms of both homes: which are open, in which one the player is, and what follows when one is finished.</summary>
public sealed class LevelManager : GlobalSystem<LevelManager>
{
    private readonly Dictionary<int, RoomLevel> _levels = [];
    private IReadOnlyList<TableChapter>? _chapters;
    private Dictionary<int, TableChapter>? _chapterOfRoom;
    private IReadOnlyList<TableFs_Info>? _fsInfos;
    private StorageHome? _save;

    public int MainCurrentInRoomId { get; private set; }

    public int FsCurrentInRoomId { get; private set; }

    /// <summary>The room that the player is in, or was in last.</summary>
    public int CurrentInRoomId => Street.IsInFSHome ? FsCurrentInRoomId : MainCurrentInRoomId;

    /// <inheritdoc cref="CurrentInRoomId"/>
    public RoomLevel? CurrentRoomLevel => GetRoomLevel(CurrentInRoomId);

    private static IFoodStreet Street => IFoodStreet.Current ?? throw new InvalidOperationException("There is no Food Street yet.");

    private static StorageHome Save => Manager<StorageManager>.Instance.GetStorage<StorageMain>().HomeData;

    /// <summary>Null for a room that no table knows.</summary>
    public RoomLevel? GetRoomLevel(int roomId)
    {
        if (_levels.TryGetValue(roomId, out var level))
            return level;
        if (GlobalSystem<DataVisiter>.Instance.GetRoomCfg(roomId) is not { } row)
            return null;
        return _levels[roomId] = new RoomLevel(row, _save ?? Save);
    }

    public IReadOnlyList<RoomLevel> GetAllRoomLevels(int chapterId) =>
        [.. (GetChapterData(chapterId)?.Rooms ?? []).Select(GetRoomLevel).OfType<RoomLevel>()];

    public IReadOnlyList<TableChapter> GetAllChapterDatas() => _chapters ??= Manager<TableManager>.Instance.GetTable<TableChapter>();

    public TableChapter? GetChapterData(int chapterId)
    {
        var chapters = GetAllChapterDatas();
        for (var i = 0; i < chapters.Count; i++)
        {
            if (chapters[i].id == chapterId)
                return chapters[i];
        }

        return null;
    }

    public int GetChapterIdByRoomId(int roomId) => ChapterOf(roomId)?.id ?? DataUtils.GetInvalId();

    public int GetPreChapterId(int chapterId) => GetChapterData(chapterId)?.Pre_id ?? DataUtils.GetInvalId();

    public int GetPostChapterId(int chapterId) => GetChapterData(chapterId)?.Post_id ?? DataUtils.GetInvalId();

    public int GetFirstRoomId(int chapterId) =>
        GetChapterData(chapterId) is { Rooms: [var first, ..] } ? first : DataUtils.GetInvalId();

    public int GetLastRoomId(int chapterId) =>
        GetChapterData(chapterId) is { Rooms: [.., var last] } ? last : DataUtils.GetInvalId();

    public int GetPreRoomId(int chapterId, int roomId)
    {
        var rooms = GetChapterData(chapterId)?.Rooms.ToList() ?? [];
        var index = rooms.IndexOf(roomId);
        return index > 0 ? rooms[index - 1] : GetLastRoomId(GetPreChapterId(chapterId));
    }

    public int GetNextRoomId(int chapterId, int roomId)
    {
        var rooms = GetChapterData(chapterId)?.Rooms.ToList() ?? [];
        var index = rooms.IndexOf(roomId);
        return index >= 0 && index < rooms.Count - 1 ? rooms[index + 1] : GetFirstRoomId(GetPostChapterId(chapterId));
    }

    public RoomType GetRoomTypeById(int roomId) => (RoomType)(ChapterOf(roomId)?.Chapter_Type ?? (int)RoomType.Main);

    public int GetCurrentChapterId(RoomType type) => _save is null
        ? DataUtils.GetInvalId()
        : type == RoomType.FoodStreet ? _save.FsCurrentChapter : _save.CurrentChapter;

    public int GetCurrentRoomId(RoomType type) => _save is null
        ? DataUtils.GetInvalId()
        : type == RoomType.FoodStreet ? _save.FsCurrentRoom : _save.CurrentRoom;

    /// <summary>
    /// Where the player comes home to: a finished room that still waits to be celebrated, or else the newest. When that is
    /// still to be downloaded, it is the last one before it that can be entered.
    /// </summary>
    public int GetHomeRoomId()
    {
        var newest = FindRoom(RoomType.Main, static room => room.IsCelebrationDue) is var finished && DataUtils.IsIdValid(finished)
            ? finished
            : GetCurrentRoomId(RoomType.Main);
        for (var room = newest; DataUtils.IsIdValid(room); room = GetPreRoomId(GetChapterIdByRoomId(room), room))
        {
            if (LevelResVisiter.IsRoomResReady(room))
                return room;
        }

        return newest;
    }

    /// <summary>Where the player goes on: the newest room, or the one after it when there is nothing left to do in that.</summary>
    public int GetWantedRoomId()
    {
        var newest = GetCurrentRoomId(RoomType.Main);
        if (GetRoomLevel(newest) is not { IsFinished: true, IsCelebrationDue: false })
            return newest;
        var next = GetNextRoomId(GetChapterIdByRoomId(newest), newest);
        return GetRoomLevel(next) is { IsToBeContinuedRoomLevel: false } ? next : newest;
    }

    public void SetCurrentChapterAndRoom(int chapterId, int roomId)
    {
        if (GetRoomTypeById(roomId) == RoomType.FoodStreet)
        {
            (Save.FsCurrentChapter, Save.FsCurrentRoom) = (chapterId, roomId);
            FsCurrentInRoomId = roomId;
            return;
        }

        (Save.CurrentChapter, Save.CurrentRoom) = (chapterId, roomId);
        MainCurrentInRoomId = roomId;
    }

    /// <summary>The first room that is finished and whose reward waits, or -1.</summary>
    public int GetFirstUnRewardRoom(RoomType type) => FindRoom(type, static room => room is { IsFinished: true, IsRewarded: false });

    public int GetOpenedOrFinishedRoomCount(RoomType type)
    {
        var count = 0;
        foreach (var (room, _) in Save.Rooms)
            count += GetRoomTypeById(room) == type ? 1 : 0;
        return count;
    }

    public bool IsFinishedAllRoom(RoomType type) =>
        GetOpenedOrFinishedRoomCount(type)
        == Manager<TableManager>.Instance.GetTable<TableRoom>().Count(room => GetRoomTypeById(room.id) == type);

    public bool IsPlanBRoom(int roomId) => Save.PlanBRoomArray.Contains(roomId);

    public IReadOnlyList<int> GetFsOwnedRooms() =>
        [.. (Save.FsOwnedRooms ?? "").Split('#', StringSplitOptions.RemoveEmptyEntries).Select(int.Parse)];

    public bool IsFsRoomOwend(int roomId) => GetFsOwnedRooms().Contains(roomId);

    public void AddFsOwnedRoom(int roomId)
    {
        if (IsFsRoomOwend(roomId))
            return;
        GetRoomLevel(roomId)?.Open();
        Save.FsOwnedRooms = string.Join('#', [.. GetFsOwnedRooms(), roomId]);
    }

    public IReadOnlyList<TableFs_Info> GetAllFsInfoDatas() => _fsInfos ??= Manager<TableManager>.Instance.GetTable<TableFs_Info>();

    public TableFs_Info? GetFsInfoData(int chapterId) => GetAllFsInfoDatas().FirstOrDefault(info => info.id == chapterId);

    /// <summary>A restaurant of the Food Street is open as long as its yard is the player's, and so for ever.</summary>
    public bool IsFsRestaurantOpen(int mapId) =>
        GetAllFsInfoDatas().FirstOrDefault(info => info.Cooking_Id == mapId) is { } yard && IsFsRoomOwend(GetFirstRoomId(yard.id));

    public bool IsFsCookingMap(int mapId) => GetAllFsInfoDatas().Any(info => info.Cooking_Id == mapId);

    /// <summary>The Food Street restaurant that belongs to the player's room, or else the first one; 0 without any.</summary>
    public static int GetUniqueOpenFsCookingMapId() =>
        Street.GetCurrentFSInfo()?.Cooking_Id
        ?? Manager<WorldConfigManager>.Instance.GetWorldConfig(1)?.MapConfigs.FirstOrDefault(map => map.IsFs)?.MapId
        ?? 0;

    /// <summary>A chapter of the Food Street has opened.</summary>
    public void OnFSOpen(TableFs_Info info)
    {
        AddFsOwnedRoom(GetFirstRoomId(info.id));
        CompleteFoodStreet(Save);
    }

    /// <summary>Takes up the home where the save left it. Comes again whenever new tables have arrived.</summary>
    public void InitStorageAndOpenLevel()
    {
        try
        {
            _save = Save;
            ChooseCurrentRoom(_save);
            Street.TryOpenFS();
            CompleteFoodStreet(_save);
            OpenCurrentRoom(_save);
            MainCurrentInRoomId = _save.CurrentRoom;
        }
        catch (Exception error)
        {
            Stage.Current.Log.Error($"The rooms can't be taken up as they were saved: {error}");
        }
    }

    /// <summary>Forgets the save and what was read of it; the tables stay.</summary>
    public void Release()
    {
        _save = null;
        _levels.Clear();
    }

    /// <summary>Builds a room and brings the player there.</summary>
    public void EnterRoomLevel(int roomId, Action? callback = null)
    {
        if (GetRoomLevel(roomId) is not { IsToBeContinuedRoomLevel: false } level || LevelResVisiter.TryShowHomeLackRes(roomId))
            return;

        Street.IsInFSHome = GetRoomTypeById(roomId) == RoomType.FoodStreet;
        if (Street.IsInFSHome)
            FsCurrentInRoomId = roomId;
        else
            MainCurrentInRoomId = roomId;
        GlobalSystem<RoomManager>.Instance.EnterRoom(roomId, callback);
        GlobalSystem<RoomManager>.Instance.GetCurrentRoom()?.SetCleaned(level.IsCleaned);
    }

    /// <summary>Records that a place was furnished, which its buyer has paid, and opens what follows.</summary>
    public void FinishRoomNode(int roomId, int nodeId, int itemIndex)
    {
        RecordStyle(nodeId, itemIndex);
        if (GetRoomLevel(roomId) is not { } level)
            return;
        level.UpdateCurrentOpenNode();
        if (level.CurrentOpenCount > 0 || level.IsRewarded)
            return;

        QuilloBI.SendDecoEvent("complete_room", level);
        level.SetFinished(true);
        if (!Street.IsInFSHome)
            OpenRoomAfter(roomId);
        else if (Street.TryOpenFS())
            Street.FetchAhead();
    }

    /// <summary>The player has paid for a style, and may choose it from now on.</summary>
    public void GiveStyle(int nodeId, int style)
    {
        if (Save.Nodes.GetValueOrDefault(nodeId) is { } node)
            node.HadState = string.Join(',', node.HadState.Split(',').Select((flag, index) => index == style ? "1" : flag));
    }

    /// <summary>
    /// The first room with something to do behind this one becomes the newest; its files come while the player still enjoys
    /// this one.
    /// </summary>
    public void OpenRoomAfter(int roomId)
    {
        var next = GetNextRoomId(GetChapterIdByRoomId(roomId), roomId);
        if (GetRoomLevel(next) is not { IsToBeContinuedRoomLevel: false } level)
            return;
        if (level.IsFinished)
        {
            OpenRoomAfter(next);
            return;
        }

        OpenRoom(next);
        Manager<AutoResDownloader>.Instance.TryRoomEnterQueue(next);
    }

    private static void RecordStyle(int nodeId, int itemIndex)
    {
        var log = Stage.Current.Log;
        var message = $"{nameof(LevelManager)}.FinishRoomNode, node = {nodeId}, index = {itemIndex}";
        if (itemIndex < 0)
            log.Error(message);
        if (!Save.Nodes.TryGetValue(nodeId, out var old))
        {
            log.Error("-------------no node storage, why?");
            return;
        }

        Save.Nodes[nodeId] = new StorageNodeItem { Id = nodeId, ItemIndex = itemIndex, HadState = SetStateHad(nodeId, old.HadState, itemIndex) };
        if (itemIndex != old.ItemIndex)
            Manager<StorageManager>.Instance.CountAllAsPlay();
        log.Info(message);
    }

    /// <summary>The free styles of a place are owned as soon as it is furnished, any other when it is chosen.</summary>
    private static string SetStateHad(int nodeId, string flags, int index)
    {
        var unlocks = Manager<TableManager>.Instance.GetTableByID<TableRoom_Node>(nodeId)?.Node_UnlockType ?? [];
        return string.Join(',', (flags.Length > 0 ? flags : "0,0,0").Split(',').Select((flag, style) =>
            style == index || unlocks.ElementAtOrDefault(style) == (int)ItemUnlockType.Common ? "1" : flag));
    }

    private void ChooseCurrentRoom(StorageHome save)
    {
        if (GetAllChapterDatas() is not [var first, ..])
            return;
        if (!DataUtils.IsIdValid(save.CurrentRoom))
            save.CurrentRoom = GetFirstRoomId(first.id);

        // A later version of the game may have saved a room that this one does not know. It goes on there some day.
        else if (ChapterOf(save.CurrentRoom) is null)
            save.CurrentRoom = FindNewestRoom(RoomType.Main) is var newest && DataUtils.IsIdValid(newest) ? newest : GetFirstRoomId(first.id);
        if (GetChapterData(save.CurrentChapter) is null)
            save.CurrentChapter = GetChapterIdByRoomId(save.CurrentRoom);
        var finished = FindRoom(RoomType.Main, static room => room.IsCelebrationDue);
        if (DataUtils.IsIdValid(finished) && LevelResVisiter.IsRoomResReady(finished))
            save.CurrentRoom = finished;
    }

    private void CompleteFoodStreet(StorageHome save)
    {
        if (ChapterOf(save.FsCurrentRoom) is null && GetFsOwnedRooms().Where(room => ChapterOf(room) is not null).ToList() is [var owned, ..])
            save.FsCurrentRoom = owned;
        if (GetChapterData(save.FsCurrentChapter) is null && DataUtils.IsIdValid(save.FsCurrentRoom))
            save.FsCurrentChapter = GetChapterIdByRoomId(save.FsCurrentRoom);
        if (!DataUtils.IsIdValid(FsCurrentInRoomId))
            FsCurrentInRoomId = save.FsCurrentRoom;
    }

    private void OpenCurrentRoom(StorageHome save)
    {
        if (GetRoomLevel(save.CurrentRoom) is not { } level)
            return;
        if (!level.IsOpen)
            OpenRoom(save.CurrentRoom);
        level.UpdateCurrentOpenNode();
        if (!level.IsFinished || level.IsCelebrationDue)
            return;
        var next = GetNextRoomId(GetChapterIdByRoomId(save.CurrentRoom), save.CurrentRoom);
        OpenRoom(DataUtils.IsIdValid(next) && LevelResVisiter.IsRoomResReady(next) ? next : save.CurrentRoom);
    }

    /// <summary>The chapter goes with the room, or the first room of a later chapter would open again and again.</summary>
    private void OpenRoom(int roomId)
    {
        if (GetRoomLevel(roomId) is not { IsToBeContinuedRoomLevel: false } level)
            return;
        Save.CurrentRoom = roomId;
        Save.CurrentChapter = GetChapterIdByRoomId(roomId);
        level.Open();
        level.UpdateCurrentOpenNode();
    }

    private int FindNewestRoom(RoomType type) => GetAllChapterDatas()
        .Where(chapter => chapter.Chapter_Type == (int)type)
        .SelectMany(static chapter => chapter.Rooms)
        .Where(room => GetRoomLevel(room) is { IsOpen: true, IsToBeContinuedRoomLevel: false })
        .LastOrDefault(DataUtils.GetInvalId());

    private int FindRoom(RoomType type, Func<RoomLevel, bool> test) => GetAllChapterDatas()
        .Where(chapter => chapter.Chapter_Type == (int)type)
        .SelectMany(static chapter => chapter.Rooms)
        .Where(room => GetRoomLevel(room) is { } level && test(level))
        .FirstOrDefault(DataUtils.GetInvalId());

    private TableChapter? ChapterOf(int roomId)
    {
        _chapterOfRoom ??= GetAllChapterDatas()
            .SelectMany(static chapter => chapter.Rooms, static (chapter, room) => (chapter, room))
            .DistinctBy(static pair => pair.room)
            .ToDictionary(static pair => pair.room, static pair => pair.chapter);
        return _chapterOfRoom.GetValueOrDefault(roomId);
    }
}
