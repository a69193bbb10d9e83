/*
 * Fits the shared pack event to the five-offers names and saved records, and closes the event as
 * soon as it is sold out.
 */
using Quillo.Game.Activities.Packs;
using Quillo.Game.Analytics;
using Quillo.Game.Data.Common.Progress;
using Quillo.Game.Sdk.Storage.Model;

namespace Quillo.Game.Activities.FiveOffers;

/// <summary>The kettle express: five wagons with a pack each. When all are empty, it leaves.</summary>
[GameEvent(EActivityType.OPS_EVENT_TYPE_FIVE_OFFERS, Turn = 30, HomeTurn = 120)]
public sealed class FiveOffersActivityModel() : PackEventModel(
    "FiveOffers", OpsEventType.FiveOffers, MonetizationIAPEventPlacement.PLACEMENT_FIVE_OFFER, OpsEventAction.FiveOffersSuccess, ItemChangeReason.Iap,
    "LobbyAtlas/disc-five")
{
    /// <inheritdoc/>
    public override bool IsActivityOpened => base.IsActivityOpened && !IsSoldOut;

    protected override string PopupName => "ChecFiveOffers";

    /// <inheritdoc/>
    public override string NameOf(string packId, int shopId) => $"{shopId}";

    /// <summary>
    /// A mere look: asking leaves the save as it is.
    /// </summary>
    protected override bool HasRecord => SavedEvents.ActivityFiveOffers.ContainsKey(StorageKey);

    /// <summary>
    /// GetOrAdd puts in an empty record for an unknown key, so HasRecord is true for it afterwards.
    /// </summary>
    protected override StorageDictionary<int, int> BoughtIn(string storageKey) => SavedEvents.ActivityFiveOffers.GetOrAdd(storageKey).BoughtState;
}
