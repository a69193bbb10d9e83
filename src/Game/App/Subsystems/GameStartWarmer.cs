using Quillo.Game.App.Root;
using Quillo.Game.App.Scenes;

namespace Quillo.Game.App.Subsystems;

/// <summary>The last to start: sends the game into its first scene.</summary>
public sealed class GameStartWarmer : SubSystem, IStart
{
    public void Start() => SceneFsm.Instance.InitState();
}
