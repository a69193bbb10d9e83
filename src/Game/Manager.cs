using Quillo.Engine;
using Quillo.Engine.Objects;

namespace Quillo.Game;

/// <summary>
/// The one service of a kind in the running game. It is made when it is first asked for; one that is a behaviour
/// is taken from the scene when it stands there, else it gets an object that outlives all scenes.
/// </summary>
public static class Manager<T>
    where T : class, new()
{
    public static T Instance => Stage.Current.Services.Get(Make);

    private static T Make()
    {
        if (!typeof(Behaviour).IsAssignableFrom(typeof(T)))
            return new T();
        if (Stage.Current.Scene.FindFirst<T>() is { } standing)
            return standing;

        var host = new SceneObject(typeof(T).Name + " (Singleton)") { IsLasting = true };
        var made = new T();
        host.Add((Behaviour)(object)made);
        return made;
    }
}
