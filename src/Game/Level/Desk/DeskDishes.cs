using System.Numerics;
using Quillo.Engine.Animation.Tweens;
using Quillo.Engine.Objects;
using Quillo.Game.Events;
using Quillo.Game.Level.Devices;
using Quillo.Game.Level.Food;
using Quillo.Game.Level.Guides;
using Quillo.Game.Level.Host;
using Quillo.Game.Level.Rules;
using Quillo.Game.Sounds;

namespace Quillo.Game.Level.Desk;

/// <summary>Where food goes when it leaves the desk: to a guest, or into the bin.</summary>
public sealed class DeskDishes
{
    private const float FlySeconds = 0.25f;

    /// <summary>How high a dish rises on its way, in tenths of the screen's height.</summary>
    private const float FlyHeight = 0.5f;

    /// <summary>Dishes lie larger on the desk than they hang in orders.</summary>
    private const float SizeOnDesk = 1.6f;

    private const float FallSeconds = 0.4f;
    private const float ThrowHeight = 1.5f;
    private const float SmallInBin = 0.2f;

    private readonly LevelCollection _context;
    private readonly SceneObject _dustbin;
    private readonly SceneObject _inDustbin;
    private readonly Dictionary<SceneObject, SceneObject> _thrownCopies = [];
    private int _run;

    internal DeskDishes(LevelCollection context, SceneObject dustbin)
    {
        _context = context;
        _dustbin = dustbin;
        _inDustbin = dustbin.Find("Inside") ?? dustbin;
    }

    /// <summary>Dishes sent off, and dishes that have arrived.</summary>
    public OrvaneTuple<int, int> FlyFoodCounter { get; } = new(0, 0);

    public bool IfHasFoodFlying() => FlyFoodCounter.Item1 != FlyFoodCounter.Item2;

    public bool Precheck_ProvideFoodToCustomer(int foodId, BaseComponent device) =>
        _context.CustomerMgr.GetMatchOrderByFoodId(foodId) is not null
        && Manager<GameGuideManager>.Instance.CheckIfCanProvideFood(device.BaseAreaId, foodId);

    /// <summary>Sends a dish to the guest who needs it most and empties its device; false when nobody wants it.</summary>
    public bool ProvideFoodToCustomer(int foodId, BaseComponent device)
    {
        if (_context.CustomerMgr.GetMatchOrderByFoodId(foodId) is not { } order
            || !Manager<GameGuideManager>.Instance.CheckIfCanProvideFood(device.BaseAreaId, foodId))
            return false;

        var (customer, place) = (order.Item1, order.Item2);
        customer.OrderController.FreezedOrderFoodIndexList.Add(place);
        var dish = FoodHelper.GenerateFlyFoodNodeFromPool(_context, foodId, device.GetFlyTransform().Transform.Position);
        device.Reset();
        FlyFoodCounter.Item1++;
        Manager<EventDispatcher>.Instance.DispatchEvent(new GuideGameEvent(GGEventTypeEnum.ProvideFood, foodId));

        if (dish is not null)
            Launch(dish, customer.OrderController.GetFoodNodeByIndex(place).Transform.Position);
        var run = _run;
        _dustbin.After(FlySeconds, () =>
        {
            dish?.SetActive(false);
            if (run != _run)
                return;
            customer.ProvideFood(foodId, place);
            FlyFoodCounter.Item2++;
        });
        return true;
    }

    /// <summary>Lets food fall into the bin.</summary>
    /// <param name="targetFood">What it looks like; null for its order picture.</param>
    /// <param name="foodId">The food.</param>
    /// <param name="device">From where it comes.</param>
    /// <param name="action">Called when it has landed.</param>
    public void ThrowFood(SceneObject? targetFood, int foodId, BaseComponent? device = null, Action? action = null)
    {
        Manager<GameBIManager>.Instance.LevelInfo.FoodThrow++;
        Manager<AudioManager>.Instance.PlaySound(SfxNameConst.trash);
        var food = targetFood is null
            ? FoodHelper.GenerateFlyFoodNodeFromPool(_context, foodId, _inDustbin.Transform.Position)
            : CopyInBin(targetFood);
        if (food is null)
            return;

        food.StopTweens();
        food.Transform.Scale = new Vector2(_context.MapId == 4 ? 0.4f : 0.6f);
        food.SetActive(true);
        if (device is not null)
        {
            food.Transform.Position = device.GetFlyTransform().Transform.Position;
            food.Transform.MoveInArcTo(_inDustbin.Transform.Position, ThrowHeight, FallSeconds);
        }

        food.Transform.ScaleTo(SmallInBin, FallSeconds).Then(() =>
        {
            food.SetActive(false);
            food.Transform.Scale = Vector2.One;
            _dustbin.PlayMotion(Motion.Eat);
            action?.Invoke();
        });
    }

    /// <summary>The level starts over: what still flies is served to nobody.</summary>
    internal void Reset()
    {
        _run++;
        FlyFoodCounter.Item1 = FlyFoodCounter.Item2 = 0;
    }

    private static void Launch(SceneObject dish, Vector2 target)
    {
        dish.SetActive(true);
        dish.Transform.Scale = new Vector2(SizeOnDesk);
        dish.Transform.ScaleTo(1, FlySeconds);
        dish.Transform.MoveInArcTo(target, FlyHeight, FlySeconds);
    }

    private SceneObject CopyInBin(SceneObject food)
    {
        if (!_thrownCopies.TryGetValue(food, out var copy))
            _thrownCopies[food] = copy = food.Clone(_inDustbin);
        FoodFlights.WearLook(copy, food);
        return copy;
    }
}
