namespace Quillo.Game.App.Root;

public interface IGlobal
{
    /// <summary>Called right after registration: makes the object reachable for all.</summary>
    void ToGlobal();
}
