using Quillo.Game.Sdk.Storage;
using Quillo.Game.Sdk.Storage.Records.Common;

namespace Quillo.Game.Offers.PaymentGroups;

/// <summary>Sorts players by what they have paid, so that each is offered what suits them.</summary>
public static class SaleUserGroups
{
    /// <summary>The player's group; null when there are no groups.</summary>
    /// <param name="groups">The first one that fits counts.</param>
    /// <param name="chosen">What was chosen before; it holds for as long as the offer, whatever the player pays meanwhile.</param>
    public static T? Find<T>(IReadOnlyList<T> groups, int? chosen)
        where T : SaleUserGroupConfig
    {
        if (groups.FirstOrDefault(group => group.Id == chosen) is { } kept)
            return kept;
        var player = Manager<StorageManager>.Instance.GetStorage<StorageCommon>();
        double cents = player.RevenueUSDCents;
        double sinceLast = (ulong)Clock.DeviceNow - player.LastRevenueTime;
        var average = player.RevenueCount == 0 ? 0 : cents / player.RevenueCount;
        return groups.FirstOrDefault(group => group.Holds(cents, sinceLast, average))
            ?? groups.FirstOrDefault(static group => group.IsDefault)
            ?? groups.FirstOrDefault();
    }
}
