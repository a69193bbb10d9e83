using Quillo.Engine;
using Quillo.Engine.Objects;

namespace Quillo.Game.States;

/// <summary>The root object's behaviour: makes the game and passes on what the engine tells.</summary>
public abstract class Main : Behaviour, IUpdate, IApplicationListener
{
    /// <summary>The running game.</summary>
    public static Game Game => Stage.Current.Services.Find<Game>()
        ?? throw new InvalidOperationException("The game has not been made yet.");

    private Game? _game;

    /// <summary>Before everything that lives on other objects.</summary>
    public override int UpdateOrder => -1000;

    public void Update() => _game?.Update(Stage.Time.Delta);

    public void OnPause(bool paused) => _game?.OnApplicationPause(paused);

    public virtual void OnQuit()
    {
    }

    protected abstract Game? CreateGame();

    protected override void OnCreated()
    {
        Object.IsLasting = true;
        _game = CreateGame();
        if (_game is null)
        {
            Stage.Log.Error("Framework.Main: no game instance created");
            return;
        }

        Stage.Services.Set(_game);
        _game.Init();
    }

    protected override void OnFirstFrame() => _game?.Start();

    protected override void OnDestroyed() => _game?.Release();
}
