namespace Quillo.Game.Activities.WeeklyBundle;

/// <summary>How a day's egg looks.</summary>
public enum DayState
{
    Locked,
    Tomorrow,
    Today,
    Finished,
    Missed,
}
