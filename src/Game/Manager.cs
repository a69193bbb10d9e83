using Quillo.Engine;

namespace Quillo.Game;

/// <summary>The one service of a kind in the running game. It is made when it is first asked for.</summary>
public static class Manager<T>
    where T : class, new()
{
    public static T Instance => Stage.Current.Services.Get<T>();
}
