namespace Quillo.Desktop;

/// <summary>The pictures up to which the start can be measured.</summary>
internal enum FirstPicture
{
    /// <summary>The window in the game's color.</summary>
    Window,

    /// <summary>The loading screen.</summary>
    Loading,
}
