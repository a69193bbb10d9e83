using Quillo.Game.Events;

namespace Quillo.Game.Activities.DailyBonus;

/// <summary>The player has taken the gift of a day.</summary>
public sealed class ClaimDailyBonusEvent(int day) : BaseEvent(EventType), INamedEvent
{
    public static string EventType => "CLAIM_DAILY_BONUS";

    /// <summary>1 to 7.</summary>
    public int Day { get; } = day;
}
