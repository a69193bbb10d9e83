namespace Quillo.Engine.Input;

/// <summary>Keys by name, as the host or a script reports them. A press shows in the next frame, and only there.</summary>
public sealed class Keyboard
{
    private HashSet<string> _reported = new(StringComparer.OrdinalIgnoreCase);
    private HashSet<string> _pressed = new(StringComparer.OrdinalIgnoreCase);

    private string _written = "";

    /// <summary>
    /// What was written or pasted since the last frame. A '\b' takes back the letter before it, a '\x7F' the one behind,
    /// and a '\r' ends the line; a key that is held down repeats itself.
    /// </summary>
    public string Typed { get; private set; } = "";

    /// <summary>Whether any key went down in this frame.</summary>
    public bool AnyPressed => _pressed.Count > 0;

    public void Press(string key) => _reported.Add(key);

    public void Type(string text) => _written += text;

    public bool WasPressed(string key) => _pressed.Contains(key);

    internal void BeginFrame()
    {
        (_reported, _pressed) = (_pressed, _reported);
        _reported.Clear();
        (Typed, _written) = (_written, "");
    }
}
