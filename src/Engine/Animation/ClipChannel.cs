using Quillo.Engine.Objects;

namespace Quillo.Engine.Animation;

/// <summary>One value of one object while clips may lead it. It remembers what the game had set there.</summary>
internal sealed class ClipChannel
{
    private ClipValue _rest;
    private ClipValue _asked;
    private ClipValue _written;
    private bool _isLed;
    private int _layer;

    public ClipChannel(SceneObject target, ClipProperty property)
    {
        Target = target;
        Property = property;
        if (property.Needs is not { } needs)
            return;
        foreach (var behaviour in target.Behaviours)
        {
            if (BehaviourRegistry.Find(behaviour.GetType().Name) is not { } type || !needs(type))
                continue;
            Behaviour = behaviour;
            BehaviourType = type;
            return;
        }
    }

    public SceneObject Target { get; }

    public ClipProperty Property { get; }

    public Behaviour? Behaviour { get; }

    public BehaviourType? BehaviourType { get; }

    public bool Works => Property.Needs is null || Behaviour is not null;

    /// <summary>What shows now.</summary>
    public ClipValue Present => _isLed ? _asked : Property.Get(this);

    /// <summary>
    /// Sets the value for a layer, unless a higher one leads it. A value that stays the same is set once only, so that
    /// what the game changes meanwhile stays.
    /// </summary>
    public void Lead(in ClipValue value, int layer)
    {
        if (Target.IsDestroyed || (_isLed && layer < _layer))
            return;
        _layer = layer;
        if (_isLed && value == _asked)
            return;
        if (!_isLed)
            _rest = Property.Get(this);
        _isLed = true;
        _asked = value;
        Property.Set(this, value);
        _written = Property.Get(this);
    }

    /// <summary>Lets any layer lead the value from now on.</summary>
    public void Yield() => _layer = 0;

    /// <summary>Gives the game its value back, unless it has set a new one.</summary>
    public void Release()
    {
        if (!_isLed)
            return;
        _isLed = false;
        if (!Target.IsDestroyed && (Property.Neutral is not null || Property.Get(this) == _written))
            Property.Set(this, _rest);
    }

    /// <summary>Leaves the value as it is.</summary>
    public void Forget() => _isLed = false;

    /// <summary>Changes what the game has set, also while a clip leads the value.</summary>
    public ClipValue SetRest(in ClipValue value)
    {
        var old = _isLed ? _rest : Property.Get(this);
        _rest = value;
        if (!_isLed)
            Property.Set(this, value);
        return old;
    }
}
