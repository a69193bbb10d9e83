namespace Quillo.Engine.Hosting;

/// <summary>What the player copies and pastes between programs. Without a window it stays empty.</summary>
public static class SystemClipboard
{
    public static string Text
    {
        get => Sdl.Clipboard;
        set => Sdl.Clipboard = value;
    }
}
