/*
 * Picks one of three sprites for the fill of the ProgressBar on the same object. It listens only
 * while enabled and follows the drawn amount, not the value, so a gliding bar changes its sprite
 * as it passes a threshold.
 */
using Quillo.Engine.Drawing;
using Quillo.Engine.Objects;

namespace Quillo.Engine.UI.Looks;

/// <summary>Changes the color of a bar's fill as it runs out, from calm over urgent to nearly lost.</summary>
public sealed class FillMoods : Behaviour
{
    private const float Urgent = 0.6f;
    private const float NearlyLost = 0.33f;

    [Authored]
    public Sprite? High { get; set; }

    [Authored]
    public Sprite? Middle { get; set; }

    [Authored]
    public Sprite? Low { get; set; }

    protected override void OnEnabled()
    {
        if (Object.Get<ProgressBar>() is not { } bar)
            return;
        bar.ShownChanged += Show;
        Show(bar.Shown);
    }

    protected override void OnDisabled()
    {
        if (Object.Get<ProgressBar>() is { } bar)
            bar.ShownChanged -= Show;
    }

    private void Show(float value)
    {
        // A threshold itself belongs to the lower mood: 0.6 gives Middle and 0.33 gives Low.
        if (Object.Get<ProgressBar>()?.Fill is { } fill)
            fill.Sprite = value > Urgent ? High : value > NearlyLost ? Middle : Low;
    }
}
