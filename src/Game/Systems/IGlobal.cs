namespace Quillo.Game.Systems;

public interface IGlobal
{
    /// <summary>Called right after registration: makes the object reachable for all.</summary>
    void ToGlobal();
}
