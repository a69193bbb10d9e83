namespace Quillo.Engine.Objects;

/// <summary>A behaviour that wants a call in every frame while its object is active in the tree.</summary>
public interface IUpdate
{
    void Update();
}
