using System.Numerics;
using Quillo.Engine;
using Quillo.Engine.Drawing;
using Quillo.Engine.Objects;
using Quillo.Game.Data.Rows;
using Quillo.Game.Data.Rows.Home;
using Quillo.Game.Sdk.Storage.Records.Main;
using Quillo.Game.Systems;

namespace Quillo.Game.Home.Rooms;

/// <summary>A room that is built and can be seen: its places with what stands there, its background and its camera.</summary>
public sealed class Room
{
    private readonly RoomGraphic _graphic;
    private readonly OrderedDictionary<long, RoomNode> _nodes = [];

    public Room(int roomId, int resId, Camera camera)
    {
        Id = roomId;
        ResId = resId;
        Cfg = GlobalSystem<DataVisiter>.Instance.GetRoomCfg(roomId);
        if (Cfg is null)
            Stage.Log.Error($"RoomInstance fail, id = {roomId}");
        View = new RoomCamera(camera);
        _graphic = new RoomGraphic(this);
        BuildNodes();
        _graphic.SortByQueue();
    }

    public int Id { get; }

    public int ResId { get; }

    /// <summary>Null for a room that no table knows.</summary>
    public TableRoom? Cfg { get; }

    public RoomCamera View { get; }

    public Camera Camera => View.Camera;

    /// <summary>By place id, in the order of the layout file.</summary>
    public IReadOnlyDictionary<long, RoomNode> AllNodesDic => _nodes;

    public int NodeCount => _nodes.Count;

    public RoomStatus RoomStatus { get; set; }

    /// <summary>The room's background and every piece that stands in it are loaded.</summary>
    public bool IsCurrentRoomReady => _graphic.IsReady && _nodes.Values.All(node => node.IsReady);

    /// <summary>The top of all objects of the room.</summary>
    public SceneObject Root => _graphic.Root;

    private static Stage Stage => Stage.Current;

    public int GetId() => Cfg?.id ?? 0;

    public RoomNode? GetNode(long nodeId)
    {
        if (_nodes.TryGetValue(nodeId, out var node))
            return node;
        Stage.Log.Error($"Node not found:{nodeId}");
        return null;
    }

    /// <summary>Shows a style without any motion.</summary>
    public void SetItem(long nodeId, int itemIndex)
    {
        if (_nodes.TryGetValue(nodeId, out var node))
            node.SetItemByItemIndex(itemIndex, change: false);
    }

    /// <summary>Shows every place as it was saved; those that are not furnished show their shabby piece.</summary>
    public void InitItemFromStorage(IReadOnlyList<StorageNodeItem> records)
    {
        foreach (var (id, node) in _nodes)
        {
            if (records.FirstOrDefault(record => record.Id == id) is { } record)
                SetItem(id, record.ItemIndex);
            else
                node.ShowOldItem();
        }

        ShowDwellers();
    }

    /// <summary>Shows a place once more as it was, and those who live there with it.</summary>
    public void ShowPast(RoomNode place)
    {
        place.ShowOldItem();
        place.CurrentItem?.OnChange();
        ShowDwellers();
    }

    /// <summary>Shows a place with the style that the player chose, which lands there.</summary>
    public void ShowPresent(RoomNode place, int style)
    {
        SetItem(place.Id, style);
        PlayNodeAction(place.Id, style, RoomNodeAction.FirstConfirm);
        ShowDwellers();
    }

    /// <summary>Lets the places that lean on another one choose their points anew.</summary>
    public void UpdateNodeIfParentIs(long nodeId)
    {
        foreach (var node in _nodes.Values)
        {
            if (node.ParentId == nodeId)
                node.UpdateItemOffset();
        }
    }

    /// <summary>Shows a style while the player chooses.</summary>
    public void ChangeItem(long nodeId, int itemIndex, Action? onItemUpdate, bool focusOn, bool change)
    {
        Stage.Log.Info($"ChangeItem, node id({nodeId}),  item index({itemIndex}).");
        Guard(() => GetNode(nodeId)?.SetItem(itemIndex, onItemUpdate, focusOn, change));
        ShowDwellers();
    }

