namespace Quillo.Game.Analytics;

/// <summary>Which outside services also count an event of the game.</summary>
/// <param name="EventName">In lower case, without underscores.</param>
/// <param name="AdjustEventToken">By what token the attribution service knows it.</param>
public sealed record ThirdPartyTracking(string EventName, string AdjustEventToken = "")
{
    public bool EnableAdjust { get; init; } = true;

    public bool EnableFirebase { get; init; } = true;

    public bool EnableFacebook { get; init; }
}
