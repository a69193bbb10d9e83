using System.Numerics;
using Quillo.Engine.Drawing;
using Quillo.Engine.Objects;
using Quillo.Game.Data.Maps;
using Quillo.Game.Data.Maps.Kitchen;
using Quillo.Game.Level.Devices;
using Quillo.Game.Level.Devices.Cookers;
using Quillo.Game.Level.Devices.Places;
using Quillo.Game.Level.Devices.Props;
using Quillo.Game.Level.Food;
using Quillo.Game.Level.Guests;
using Quillo.Game.Level.Host;
using Quillo.Game.Level.Rules;
using Quillo.Game.Sounds;

namespace Quillo.Game.Level.Desk;

/// <summary>
/// The counter of a restaurant: the seats in front of it, and the devices on it that turn taps into dishes. Food goes
/// from device to device through it; the first one that takes a food gets it.
/// </summary>
public sealed class DeskController : Behaviour
{
    /// <summary>Seconds between the moments at which two revived foods burn.</summary>
    private const float ReviveStep = 0.05f;

    /// <summary>What flies to the orders comes in front of them, as they stand in front of the counter.</summary>
    private const int LayerOfFlights = 2;

    private IReadOnlyList<SceneObject> _opened = [];
    private bool _isPause;

    /// <summary>How wide the way of the guests is in the template.</summary>
    private float _usualWay;

    public LevelCollection LevelCollection { get; private set; } = null!;

    public DeskSeats Seats { get; private set; } = null!;

    public DeskTaps Taps { get; private set; } = null!;

    public DeskDishes Dishes { get; private set; } = null!;

    public FoodFlights Flights { get; private set; } = null!;

    public IReadOnlyList<CookComponent> CookComponents { get; private set; } = [];

    public IReadOnlyList<FoodComponent> FoodComponents { get; private set; } = [];

    public IReadOnlyList<PlateComponent> PlateComponents { get; private set; } = [];

    public IReadOnlyList<AnimComponent> AnimComponents { get; private set; } = [];

    /// <summary>The parent of all guests.</summary>
    public SceneObject NPCsNode { get; private set; } = null!;

    /// <summary>Where guests come from and go to, just outside the picture on either side.</summary>
    public IReadOnlyList<SceneObject> Entrances { get; private set; } = [];

    /// <summary>How much wider the screen is than the way of the guests in the template: they walk as much faster.</summary>
    public float ScreenScaleRatio { get; private set; } = 1;

    public SceneObject EffectLandingPositionTS { get; private set; } = null!;

    /// <summary>The parent of dishes on their way.</summary>
    public SceneObject FlyFoodRoot { get; private set; } = null!;

    /// <summary>The parent of coins on their way.</summary>
    public SceneObject FlyCoinRoot { get; private set; } = null!;

    /// <summary>Builds the desk of a level.</summary>
    public void Init(LevelCollection collection)
    {
        LevelCollection = collection;
        collection.DeskCtr = this;
        NPCsNode = Object.Child("NPC");
        EffectLandingPositionTS = Object.Child("EffectLandingPosition");
        FlyFoodRoot = Object.Child("FlyFoodRoot");
        FlyCoinRoot = Object.Child("FlyCoinRoot");
        FlyFoodRoot.Add<Canvas>().Order = LayerOfFlights;
        FlyCoinRoot.Add<Canvas>().Order = LayerOfFlights;
        Entrances = [.. Enumerable.Range(1, GameCommonConst.C_EntranceCount).Select(i => Object.Child($"NPC/Entrance{i}"))];
        _usualWay = MathF.Abs(Entrances[0].Transform.LocalPosition.X) + MathF.Abs(Entrances[1].Transform.LocalPosition.X) - Entrances[0].Transform.Size.X;
        AdjustEntrance();
        Seats = new DeskSeats(Object);
        foreach (var seat in Seats.Nodes)
            AddOrderFrame(seat);

        Taps = new DeskTaps(Object.Child("ResponseArea"));
        Dishes = new DeskDishes(collection, Object.Child("Dustbin"));
        Flights = new FoodFlights(FlyFoodRoot);
        AddDevices(collection.MapConfigSet);
        DeskDecorations.Refresh(Object, collection);
        _opened = Manager<DeskCovers>.Instance.PutBack(Object, collection);
    }

