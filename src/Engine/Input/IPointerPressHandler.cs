namespace Quillo.Engine.Input;

public interface IPointerPressHandler
{
    void OnPointerDown();

    /// <summary>Comes to the object that was pressed, wherever the pointer is by then.</summary>
    void OnPointerUp();
}
