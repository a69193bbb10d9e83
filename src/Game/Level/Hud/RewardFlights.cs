/*
 * Plays the pooled effects that link guests, counter and goal. Dishes and smiles go through
 * FlyToGoal, which derives the flight time from the distance; coins and cupcakes call Fly directly
 * with fixed times. Fly moves one clone along a curve and calls back at its end, where Score makes
 * the goal bounce and refreshes the progress bar. PlayOnce serves the effects that play a clip in
 * place, the payment and the big cake.
 */
using System.Numerics;
using Quillo.Engine;
using Quillo.Engine.Animation;
using Quillo.Engine.Animation.Tweens;
using Quillo.Engine.Objects;
using Quillo.Engine.Text;
using Quillo.Game.Level.Guests;
using Quillo.Game.Level.Pool;
using Quillo.Game.Sounds;
using Quillo.Game.UI.Effects;

namespace Quillo.Game.Level.Hud;

/// <summary>What flies between the guests and the edge of the screen: dishes, smiles and coins to the goal, cakes to the guests.</summary>
internal sealed class RewardFlights(GameUIController hud)
{
    /// <summary>Canvas units in a second.</summary>
    private const float Speed = 350;

    /// <summary>
    /// Coins leave together but land one after another: at 0.6, 0.75 and, if there is a third, 0.9
    /// seconds.
    /// </summary>
    private const float FirstCoinSeconds = 0.6f;
    private const float NextCoinSeconds = 0.15f;
    private const float SmallFoodSeconds = 1;

    /// <summary>
    /// Ranges for the sideways bend, as parts of the horizontal way; a negative value swings out
    /// behind the start first.
    /// </summary>
    private static readonly (float Least, float Most) UsualBend = (-0.4f, 0.4f);
    private static readonly (float Least, float Most) GoalBend = (-0.4f, 0.2f);

    private static Random Random => Stage.Current.Random;

    private static GameItemPool Pool => Manager<GameItemPool>.Instance;

    public void FlyDish(Customer customer)
    {
        if (customer.OrderController.LastPrivideFoodTs is { } dish)
            FlyToGoal(GamePrefabEnum.FlyDish, dish, SfxNameConst.get_dish);
    }

    public void FlyLike(Customer customer)
    {
        if (customer.OrderController.PraiseTS is not { } praise)
            return;
        // Hides the guest's own smile, so that only the flying one is seen; its position still
        // serves as the start.
        praise.SetActive(false);
        FlyToGoal(GamePrefabEnum.FlyPraise, praise, SfxNameConst.get_like);
    }

    /// <summary>The guest puts coins on the counter, and they fly to the goal.</summary>
    public void FlyCoin(Customer customer, int amount)
    {
        Manager<AudioManager>.Instance.PlaySound(SfxNameConst.get_coin);
        if (Pool.GetClone(GamePrefabEnum.Pay) is not { } pay)
            return;
        var counter = hud.LevelCollection.DeskCtr.EffectLandingPositionTS.Transform.Position;
        // Takes the height from the counter's landing place and the side from the guest, so the
        // coins lie in front of whoever pays.
        pay.Transform.Position = counter with { X = customer.Position.X };
        if (pay.Find("Number")?.Get<Label>() is { } number)
            number.Text = $"+{amount}";
        pay.SetActive(true);
        PlayOnce(pay, "CharacterCoin", () =>
        {
            pay.SetActive(false);
            // Drawn once for the whole payment, so its coins follow one another on the same curve.
            var bend = new Vector2(Between(UsualBend), Between((0.2f, 0.9f)));
            // The upper bound is exclusive, so 2 or 3 coins fly. Their number does not depend on
            // the amount, which only the label shows.
            var coins = Random.Next(2, 4);
            for (var i = 0; i < coins; i++)
                Fly(GamePrefabEnum.FlyCoin, pay.Transform.Position, hud.FlyGoalTS.Transform.Position, bend, FirstCoinSeconds + (NextCoinSeconds * i), Score);
        });
    }

    /// <summary>Sends a cupcake from its button to a guest.</summary>
    public void FlySmallFood(Vector2 target, Action? landed) => Fly(
        GamePrefabEnum.SmallFood,
        hud.SmallFoodTS.Transform.Position,
        target,
        new Vector2(Between(UsualBend), Between((0.2f, 0.9f))),
        SmallFoodSeconds,
        landed);

    /// <summary>Shows the cake that is for everybody.</summary>
    public void ShowBigFood(Action? shown)
    {
        if (Pool.GetClone(GamePrefabEnum.BigFood) is not { } cake)
            return;
        hud.DrawInFront(cake);
        cake.SetActive(true);
        PlayOnce(cake.Find("Bigfood") ?? cake, "Bigfood", () =>
        {
            cake.SetActive(false);
            shown?.Invoke();
        });
    }

    /// <summary>
    /// Spreads a random part from 0 up to, but not including, 1 over the range: for -0.4 to 0.4, a
    /// draw of 0.75 gives 0.2.
    /// </summary>
    private static float Between((float Least, float Most) range) => float.Lerp(range.Least, range.Most, Random.NextSingle());

    private static void PlayOnce(SceneObject thing, string clip, Action ended)
    {
        var animator = thing.Get<Animator>();
        animator?.Play(clip);
        // Without an animator the end still comes, after one second.
        thing.After(animator?.LengthOf(clip) ?? 1, ended);
    }

    /// <param name="kind">What flies.</param>
    /// <param name="from">The start in the world.</param>
    /// <param name="to">The end.</param>
    /// <param name="bend">Where the curve bends, in parts of the way.</param>
    /// <param name="seconds">How long it takes.</param>
    /// <param name="landed">Called at the end.</param>
    private void Fly(GamePrefabEnum kind, Vector2 from, Vector2 to, Vector2 bend, float seconds, Action? landed)
    {
        if (Pool.GetClone(kind) is not { } thing)
        {
            // With no clone to fly, the landing counts at once, so the progress or the caller's
            // effect does not get lost.
            landed?.Invoke();
            return;
        }

        hud.DrawInFront(thing);
        // The bend scales each axis by itself: from (100, 0) to (300, 200) with a bend of (0.2,
        // 0.5), the middle point is (140, 100).
        thing.Get<FlyTransformEffect>()!.InitData(from, from + ((to - from) * bend), to, seconds, 0, () =>
        {
            thing.SetActive(false);
            landed?.Invoke();
        });
        thing.SetActive(true);
    }

    private void FlyToGoal(GamePrefabEnum kind, SceneObject source, string sound)
    {
        var (from, to) = (source.Transform.Position, hud.FlyGoalTS.Transform.Position);
        // Speed is in canvas units, so both ends are converted to the hud's space before
        // measuring; 700 units take 2 seconds.
        var way = Vector2.Distance(hud.Transform.ToLocal(from), hud.Transform.ToLocal(to));
        Fly(kind, from, to, new Vector2(Between(GoalBend), Between((0.4f, 0.9f))), way / Speed, () =>
        {
            Manager<AudioManager>.Instance.PlaySound(sound);
            Score();
        });
    }

    private void Score()
    {
        var goal = hud.FlyGoalTS;
        goal.Stage.Tweens.Sequence(goal).Append(goal.Transform.SqueezeTo(1.15f, 0.08f)).Append(goal.Transform.SqueezeTo(1, 0.14f));
        // Reads the score at the moment of landing, so the bar shows the current total and not a
        // share for each thing that lands.
        hud.SetProgressValue(hud.LevelCollection.LevelResult.CurrentScore);
    }
}