    public void Tick(float dt)
    {
        if (_isPause)
            return;
        if (_opened.Count > 0)
            LiftCovers();
        for (var i = 0; i < CookComponents.Count; i++)
            CookComponents[i].Tick(dt);
        for (var i = 0; i < AnimComponents.Count; i++)
            AnimComponents[i].Tick(dt);
        Taps.CheckClickEvent(Vector2.Zero, force: false);
    }

    public void Pause()
    {
        _isPause = true;
        foreach (var cooker in CookComponents)
            cooker.Pause();
    }

    public void Resume()
    {
        _isPause = false;
        foreach (var cooker in CookComponents)
            cooker.Resume();
    }

    /// <summary>Clears everything away for another try.</summary>
    public void ResetByGame()
    {
        Taps.Reset();
        Seats.Reset();
        Dishes.Reset();
        foreach (var source in FoodComponents)
            source.Reset();
        foreach (var plate in PlateComponents)
            plate.Reset();
        foreach (var prop in AnimComponents)
        {
            prop.Cooks.Clear();
            prop.Reset();
        }

        foreach (var cooker in CookComponents)
            cooker.Init(cooker.CookRegionConfig, LevelCollection, isRetryGame: true);
        DeskDecorations.Refresh(Object, LevelCollection);
    }

    public void DestroyDesk() => Object.Destroy();

    /// <summary>Ends what sounds as long as something cooks, or it would be heard in the next level.</summary>
    public void ResetSound()
    {
        foreach (var cooker in CookComponents)
            cooker.ResetSound(clear: true);
        Manager<AudioManager>.Instance.StopAllLoops();
    }

    /// <summary>The device of an area, locked or not.</summary>
    public BaseComponent? GetAreaById(int areaId) =>
        CookComponents.Concat<BaseComponent>(FoodComponents).Concat(PlateComponents).FirstOrDefault(device => device.BaseAreaId == areaId);

    /// <summary>Where the device of an area stands in the world.</summary>
    public Vector2 GetAreaWorldPosById(int areaId) => GetAreaById(areaId)?.Transform.Position ?? Vector2.Zero;

    /// <summary>Puts portions into empty slots, as many as a cooker has made.</summary>
    public bool AddAndShowLimitFood(CookComponent cooker, int foodId, int gatherCount)
    {
        var filled = 0;
        for (var i = 0; i < FoodComponents.Count && filled < gatherCount; i++)
        {
            if (FoodComponents[i].ShowLimitFood(foodId, cooker))
                filled++;
        }

        return filled > 0;
    }

    /// <summary>Whether there is an empty slot for a food.</summary>
    public bool IsLackLimitFood(int foodId)
    {
        for (var i = 0; i < FoodComponents.Count; i++)
        {
            if (FoodComponents[i].IsLackLimitFood(foodId))
                return true;
        }

        return false;
    }

    public bool CheckIfHasLimitFoodArea(int foodId) => FoodComponents.Any(source => source.CheckIsLimitFood(foodId));

    public bool CheckIfHasPlateArea(int foodId) => PlateComponents.Any(plate => plate.IfCanProcessByCook(foodId));

    /// <summary>Puts raw food into the first cooker that is free for it.</summary>
    public bool AddAndShowRawFood(int foodId, BaseComponent? from = null) =>
        CookComponents.Any(cooker => cooker.StartProcessRawFoodWork(foodId, onlyPrecheck: false, from));

    public bool Precheck_AddAndShowRawFood(int foodId) =>
        CookComponents.Any(cooker => cooker.StartProcessRawFoodWork(foodId, onlyPrecheck: true));

    /// <summary>Sends what a cooker has made to plates.</summary>
    public bool AddProductionFoodToPlate(CookComponent cooker, int foodId, int gatherCount)
    {
        var filled = 0;
        for (var i = 0; i < PlateComponents.Count && filled < gatherCount; i++)
        {
            if (PlateComponents[i].AddChildFood(foodId, onlyPrecheck: false, cooker))
                filled++;
        }

        return filled > 0;
    }

