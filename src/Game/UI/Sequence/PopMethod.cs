using Quillo.Game.Popups.Sequence;

namespace Quillo.Game.UI.Sequence;

/// <summary>One step of what opens by itself at home; <see cref="PopUIManager"/> tells how to add one.</summary>
public abstract class PopMethod
{
    /// <summary>The player can't have heard of it yet.</summary>
    public const long Unheard = long.MaxValue;

    /// <summary>What it tells of, where several steps tell of the same; null when only this one does.</summary>
    public virtual string? Subject => null;

    /// <summary>
    /// When there was last something new about that, as the device's clock shows it: whoever heard of it before may hear of it again
    /// at once.
    /// </summary>
    public virtual long NewSince => 0;

    /// <summary>Opens its window if it is due. Only a step that has opened it may write down that it was shown.</summary>
    /// <param name="onCloseOver">Runs when the player is done with the window and with all that it led to.</param>
    public abstract PopAnswer TryOpen(Action onCloseOver);
}
