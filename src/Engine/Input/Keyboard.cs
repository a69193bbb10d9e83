namespace Quillo.Engine.Input;

/// <summary>Keys by name, as the host or a script reports them.</summary>
public sealed class Keyboard
{
    private readonly HashSet<string> _pressed = new(StringComparer.OrdinalIgnoreCase);

    /// <summary>Whether any key went down in this frame.</summary>
    public bool AnyPressed => _pressed.Count > 0;

    public void Press(string key) => _pressed.Add(key);

    public bool WasPressed(string key) => _pressed.Contains(key);

    internal void EndFrame() => _pressed.Clear();
}
