namespace Quillo.Game.Systems;

/// <summary>Something that is kept when it is no longer needed, for its next use.</summary>
public interface IRecyclable
{
    void Recycle();

    void Reuse();
}
