namespace Quillo.Game.App.Root;

public interface IStart
{
    /// <summary>Called once, when all are registered.</summary>
    void Start();
}
