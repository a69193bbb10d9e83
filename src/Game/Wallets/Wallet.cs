using Quillo.Game.Analytics;
using Quillo.Game.Events;
using Quillo.Game.Sdk.Core.Logging;
using Quillo.Game.Sdk.Storage;
using Quillo.Game.Sdk.Storage.Records.Cook;

namespace Quillo.Game.Wallets;

/// <summary>
/// A currency of the player. The amount is in the save; every change is reported with its reason and told to those who
/// show the wallet.
/// </summary>
public abstract class Wallet
{
    protected abstract int Amount { get; set; }

    protected abstract Item Item { get; }

    /// <summary>What the log calls the currency; null for one that it leaves out.</summary>
    protected virtual string? LogName => null;

    protected static StorageCook Save => Manager<StorageManager>.Instance.GetStorage<StorageCook>();

    protected abstract WalletChangedEvent MakeEvent(int current, int change);

    /// <summary>Adds at least 1; false, and no change, for less.</summary>
    protected bool Add(int count, ItemChangeReasonArgs reason, bool disEvent)
    {
        if (count < 1)
            return false;
        Change((int)Math.Min(int.MaxValue, (long)Amount + count), count, reason, disEvent);
        return true;
    }

    /// <summary>Pays at least 1; false, and no change, for less or when the wallet holds too little.</summary>
    protected bool Cost(int count, ItemChangeReasonArgs reason, bool disEvent)
    {
        if (count < 1 || Amount < count)
            return false;
        Change(Amount - count, -count, reason, disEvent);
        return true;
    }

    private void Change(int amount, int change, ItemChangeReasonArgs reason, bool disEvent)
    {
        Amount = amount;
        if (disEvent)
            Manager<EventDispatcher>.Instance.DispatchEvent(MakeEvent(amount, change));
        if (LogName is { } name)
            DebugUtil.Log("{0} {1} : {2}", change > 0 ? "Add" : "Cost", name, Math.Abs(change));
        Ledger.Book(Item, change, amount, reason);
    }
}
