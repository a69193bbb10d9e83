using Quillo.Engine.Objects;

namespace Quillo.Engine.Input;

/// <summary>
/// Switches the touch of the whole UI off while somebody holds it. A holder that is hidden or dies lets go, so that no
/// interrupted animation can leave the game dead.
/// </summary>
public sealed class TouchLocks
{
    private readonly List<object> _holders = [];

    public bool AreHeld
    {
        get
        {
            for (var i = _holders.Count - 1; i >= 0; i--)
            {
                if (_holders[i] is Behaviour { MayRun: false } or SceneObject { ActiveInTree: false })
                    _holders.RemoveAt(i);
            }

            return _holders.Count > 0;
        }
    }

    public void Hold(object holder)
    {
        if (!_holders.Contains(holder))
            _holders.Add(holder);
    }

    public void Release(object holder) => _holders.Remove(holder);
}
