using Quillo.Game.UI.Sequence;

namespace Quillo.Game.Activities;

/// <summary>What an event opens by itself at home.</summary>
/// <param name="open">False when there is nothing to show.</param>
public sealed class EventPopup(Func<Action, bool> open) : PopMethod
{
    public override PopAnswer TryOpen(Action onCloseOver) => open(onCloseOver);
}
