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

    protected override void PlayStep(string step)
    {
        base.PlayStep(step);
        _cup?.Play(ClipName("water_" + step));
    }
}
