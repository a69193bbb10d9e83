using System.Numerics;

namespace Quillo.Engine.Layout;

/// <summary>A behaviour that knows how large its object would like to be.</summary>
public interface ILayoutItem
{
    Vector2 PreferredSize { get; }
}
