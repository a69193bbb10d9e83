namespace Quillo.Game.Level.Guides;

/// <summary>A guide on its way through its steps.</summary>
/// <param name="group">The guide.</param>
/// <param name="trigger">What has set it off.</param>
/// <param name="steps">Its steps in their order.</param>
internal sealed class GGLesson(GGGroup group, GuideGameEvent trigger, IReadOnlyList<GGStep> steps)
{
    private int _next;

    public GGGroup Group => group;

    public GuideGameEvent Trigger => trigger;

    /// <summary>The step at which it is; null behind the last one.</summary>
    public GGStep? Current => _next < steps.Count ? steps[_next] : null;

    /// <summary>What comes after the present step.</summary>
    public IEnumerable<GGStep> Later => steps.Skip(_next + 1);

    /// <summary>It tells why the level is lost.</summary>
    public bool ExplainsLoss => trigger.GuideEventType == GGEventTypeEnum.LevelFailed;

    public void GoOn() => _next++;

    /// <summary>Leaves out what comes before a step.</summary>
    public void GoTo(GGStep step)
    {
        while (Current is { } current && current != step)
            GoOn();
    }

    /// <summary>Leaves out what the player has done without being asked, and all that comes before it.</summary>
    public void LeaveOut(GuideGameEvent done)
    {
        for (var i = steps.Count - 1; i >= _next; i--)
        {
            if (steps[i].Asks && steps[i].EndsWith(done.GuideEventType, done.ParamId))
                _next = i + 1;
        }
    }

    /// <summary>Whether the player has done all that it asks for, or has seen it when it asks for nothing.</summary>
    /// <param name="isCurrentShown">The player sees the present step.</param>
    public bool IsLearned(bool isCurrentShown) => steps.Any(static step => step.Asks)
        ? !steps.Skip(_next).Any(static step => step.Asks)
        : !Later.Any(static step => step.HasMask) && (isCurrentShown || Current is not { HasMask: true });
}
