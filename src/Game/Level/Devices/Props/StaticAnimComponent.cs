namespace Quillo.Game.Level.Devices.Props;

/// <summary>A prop that stays where it is and moves while any of its cookers works.</summary>
public sealed class StaticAnimComponent : AnimComponent
{
    protected override void Rest() => Play("idle");

    public override void Tick(float dt)
    {
    }

    public override void CookStartWorkEvent() => Refresh();

    public override void CookEndWorkEvent() => Refresh();

    private void Refresh()
    {
        if (Rests)
            return;
        var step = Cooks.Exists(static cook => cook.GetLeftWorkTime() > 0) ? "work" : "idle";
        if (Animator?.State != ClipName(step))
            Play(step);
    }
}
