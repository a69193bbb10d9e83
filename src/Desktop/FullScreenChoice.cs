using Quillo.Engine.Drawing;
using Quillo.Engine.Preferences;

namespace Quillo.Desktop;

/// <summary>Whoever plays on the full screen finds it again at the next start. It belongs to the computer, not to the save.</summary>
internal static class FullScreenChoice
{
    private const string Key = "FullScreen";

    public static void Keep(ScreenInfo screen, PreferenceStore preferences)
    {
        screen.IsFull = preferences.GetInt(Key) != 0;
        screen.FullScreenChanged += () => preferences.SetInt(Key, screen.IsFull ? 1 : 0);
    }
}
