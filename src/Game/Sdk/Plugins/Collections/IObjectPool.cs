namespace Quillo.Game.Sdk.Plugins.Collections;

/// <summary>Keeps objects that are free, for whoever needs one next.</summary>
public interface IObjectPool
{
    object Alloc();

    /// <summary>Takes an object back. One of another type is not kept.</summary>
    void Free(object item);

    /// <summary>Lets go of half of the free objects.</summary>
    void Shrink();
}
