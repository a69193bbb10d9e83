namespace Quillo.Game.Activities.DailyTasks;

public enum EDailyTaskState
{
    /// <summary>Not done yet, and a video brings another one in its place.</summary>
    AD = 0,

    /// <summary>Done, and to be collected.</summary>
    CLAM = 1,

    /// <summary>Collected.</summary>
    ENDED = 2,

    /// <summary>Not done yet.</summary>
    ONTASK = 3,
}
