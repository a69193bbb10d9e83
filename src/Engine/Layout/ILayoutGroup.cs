namespace Quillo.Engine.Layout;

/// <summary>A behaviour that places its object's children, or sizes its object after them.</summary>
public interface ILayoutGroup : ILayoutItem
{
    void Arrange();
}
