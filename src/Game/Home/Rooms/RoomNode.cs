using System.Globalization;
using System.Numerics;
using Quillo.Engine.Objects;
using Quillo.Game.Data.Rows.Home;

namespace Quillo.Game.Home.Rooms;

/// <summary>A place of a built room, with the pieces that can stand there.</summary>
public sealed class RoomNode
{
    /// <summary>Backgrounds have the numbers below.</summary>
    public const int FirstQueue = 10;

    private readonly Quillo5RoomNodeCfg _layout;
    private readonly RoomItem[] _items;
    private int _currentItemIndex = RoomLevel.NodeOpenItemIndex;

    public RoomNode(Room room, TableRoom_Node cfg, Quillo5RoomNodeCfg layout)
    {
        Room = room;
        Cfg = cfg;
        _layout = layout;
        Object = new SceneObject($"Node_{cfg.id}", room.Root);
        _items = [.. layout.items.Select(item => new RoomItem(this, item))];
    }

    public Room Room { get; }

    public TableRoom_Node Cfg { get; }

    public SceneObject Object { get; }

    public long Id => _layout.id;

    public int ID => Cfg.id;

    public string Name => Cfg.Nod_Name;

    public int RenderQueue => _layout.renderQueue + FirstQueue;

    /// <summary>The piece that stands there; null before any was shown.</summary>
    public RoomItem? CurrentItem { get; private set; }

    public bool HasItem => CurrentItem is not null;

    /// <summary>The place whose piece decides where this one's bubble hangs, or 0.</summary>
    public long ParentId { get; private set; }

    public IEnumerable<RoomItem> ItemListWithoutOld => _items.Where(item => !item.IsOld);

    public bool IsReady => CurrentItem?.IsReady ?? true;

    /// <summary>In pixels from the room's middle.</summary>
    public Vector2 Offset => CurrentItem?.Offset ?? DefaultOffset;

    public Vector2 ScreenPos => CurrentItem?.ScreenPos ?? (HasOffset ? Room.View.ToScreen(DefaultOffset) : Vector2.Zero);

    public Vector2 WorldPos => Room.Camera.ToWorld(ScreenPos);

    private Vector2 DefaultOffset => _layout.items.FirstOrDefault(item => item.offsets.Count > 0) is { } item
        ? ToVector(item.offsets.GetAt(0).Value)
        : Vector2.Zero;

    private bool HasOffset => _layout.items.Any(item => item.offsets.Count > 0);

    public bool IsIndexLegal(int index) => index >= 0 && index < _items.Length;

    /// <summary>Shows a style unless it was the last one chosen.</summary>
    public void SetItem(int index, Action? onItemUpdate, bool focusOn, bool change)
    {
        if (index == _currentItemIndex)
            return;
        _currentItemIndex = index;
        if (!IsIndexLegal(index))
        {
            onItemUpdate?.Invoke();
            return;
        }

        SetItemByItemIndex(index, change);
        if (focusOn)
            Room.FocusOn(this);
    }

    /// <summary>Takes back a preview: what stands there is again what the player owns, or the shabby piece.</summary>
    public void EndPreview(int ownedIndex)
    {
        _currentItemIndex = ownedIndex;
        if (ownedIndex >= 0)
            SetItemByItemIndex(ownedIndex, change: false);
        else
            ShowOldItem();
        Room.ShowDwellers();
    }

    public void SetItemByItemIndex(int index, bool change)
    {
        if (GetItemByItemIndex(index) is { } item)
            SetItemByItemId(item.Id, change);
    }

    public RoomItem? GetItemByItemIndex(int index) => Array.Find(_items, item => item.ItemIndex == index && !item.IsOld);

    public void SetItemByItemId(string itemId, bool change)
    {
        if (itemId.Length == 0)
            ShowOldItem();
        else if (Array.Find(_items, item => item.Id == itemId) is { } item)
            Show(item, change);
        Room.UpdateNodeIfParentIs(Id);
    }

    public void ShowOldItem()
    {
        if (Array.Find(_items, item => item.IsOld) is { } old)
            SetItemByItemId(old.Id, change: false);
        else
            CurrentItem?.ClearGraphic();
    }

    /// <summary>The corners of the area in which its piece is seen, in pixels of the room's picture.</summary>
    public IReadOnlyList<Vector2> Outline => CurrentItem?.Outline ?? [];

    public void UpdateItemOffset() => CurrentItem?.UpdateSpriteAndOffset();

    public bool TouchTest(Vector2 screenPosition) => CurrentItem?.TouchTest(screenPosition) ?? false;

    /// <summary>Whether its piece is seen at a point of the screen, whatever piece stands there.</summary>
    public bool Covers(Vector2 screenPosition) => CurrentItem?.Covers(screenPosition) ?? false;

    /// <summary>The last point whose condition holds.</summary>
    internal Vector2 ChooseOffset(Quillo5RoomNodeCfg.Item item)
    {
        var chosen = Vector2.Zero;
        foreach (var (key, offset) in item.offsets)
        {
            if (key.Length > 0)
            {
                var end = key.IndexOf('_');
                if (end < 0 || !long.TryParse(key.AsSpan(0, end), CultureInfo.InvariantCulture, out var parent))
                    continue;
                ParentId = parent;
                if (Room.AllNodesDic.GetValueOrDefault(parent)?.CurrentItem?.Id != key)
                    continue;
            }

            chosen = ToVector(offset);
        }

        return chosen;
    }

    private void Show(RoomItem item, bool change)
    {
        var sprites = CurrentItem?.GetSprites() ?? [];
        CurrentItem?.ClearGraphic();
        CurrentItem = item;
        item.UpdateSpriteAndOffset();
        if (sprites.Count > 0 && Cfg.ChangeType == 1)
            item.SetLastRender(sprites);
        if (change)
            item.OnChange();
    }

    private static Vector2 ToVector(Quillo5RoomNodeCfg.Offset offset) => new(offset.offsetX, offset.offsetY);
}
