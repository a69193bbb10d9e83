/*
 * Runs a cooking level as a state of the game: entering and leaving empty the asset cache and
 * switch the screen layout, and updates in between go to the entity's tiny game.
 */
using Quillo.Game.Sdk.Assets;
using Quillo.Game.States;
using Quillo.Game.Systems;
using Quillo.Game.UI.Windows;

namespace Quillo.Game.Level.Host;

/// <summary>A cooking level.</summary>
public sealed class StateTinyGame : FSMState<States.Game>
{
    public GamePlace Place => GamePlace.Kitchen;

    public static StateTinyGame Instance() => Manager<StateTinyGame>.Instance;

    public void Enter(States.Game entity)
    {
        Manager<ResourcesManager>.Instance.UnLoadAllCache();
        SwitchLayout(isInCooking: true);
    }

    public void Update(States.Game entity, float deltaTime) => entity.GetTinyGame().Update(deltaTime);

    public void Exit(States.Game entity)
    {
        // The level exits first, while its cached assets are still loaded and the kitchen layout
        // still holds.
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
