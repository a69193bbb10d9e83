using Quillo.Engine.Objects;
using Quillo.Engine.UI;

namespace Quillo.Game.UI.Windows;

/// <summary>
/// Keeps taps from a window that comes while the player is still busy with what lay there before, such as plates. It goes
/// when the window stands and nobody has tapped for a moment, and soon in any case.
/// </summary>
public sealed class TapShield : Behaviour, IUpdate
{
    /// <summary>Nobody reads a window faster than that.</summary>
    public const float SecondsToRead = 0.8f;

    private const float SecondsOfRest = 0.6f;
    private const float LongestSeconds = 1.5f;

    /// <summary>Windows pop up this fast; those that build themselves up piece by piece say how long it takes.</summary>
    private const float UsualSeconds = 0.3f;

    private float _untilItStands;
    private float _sinceTap;

    /// <summary>Covers a window that has just opened.</summary>
    /// <param name="window">Its buttons stay where they are, and answer nothing yet.</param>
    /// <param name="secondsUntilItStands">Until the player can see what there is to tap.</param>
    public static TapShield Raise(UIWindow window, float secondsUntilItStands = UsualSeconds)
    {
        var cover = new SceneObject(nameof(TapShield), window.Object);
        cover.Transform.Stretch();
        cover.Add<TouchArea>();
        var shield = cover.Add<TapShield>();
        shield._untilItStands = secondsUntilItStands;
        return shield;
    }

    /// <summary>Covers a window that has opened by itself over a level's result, where the player wants to tap on.</summary>
    public static TapShield RaiseOverResult(UIWindow window) => Raise(window, SecondsToRead);

    /// <summary>Whether a window is covered. The back key is no better aimed than a tap.</summary>
    public static bool Covers(UIWindow window) => window.Object.Find(nameof(TapShield)) is not null;

    public void Update()
    {
        _untilItStands -= Stage.Time.Delta;
        _sinceTap = Stage.Pointer.IsDown ? 0 : _sinceTap + Stage.Time.Delta;
        if (_untilItStands <= -LongestSeconds || (_untilItStands <= 0 && _sinceTap >= SecondsOfRest))
            Object.Destroy();
    }
}
