using Quillo.Engine.Objects;
using Quillo.Engine.UI;
using Quillo.Game.Sounds;

namespace Quillo.Game.UI.Common;

public static class ButtonExtensions
{
    /// <summary>Plays a sound with each click, and answers it.</summary>
    public static void Listen(this Button button, Action onClick, string sound = SfxNameConst.button_s) => button.Clicked += () =>
    {
        Manager<AudioManager>.Instance.PlaySound(sound);
        onClick();
    };

    /// <summary>The same for a button below a part of a window.</summary>
    public static void Listen(this SceneObject part, string path, Action onClick) => part.Find(path)!.Get<Button>()!.Listen(onClick);

    /// <summary>Makes a whole window one button, besides those on it.</summary>
    public static void ListenEverywhere(this SceneObject window, Action onClick)
    {
        var button = window.Add<Button>();
        button.Springs = false;
        button.Listen(onClick);
    }
}
