namespace Quillo.Engine.Objects;

/// <summary>A behaviour that hears what happens to the program as a whole, hidden or not.</summary>
public interface IApplicationListener
{
    /// <summary>The window was minimised, or came back.</summary>
    void OnPause(bool paused)
    {
    }

    /// <summary>The window got or lost the keyboard. Frames go on.</summary>
    void OnFocus(bool focused)
    {
    }

    void OnQuit()
    {
    }

    void OnLowMemory()
    {
    }
}
