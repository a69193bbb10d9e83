using Quillo.Game.Level;
using Quillo.Game.Start.Places;
using Quillo.Game.Systems;

namespace Quillo.Game.States;

/// <summary>The game: its subsystems, its top-level state and the host of cooking levels.</summary>
public abstract class Game
{
    private FSM<Game> _fsm = null!;
    private MyTinyGame _tinyGame = null!;

    public SubSystemManager SubSystemManager { get; } = new();

    public void Init()
    {
        _fsm = new FSM<Game>(this);
        _tinyGame = new MyTinyGame();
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

    public void Release() => SubSystemManager.Release();

    public MyTinyGame GetTinyGame() => _tinyGame;

    public FSMState<Game>? CurrentState => _fsm.CurrentState;

    public bool IsInTinyGame() => _fsm.CurrentState is StateTinyGame;

    public bool IsInHome() => _fsm.CurrentState is StateInHome;

    public bool IsInMap() => _fsm.CurrentState is StateChapterMap;

    public bool PreviousStateIsTinyGame() => _fsm.PreviousState is StateTinyGame;

    protected abstract void InitSubSystems();
}
