namespace Quillo.Game.Level.Events;

/// <summary>What the parts of a running level tell each other, with the arguments that come along.</summary>
public static class GameEventConst
{
    /// <summary>A dish has reached a guest: food id, customer.</summary>
    public const string C_ProvideFood = "ProvideFood";

    /// <summary>The running combo grew: customer, count.</summary>
    public const string C_Combo = "Combo";

    /// <summary>Time or guests are used up, or a rule of the level was broken.</summary>
    public const string C_GameEnd = "GameEnd";

    public const string C_GamePause = "GamePause";

    public const string C_GameResume = "GameResume";

    /// <summary>A guest has all dishes: customer.</summary>
    public const string C_OrderFinish = "OrderFinish";

    /// <summary>A boost is to be taken from the player's stock and used: boost type.</summary>
    public const string C_UseBoost = "UseBoost";

    /// <summary>A boost was earned with a video: boost type.</summary>
    public const string C_UseVideoBoost = "UseVideoBoost";

    /// <summary>A guest leaves without all dishes in a level that allows it: customer.</summary>
    public const string C_OrderHalfDone = "OrderHalfDone";

    /// <summary>The level starts over in place: chosen boosts, free boosts.</summary>
    public const string C_GameReset = "GameReset";
}
