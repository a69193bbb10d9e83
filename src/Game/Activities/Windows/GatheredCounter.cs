/*
 * Sends icons from a guest's seat along curved paths to the counter's own "Icon", and writes the
 * level's new total only as each one lands, so the number changes with the arrivals.
 */
using System.Numerics;
using Quillo.Engine.Animation;
using Quillo.Engine.Objects;
using Quillo.Engine.Text;
using Quillo.Game.Level.Guests;
using Quillo.Game.Sounds;
using Quillo.Game.UI.Effects;
using Quillo.Game.UI.Windows;

namespace Quillo.Game.Activities.Windows;

/// <summary>Counts what guests bring in a level. It flies here from them.</summary>
public abstract class GatheredCounter : Behaviour
{
    private const int LeastFlying = 2;
    private const int MostFlying = 6;
    private const float FirstSeconds = 0.7f;
    private const float NextSeconds = 0.2f;

    /// <summary>What flies.</summary>
    protected abstract string Picture { get; }

    protected virtual float Scale => 1;

    /// <param name="customer">Who has brought some.</param>
    /// <param name="count">All that the level has brought until now.</param>
    public void Fly(Customer customer, int count)
    {
        Manager<AudioManager>.Instance.PlaySound(SfxNameConst.get_sugar);
        var from = customer.SeatNode!.Transform.ToWorld(new Vector2(0, 120));
        // All start at once, but each flies 0.2 seconds longer than the last, so six land 0.7 to
        // 1.7 seconds later. A total of 1 still sends 2, and 9 sends 6.
        for (var i = 0; i < Math.Clamp(count, LeastFlying, MostFlying); i++)
            Fly(from, count, NextSeconds * i);
    }

    /// <summary>Sends one from a place in the world.</summary>
    protected void Fly(Vector2 from, int count, float longer = 0)
    {
        var to = Object.Find("Icon")!.Transform.Position;
        // A share of the way for each axis: over (100, 200), the middle point lies at x -40 to 20
        // and y 80 to 180.
        var bend = new Vector2(float.Lerp(-0.4f, 0.2f, Stage.Random.NextSingle()), float.Lerp(0.4f, 0.9f, Stage.Random.NextSingle()));
        var thing = EffectManager.MakeIcon(Stage.Assets.Sprite(Picture, Name), Scale);
        Object.GetAbove<UIWindow>()?.DrawInFront(thing);
        thing.GetOrAdd<FlyTransformEffect>().InitData(from, from + ((to - from) * bend), to, FirstSeconds + longer, 0, () =>
        {
            // The icon goes even if the counter is dying; only the landing is skipped.
            thing.Destroy();
            if (!Object.IsDying)
                Land(count);
        });
    }

    protected override void OnCreated() => Object.Find("NumberText")!.Get<Label>()!.Text = "0";

    /// <summary>
    /// Runs for each icon with the same total, so overrides must not add counts up.
    /// </summary>
    protected virtual void Land(int count)
    {
        Object.Find("NumberText")!.Get<Label>()!.Text = $"{count}";
        Object.Get<Animator>()?.Play("land");
    }
}
