namespace Quillo.Game.Activities.DailyTasks;

public enum EDailyTaskBonusState
{
    /// <summary>The chest can be opened.</summary>
    CLAM = 0,

    /// <summary>It has been opened.</summary>
    ENDED = 1,

    /// <summary>Too few tasks were collected so far.</summary>
    ONTASK = 2,
}
