using Quillo.Game.Analytics;
using Quillo.Game.Events;
using Quillo.Game.Sdk.Storage;

namespace Quillo.Game.Wallets;

/// <summary>Takes down each change of what the player holds, once: for the reports, and for all who count.</summary>
public static class Ledger
{
    /// <param name="item">What has changed.</param>
    /// <param name="change">Negative when the player has paid.</param>
    /// <param name="amount">What they have now.</param>
    /// <param name="reason">For what.</param>
    public static void Book(Item item, int change, int amount, ItemChangeReasonArgs reason)
    {
        if (change != 0)
            Manager<EventDispatcher>.Instance.DispatchEvent(new WalletBookedEvent(item, change, amount, reason));
        QuilloBI.SendItemChangeEvent(item, change, amount, reason);
        if (!ComesByItself(reason.Reason))
            Manager<StorageManager>.Instance.CountAllAsPlay();
    }

    /// <summary>These come on any computer, so nobody misses them.</summary>
    private static bool ComesByItself(ItemChangeReason reason) =>
        reason is ItemChangeReason.CreateProfile or ItemChangeReason.BindFacebook or ItemChangeReason.TimeEnergy or ItemChangeReason.TimeFsEnergy;
}
