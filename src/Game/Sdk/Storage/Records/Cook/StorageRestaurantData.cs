/*
 * Keeps one flag in use for each restaurant in StorageCook.RestaurantData, where world 2, map 3
 * has key 20003.
 */
using Quillo.Game.Sdk.Storage.Model;

namespace Quillo.Game.Sdk.Storage.Records.Cook;

/// <summary>One restaurant.</summary>
[SaveRecord]
public sealed partial class StorageRestaurantData
{
    public partial int WorldId { get; set; } // unused
    public partial int MapId { get; set; } // unused
    public partial bool IsOpenAnimationPlayed { get; set; }
}
