namespace Quillo.Game.Popups.Reminders;

/// <summary>A friendly word on the player's desktop.</summary>
/// <param name="Id">1 and up, one for each at a time.</param>
/// <param name="Time">When it shows.</param>
/// <param name="Text">What it says, in the player's language.</param>
public sealed record Reminder(int Id, DateTimeOffset Time, string Text);
