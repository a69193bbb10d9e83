namespace Quillo.Game.Level.Devices.Cookers;

/// <summary>What has just happened to the food in a cooker.</summary>
internal enum CookMoment
{
    None,

    /// <summary>The first side is done; the player must turn the food.</summary>
    AwaitsTurn,

    /// <summary>It can be taken.</summary>
    Done,

    Burns,
}
