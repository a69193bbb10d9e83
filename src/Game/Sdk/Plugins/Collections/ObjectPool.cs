/*
 * Creates the pool of a type at the first Get and returns that same pool afterwards; Shrink passes
 * the request on to each pool.
 */
using Quillo.Game.Sdk.Core.Logging;

namespace Quillo.Game.Sdk.Plugins.Collections;

/// <summary>The pools of the game, one for each type.</summary>
public sealed class ObjectPool
{
    private readonly OrderedDictionary<Type, IObjectPool> _allPools = [];

    public ObjectPoolImp<T> Get<T>()
        where T : class, new()
    {
        if (!_allPools.TryGetValue(typeof(T), out var pool))
            _allPools.Add(typeof(T), pool = new ObjectPoolImp<T>());
        // The cast holds because a pool is only ever added under its own T.
        return (ObjectPoolImp<T>)pool;
    }

    public void Shrink()
    {
        DebugUtil.Log("ObjectPool.Shrink");
        foreach (var pool in _allPools.Values)
            pool.Shrink();
    }
}
