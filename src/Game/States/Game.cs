namespace Quillo.Game.States;

/// <summary>The game: its subsystems and its top-level state.</summary>
public abstract class Game
{
    private FSM<Game> _fsm = null!;

    public SubSystemManager SubSystemManager { get; } = new();

    public void Init()
    {
        _fsm = new FSM<Game>(this);
        InitSubSystems();
    }

    public void Start() => SubSystemManager.Start();

    public void Update(float deltaTime)
    {
        SubSystemManager.Update(deltaTime);
        _fsm.Update(deltaTime);
    }

    public void OnApplicationPause(bool pause) => SubSystemManager.OnApplicationPause(pause);

    /// <summary>The only way in which the game changes its state.</summary>
    public void ChangeState(FSMState<Game> newState, Action? callback = null) => _fsm.ChangeState(newState, callback);

    /// <summary>Shows the room in which the player is.</summary>
    public abstract void EnterHome(Action? callback = null);

    public void Release() => SubSystemManager.Release();

    public FSMState<Game>? CurrentState => _fsm.CurrentState;

    /// <summary>Another state is on its way, and has not begun yet.</summary>
    public bool IsLeaving => _fsm.IsChanging;

    public bool IsInTinyGame() => _fsm.CurrentState?.Place == GamePlace.Kitchen;

    public bool IsInHome() => _fsm.CurrentState?.Place == GamePlace.Home;

    public bool IsInMap() => _fsm.CurrentState?.Place == GamePlace.Map;

    public bool PreviousStateIsTinyGame() => _fsm.PreviousState?.Place == GamePlace.Kitchen;

    protected abstract void InitSubSystems();
}
