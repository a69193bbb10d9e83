namespace Quillo.Game.Analytics;

/// <summary>What happens in an event or an offer.</summary>
/// <param name="EventId">The activity's or the pack's.</param>
/// <param name="Type">Of what kind it is.</param>
/// <param name="Action">What was done or shown.</param>
/// <param name="IsAuto">No tap caused it.</param>
/// <param name="Round">Which round of the event.</param>
public sealed record OpsEvent(
    string EventId,
    OpsEventType Type,
    OpsEventAction Action,
    bool IsAuto = false,
    uint Round = 0,
    string Data1 = "",
    string Data2 = "",
    string Data3 = "");
