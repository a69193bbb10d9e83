using Quillo.Game.World.Restaurants;

namespace Quillo.Game.World;

/// <summary>What the level window of a restaurant is opened with.</summary>
public sealed class EnterRestaurantParm
{
    public RestaurantUIType RestaurantUIType { get; set; }

    public required WorldModel WorldModel { get; init; }

    public required RestaurantModel RestaurantModel { get; init; }

    public int MapId => RestaurantModel.StaticData.MapId;

    /// <summary>The cell to show first, if any.</summary>
    public LevelModel? TargetLevelModel { get; set; }

    public OpenLevelUIEvent.Tab Tab { get; set; }

    /// <summary>Leads back to where the player has chosen the restaurant; null when that was at home.</summary>
    public Action? WayBack { get; init; }
}
