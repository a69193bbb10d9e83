using Microsoft.Xna.Framework;
using Microsoft.Xna.Framework.Input;
using Vector2 = System.Numerics.Vector2;

namespace Quillo.Engine.Hosting;

/// <summary>Tells a stage what mouse and keyboard do in its window.</summary>
internal sealed class WindowInput : IDisposable
{
    /// <summary>Held with V, one of them pastes; which one depends on the system.</summary>
    private static readonly Keys[] PasteKeys = [Keys.LeftControl, Keys.RightControl, Keys.LeftWindows, Keys.RightWindows];

    /// <summary>Held, they move a caret on and on. Delete and the like come as letters, which repeat anyway.</summary>
    private static readonly Keys[] CaretKeys = [Keys.Left, Keys.Right, Keys.Up, Keys.Down];

    private static readonly Point Elsewhere = new(-1, -1);

    private readonly GameWindow _window;
    private readonly Stage _stage;
    private readonly HashSet<Keys> _heldKeys = [];
    private readonly ClickWatch _clicks;
    private int _lastWheel;
    private bool _cursorIsHand;

    public WindowInput(GameWindow window, Stage stage)
    {
        (_window, _stage) = (window, stage);
        _clicks = new ClickWatch(ReportMouse);
        window.KeyDown += (_, key) => Press(key.Key);
        window.KeyUp += (_, key) => _heldKeys.Remove(key.Key);
        window.TextInput += (_, typed) => Type(typed.Character.ToString());
    }

    /// <summary>The player wants the full screen, or the window back.</summary>
    public event Action? FullScreenToggled;

    /// <summary>Off, nothing reaches the stage.</summary>
    public bool IsOn { get; set; } = true;

    /// <summary>Where the picture ends in the window, counted from above.</summary>
    public int PictureBottom { get; set; }

    public void Read()
    {
        var place = Sdl.ReadMouse(out var isDown);
        if (!isDown && !Sdl.HasMouse(_window.Handle))
            place = Elsewhere;
        ReportMouse(place.X, place.Y, isDown);

        var wheel = Mouse.GetState().ScrollWheelValue;
        if (IsOn && wheel != _lastWheel)
            _stage.Pointer.ReportWheel((wheel - _lastWheel) / 120f);
        _lastWheel = wheel;
    }

    public void ShowCursor()
    {
        var isHand = _stage.Pointer.IsOverClickable;
        if (isHand == _cursorIsHand)
            return;
        _cursorIsHand = isHand;
        Mouse.SetCursor(isHand ? MouseCursor.Hand : MouseCursor.Arrow);
    }

    public void Dispose() => _clicks.Dispose();

    private void ReportMouse(int x, int y, bool down)
    {
        if (IsOn)
            _stage.Pointer.Report(new Vector2(x, PictureBottom - y), down);
    }

    private void Press(Keys key)
    {
        // A key that is held down is told again and again. Nobody means to go back through all windows.
        if (!_heldKeys.Add(key) && !CaretKeys.Contains(key))
            return;
        if (key == Keys.F11)
            FullScreenToggled?.Invoke();
        if (key == Keys.V && _heldKeys.Overlaps(PasteKeys))
            Type(Sdl.Clipboard);
        if (IsOn)
            _stage.Keys.Press(key.ToString());
    }

    private void Type(string text)
    {
        if (IsOn)
            _stage.Keys.Type(text);
    }
}
