/*
 * Runs a cooking level as a state of the game's FSM. Enter and Exit mirror each other: both unload
 * the resource cache and switch multi-touch and canvas scaling together through SwitchLayout. In
 * between, Update passes each frame's time to the entity's tiny game.
 */
using Quillo.Game.App.Root;
using Quillo.Game.App.Subsystems;
using Quillo.Game.Sdk.Assets;
using Quillo.Game.UI.Windows;

namespace Quillo.Game.App.States;

/// <summary>A cooking level.</summary>
public sealed class StateTinyGame : FSMState<Root.Game>
{
    public static StateTinyGame Instance() => Manager<StateTinyGame>.Instance;

    public void Enter(Root.Game entity)
    {
        Manager<ResourcesManager>.Instance.UnLoadAllCache();
        SwitchLayout(isInCooking: true);
    }

    public void Update(Root.Game entity, float deltaTime) => entity.GetTinyGame().Update(deltaTime);

    public void Exit(Root.Game entity)
    {
        // The level ends first, so it does its own cleanup before the cache is unloaded.
        entity.GetTinyGame().Exit();
        Manager<ResourcesManager>.Instance.UnLoadAllCache();
        SwitchLayout(isInCooking: false);
    }

    private static void SwitchLayout(bool isInCooking)
    {
        GlobalSystem<GameSettingSubSystem>.Instance.MultiTouchEnabled = isInCooking;
        Manager<UIManager>.Instance.Root.SwitchCanvasScaler(isInCooking);
    }
}
