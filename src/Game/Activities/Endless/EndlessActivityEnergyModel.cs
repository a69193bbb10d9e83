using Quillo.Engine.Objects;
using Quillo.Game.Events;
using Quillo.Game.Net;

namespace Quillo.Game.Activities.Endless;

/// <summary>The free evenings: a few at most, which come back one by one.</summary>
public sealed class EndlessActivityEnergyModel : Behaviour, IUpdate
{
    private const long Minute = 60_000;

    private static EndlessActivityModel Evening => Manager<EndlessActivityModel>.Instance;

    private static long Now => (long)Manager<APIManager>.Instance.GetServerTime();

    public static int EnergyNumber => Evening.Save.FreeGameCount;

    public static int MaxEnergy => Evening.Config?.FreetimeMax ?? 0;

    public static bool IsEnergyFull => EnergyNumber >= MaxEnergy;

    public static bool IsEnergyEmpty => EnergyNumber < 1;

    private static long Interval => (Evening.Config?.ResetCD ?? 0) * Minute;

    /// <summary>Milliseconds until the next free one.</summary>
    public static long LeftAutoAddEnergyTime => Math.Max(0, Evening.Save.LastAddFreeTimestamp + Interval - Now);

    public void Update()
    {
        // The clock was ahead: the next one takes no longer than any other.
        if (Evening.IsActivityOpened && Evening.Save.LastAddFreeTimestamp > Now)
            Evening.Save.LastAddFreeTimestamp = Now;
        if (Evening.IsActivityOpened && !IsEnergyFull && Evening.Save.LastAddFreeTimestamp >= 1 && LeftAutoAddEnergyTime == 0)
            Refill();
    }

    public bool CostEnergy(int count) => count >= 1 && EnergyNumber >= count && SetEnergy(EnergyNumber - count);

    public bool AddEnergy(int count) => count >= 1 && SetEnergy(EnergyNumber + count);

    public bool SetEnergy(int count)
    {
        if (count < 0)
            return false;
        var save = Evening.Save;
        var old = save.FreeGameCount;
        save.FreeGameCount = count;
        if (old >= MaxEnergy && count < MaxEnergy)
            save.LastAddFreeTimestamp = Now;
        Manager<EventDispatcher>.Instance.DispatchEvent(new EndlessActivityEnergyChangedEvent(count, count - old));
        return true;
    }

    /// <summary>Nothing comes back without a time for it.</summary>
    private void Refill()
    {
        if (Interval <= 0)
            return;
        var save = Evening.Save;
        var due = (Now - save.LastAddFreeTimestamp) / Interval;
        if (due <= 0)
            return;
        var isFull = save.FreeGameCount + due >= MaxEnergy;
        save.LastAddFreeTimestamp = isFull ? Now : save.LastAddFreeTimestamp + (due * Interval);
        AddEnergy(isFull ? MaxEnergy - save.FreeGameCount : (int)due);
    }
}
