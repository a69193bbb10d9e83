using Quillo.Engine.Objects;
using Quillo.Engine.Text;
using Quillo.Engine.UI;

namespace Quillo.Game.Activities.DailyTasks;

/// <summary>Bars of tasks and achievements: what has begun shows, however little it is.</summary>
internal static class TaskLook
{
    private const float Least = 0.07f;

    /// <param name="bar">A bar with a number on it.</param>
    /// <param name="progress">How far the player has come.</param>
    /// <param name="goal">Where it ends.</param>
    public static void Fill(SceneObject bar, float progress, int goal)
    {
        var share = goal > 0 ? progress / goal : 0;
        bar.Get<ProgressBar>()!.JumpTo(share > 0 ? Math.Max(share, Least) : 0);
        bar.Find("Fill Area/Number")!.Get<Label>()!.Text = $"{(int)progress}/{goal}";
    }
}
