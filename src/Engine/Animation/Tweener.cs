namespace Quillo.Engine.Animation;

/// <summary>Advances everything that glides from one value to another.</summary>
public sealed class Tweener
{
    internal Tweener(Stage stage) => _ = stage;

    internal void Advance()
    {
    }
}
