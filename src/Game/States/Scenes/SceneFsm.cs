using Quillo.Engine;
using Quillo.Engine.Objects;
using Quillo.Engine.Routines;
using Quillo.Game.Sdk.Storage;

namespace Quillo.Game.States.Scenes;

/// <summary>
/// Knows which scene is current. Every change goes through the loading scene, which prepares the next one and then
/// asks for it.
/// </summary>
public sealed class SceneFsm : Behaviour
{
    private FsmStateMachine<SceneFsm> _fsm = null!;

    public static SceneFsm Instance => Stage.Current.Services.Find<SceneFsm>()
        ?? throw new InvalidOperationException("The scene machine has not been made yet.");

    /// <summary>All scenes there are.</summary>
    public IReadOnlyDictionary<SceneType, FsmState<SceneFsm>> Scenes { get; set; } = new Dictionary<SceneType, FsmState<SceneFsm>>();

    /// <summary>The loading screen has done its full work once.</summary>
    public bool ClientInited { get; set; }

    /// <summary>The player has got into the game in this run.</summary>
    public bool HasBeenHome { get; private set; }

    public FsmState<SceneFsm>? CurrentScene => _fsm.CurrentState;

    public SceneType GetCurrSceneType() => TypeOf(_fsm.CurrentState);

    public SceneType GetPreSceneType() => TypeOf(_fsm.PreviousState);

    /// <summary>Enters the first scene: loading, with the login next.</summary>
    public void InitState() => _fsm.InitCurrentState(Scenes[SceneType.Loading], SceneType.Login);

    /// <summary>Changes the scene two frames from now.</summary>
    /// <param name="type">Loading, for all but the loading screen itself.</param>
    /// <param name="objs">The scene after it, and what that one is given.</param>
    public void ChangeScene(SceneType type, params object[] objs) => StartRoutine(CoChangeScene(type, objs));

    public void UpdateCurrFSM(float deltaTime) => _fsm.FsmUpdate(deltaTime);

    protected override void OnCreated()
    {
        Object.IsLasting = true;
        _fsm = new FsmStateMachine<SceneFsm>(this);
        Stage.Services.Set(this);
    }

    private IEnumerator<Wait?> CoChangeScene(SceneType type, object[] objs)
    {
        yield return Wait.Frame;
        yield return Wait.Frame;
        if (type == SceneType.Home)
            Manager<StorageManager>.Instance.IsPlayed = HasBeenHome = true;
        _fsm.ChangeState(Scenes[type], objs);
    }

    private SceneType TypeOf(FsmState<SceneFsm>? state) =>
        state is null ? SceneType.Non : Scenes.First(entry => entry.Value == state).Key;
}
