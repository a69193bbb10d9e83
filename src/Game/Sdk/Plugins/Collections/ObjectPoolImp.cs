namespace Quillo.Game.Sdk.Plugins.Collections;

/// <summary>The free objects of one type.</summary>
public sealed class ObjectPoolImp<T> : IObjectPool
    where T : class, new()
{
    private readonly Stack<T> _cachedObjects = [];

    /// <summary>The object that was freed last, or a new one.</summary>
    public T AllocTyped() => _cachedObjects.TryPop(out var item) ? item : new T();

    public object Alloc() => AllocTyped();

    /// <summary>An object that is freed twice is there once: nobody else may get it meanwhile.</summary>
    public void Free(object item)
    {
        if (item is T typed && !_cachedObjects.Any(free => ReferenceEquals(free, typed)))
            _cachedObjects.Push(typed);
    }

    public void Shrink()
    {
        var left = _cachedObjects.Count / 2;
        while (_cachedObjects.Count > left)
            _cachedObjects.Pop();
    }
}
