using System.Numerics;
using Quillo.Engine;
using Quillo.Engine.Animation;
using Quillo.Engine.Drawing;
using Quillo.Engine.Input;
using Quillo.Engine.Objects;

namespace Quillo.Game.Home.Rooms;

/// <summary>What is seen of a piece of furniture. It is loaded when it is first shown, and only hidden afterwards.</summary>
internal sealed class RoomItemGraphic
{
    private const string Motion = "Animations/Scene/Common/BuildingAnimator";
    private const string Last = "last";

    private readonly Room _room;
    private readonly SceneObject? _object;
    private readonly Animator? _animator;
    private readonly List<TapShape> _shapes = [];
    private Vector2 _shownOffset;

    public RoomItemGraphic(RoomItem item, Vector2 offset)
    {
        _room = item.Node.Room;
        Offset = offset;
        _object = Stage.Current.Templates.Make($"{RoomGraphic.FolderOf(_room)}/{item.Id}", item.Node.Object);
        if (_object is null)
            return;
        _object.Layer = nameof(RoomResLayer.Item);
        _object.CollectInTree(_shapes);
        _animator = _object.Get<Animator>() ?? _object.Add<Animator>();
        _animator.Clips ??= Stage.Current.Templates.FindClips(Motion);
    }

    /// <summary>A piece whose template is missing must not keep the player out of the room.</summary>
    public bool IsReady => true;

    /// <summary>Where its bubble hung when it was made, in pixels from the room's middle.</summary>
    public Vector2 Offset { get; }

    public Vector2 ScreenPos => _room.View.ToScreen(_shownOffset);

    public Vector2 WorldPosition => _room.Camera.ToWorld(ScreenPos);

    public IReadOnlyList<Vector2> Outline => _shapes.Count > 0 ? _shapes[0].Points : [];

    public void SetItemSprite(Vector2 offset)
    {
        _shownOffset = offset;
        _object?.SetActive(true);
    }

    public void Clear() => _object?.SetActive(false);

    public void Play(string state) => _animator?.Play(state);

    public bool TouchTest(Vector2 screenPosition)
    {
        var world = _room.Camera.ToWorld(screenPosition);
        foreach (var shape in _shapes)
        {
            if (shape.Contains(world))
                return true;
        }

        return false;
    }

    /// <summary>The pictures "01/01", "02/02" and so on.</summary>
    public IReadOnlyList<Sprite> GetSprites()
    {
        var sprites = new List<Sprite>();
        for (var i = 1; i <= _object?.Children.Count; i++)
        {
            if (_object.Find($"0{i}/0{i}")?.Get<Image>()?.Sprite is { } sprite)
                sprites.Add(sprite);
        }

        return sprites;
    }

    /// <summary>Shows the pictures of the piece before, where this one has parts for them.</summary>
    public void SetLastRender(IReadOnlyList<Sprite> sprites)
    {
        for (var i = 0; i < Math.Min(sprites.Count, _object?.Children.Count ?? 0); i++)
        {
            if (_object!.Children[i].Find(Last)?.Get<Image>() is { } image)
                image.Sprite = sprites[i];
        }
    }
}
