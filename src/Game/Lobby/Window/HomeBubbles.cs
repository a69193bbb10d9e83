using System.Numerics;
using Quillo.Engine;
using Quillo.Engine.Animation.Tweens;
using Quillo.Engine.Drawing;
using Quillo.Engine.Objects;
using Quillo.Game.Data.Rows.Home;
using Quillo.Game.Home;
using Quillo.Game.Home.Rooms;
using Quillo.Game.Lobby.Bubbles;
using Quillo.Game.UI.Windows;

namespace Quillo.Game.Lobby.Window;

/// <summary>The pins over all places of a room that can be furnished now.</summary>
/// <param name="template">The hidden pin that all others are copies of; they stand beside it.</param>
/// <param name="onTap">Hears which place was tapped.</param>
internal sealed class HomeBubbles(SceneObject template, Action<TableRoom_Node, UIBubble2> onTap)
{
    private const float GlideSeconds = 1;
    private const float SideMargin = 150;
    private const float TopMargin = 132;

    /// <summary>A disc is round: so much of its size is free at the corners around it.</summary>
    private const float Corner = 0.146f;

    private readonly OrderedDictionary<int, (UIBubble2 Bubble, SceneObject Object)> _bubbles = [];
    private readonly BubbleFDG _layout = new();
    private bool _needsLayout;

    private static UIRoot Root => Manager<UIManager>.Instance.Root;

    public IEnumerable<UIBubble2> All => _bubbles.Values.Select(pin => pin.Bubble);

    /// <summary>Shows a pin for each open place, and takes away all others.</summary>
    public void Update(Room? room, RoomLevel? level)
    {
        var open = room is not null && level is { IsCleaned: true } ? level.CurrentOpenNode : new Dictionary<int, TableRoom_Node>();
        foreach (var id in _bubbles.Keys.Where(id => !open.ContainsKey(id)).ToArray())
        {
            _bubbles[id].Object.Destroy();
            _bubbles.Remove(id);
        }

        foreach (var node in open.Values)
            Show(room!, level!, node);
        _needsLayout = true;
    }

    public void ShowAll(bool show)
    {
        foreach (var (_, pin) in _bubbles)
            pin.Object.SetActive(show);
    }

    /// <summary>Whether a button in an area of the world would cover a pin, or the place below one.</summary>
    public bool Touch(Room? room, Rect world)
    {
        for (var i = 0; i < _bubbles.Count; i++)
        {
            var (id, pin) = _bubbles.GetAt(i);
            if ((pin.Object.ActiveInTree && Rect.Around(pin.Object.Transform).Overlaps(world)) || (room?.GetNode(id) is { } place && Covers(place, world)))
                return true;
        }

        return false;
    }

    /// <summary>Makes room between pins that lie on one another; false when nothing has changed.</summary>
    public bool LayOut()
    {
        if (!_needsLayout)
            return false;
        _needsLayout = false;
        _layout.StartSimulatePos([.. All], MoveTo);
        return true;
    }

    private static bool Covers(RoomNode place, Rect world)
    {
        var camera = Stage.Current.UiCamera;
        var disc = world.Grown(-Corner * world.Size.X);
        var (low, high) = (camera.ToScreen(disc.Min), camera.ToScreen(disc.Max));
        return place.Covers((low + high) / 2)
            || place.Covers(low)
            || place.Covers(high)
            || place.Covers(new Vector2(low.X, high.Y))
            || place.Covers(new Vector2(high.X, low.Y));
    }

    private void Show(Room room, RoomLevel level, TableRoom_Node node)
    {
        if (!_bubbles.TryGetValue(node.id, out var pin))
        {
            var copy = template.Clone(template.Parent);
            UIBubble2? bubble = null;
            bubble = new UIBubble2(node, level.GetCost(node), copy, () => onTap(node, bubble!));
            _bubbles[node.id] = pin = (bubble, copy);
            copy.SetActive(true);
            bubble.Drop();
        }

        pin.Object.Transform.AnchoredPosition = room.GetRoomNodeScreenPos(node.id) / Root.GetScreenCanvasScale();
        Root.FitUIPos(pin.Object.Transform, TopMargin, 0, SideMargin, SideMargin);
        pin.Object.SetActive(true);
    }

    private void MoveTo(int id, Vector2 place)
    {
        if (!_bubbles.TryGetValue(id, out var pin) || Vector2.Distance(place, pin.Object.Transform.AnchoredPosition) < 1)
            return;
        var from = pin.Object.Transform.AnchoredPosition;
        pin.Object.Stage.Tweens.Number(
            0,
            1,
            GlideSeconds,
            way => pin.Object.Transform.AnchoredPosition = Vector2.Lerp(from, place, way),
            Ease.OutQuad,
            pin.Object);
    }
}
