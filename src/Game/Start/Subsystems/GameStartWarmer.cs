using Quillo.Game.States.Scenes;
using Quillo.Game.Systems;

namespace Quillo.Game.Start.Subsystems;

/// <summary>The last to start: sends the game into its first scene.</summary>
public sealed class GameStartWarmer : SubSystem, IStart
{
    public void Start() => SceneFsm.Instance.InitState();
}
