namespace Quillo.Server.Api.Calendar;

/// <summary>One line of the calendar: an event that comes for some days, or a pause.</summary>
/// <param name="Days">Until the next line of its lane has its turn.</param>
/// <param name="Event">Null for a pause.</param>
/// <param name="RewardDays">The last of the days, in which it can't be played any more.</param>
internal sealed record Stay(int Days, string? Event = null, int RewardDays = 0);
