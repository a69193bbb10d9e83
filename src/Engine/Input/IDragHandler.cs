using System.Numerics;

namespace Quillo.Engine.Input;

/// <summary>Hears of drags that begin on its object or below it. Places are in pixels of the screen.</summary>
public interface IDragHandler
{
    void OnDragBegin(Vector2 place);

    void OnDrag(Vector2 place);

    void OnDragEnd(Vector2 place);
}
