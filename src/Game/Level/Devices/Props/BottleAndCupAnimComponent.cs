using Quillo.Engine.Animation;
using Quillo.Game.Level.Devices.Cookers;

namespace Quillo.Game.Level.Devices.Props;

/// <summary>A bottle under which the cups fill.</summary>
public sealed class BottleAndCupAnimComponent : BottleAnimComponent
{
    private Animator? _cup;

    protected override void Visit(CookComponent cook)
    {
        base.Visit(cook);
        _cup = cook.GetCupAnimator();
        foreach (var other in Cooks)
        {
            if (other != cook)
                other.GetCupAnimator()?.Play(ClipName("water_idle"));
        }
    }

    /// <summary>The cup fills for as long as the bottle pours. One that is done already is left alone.</summary>
    protected override void PlayStep(string step)
    {
        base.PlayStep(step);
        if (_cup is not { IsRunning: true } cup)
            return;
        var clip = ClipName("water_" + step);
        cup.Speed = step == "work" ? cup.LengthOf(clip) / PourSeconds : 1;
        cup.Play(clip);
    }
}
