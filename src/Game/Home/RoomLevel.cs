using System.Globalization;
using Quillo.Engine;
using Quillo.Game.Analytics;
using Quillo.Game.Data;
using Quillo.Game.Data.Languages;
using Quillo.Game.Data.Rows;
using Quillo.Game.Data.Rows.Home;
using Quillo.Game.Sdk.Storage.Records.Main;
using Quillo.Game.Systems;
using Quillo.Game.UI.Rewards;
using Quillo.Game.Wallets;

namespace Quillo.Game.Home;

/// <summary>
/// How far the player has come in one room. A place without a record is locked; one whose style is -1 is open and waits
/// to be bought; any other is finished.
/// </summary>
public sealed class RoomLevel(TableRoom cfg, StorageHome save)
{
    public const int NodeOpenItemIndex = -1;
    public const int NodeDefaultItemIndex = 0;

    private const string PhotoKey = "Room_PhotoDue_";

    private readonly TableRoom_Clean? _clean = GlobalSystem<DataVisiter>.Instance.GetRoomCleanCfg(cfg.id);
    private readonly Dictionary<int, TableRoom_Node> _openNodes = [];

    /// <summary>The places that can be bought now, by id.</summary>
    public IReadOnlyDictionary<int, TableRoom_Node> CurrentOpenNode => _openNodes;

    public int CurrentOpenCount => _openNodes.Count;

    public int MaxNodeCount { get; private set; }

    public int FirstEnterDialog => cfg.First_Enter_Dialog;

    public int FirstEndBlueBrintDialog => cfg.First_Enter_Blueprint;

    public int FirstFinishDialog => cfg.First_Finish_Dialog;

    public int FirstAfterShowDialog => cfg.First_After_Replay_Dialog;

    public int FirstCleanDialog => _clean?.First_Finish_Dialog ?? 0;

    public string GetImage => cfg.Room_PicRes;

    public string MemberName => cfg.Photo_light;

    public string RewardString => cfg.Room_RewardBasic;

    /// <summary>A room that is still to come: it can be neither opened nor entered.</summary>
    public bool IsToBeContinuedRoomLevel => !DataUtils.IsIdValid(cfg.Start_Node);

    public bool IsOpen => Record is not null;

    public bool IsHaveStorage => IsOpen;

    public bool IsFinished => Record?.IsFinished ?? false;

    public bool IsRewarded => Record?.IsRewarded ?? false;

    public bool IsWatchedBluePrint => Record?.IsAutoBluePrint ?? false;

    public bool IsWatchedFinishShow => Record?.IsAutoWatch ?? false;

    /// <summary>The room is finished, and its show, its reward or its photo still waits for the player.</summary>
    public bool IsCelebrationDue => IsFinished && (!IsRewarded || IsFlagSet(PhotoKey));

    public bool IsCleaned => _clean is null || (Record?.IsCleaned ?? true);

    private StorageRoom? Record => save.Rooms.TryGetValue(cfg.id, out var room) ? room : null;

    private bool IsPlanB => save.PlanBRoomArray.Contains(cfg.id);

    private IReadOnlyList<TableRoom_Node> Rows => GlobalSystem<DataVisiter>.Instance.GetRoomNodeCfg(cfg.id) ?? [];

    public static bool IsLegalSelectedIndex(int index) => index > 0;

    public int GetID() => cfg.id;

    public string GetRoomName() => Texts.Get(cfg.Room_Name);

    public ItemData? GetCleanCost() => _clean is null ? null : ItemData.Parse(_clean.Clear_Room_Cost);

    public string? GetCleanText() => _clean is null ? null : Texts.Get(_clean.Clear_Room_Name);

    public ItemData GetCost(TableRoom_Node node) => ItemData.Parse(node.GetCost(IsPlanB));

    public bool IsNodeLocked(int nodeId) => NodeRecord(nodeId) is null;

    public bool IsNodeOpen(int nodeId) => NodeRecord(nodeId)?.ItemIndex == NodeOpenItemIndex;

