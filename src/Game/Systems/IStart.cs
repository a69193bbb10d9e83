namespace Quillo.Game.Systems;

public interface IStart
{
    /// <summary>Called once, when all are registered.</summary>
    void Start();
}
