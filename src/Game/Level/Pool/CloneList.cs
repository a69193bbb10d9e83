using Quillo.Engine;
using Quillo.Engine.Objects;

namespace Quillo.Game.Level.Pool;

/// <summary>Hidden copies of a template, made ahead of time. Whoever hides a copy has given it back.</summary>
/// <param name="template">The template's path.</param>
/// <param name="parent">Holds the copies.</param>
/// <param name="prepare">What each new copy needs.</param>
internal sealed class CloneList(string template, SceneObject parent, Action<SceneObject>? prepare = null)
{
    private readonly List<SceneObject> _copies = [];

    public void Add(int count)
    {
        for (var i = 0; i < count; i++)
            AddOne();
    }

    /// <summary>A hidden copy, if need be a new one; null when the template is missing.</summary>
    public SceneObject? GetFree()
    {
        foreach (var copy in _copies)
        {
            if (copy is { ActiveSelf: false, IsDestroyed: false })
                return copy;
        }

        return AddOne();
    }

    private SceneObject? AddOne()
    {
        if (Stage.Current.Templates.Make(template, parent) is not { } copy)
            return null;
        copy.SetActive(false);
        prepare?.Invoke(copy);
        _copies.Add(copy);
        return copy;
    }
}
