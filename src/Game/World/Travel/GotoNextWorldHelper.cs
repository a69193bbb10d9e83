using Quillo.Game.World.Places;

namespace Quillo.Game.World.Travel;

/// <summary>The way on to the next town.</summary>
public static class GotoNextWorldHelper
{
    private static ClientMgr Client => Manager<ClientMgr>.Instance;

    public static bool CanGotoNextWorld() => Client.IsNextWorldUnlocked();

    /// <summary>Goes there, or shows what it takes.</summary>
    /// <param name="source">From where in the game the player sets off, for analytics.</param>
    public static void GotoNextWorld(string source)
    {
        if (CanGotoNextWorld())
            Journey.Go(Client.CurrWorldId + 1, source);
        else
            UINewWorldController.Open(Client.CurrWorldId + 1);
    }
}