    /// <summary>Puts a part on the first plate that takes it.</summary>
    /// <param name="foodId">The part.</param>
    /// <param name="cb">Called when a plate took it.</param>
    /// <param name="from">The device from which it comes.</param>
    public bool AddChildFoodToPlate(int foodId, Action? cb, BaseComponent? from = null)
    {
        if (!PlateComponents.Any(plate => plate.AddChildFood(foodId, onlyPrecheck: false, from: from)))
            return false;
        cb?.Invoke();
        return true;
    }

    public bool Precheck_AddChildFoodToPlate(int foodId)
    {
        for (var i = 0; i < PlateComponents.Count; i++)
        {
            if (PlateComponents[i].AddChildFood(foodId, onlyPrecheck: true))
                return true;
        }

        return false;
    }

    /// <summary>Whether a part has to go onto another one that nothing can bring, though a plate is free for both.</summary>
    public bool IsPartStuck(int foodId)
    {
        var beginnings = PlateComponents.SelectMany(plate => plate.FindBeginnings(foodId)).ToList();
        return beginnings.Count > 0
            && !FoodComponents.Any(source => source.IsUnlock && beginnings.Contains(source.FoodRegionConfig.SupplyMaterial))
            && !CookComponents.Any(cooker => beginnings.Exists(cooker.CanBring));
    }

    /// <summary>Whether a part now makes something of which a guest has ordered a dish.</summary>
    public bool IsPartWanted(int foodId)
    {
        var open = new List<int>();
        foreach (var customer in LevelCollection.CustomerMgr.Customers)
        {
            if (customer is { State: CustomerStateEnum.E_WaitFinishing, OrderController.IsShow: true })
                customer.OrderController.CollectOpenFoods(open);
        }

        var orders = open.Distinct().Select(LevelCollection.MapConfigSet.GetFoodConfigByFoodId).OfType<FoodConfig>().ToList();
        return PlateComponents.Any(plate => plate.FindNext(foodId) is { } next
            && (plate.PlateType == PlateComponentTypeEnum.E_CombinedRawFood_ToMachine || orders.Exists(dish => next.Ingredients.All(dish.Ingredients.Contains))));
    }

    /// <summary>Nothing burns from now on.</summary>
    public void SwitchToSuperCookHalfway()
    {
        foreach (var cooker in CookComponents)
            cooker.SwitchToSuperCookHalfway();
        DeskDecorations.Refresh(Object, LevelCollection);
    }

    /// <summary>Everything is cooked at once from now on, so that the props rest.</summary>
    public void SwitchToInstantCookHalfway()
    {
        foreach (var prop in AnimComponents)
            prop.Reset();
    }

    /// <summary>
    /// The player goes on after food was burnt: what is burnt disappears, and all food that waits gets its time again.
    /// </summary>
    public void ResetBurntCookComponentByBoost()
    {
        if (!LevelCollection.Forbids(GameFailedTypeEnum.E_Burnt))
            return;
        for (var i = 0; i < CookComponents.Count; i++)
        {
            if (CookComponents[i].IsOverCooked)
                CookComponents[i].Reset();
            else
                CookComponents[i].ResetByBoost(i * ReviveStep);
        }
    }

    /// <summary>
    /// The player goes on where nothing may be thrown away: what is burnt and what nobody will order any more disappears. It would
    /// lie in the way of all that is still to come.
    /// </summary>
    public void ClearWaste()
    {
        if (!LevelCollection.Forbids(GameFailedTypeEnum.E_Drop))
            return;
        var goals = LevelCollection.CustomerMgr.GetOpenOrders()
            .SelectMany(static order => order.Foods)
            .Distinct()
            .Select(dish => FoodHelper.FindOnPlate(LevelCollection.MapConfigSet, dish))
            .OfType<FoodConfig>()
            .ToList();
        foreach (var plate in PlateComponents)
        {
            if (plate.CurrentFood is { } food && !goals.Exists(goal => food.Ingredients.All(goal.Ingredients.Contains)))
                plate.Reset();
        }

        foreach (var cooker in CookComponents)
        {
            if (cooker.IsBlocked)
                cooker.Reset();
        }
    }

