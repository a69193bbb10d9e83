using Quillo.Engine;

namespace Quillo.Game.States.Scenes;

/// <summary>One state at a time; a change asked for in the middle of another is ignored.</summary>
public sealed class FsmStateMachine<T>(T owner)
{
    private bool _isChangingState;

    public FsmState<T>? CurrentState { get; private set; }

    public FsmState<T>? PreviousState { get; private set; }

    public void InitCurrentState(FsmState<T>? state, params object[] objs)
    {
        if (state is null)
        {
            Stage.Current.Log.Error("can't set null state");
            return;
        }

        CurrentState = state;
        state.Target = owner;
        state.Enter(objs);
    }

    public void FsmUpdate(float deltaTime) => CurrentState?.Update(deltaTime);

    /// <summary>Leaves the current state and enters another one, or the same anew.</summary>
    public void ChangeState(FsmState<T>? newState, params object[] objs)
    {
        if (newState is null)
        {
            Stage.Current.Log.Error("can't use null state");
            return;
        }

        if (_isChangingState)
        {
            Stage.Current.Log.Error("state is changing. ignore other changes");
            return;
        }

        _isChangingState = true;
        try
        {
            CurrentState?.Exit();
            PreviousState = CurrentState;
            InitCurrentState(newState, objs);
        }
        finally
        {
            _isChangingState = false;
        }
    }

    public void ReverToPreviousState() => ChangeState(PreviousState);
}
