using Quillo.Engine.Objects;
using Quillo.Engine.Routines;
using Quillo.Game.Data.Common.Cooking;
using Quillo.Game.Data.Common.Progress;
using Quillo.Game.Level.Guests;
using Quillo.Game.Level.Host;
using Quillo.Game.UI.Windows;
using Quillo.Game.World;

namespace Quillo.Game.Level.Activities;

/// <summary>An event as levels know it. It overrides what concerns it.</summary>
public abstract class LevelActivity
{
    public EActivityType ActivityType { get; protected set; }

    /// <summary>The player can take part now.</summary>
    public abstract bool IsActivityOpened { get; }

    /// <summary>The boosts that the player gets for free now.</summary>
    public virtual IReadOnlyList<BoostTypeEnum> GetActivedBuffs() => [];

    /// <summary>The player is on the way into a level. An ordinary one may count for the event.</summary>
    public virtual void Join(EnterGameParm parm)
    {
    }

    /// <summary>A level of the main road begins, for the first time or once more. Nothing of it is there yet.</summary>
    public virtual void OnLevelStart(int levelId)
    {
    }

    /// <summary>
    /// Shows in the level's window what the event counts there, and before the guests come what the player should see first.
    /// The level waits for the end of the routine.
    /// </summary>
    /// <param name="level">It is built, and about to begin.</param>
    /// <param name="counters">A column for small counters below the level's goal. It is empty again at each try.</param>
    public virtual IEnumerator<Wait?> ShowInLevel(LevelCollection level, SceneObject counters)
    {
        yield break;
    }

    /// <summary>Puts something on the button that starts a level, to remind of what another win would bring.</summary>
    /// <param name="place">The middle of the button; it is empty.</param>
    /// <param name="levelId">The level.</param>
    public virtual void ShowOnPlayButton(SceneObject place, int levelId)
    {
    }

    /// <summary>Marks an order with what it can bring.</summary>
    /// <param name="level">The running level.</param>
    /// <param name="place">Where the mark hangs on the order.</param>
    /// <returns>The part of the guest's patience that must be left for it; null when this level brings nothing.</returns>
    public virtual float? MarkOrder(LevelCollection level, SceneObject place) => null;

    /// <summary>A guest pays in a level, and goes.</summary>
    public virtual void OnOrderFinished(LevelResult result, Customer customer)
    {
    }

    /// <summary>Such a level is won. The window that says so has not opened yet.</summary>
    public virtual void OnLevelWon(LevelCollection level)
    {
    }

    /// <summary>The player leaves a level that was not won, or tries it again.</summary>
    public virtual void OnLevelLost(LevelCollection level)
    {
    }

    /// <summary>Opens what the event has to say of a won level before all strips have their turn; null for nothing.</summary>
    public virtual UIWindow? OpenResult(LevelCollection level) => null;

    /// <summary>Keeps what the won level has brought for the event. All of the win is saved together.</summary>
    public virtual void OnResultSaved(LevelCollection level)
    {
    }

    /// <summary>The player leaves the window of a won level, or comes home: pays and shows what the event has won by then.</summary>
    /// <param name="closed">Runs when the player has seen it.</param>
    /// <returns>False when there is nothing to show: then the caller goes on.</returns>
    public virtual bool CheckClaimReward(Action? closed) => false;

    /// <summary>
    /// What stands beside the window of a level that has ended; null for nothing. It is asked for before
    /// <see cref="OnResultSaved"/>.
    /// </summary>
    public virtual LevelStrip? GetLevelStrip(LevelCollection level) => null;

    /// <summary>What the player would lose by giving up, in a sentence; null for nothing.</summary>
    public virtual string? DescribeLoss(LevelCollection level) => null;

    /// <summary>Shows what the player would lose, or miss, by giving up.</summary>
    /// <param name="level">The level that still runs.</param>
    /// <param name="goBack">The player would rather go on.</param>
    /// <param name="giveUp">The player gives up all the same.</param>
    /// <returns>False when the event has nothing to say: then nothing shows, and neither action follows.</returns>
    public virtual bool WarnBeforeFailing(LevelCollection level, Action? goBack, Action giveUp) => false;
}