    public bool IsNodeFinished(int nodeId) => NodeRecord(nodeId) is { ItemIndex: not NodeOpenItemIndex };

    /// <summary>The style that the player chose, or -1.</summary>
    public int GetNodeFinishedIndex(int nodeId) => NodeRecord(nodeId)?.ItemIndex ?? NodeOpenItemIndex;

    /// <summary>How many styles of a place the player owns.</summary>
    public int GetNodeFinishedCount(int nodeId) => NodeRecord(nodeId)?.HadState.Split(',').Count(flag => flag == "1") ?? 0;

    /// <summary>Whether the player need not pay for a style any more.</summary>
    public bool OwnsStyle(int nodeId, int style) => NodeRecord(nodeId)?.HadState.Split(',').ElementAtOrDefault(style) == "1";

    public List<StorageNodeItem> GetAllFinishedNodeItems() =>
        [.. Rows.Where(row => IsNodeFinished(row.id)).Select(row => NodeRecord(row.id)!)];

    public List<StorageNodeItem> GetAllNodeItems() =>
        [.. Rows.Select(row => NodeRecord(row.id) ?? NewRecord(row.id, NodeOpenItemIndex))];

    public List<StorageNodeItem> GetDefaultNodeItems() => [.. Rows.Select(row => NewRecord(row.id, NodeDefaultItemIndex))];

    public int GetAllUnlockItemCount() => Rows.Sum(row => GetNodeFinishedCount(row.id));

    /// <summary>
    /// What is told when as many places are furnished as now, whichever they are; 0 for nothing. Players choose the order, and
    /// a talk must fit what stands there.
    /// </summary>
    public int StoryOfProgress => Rows.ElementAtOrDefault(Rows.Count(row => IsNodeFinished(row.id)) - 1)?.First_Finish_Dialog ?? 0;

    public int GetUnFinishedNodeCount() => Rows.Count(row => !IsNodeFinished(row.id));

    public int GetUnFinishedStarNodeCount() =>
        Rows.Count(row => !IsNodeFinished(row.id) && GetCost(row).Id == (int)ResourceId.Star);

    public int GetUnGetVrItemCount() => CountMissing(ItemUnlockType.Video);

    public int GetUnGetDiamondItemCount() => CountMissing(ItemUnlockType.Diamond);

    /// <summary>What all that is still to be bought in a yard of the Food Street costs, which takes only one kind of money.</summary>
    public int CostOfRest => IsFinished ? 0 : Rows.Sum(row => IsNodeFinished(row.id) ? 0 : GetCost(row).Count);

    public LevelError CheckWatchNode(int nodeId)
    {
        if (!IsNodeOpen(nodeId) || !_openNodes.TryGetValue(nodeId, out var row))
            return LevelError.NodeNotOpen;
        return CanPay(GetCost(row)) ? LevelError.Success : LevelError.LackRes;
    }

    public LevelError CheckClean() => GetCleanCost() is { } cost && !CanPay(cost) ? LevelError.LackRes : LevelError.Success;

    /// <summary>Whether the player can pay for what comes next in it: the broom, or a piece.</summary>
    public bool CanPayNext => !IsFinished && (IsCleaned
        ? _openNodes.Keys.Any(node => CheckWatchNode(node) == LevelError.Success)
        : CheckClean() == LevelError.Success);

    /// <summary>Lets the player begin with the room. Doing so again changes nothing.</summary>
    public void Open()
    {
        if (cfg.Start_Node_B > 0 && !IsPlanB)
            save.PlanBRoomArray.Add(cfg.id);
        OpenNode(IsPlanB ? cfg.Start_Node_B : cfg.Start_Node);
        if (IsOpen)
            return;

        save.Rooms[cfg.id] = new StorageRoom { Id = cfg.id, IsCleaned = _clean is null };
        UpdateCurrentOpenNode();
        QuilloBI.SendGameEvent(GameEventType.GAME_EVENT_UNLOCK_ROOM, Number(cfg.id));
    }

