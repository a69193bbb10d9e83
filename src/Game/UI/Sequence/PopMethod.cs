using Quillo.Game.Popups.Sequence;

namespace Quillo.Game.UI.Sequence;

/// <summary>One step of what opens by itself at home; <see cref="PopUIManager"/> tells how to add one.</summary>
public abstract class PopMethod
{
    /// <summary>Opens its window if it is due. Only a step that has opened it may write down that it was shown.</summary>
    /// <param name="onCloseOver">Runs when the player is done with the window and with all that it led to.</param>
    public abstract PopAnswer TryOpen(Action onCloseOver);
}
