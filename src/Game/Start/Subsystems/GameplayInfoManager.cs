using System.Numerics;
using Quillo.Engine;
using Quillo.Engine.Objects;
using Quillo.Game.Systems;

namespace Quillo.Game.Start.Subsystems;

/// <summary>Looks up what an object of the scene means to the game; nothing registers any yet.</summary>
public sealed class GameplayInfoManager : GlobalSystem<GameplayInfoManager>
{
    private readonly Dictionary<SceneObject, GameplayInfo> _infos = [];

    public void Register(SceneObject sceneObject, GameplayInfo info) => _infos.Add(sceneObject, info);

    public void UnRegister(SceneObject sceneObject) => _infos.Remove(sceneObject);

    /// <summary>The information of what is seen at a point of the screen, if it can be touched.</summary>
    public GameplayInfo? QueryByRaycast(Vector2 screenPoint, int queryDeep) =>
        QueryByTransform(Stage.Current.Drawing.Hit(screenPoint)?.Object, queryDeep);

    /// <summary>The information of an object or of one above it, as many steps up as asked.</summary>
    public GameplayInfo? QueryByTransform(SceneObject? sceneObject, int queryDeep)
    {
        for (var at = sceneObject; at is not null && queryDeep > 0; at = at.Parent, queryDeep--)
        {
            if (_infos.TryGetValue(at, out var info))
                return info;
        }

        return null;
    }
}
