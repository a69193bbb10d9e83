using Quillo.Engine.Objects;
using Quillo.Game.Events;
using Quillo.Game.World.Restaurants;

namespace Quillo.Game.World;

/// <summary>
/// Stands beside the home's window for one stay, and knows the ways into all restaurants of the world. It shows what the
/// player brings home from a level, and leads on to the next one.
/// </summary>
public sealed partial class UIDecorationMainControllerWorld : Behaviour
{
    private EnterWorldParm _parm = null!;

    public WorldModel WorldModel { get; private set; } = null!;

    /// <summary>First those of the main road, then those of the Food Street.</summary>
    public IReadOnlyList<UIDecorationMainControllerRestaurant> RestaurantControllers { get; private set; } = [];

    public void Init(WorldModel worldModel, EnterWorldParm parm)
    {
        WorldModel = worldModel;
        _parm = parm;
        RestaurantControllers =
            [.. worldModel.AllRestaurants.Select(restaurant => new UIDecorationMainControllerRestaurant(worldModel, restaurant))];
        StartRoutine(Check());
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
