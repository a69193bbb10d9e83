/*
 * Keys of SceneFsm.Scenes, with Non reported while no state is set.
 */
namespace Quillo.Game.States.Scenes;

public enum SceneType
{
    Non = 0,
    Loading = 1,
    Login = 2,
    Activity = 3,
    Home = 4,
}
