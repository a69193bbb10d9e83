namespace Quillo.Game.Sdk.Plugins.Ads;

public enum AdEvent
{
    Loaded,
    LoadFailed,
    Displayed,
    Clicked,

    /// <summary>The player has watched long enough.</summary>
    RewardReceived,
    RevenuePaid,

    /// <summary>It has closed, or it could not show at all.</summary>
    Hidden,
}
