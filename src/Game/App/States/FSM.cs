using Quillo.Engine;
using Quillo.Game.Analytics;
using Quillo.Game.App.Curtains;

namespace Quillo.Game.App.States;

/// <summary>
/// Switches between states behind a curtain that depends on the two: the brush around the map, the car around
/// cooking levels. Leaving the map or a level, the new state enters when the screen is clear again; entering them, it
/// enters while the screen is still covered.
/// </summary>
public sealed class FSM<T>(T entity)
{
    public FSMState<T>? CurrentState { get; set; }

    public FSMState<T>? PreviousState { get; set; }

    /// <summary>Updated every frame beside the current one.</summary>
    public FSMState<T>? GlobalState { get; set; }

    public void Update(float deltaTime)
    {
        GlobalState?.Update(entity, deltaTime);
        CurrentState?.Update(entity, deltaTime);
    }

    public void RevertToPreviousState() => ChangeState(PreviousState);

    public void ChangeState(FSMState<T>? newState, Action? callback = null)
    {
        if (newState is null)
        {
            Stage.Current.Log.Error($"{GetType().Name}.ChangeState, new state is null!");
            return;
        }

        if (newState == CurrentState)
            return;

        if (CurrentState is StateChapterMap && newState is not StateLogin)
            LeaveBehind<UITransitionToBrushController>(newState, callback);
        else if (CurrentState is StateTinyGame && newState is not StateLogin)
            LeaveBehind<UITransitionToCarController>(newState, callback, GameEventType.GAME_EVENT_LOADING_PROGRESS_BACKROOM);
        else if (newState is StateChapterMap or StateTransaction)
            EnterBehind<UITransitionToBrushController>(newState, callback);
        else if (newState is StateTinyGame)
            EnterBehind<UITransitionToCarController>(newState, callback, GameEventType.GAME_EVENT_LOADING_PROGRESS_LEVEL);
        else
            Enter(newState, callback);
    }

    private void LeaveBehind<TCurtain>(FSMState<T> newState, Action? callback, GameEventType? covered = null)
        where TCurtain : CurtainController, new() => CurtainController.Show<TCurtain>(() =>
    {
        Report(covered);
        Exit(newState);
        CurtainController.Hide<TCurtain>(() =>
        {
            newState.Enter(entity);
            callback?.Invoke();
        });
    });

    private void EnterBehind<TCurtain>(FSMState<T> newState, Action? callback, GameEventType? covered = null)
        where TCurtain : CurtainController, new() => CurtainController.Show<TCurtain>(() =>
    {
        Report(covered);
        Enter(newState, callback);
        CurtainController.Hide<TCurtain>();
    });

    private static void Report(GameEventType? gameEvent)
    {
        if (gameEvent is { } type)
            QuilloBI.SendGameEvent(type);
    }

    private void Exit(FSMState<T> newState)
    {
        PreviousState = CurrentState;
        CurrentState?.Exit(entity);
        CurrentState = newState;
    }

    private void Enter(FSMState<T> newState, Action? callback)
    {
        Exit(newState);
        newState.Enter(entity);
        callback?.Invoke();
    }
}
