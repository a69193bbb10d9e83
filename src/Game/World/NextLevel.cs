using Quillo.Game.World.Restaurants;

namespace Quillo.Game.World;

/// <summary>A level, or the box that keeps it, with the restaurant in whose list it stands.</summary>
public sealed record NextLevel(LevelModel Cell, RestaurantModel Place)
{
    public int LevelId => Cell.StaticData.LevelId;

    public int Town => Place.WorldId;

    /// <summary>The player needs not travel to it.</summary>
    public bool IsHere => Manager<ClientMgr>.Instance is var client && (client.IsInFoodStreet || Town == client.CurrWorldId);

    /// <summary>A star waits there, or a box that the player has the keys for; not in levels that only pay once more.</summary>
    public bool IsLeftToWin => Cell.LevelState is LevelState.Normal or LevelState.Star1 or LevelState.Star2 or LevelState.KeyBox;
}
