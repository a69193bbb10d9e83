namespace Quillo.Game.Sdk.Assets.Versions;

public enum AppUpdateResult
{
    Newest = 0,

    /// <summary>There is a newer program, but this one may be played.</summary>
    Suggested = 1,

    /// <summary>The game server does not talk to this program any more.</summary>
    Force = 2,
}
