using Quillo.Engine.Objects;
using Quillo.Engine.Routines;
using Quillo.Game.Ads;
using Quillo.Game.App.Events;
using Quillo.Game.Data;
using Quillo.Game.Home;
using Quillo.Game.UI;
using Quillo.Game.UI.Effects;
using Quillo.Game.World.CurrencyBar;
using Quillo.Game.World.Levels;
using Quillo.Game.World.Restaurants;

namespace Quillo.Game.World;

/// <summary>
/// Stands beside the home's window for one stay, and knows the ways into all restaurants of the world. It shows what the
/// player brings home from a level, and leads on to the next one.
/// </summary>
public sealed class UIDecorationMainControllerWorld : Behaviour
{
    private const float FlightSeconds = 1.2f;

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

    private static void AutoOpenLevelStartUI(int levelId)
    {
        Manager<EventDispatcher>.Instance.DispatchEvent(new CloseLevelPropertyEvent());
        Manager<EventDispatcher>.Instance.DispatchEvent(new OpenLevelUIEvent(OpenLevelUIEvent.Tab.Level, levelId));
    }

    /// <summary>After a won level there may be a box at the door, or else a clip of the street.</summary>
    private static void CheckShowAds()
    {
        if (Manager<ClientMgr>.Instance.IsLastLevelSuccess && SeeADSGetBoxController.Open(nextCheck: null) is null)
            Manager<AdLogicManager>.Instance.TryShowInterstitial(InterstitialEnumeration.E_ReturnChooseScene);
    }

    /// <summary>What happens by itself when the player comes home.</summary>
    private IEnumerator<Wait?> Check()
    {
        yield return Wait.EndOfFrame;
        if (FlyLevelCompletedRewards())
            yield return Wait.Seconds(FlightSeconds);
        CheckStartNextLevel();

        // Nothing comes between the player and the next level, only after them who stay at home.
        yield return Wait.Frame;
        yield return Wait.Frame;
        yield return Wait.Until(static () => LevelPropertyController.Opened is null);
        CheckShowAds();
    }

    /// <summary>The rewards of the level fly out of the way to the restaurants, once.</summary>
    private bool FlyLevelCompletedRewards()
    {
        if (CurrencyUtils.InsUi is null || UIDecorationMainController.Opened is not { } home || FindRestaurant(_parm.MapId) is null)
            return false;
        var from = home.PlayButton.Transform.Position;
        var hasFlown = Fly(RewardType.Gem, _parm.RewardDiamond) | Fly(RewardType.Coin, _parm.RewardCoins) | Fly(RewardType.Star, _parm.RewardStar);
        _parm.RewardDiamond = _parm.RewardCoins = _parm.RewardStar = 0;
        return hasFlown;

        bool Fly(RewardType type, int amount)
        {
            if (amount < 1)
                return false;
            Manager<EffectManager>.Instance.FlyReward(type, amount, from, FlightSeconds);
            return true;
        }
    }

    /// <summary>The player has asked for the next level, or to improve the kitchen of the last one.</summary>
    private void CheckStartNextLevel()
    {
        var client = Manager<ClientMgr>.Instance;
        var last = client.CurrentLastFightLevelId;
        var isPassed = CommonUtils.IsPassedLevel(last);
        if (isPassed && (_parm.RecommendLevel || _parm.IsCompletedReunlockLevel))
        {
            _parm.RecommendLevel = _parm.IsCompletedReunlockLevel = false;
            var restaurant = WorldModel.GetRestaurantModelById(CommonUtils.GetMapIdByLevelId(last));
            if (restaurant is not null && RestaurantUtils.FindLevel(restaurant) is { } next)
                AutoOpenLevelStartUI(next.StaticData.LevelId);
            return;
        }

        if ((isPassed && client.IsLastLevelSuccess) || !_parm.OpenFoodCookerWindow)
            return;
        _parm.OpenFoodCookerWindow = false;
        CookingDataUtils.OpenCookingStart(OpenLevelUIEvent.Tab.Upgrade, last);
    }
}