    internal AnimComponent? FindProp(string animNode) => AnimComponents.FirstOrDefault(prop => prop.AnimNodeName == animNode);

    protected override void OnEnabled() => Stage.Screen.Resized += AdjustEntrance;

    protected override void OnDisabled() => Stage.Screen.Resized -= AdjustEntrance;

    protected override void OnDestroyed() => ResetSound();

    private void LiftCovers()
    {
        Manager<AudioManager>.Instance.PlaySound("sfx_place_unlock");
        foreach (var cover in _opened)
            cover.PlayMotion(Motion.Open);
        _opened = [];
    }

    /// <summary>Moves the entrances to the edges of the screen, whatever its width.</summary>
    private void AdjustEntrance()
    {
        if (Entrances.Count == 0)
            return;
        var (left, right) = (Entrances[0].Transform, Entrances[1].Transform);
        var entrance = left.Size.X;
        var screen = (Object.Parent?.Transform ?? Transform).Size.X;
        ScreenScaleRatio = screen / _usualWay;
        left.LocalPosition = left.LocalPosition with { X = -(screen + entrance) / 2 };
        right.LocalPosition = right.LocalPosition with { X = (screen + entrance) / 2 };
    }

    private void AddOrderFrame(SceneObject seat)
    {
        if (Stage.Templates.Make("UI/Cooking/Common/OrderFrame", seat) is not { } frame)
            return;
        frame.Add<OrderFrameController>().PreloadOrderFood(LevelCollection);
        frame.SetActive(false);
    }

    /// <summary>Cookers come last, since they ask who takes their food, and for their prop.</summary>
    private void AddDevices(MapConfigSet map)
    {
        FoodComponents = Attach<FoodRegionConfig, FoodComponent>(
            map.FoodRegionConfigs, static row => row.HungNode, (source, row) => source.Init(row, LevelCollection));
        PlateComponents = Attach<PlateRegionConfig, PlateComponent>(
            map.PlateRegionConfigs, static row => row.HungNode, (plate, row) => plate.Init(row, LevelCollection));
        AnimComponents = [.. map.CookRegionConfigs.Where(row => row.AnimNode.Length > 0).DistinctBy(row => row.AnimNode).Select(AddProp).OfType<AnimComponent>()];
        CookComponents = Attach<CookRegionConfig, CookComponent>(
            map.CookRegionConfigs, static row => row.HungNode, (cooker, row) => cooker.Init(row, LevelCollection, isRetryGame: false));
        foreach (var cooker in CookComponents)
            cooker.TriggerCookComponents = [.. CookComponents.Where(other => other.CookRegionConfig.TriggerCooker == cooker.BaseAreaId)];
    }

    /// <summary>Rows whose node is missing are left out.</summary>
    private List<TDevice> Attach<TRow, TDevice>(IReadOnlyList<TRow> rows, Func<TRow, string> hungNode, Action<TDevice, TRow> init)
        where TDevice : BaseComponent, new()
    {
        var devices = new List<TDevice>();
        foreach (var row in rows)
        {
            if (Object.Find(hungNode(row)) is not { } node)
                continue;
            var device = node.Add<TDevice>();
            init(device, row);
            devices.Add(device);
        }

        return devices;
    }

    /// <summary>A prop shows once one of its cookers is open.</summary>
    private AnimComponent? AddProp(CookRegionConfig cooker)
    {
        if (Object.Find(cooker.AnimNode) is not { } node)
            return null;
        node.SetActive(false);
        AnimComponent prop = cooker.AnimType switch
        {
            PropKind.Bottle => node.Add<BottleAnimComponent>(),
            PropKind.Spoon => node.Add<SpoonAnimComponent>(),
            PropKind.BottleAndCup => node.Add<BottleAndCupAnimComponent>(),
            PropKind.Sandwich => node.Add<SandwichAnimComponent>(),
            _ => node.Add<StaticAnimComponent>(),
        };
        prop.AnimNodeName = cooker.AnimNode;
        return prop;
    }
}
