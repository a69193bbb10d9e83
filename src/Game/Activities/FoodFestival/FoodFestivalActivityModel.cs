using Quillo.Game.Activities.Packs;
using Quillo.Game.Analytics;
using Quillo.Game.Data.Common.Progress;
using Quillo.Game.Sdk.Storage.Model;

namespace Quillo.Game.Activities.FoodFestival;

/// <summary>The food festival: a main course, and a dessert for those who have had it.</summary>
[GameEvent(EActivityType.OPS_EVENT_TYPE_FOOD_FESTIVAL, Turn = 40, HomeTurn = 150)]
public sealed class FoodFestivalActivityModel() : PackEventModel(
    "FoodFestival", OpsEventType.FoodFestival, MonetizationIAPEventPlacement.PLACEMENT_FOOD_FESTIVAL, OpsEventAction.FoodFestivalSuccess, ItemChangeReason.FoodFestivalRewards,
    "LobbyAtlas/disc-festival")
{
    public const int MainCourse = 1;

    /// <summary>The main course was bought, and the player has not seen yet how the dome lifts off the dessert.</summary>
    public bool IsDomeLifting { get; set; }

    /// <summary>Dessert comes after the main course.</summary>
    public bool IsLocked(PackEventConfig pack) => pack.Id != MainCourse && GetBoughtCnt(MainCourse) == 0;

    protected override bool HasRecord => SavedEvents.ActivityFootFestival.ContainsKey(StorageKey);

    protected override StorageDictionary<int, int> BoughtIn(string storageKey) => SavedEvents.ActivityFootFestival.GetOrAdd(storageKey).BoughtState;

    protected override void OnBought(int packId) => IsDomeLifting |= packId == MainCourse && GetBoughtCnt(MainCourse) == 1;
}
