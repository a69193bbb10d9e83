using Quillo.Game.UI.Sequence;

namespace Quillo.Game.Activities;

/// <summary>What an event opens by itself at home.</summary>
/// <param name="activity">The event.</param>
/// <param name="open">False when there is nothing to show.</param>
public sealed class EventPopup(ActivityEntityBaseModel activity, Func<Action, bool> open) : PopMethod
{
    public override string Subject => activity.Subject;

    public override long NewSince => activity.NewSince;

    public override PopAnswer TryOpen(Action onCloseOver) => open(onCloseOver);
}
