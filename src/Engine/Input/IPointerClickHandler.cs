namespace Quillo.Engine.Input;

public interface IPointerClickHandler
{
    /// <summary>Pressed and released on the same object, without a drag between.</summary>
    void OnPointerClick();
}
