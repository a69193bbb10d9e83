using Quillo.Engine.Objects;
using Quillo.Game.Data;
using Quillo.Game.Events;
using Quillo.Game.World.Restaurants;

namespace Quillo.Game.World;

/// <summary>
/// Stands beside the home's window for one stay, and knows the ways into all restaurants of the world.
/// </summary>
public sealed class UIDecorationMainControllerWorld : Behaviour
{
    public WorldModel WorldModel { get; private set; } = null!;

    /// <summary>With what the player has come.</summary>
    public EnterWorldParm Parm { get; private set; } = null!;

    /// <summary>First those of the main road, then those of the Food Street.</summary>
    public IReadOnlyList<UIDecorationMainControllerRestaurant> RestaurantControllers { get; private set; } = [];

    public void Init(WorldModel worldModel, EnterWorldParm parm)
    {
        WorldModel = worldModel;
        Parm = parm;
        RestaurantControllers =
            [.. worldModel.AllRestaurants.Select(restaurant => new UIDecorationMainControllerRestaurant(worldModel, restaurant))];
    }

    public UIDecorationMainControllerRestaurant? FindRestaurant(int mapId) =>
        RestaurantControllers.FirstOrDefault(restaurant => restaurant.MapId == mapId);

    protected override void OnEnabled() => Manager<EventDispatcher>.Instance.AddEventListener(OpenLevelUIEvent.EventType, OnOpenLevelUI);

    protected override void OnDisabled() => Manager<EventDispatcher>.Instance.RemoveEventListener(OpenLevelUIEvent.EventType, OnOpenLevelUI);

    private static void OnOpenLevelUI(BaseEvent raised)
    {
        var wish = (OpenLevelUIEvent)raised;
        CookingDataUtils.OpenCookingStart(wish.OpenTab, wish.CellConfigId);
    }
}
