using Quillo.Engine;

namespace Quillo.Game.Systems;

/// <summary>A subsystem that everybody reaches through <see cref="Instance"/> once it is registered.</summary>
public abstract class GlobalSystem<T> : SubSystem, IGlobal
    where T : GlobalSystem<T>
{
    /// <exception cref="InvalidOperationException">It is not registered yet.</exception>
    public static T Instance => Stage.Current.Services.Find<T>()
        ?? throw new InvalidOperationException($"{typeof(T).Name} is not registered yet.");

    public void ToGlobal() => Stage.Current.Services.Set((T)this);
}
