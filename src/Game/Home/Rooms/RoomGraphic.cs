using System.Numerics;
using Quillo.Engine;
using Quillo.Engine.Drawing;
using Quillo.Engine.Objects;
using Quillo.Game.Data.Rows;
using Quillo.Game.Systems;

namespace Quillo.Game.Home.Rooms;

/// <summary>What is seen of a room as a whole.</summary>
internal sealed class RoomGraphic
{
    private const int DirtQueue = 90 + RoomNode.FirstQueue;

    private const int PlanQueue = 1000;

    private readonly Room _room;
    private readonly SceneObject? _normal;
    private readonly SceneObject? _dirty;
    private readonly List<RoomDirt> _dirt = [];
    private readonly List<RoomDweller> _dwellers = [];
    private bool _isClean = true;
    private RoomPlan? _plan;

    public RoomGraphic(Room room)
    {
        _room = room;
        Root = new SceneObject($"Room_{room.Id}");
        Root.Transform.Scale = new Vector2(1 / RoomCamera.PixelsPerUnit);
        Root.Add<Canvas>().Camera = room.Camera;
        _normal = MakeBackground(room.Cfg?.Room_Mod_Res);
        _dirty = MakeBackground(GlobalSystem<DataVisiter>.Instance.GetRoomCleanCfg(room.Id)?.Clear_Room_Obj);
        _dirty?.CollectInTree(_dirt);
        AddDwellers();
        SetClean(cleaned: true);
    }

    public SceneObject Root { get; }

    /// <summary>Everything is loaded at once; a background that is missing must not keep the player on the way for ever.</summary>
    public bool IsReady => true;

    public static string FolderOf(Room room) => $"RoomRes/Prefabs/Room/Room{room.ResId}";

    public void SetClean(bool cleaned)
    {
        _isClean = cleaned;
        _dirty?.SetActive(!cleaned);
        _normal?.SetActive(cleaned);
    }

    /// <summary>Whoever lies in front and cares answers a tap.</summary>
    public bool TapDweller(Vector2 world) => _dwellers.OrderByDescending(static dweller => dweller.Queue).Any(dweller => dweller.TryAnswer(world));

    /// <summary>Wipes dirt off with one stroke, as far as the broom has come.</summary>
    public void WipeDirt(int stroke, float part)
    {
        _normal?.SetActive(true);
        _dirt.ForEach(picture => picture.Wipe(stroke, part));
    }

    /// <summary>Whether nothing that lay in the dirt is in the air any more.</summary>
    public bool IsDirtGone => !_dirt.Exists(static picture => picture.IsFlying);

    public void ShowDwellers(Func<long, int, bool> isFurnished) => _dwellers.ForEach(dweller => dweller.Show(_isClean, isFurnished));

    /// <summary>Puts everything in the order in which it lies before one another. The dirt covers all furniture.</summary>
    public void SortByQueue()
    {
        var sorted = Root.Children.OrderBy(QueueOf).ToArray();
        for (var i = 0; i < sorted.Length; i++)
            sorted[i].SiblingIndex = i;
    }

    /// <summary>Lays blue paper between what the player owns and all else, with the outlines of places on it.</summary>
    public void ShowPlan(IReadOnlyList<IReadOnlyList<Vector2>>? places)
    {
        _plan?.Remove();
        _plan = places is null ? null : new RoomPlan(Root, places);
        SortByQueue();
    }

    /// <summary>On the drawing, a line runs once around a place before something happens there.</summary>
    public void TracePlace(IReadOnlyList<Vector2> corners, Action next)
    {
        if (_plan is not null && corners.Count > 0)
            _plan.Trace(corners, next);
        else
            next();
    }

    public void Dispose() => Root.DestroyNow();

    private int QueueOf(SceneObject part)
    {
        if (part == _dirty)
            return DirtQueue;
        if (part == _plan?.Paper)
            return PlanQueue;
        if (part == _plan?.Lines)
            return int.MaxValue;
        if (part.Get<RoomDweller>() is { } dweller)
            return dweller.Queue + RoomNode.FirstQueue + LiftOf(_room.AllNodesDic.GetValueOrDefault(dweller.Node));
        var place = _room.AllNodesDic.Values.FirstOrDefault(node => node.Object == part);
        return (place?.RenderQueue ?? 0) + LiftOf(place);
    }

    /// <summary>What is furnished stands on the drawing's paper.</summary>
    private int LiftOf(RoomNode? place) => _plan is not null && place?.CurrentItem is { IsOld: false } ? PlanQueue : 0;

    private SceneObject? MakeBackground(string? template)
    {
        if (string.IsNullOrEmpty(template))
            return null;
        var background = Stage.Current.Templates.Make($"{FolderOf(_room)}/{template}", Root);
        if (background is not null)
            background.Layer = nameof(RoomResLayer.Room);
        return background;
    }

    private void AddDwellers()
    {
        if (!Stage.Current.Assets.Contains(FolderOf(_room) + "/Living.xml")
            || Stage.Current.Templates.Make(FolderOf(_room) + "/Living", Root) is not { } living)
            return;
        living.CollectInTree(_dwellers);
        _dwellers.ForEach(dweller => dweller.Object.SetParent(Root, keepWorldPlace: true));

        living.DestroyNow();
    }
}