    public void PlayNodeAction(long nodeId, int itemIndex, RoomNodeAction action) =>
        Guard(() => _nodes.GetValueOrDefault(nodeId)?.GetItemByItemIndex(itemIndex)?.Play(action));

    public void SetCleaned(bool cleaned)
    {
        _graphic.SetClean(cleaned);
        ShowDwellers();
    }

    /// <summary>Those who live in the room answer when they are tapped.</summary>
    public bool TapDweller(Vector2 screenPosition) => _graphic.TapDweller(Camera.ToWorld(screenPosition));

    /// <summary>Wipes dirt off with one stroke, up to a part of the room's width.</summary>
    public void WipeDirt(int stroke, float part) => _graphic.WipeDirt(stroke, part);

    /// <summary>Whether nothing that lay in the dirt is in the air any more.</summary>
    public bool IsDirtGone => _graphic.IsDirtGone;

    /// <summary>The place that a tap hits; it answers with a motion, and the camera goes to it.</summary>
    public RoomNode? TapTest(Vector2 screenPosition)
    {
        RoomNode? best = null;
        foreach (var node in _nodes.Values)
        {
            if ((best is null || node.RenderQueue > best.RenderQueue) && node.TouchTest(screenPosition))
                best = node;
        }

        if (best is null)
            return null;
        best.CurrentItem!.OnTap();
        FocusOn(best);
        return best;
    }

    /// <summary>Turns the room into its drawing, with an outline around some places.</summary>
    public void ShowPlan(IEnumerable<int> places) =>
        _graphic.ShowPlan([.. places.Select(place => GetNode(place)?.Outline ?? []).Where(static corners => corners.Count > 0)]);

    public void HidePlan() => _graphic.ShowPlan(null);

    /// <summary>On the drawing, a line runs once around a place before something happens there.</summary>
    public void TracePlace(long nodeId, Action next) => _graphic.TracePlace(GetNode(nodeId)?.Outline ?? [], next);

    public void FocusOn(RoomNode node) => View.FocusOn(node.Offset);

    public void FocusOff() => View.FocusOff();

    public Vector2 GetRoomNodeScreenPos(long nodeId) => GetNode(nodeId)?.ScreenPos ?? Vector2.Zero;

    public void Dispose()
    {
        RoomStatus = RoomStatus.Out;
        View.Dispose();
        Guard(_graphic.Dispose);
    }

    /// <summary>Shows whoever lives with what stands there now.</summary>
    internal void ShowDwellers() => _graphic.ShowDwellers(
        (node, style) => _nodes.GetValueOrDefault(node)?.CurrentItem is { IsOld: false } item && (style == 0 || item.ItemIndex == style - 1));

    private void BuildNodes()
    {
        if (Stage.Assets.ReadText($"RoomRes/Configs/Room/Room{ResId}/RoomNode.json") is not { Length: > 0 } json)
        {
            Stage.Log.Error($"_roomId:{Id} ROOM_NODE_JSON is null ");
            return;
        }

        if (GlobalSystem<DataVisiter>.Instance.GetRoomNodeCfg(Id) is not { } rows)
        {
            Stage.Log.Error($"_roomId:{Id} nodeGameConfigList is null ");
            return;
        }

        Guard(() =>
        {
            foreach (var layout in Quillo5RoomNodeCfg.Read(json))
            {
                if (rows.FirstOrDefault(row => row.id == layout.id) is { } row)
                    _nodes.TryAdd(layout.id, new RoomNode(this, row, layout));
                else
                    Stage.Log.Error($"gameconfig is null:{layout.id}");
            }
        });
    }

    /// <summary>Whatever is wrong with one piece, the player keeps the room.</summary>
    private static void Guard(Action action)
    {
        try
        {
            action();
        }
        catch (Exception error)
        {
            Stage.Log.Error($"The room can't show something: {error}");
        }
    }
}