    public void Clean()
    {
        if (Record is { } record)
            record.IsCleaned = true;
        UpdateCurrentOpenNode();
    }

    public void SetFinished(bool isFinished)
    {
        if (Record is { } record)
            record.IsFinished = isFinished;
    }

    public void SetRewarded()
    {
        if (!Mark(static record => record.IsRewarded = true))
            return;
        SetFlag(PhotoKey, true);
        QuilloBI.SendGameEvent(GameEventType.GAME_EVENT_ROOM_COMPLETE_REWARD, Number(cfg.id));
    }

    public void SetWatchBluePrint() => Mark(static record => record.IsAutoBluePrint = true);

    public void SetWatchFinishShow() => Mark(static record => record.IsAutoWatch = true);

    /// <summary>The player has seen all that follows a finished room.</summary>
    public void EndCelebration() => SetFlag(PhotoKey, false);

    /// <summary>Opens what the finished places lead to, and finds all that can be bought now.</summary>
    public void UpdateCurrentOpenNode()
    {
        var isPlanB = IsPlanB;
        foreach (var row in Rows.Where(row => IsNodeFinished(row.id)))
        {
            foreach (var next in isPlanB ? row.Node_Next_B : row.Node_Next)
                OpenNode(next);
        }

        MaxNodeCount = Rows.Count;
        _openNodes.Clear();
        foreach (var row in Rows.Where(row => IsNodeOpen(row.id)))
            _openNodes.Add(row.id, row);
    }

    /// <summary>Takes back everything that was done in the room, for developers.</summary>
    public void Reset()
    {
        foreach (var row in Rows)
            save.Nodes.Remove(row.id);
        _openNodes.Clear();
        save.Rooms.Remove(cfg.id);
        Open();
    }

    public bool IsFinishChapterRoom_DownloadGuide() => IsFlagSet("ChapterRoom_DownloadGuide_");

    public void SetFinishChapterRoom_DownloadGuide() => SetFlag("ChapterRoom_DownloadGuide_", true);

    public bool IsFinishChapterRoom_Enter_Guide() => IsFlagSet("ChapterRoom_EnterGuide_");

    public void SetFinishChapterRoom_Enter_Guide() => SetFlag("ChapterRoom_EnterGuide_", true);

    private static bool CanPay(ItemData cost) => GlobalSystem<UserData>.Instance.GetRes(cost.Id) >= cost.Count;

    private static StorageNodeItem NewRecord(int nodeId, int style) => new() { Id = nodeId, ItemIndex = style };

    private static string Number(int number) => number.ToString(CultureInfo.InvariantCulture);

    private StorageNodeItem? NodeRecord(int nodeId) => save.Nodes.TryGetValue(nodeId, out var record) ? record : null;

    private void OpenNode(int nodeId)
    {
        if (!DataUtils.IsIdValid(nodeId) || NodeRecord(nodeId) is not null)
            return;
        save.Nodes[nodeId] = NewRecord(nodeId, NodeOpenItemIndex);
        Stage.Current.Log.Info($"UpdateCurrentOpenNode, open node {nodeId}");
    }

    private int CountMissing(ItemUnlockType type) => Rows
        .Where(row => NodeRecord(row.id) is not null)
        .Sum(row => row.Node_UnlockType.Where((unlock, style) => unlock == (int)type && !OwnsStyle(row.id, style)).Count());

    private bool Mark(Action<StorageRoom> change)
    {
        if (Record is { } record)
        {
            change(record);
            return true;
        }

        Stage.Current.Log.Error("The room is not in the save.");
        return false;
    }

    private bool IsFlagSet(string key) =>
        CookingDataUtils.GetStorageExtensionData(key + Number(cfg.id)) is not ("" or "false");

    private void SetFlag(string key, bool isSet) => CookingDataUtils.SetStorageExtensionData(key + Number(cfg.id), isSet ? "true" : "false");
}
