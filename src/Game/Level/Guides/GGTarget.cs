using Quillo.Engine.Drawing;
using Quillo.Engine.Objects;
using Quillo.Game.Level.Devices;
using Quillo.Game.Level.Devices.Cookers;
using Quillo.Game.Level.Devices.Places;
using Quillo.Game.Level.Devices.Props;
using Quillo.Game.Level.Guests;
using Quillo.Game.Level.Robot;

namespace Quillo.Game.Level.Guides;

/// <summary>What a step of a level's guide points at.</summary>
/// <param name="Place">Its object, or its tap zone.</param>
/// <param name="CanAnswer">Whether a tap on it does now what the step asks for.</param>
/// <param name="Tap">Taps it, wherever the finger was.</param>
internal sealed record GGTarget(SceneObject Place, Func<bool> CanAnswer, Action Tap)
{
    /// <summary>Who speaks of one device mostly speaks of another, too: all of them stay in sight.</summary>
    public Rect Surroundings { get; private init; } = Rect.Nothing;

    /// <summary>What one takes hold of there, such as the helm beside a row of grates; null for the place itself.</summary>
    public SceneObject? Handle { get; private init; }

    /// <summary>Null when it is not there.</summary>
    public static GGTarget? Find(GGStep step, LevelCollection level, GuideGameEvent trigger)
    {
        var hud = level.GameUICtr;
        return step.HoleBindType switch
        {
            GGHoleBindTypeEnum.FixedArea => OfDevice(step, level, step.HoleBindValue),
            GGHoleBindTypeEnum.DropArea => OfDevice(step, level, trigger.DropAreaId),
            GGHoleBindTypeEnum.BurntArea => OfDevice(step, level, trigger.BurnAreaId),
            GGHoleBindTypeEnum.CustomerPatience when trigger.LeaveCustomer is { } guest => OfOrder(guest),
            GGHoleBindTypeEnum.CustomerPatience or GGHoleBindTypeEnum.CustomerLike or GGHoleBindTypeEnum.Customer =>
                level.CustomerMgr.Customers.FirstOrDefault(static guest => !guest.IsWalking) is { } first ? OfOrder(first) : null,
            GGHoleBindTypeEnum.SmallFood => OfTreat(level, hud.SmallFoodTS),
            GGHoleBindTypeEnum.BigFood => OfTreat(level, hud.BigFoodTS),
            GGHoleBindTypeEnum.GameIcon => Of(hud.FlyGoalTS),
            GGHoleBindTypeEnum.GameTimeIcon => Of(hud.GameTimeIconTs),
            GGHoleBindTypeEnum.GameCombo => Of(hud.GameComboTs),
            _ => null,
        };
    }

    /// <summary>The part of the world in which the player can tap something.</summary>
    public static Rect FindDesk(LevelCollection level) => level.DeskCtr.CookComponents
        .Concat<BaseComponent>(level.DeskCtr.FoodComponents)
        .Concat(level.DeskCtr.PlateComponents)
        .Where(static device => device.IsUnlock)
        .Select(device => TapZones.FindZone(level, device))
        .Aggregate(Rect.Nothing, static (desk, zone) => zone is null ? desk : desk.With(Rect.Around(zone.Transform)));

    private static GGTarget? Of(SceneObject? place) => place is null ? null : new GGTarget(place, static () => false, static () => { });

    private static GGTarget? OfOrder(Customer guest) => Of(guest.OrderController.Object.Find("Back"));

    private static GGTarget OfTreat(LevelCollection level, SceneObject button) =>
        new(button, () => level.CustomerMgr.CanUseTreat, () => level.GameUICtr.CheckClickEvent(button.Transform.Middle));

    private static GGTarget? OfDevice(GGStep step, LevelCollection level, int areaId)
    {
        if (level.DeskCtr.GetAreaById(areaId) is not { IsUnlock: true } device || TapZones.FindZone(level, device) is not { } zone)
            return null;
        Func<bool> canAnswer = step.FinishType switch
        {
            GGEventTypeEnum.DropFood => device.Precheck_OnDoubleClick,
            GGEventTypeEnum.ProvideFood => () => device is not CookComponent { IsIdle: true } && device.Precheck_OnBtnClick(),
            _ => () => device.Precheck_OnBtnClick() && device is not CookComponent { IsRowBusy: true } && IsOfUse(level, device),
        };
        return new GGTarget(zone, canAnswer, () => level.DeskCtr.Taps.CheckClickEvent(zone.Parent!.Transform.ToLocal(zone.Transform.Middle), force: true))
        {
            Surroundings = FindDesk(level),
            Handle = device is CookComponent { TriggerCookComponents.Count: > 0, AnimComponent: StaticAnimComponent prop } ? prop.Object : null,
        };
    }

    /// <summary>Nobody is told to put something on a dish that no guest wants there.</summary>
    private static bool IsOfUse(LevelCollection level, BaseComponent device) =>
        device is not FoodComponent { FoodType: FoodComponentTypeEnum.E_ChildFood } part || level.DeskCtr.IsPartWanted(part.FoodRegionConfig.SupplyMaterial);
}
