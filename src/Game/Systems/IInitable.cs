namespace Quillo.Game.Systems;

public interface IInitable
{
    /// <summary>Called at registration; only what was registered before may be used.</summary>
    void Init()
    {
    }

    /// <summary>Called at the end, in reverse order.</summary>
    void Release()
    {
    }
}
