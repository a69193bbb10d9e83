using Quillo.Engine;
using Quillo.Game.Analytics;
using Quillo.Game.States.Curtains;

namespace Quillo.Game.States;

/// <summary>
/// Switches between states behind curtains: the brush around the map, the car around cooking levels. Where both ends have one, it is that
/// of the state that is left. Whoever comes from there sees the new place first, and then it begins; elsewhere it begins behind the closed
/// curtain, and so does the state between two places, which has nothing to be seen.
/// </summary>
public sealed class FSM<T>(T entity)
{
    private FSMState<T>? _comingState;

    public FSMState<T>? CurrentState { get; set; }

    public FSMState<T>? PreviousState { get; set; }

    /// <summary>Another state is on its way, and has not begun yet.</summary>
    public bool IsChanging => _comingState is not null;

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

        // Whoever asks twice while the curtain moves gets one change.
        if (newState == CurrentState || newState == _comingState)
            return;

        if (CurrentState?.Place == GamePlace.Map && newState.Place != GamePlace.Login)
            ChangeBehind<UITransitionToBrushController>(newState, callback);
        else if (CurrentState?.Place == GamePlace.Kitchen && newState.Place != GamePlace.Login)
            ChangeBehind<UITransitionToCarController>(newState, callback, GameEventType.GAME_EVENT_LOADING_PROGRESS_BACKROOM);
        else if (newState.Place is GamePlace.Map or GamePlace.Between)
            ChangeBehind<UITransitionToBrushController>(newState, callback);
        else if (newState.Place == GamePlace.Kitchen)
            ChangeBehind<UITransitionToCarController>(newState, callback, GameEventType.GAME_EVENT_LOADING_PROGRESS_LEVEL);
        else
            Change(newState, callback);
    }

    private void ChangeBehind<TCurtain>(FSMState<T> newState, Action? callback, GameEventType? covered = null)
        where TCurtain : CurtainController, new()
    {
        var old = CurrentState;
        _comingState = newState;
        if (newState.Atlases is { Count: > 0 } atlases)
            Stage.Current.Assets.Expect(atlases);
        CurtainController.Show<TCurtain>(() =>
        {
            // Meanwhile the game may have gone back to its start, where no state follows.
            if (CurrentState is StateLogin && old is not StateLogin)
            {
                CurtainController.Hide<TCurtain>();
                return;
            }

            Report(covered);
            Leave(newState);
            if (old?.Place is GamePlace.Map or GamePlace.Kitchen && newState.Place != GamePlace.Between)
            {
                CurtainController.Hide<TCurtain>(() => EnterIfWanted(newState, callback));
                return;
            }

            Enter(newState, callback);
            CurtainController.Hide<TCurtain>();
        });
    }

    private static void Report(GameEventType? gameEvent)
    {
        if (gameEvent is { } type)
            QuilloBI.SendGameEvent(type);
    }

    private void Change(FSMState<T> newState, Action? callback)
    {
        Leave(newState);
        Enter(newState, callback);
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
        if (_comingState == newState || newState is StateLogin)
            _comingState = null;
        Stage.Current.Guard(newState, state => state.Enter(entity));
        if (callback is not null)
            Stage.Current.Guard(callback, static action => action());
    }

    /// <summary>While the curtain cleared, the game may have set off to yet another place.</summary>
    private void EnterIfWanted(FSMState<T> newState, Action? callback)
    {
        if (_comingState == newState)
            Enter(newState, callback);
    }
}
