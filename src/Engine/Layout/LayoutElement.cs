using System.Numerics;
using Quillo.Engine.Objects;

namespace Quillo.Engine.Layout;

/// <summary>Tells the layout around an object how large it may become. Nothing set means: its own size.</summary>
public sealed class LayoutElement : Behaviour
{
    private Vector2 _preferred;
    private Vector2 _minimum;
    private Vector2 _flexible;
    private bool _ignored;

    [Authored]
    public Vector2 Preferred
    {
        get => _preferred;
        set => Set(ref _preferred, value);
    }

    /// <summary>How far the object may shrink when its layout has too little room.</summary>
    [Authored]
    public Vector2 Minimum
    {
        get => _minimum;
        set => Set(ref _minimum, value);
    }

    /// <summary>The object's share of the room that is left over, beside the shares of the others.</summary>
    [Authored]
    public Vector2 Flexible
    {
        get => _flexible;
        set => Set(ref _flexible, value);
    }

    /// <summary>The layout leaves the object alone, as if it were not there.</summary>
    [Authored]
    public bool Ignored
    {
        get => _ignored;
        set
        {
            _ignored = value;
            Transform.RequestLayout();
        }
    }

    /// <summary>A size that the layout may change must be known beforehand, or the object would never grow back.</summary>
    protected override void OnCreated()
    {
        for (var axis = 0; axis < 2; axis++)
        {
            var changes = _minimum[axis] > 0 || _flexible[axis] > 0;
            if (changes && _preferred[axis] == 0 && Transform.HasOwnSize(axis))
                _preferred[axis] = Transform.Size[axis];
        }
    }

    protected override void OnEnabled() => Transform.RequestLayout();

    protected override void OnDisabled() => Transform.RequestLayout();

    private void Set(ref Vector2 field, Vector2 value)
    {
        if (field == value)
            return;
        field = value;
        Transform.RequestLayout();
    }
}
