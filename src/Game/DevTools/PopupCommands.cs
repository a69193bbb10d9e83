using Quillo.Engine.Driving;
using Quillo.Engine.Routines;
using Quillo.Game.Popups.Sequence;

namespace Quillo.Game.DevTools;

/// <summary>What scripts can learn of the windows that open by themselves.</summary>
internal static class PopupCommands
{
    /// <summary>"popups": tells which steps of this visit at home have opened a window, and why the others have not.</summary>
    public static IEnumerator<Wait?> Popups(DriveContext context, IReadOnlyList<string> arguments)
    {
        if (Manager<PopUIManager>.Instance.Visit is not { } visit)
            throw new DriveException("the player has not come home yet");
        foreach (var (step, answer) in visit.Answers)
            context.Output.WriteLine($"{step.Kind,-6} {step.Name,-34} {answer.Reason}");
        context.Output.WriteLine($"{visit.StepsLeft} steps have not been asked yet");
        yield break;
    }
}
