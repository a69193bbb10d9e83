using Quillo.Engine.Objects;
using Quillo.Game.Events;

namespace Quillo.Game.Activities.Endless;

/// <summary>The free evenings: a few at most, which come back one by one.</summary>
public sealed class EndlessActivityEnergyModel : Behaviour, IUpdate
{
    private const long Minute = 60_000;

    private static EndlessActivityModel Evening => Manager<EndlessActivityModel>.Instance;

    public static int EnergyNumber => Evening.Save.FreeGameCount;

    public static int MaxEnergy => Evening.Config?.FreetimeMax ?? 0;

    public static bool IsEnergyFull => EnergyNumber >= MaxEnergy;

    public static bool IsEnergyEmpty => EnergyNumber < 1;

    private static long Interval => (Evening.Config?.ResetCD ?? 0) * Minute;

    /// <summary>Milliseconds until the next free one.</summary>
    public static long LeftAutoAddEnergyTime => Math.Max(0, Evening.Save.LastAddFreeTimestamp + Interval - Clock.ServerNow);

    /// <summary>Until all of them have come back.</summary>
    public static long MilisecondsBeforeEnergyFull => IsEnergyFull ? 0 : LeftAutoAddEnergyTime + ((MaxEnergy - EnergyNumber - 1) * Interval);

    public void Update()
    {
        // The clock was ahead: the next one takes no longer than any other.
        if (Evening.IsActivityOpened && Evening.Save.LastAddFreeTimestamp > Clock.ServerNow)
            Evening.Save.LastAddFreeTimestamp = Clock.ServerNow;
        if (Evening.IsActivityOpened && !IsEnergyFull && Evening.Save.LastAddFreeTimestamp >= 1 && LeftAutoAddEnergyTime == 0)
            Refill();
    }

    public bool CostEnergy(int count) => count >= 1 && EnergyNumber >= count && SetEnergy(EnergyNumber - count);

    public bool AddEnergy(int count) => count >= 1 && SetEnergy(EnergyNumber + count);

    public void SetEnergyFull()
    {
        if (!IsEnergyFull)
            SetEnergy(MaxEnergy);
    }

    /// <summary>Counts the time to the next free one from another moment, in the server's milliseconds since 1970.</summary>
    public void StorageAutoAddEnergyTime(long timestamp) => Evening.Save.LastAddFreeTimestamp = timestamp;

    public bool SetEnergy(int count)
    {
        if (count < 0)
            return false;
        var save = Evening.Save;
        var old = save.FreeGameCount;
        save.FreeGameCount = count;
        if (old >= MaxEnergy && count < MaxEnergy)
            save.LastAddFreeTimestamp = Clock.ServerNow;
        Manager<EventDispatcher>.Instance.DispatchEvent(new EndlessActivityEnergyChangedEvent(count, count - old));
        return true;
    }

    /// <summary>Nothing comes back without a time for it.</summary>
    private void Refill()
    {
        if (Interval <= 0)
            return;
        var save = Evening.Save;
        var due = (Clock.ServerNow - save.LastAddFreeTimestamp) / Interval;
        if (due <= 0)
            return;
        var isFull = save.FreeGameCount + due >= MaxEnergy;
        save.LastAddFreeTimestamp = isFull ? Clock.ServerNow : save.LastAddFreeTimestamp + (due * Interval);
        AddEnergy(isFull ? MaxEnergy - save.FreeGameCount : (int)due);
    }
}
