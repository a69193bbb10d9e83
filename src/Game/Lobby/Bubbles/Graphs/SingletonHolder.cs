namespace Quillo.Game.Lobby.Bubbles.Graphs;

/// <summary>The one instance of a type that the library shares.</summary>
public static class SingletonHolder<T>
    where T : class, new()
{
    private static T? _instance;

    public static T Instance => _instance ??= new T();
}
