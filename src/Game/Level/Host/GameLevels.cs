namespace Quillo.Game.Level.Host;

/// <summary>The way from the game to its levels.</summary>
public static class GameLevels
{
    /// <summary>The host of cooking levels.</summary>
    public static MyTinyGame GetTinyGame(this States.Game _) => Manager<MyTinyGame>.Instance;
}
