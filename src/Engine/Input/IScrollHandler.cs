/*
 * Brings wheel turns, never zero, to the nearest handling object up the tree.
 */
namespace Quillo.Engine.Input;

public interface IScrollHandler
{
    void OnScroll(float notches);
}
