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
            EnterAtOnce(newState, callback);
    }

    private void LeaveBehind<TCurtain>(FSMState<T> newState, Action? callback, GameEventType? covered = null)
        where TCurtain : CurtainController, new() => CurtainController.Show<TCurtain>(() =>
    {
        Report(covered);
        Leave(newState);
        CurtainController.Hide<TCurtain>(() => Enter(newState, callback));
    });

    private void EnterBehind<TCurtain>(FSMState<T> newState, Action? callback, GameEventType? covered = null)
        where TCurtain : CurtainController, new() => CurtainController.Show<TCurtain>(() =>
    {
        Report(covered);
        EnterAtOnce(newState, callback);
        CurtainController.Hide<TCurtain>();
    });

    private void EnterAtOnce(FSMState<T> newState, Action? callback)
    {
        Leave(newState);
        Enter(newState, callback);
    }

    private static void Report(GameEventType? gameEvent)
    {
        if (gameEvent is { } type)
            QuilloBI.SendGameEvent(type);
    }

    /// <summary>A state that fails ends only its own step: the player must not be left behind a curtain.</summary>
    private void Leave(FSMState<T> newState)
    {
        PreviousState = CurrentState;
        if (CurrentState is { } old)
            Stage.Current.Guard(old, state => state.Exit(entity));
        CurrentState = newState;
    }

    private void Enter(FSMState<T> newState, Action? callback)
    {
        Stage.Current.Guard(newState, state => state.Enter(entity));
        if (callback is not null)
            Stage.Current.Guard(callback, static action => action());
    }
}
