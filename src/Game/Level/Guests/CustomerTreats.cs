using Quillo.Engine.Animation.Tweens;
using Quillo.Game.Data.Common.Cooking;
using Quillo.Game.Events;
using Quillo.Game.Level.Food;
using Quillo.Game.Level.Guides;
using Quillo.Game.Level.Rules;
using Quillo.Game.Store;

namespace Quillo.Game.Level.Guests;

/// <summary>
/// Cupcakes and cake, which keep guests from losing patience, but not for ever: where nobody can be served any more, they
/// would keep the level from ending.
/// </summary>
/// <param name="level">The running level.</param>
/// <param name="customers">The guests who are here.</param>
internal sealed class CustomerTreats(LevelCollection level, List<Customer> customers)
{
    /// <summary>Seconds from the tap on the cake until everybody has it.</summary>
    private const float BigFoodSeconds = 2;

    private const float FreeSmallFoodBelow = 0.5f;

    /// <summary>Once nobody has been served for so long, treats stop working. Even a slow hand is quicker, if it still can serve.</summary>
    private const float SecondsWithoutDish = 60;

    private readonly SmallFoodHelper _settings = Manager<SmallFoodHelper>.Instance;

    private float _secondsSinceDish;

    public bool CanUse => customers.Exists(static customer => CanHaveTreat(customer) && customer.CurrentProcess is > 0 and < 1);

    public bool CanUseBigFood => customers.Exists(CanHaveTreat);

    /// <summary>Nobody was served for so long that guests get no cupcakes by themselves any more, even endless ones.</summary>
    public bool HaveStopped => _secondsSinceDish > SecondsWithoutDish;

    /// <summary>Sends a cupcake to the guest who has the least patience left; false when nobody can have one.</summary>
    public bool TryUseSmallFood()
    {
        var chosen = default(Customer);
        var least = 1f;
        foreach (var customer in customers)
        {
            if (!CanHaveTreat(customer) || customer.CurrentProcess <= 0 || customer.CurrentProcess >= least)
                continue;
            chosen = customer;
            least = customer.CurrentProcess;
        }

        if (chosen is null)
            return false;
        SendSmallFood(chosen);
        return true;
    }

    public void Tick(float dt)
    {
        _secondsSinceDish += dt;
        if (HaveStopped)
            EndBigFood();
        else
            AutomaticGetSmallFood();
    }

    /// <summary>Somebody was served, or the player has another chance to: treats work as long as ever from now on.</summary>
    public void Renew() => _secondsSinceDish = 0;

    /// <summary>Gives cake to all who sit: their patience is back, and stays. False when nobody can have some.</summary>
    public bool UseBigFood()
    {
        var isUsed = false;
        foreach (var customer in customers)
        {
            if (!CanHaveTreat(customer))
                continue;
            customer.IsBigFoodNow = true;
            customer.PausePatienceNow = true;
            isUsed = true;
        }

        if (!isUsed)
            return false;
        Renew();
        level.GameUICtr.FlyBigFoodEffect(null);
        level.GameUICtr.Object.After(BigFoodSeconds, ShareBigFood);
        return true;
    }

    /// <summary>Nothing of the player's stock is used before they have heard of it.</summary>
    private bool IsKnown =>
        level.IsHaveFreeBoost(BoostTypeEnum.E_InfinityMagicCandy)
        || (GameHelper.CheckIsBoostUnlock(level, BoostTypeEnum.E_SmallFood) && GameGuideManager.AreCupcakesExplained);

    /// <summary>A guest on the way to the seat gets nothing, nor does one who has all dishes or something sweet already.</summary>
    private static bool CanHaveTreat(Customer customer) =>
        customer is { State: CustomerStateEnum.E_WaitFinishing, IsServed: false, IsSmallFoodNow: false, IsBigFoodNow: false };

    /// <summary>Has guests who are losing patience get a cupcake by themselves, as long as there are some.</summary>
    private void AutomaticGetSmallFood()
    {
        if (!_settings.AutomaticGetSmallFoodSwitch || !HasImpatientCustomer(_settings.AutomaticGetSmallFoodPatientThreshold / 100f) || !IsKnown)
            return;
        if (level.IsHaveFreeBoost(BoostTypeEnum.E_InfinityMagicCandy))
            FreeSmallFood();
        else
            GameHelper.UseBoost(BoostTypeEnum.E_SmallFood);
    }

    private void EndBigFood()
    {
        foreach (var customer in customers)
        {
            if (customer.IsBigFoodNow)
                customer.EndBigFood();
        }
    }

    /// <summary>From guest to guest, each who is less patient than the ones before gets one.</summary>
    private void FreeSmallFood()
    {
        var bound = FreeSmallFoodBelow;
        foreach (var customer in customers)
        {
            if (!CanHaveTreat(customer) || customer.CurrentProcess <= 0 || customer.CurrentProcess >= bound)
                continue;
            bound = customer.CurrentProcess;
            SendSmallFood(customer);
            Manager<EventDispatcher>.Instance.DispatchEvent(new UseItemEvent((int)BoostTypeEnum.E_SmallFood));
        }
    }

    private bool HasImpatientCustomer(float threshold)
    {
        for (var i = 0; i < customers.Count; i++)
        {
            if (customers[i].CurrentProcess > 0 && customers[i].CurrentProcess < threshold && CanHaveTreat(customers[i]))
                return true;
        }

        return false;
    }

    private void SendSmallFood(Customer customer)
    {
        customer.PausePatienceNow = true;
        customer.IsSmallFoodNow = true;
        level.GameUICtr.FlySmallFoodEffect(customer.SeatNode!.Transform.Position, () =>
        {
            customer.PausePatienceNow = false;
            customer.UseSmallFood();
            customer.IsSmallFoodNow = false;
        });
    }

    private void ShareBigFood()
    {
        foreach (var customer in customers)
        {
            if (!customer.IsBigFoodNow)
                continue;
            customer.PausePatienceNow = false;
            customer.SetBigFoodEffectVisible(true);
        }
    }
}
