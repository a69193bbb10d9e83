using Quillo.Engine.Objects;
using Quillo.Game.Analytics;
using Quillo.Game.Data.Common;
using Quillo.Game.Data.Common.Progress;
using Quillo.Game.Events;
using Quillo.Game.Sdk.Storage;
using Quillo.Game.Sdk.Storage.Records.Cook;

namespace Quillo.Game.Wallets;

/// <summary>
/// Energy pays for playing. It refills with time up to a maximum, also while the game is closed, and can be unlimited
/// for a while.
/// </summary>
public abstract class EnergyWallet : Behaviour, IUpdate
{
    private bool _wasUnlimited;

    public int EnergyNumber => Amount;

    public abstract int MaxEnergy { get; }

    public bool IsEnergyFull => Amount >= MaxEnergy;

    public bool IsEnergyEmpty => Amount < 1 && !IsEnergyUnlimited;

    /// <summary>How long one refill takes.</summary>
    public long RefillMilliseconds => RefillSeconds * 1000L;

    /// <summary>Milliseconds until the next refill.</summary>
    public long LeftAutoAddEnergyTime => Math.Max(0, Math.Min(RefillClock, Clock.DeviceNow) + RefillMilliseconds - Clock.DeviceNow);

    /// <summary>Until all of it has come back by itself.</summary>
    public long MilisecondsBeforeEnergyFull =>
        IsEnergyFull ? 0 : LeftAutoAddEnergyTime + ((MaxEnergy - Amount - 1) / RefillAmount * RefillMilliseconds);

    /// <summary>Milliseconds of unlimited energy that are left.</summary>
    public int EnergyUnlimitedLeftTime => (int)Math.Clamp(UnlimitedEnd * 1000 - Clock.DeviceNow, 0, int.MaxValue);

    public bool IsEnergyUnlimited => EnergyUnlimitedLeftTime > 0;

    /// <summary>Milliseconds that displays leave out, until the reward that brings them has landed.</summary>
    public int UnlimitedDelayShowTime { get; set; }

    /// <summary>What displays show of <see cref="EnergyUnlimitedLeftTime"/>.</summary>
    public long EnergyUnlimitedLeftShowTime => Math.Max(0, UnlimitedEnd * 1000 - Clock.DeviceNow - UnlimitedDelayShowTime);

    protected static StorageCook Save => Manager<StorageManager>.Instance.GetStorage<StorageCook>();

    protected static GlobalConfig Settings => Manager<GameConfigManager>.Instance.GlobalConfig;

    protected abstract int Amount { get; set; }

    /// <summary>When the last refill came, in milliseconds since 1970; 0 when none is due.</summary>
    protected abstract long RefillClock { get; set; }

    /// <summary>When unlimited energy ends, in seconds since 1970.</summary>
    protected abstract long UnlimitedEnd { get; set; }

    protected abstract int RefillSeconds { get; }

    protected abstract int RefillAmount { get; }

    /// <summary>Gems for filling it up.</summary>
    public abstract int GemPrice { get; }

    /// <summary>What reports call it; null when they don't count it.</summary>
    protected abstract (Item Energy, Item Unlimited)? Items { get; }

    protected abstract (ItemChangeReason Refill, ItemChangeReason Purchase) Reasons { get; }

    /// <summary>False for a negative amount.</summary>
    public bool SetEnergy(int num)
    {
        if (num < 0)
            return false;
        var old = Amount;
        Amount = num;
        if (old >= MaxEnergy && num < MaxEnergy)
            RefillClock = Clock.DeviceNow;
        Tell(num - old);
        return true;
    }

    /// <summary>Fills it up; what is beyond the maximum stays.</summary>
    public void SetEnergyFull()
    {
        if (!IsEnergyFull)
            SetEnergy(MaxEnergy);
    }

    /// <summary>Adds energy, also beyond the maximum.</summary>
    public bool AddEnergy(int addNum, ItemChangeReasonArgs reason)
    {
        if (addNum < 1)
            return false;
        SetEnergy((int)Math.Min(int.MaxValue, (long)Amount + addNum));
        Report(addNum, reason);
        return true;
    }

    /// <summary>Pays with energy; while it is unlimited, that costs nothing.</summary>
    public bool CostEnergy(int costNum, ItemChangeReasonArgs reason)
    {
        if (costNum < 1)
            return false;
        if (IsEnergyUnlimited)
            return true;
        if (Amount < costNum)
            return false;
        SetEnergy(Amount - costNum);
        Report(-costNum, reason);
        return true;
    }

    /// <summary>Fills the energy up for gems.</summary>
    public bool BuyEnergyWithDiamond()
    {
        var reason = new ItemChangeReasonArgs(Reasons.Purchase);
        return !IsEnergyFull
            && Manager<DiamondModel>.Instance.CostDiamond(GemPrice, reason)
            && AddEnergy(MaxEnergy - Amount, reason);
    }

    /// <summary>Adds time to the unlimited energy that is left.</summary>
    public void SetEnergyUnlimitedTime(int timeMillSecond, ItemChangeReasonArgs reason)
    {
        UnlimitedEnd = (Clock.DeviceNow + EnergyUnlimitedLeftTime + timeMillSecond) / 1000;
        if (Items is { } items)
            Ledger.Book(items.Unlimited, timeMillSecond / 1000, EnergyUnlimitedLeftTime / 1000, reason);
    }

    /// <summary>Lets energy be unlimited from now on for so long, whatever was left; 0 ends it.</summary>
    public void SetEnergyUnlimitedTimeDirectly(int timeMillSecond)
    {
        if (timeMillSecond >= 0)
            UnlimitedEnd = (Clock.DeviceNow + timeMillSecond) / 1000;
    }

    /// <summary>Counts the time to the next refill from another moment, in milliseconds since 1970.</summary>
    public void StorageAutoAddEnergyTime(long timeStamp) => RefillClock = timeStamp;

    public void Update()
    {
        // The clock was ahead: the next refill takes no longer than any other.
        if (RefillClock > Clock.DeviceNow)
            RefillClock = Clock.DeviceNow;
        if (!IsEnergyFull && RefillClock > 0 && LeftAutoAddEnergyTime == 0)
            Refill();
        if (IsEnergyUnlimited == _wasUnlimited)
            return;
        _wasUnlimited = IsEnergyUnlimited;
        Tell(0);
    }

    protected abstract WalletChangedEvent MakeEvent(bool isUnlimited, int current, int change);

    private void Refill()
    {
        var periods = RefillMilliseconds > 0 ? (Clock.DeviceNow - RefillClock) / RefillMilliseconds : 0;
        if (periods < 1)
            return;
        var missing = MaxEnergy - Amount;
        var gain = periods * RefillAmount;
        RefillClock = gain < missing ? RefillClock + (periods * RefillMilliseconds) : Clock.DeviceNow;
        AddEnergy((int)Math.Min(gain, missing), new ItemChangeReasonArgs(Reasons.Refill));
    }

    private void Report(int change, ItemChangeReasonArgs reason)
    {
        if (Items is { } items)
            Ledger.Book(items.Energy, change, Amount, reason);
    }

    private void Tell(int change) =>
        Manager<EventDispatcher>.Instance.DispatchEvent(MakeEvent(IsEnergyUnlimited, Amount, change));
}
