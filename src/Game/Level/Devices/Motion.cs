using Quillo.Engine.Animation;
using Quillo.Engine.Objects;

namespace Quillo.Game.Level.Devices;

/// <summary>The clips that a device may have for what happens to it.</summary>
internal static class Motion
{
    /// <summary>A tap did something.</summary>
    public const string Tap = "tap";

    /// <summary>Food was taken away.</summary>
    public const string Take = "take";

    /// <summary>Food has landed.</summary>
    public const string Add = "add";

    /// <summary>Thrown food has landed in the bin.</summary>
    public const string Eat = "eat";

    /// <summary>What lies below a cover has opened.</summary>
    public const string Open = "open";

    /// <summary>Goes on for the whole time of a cooker's phase.</summary>
    public const string Run = "run";

    /// <summary>Plays a clip of a look, if it has one.</summary>
    public static void PlayMotion(this SceneObject? look, string clip)
    {
        if (look?.Get<Animator>() is { IsRunning: true } animator && animator.Clips?.Find(clip) is not null)
            animator.Play(clip);
    }
}
