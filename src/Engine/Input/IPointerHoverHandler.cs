/*
 * Hears the pointer come and go; moving between two children exits, then enters again.
 */
namespace Quillo.Engine.Input;

public interface IPointerHoverHandler
{
    void OnPointerEnter();

    void OnPointerExit();
}
