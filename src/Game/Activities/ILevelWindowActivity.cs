using Quillo.Engine.Objects;
using Quillo.Engine.Routines;
using Quillo.Game.Level;

namespace Quillo.Game.Activities;

/// <summary>An event that has something to say when a level ends.</summary>
public interface ILevelWindowActivity
{
    /// <summary>Shows over the window of a won level what has come together. The window's buttons wait for the end.</summary>
    IEnumerator<Wait?> ShowProgress(LevelCollection level, SceneObject group);

    /// <summary>Shows what the player would lose by giving up.</summary>
    /// <param name="level">The level that still runs.</param>
    /// <param name="goBack">The player would rather go on.</param>
    /// <param name="giveUp">The player gives up all the same.</param>
    /// <returns>False when there is nothing to lose: then nothing shows, and neither action follows.</returns>
    bool WarnBeforeFailing(LevelCollection level, Action? goBack, Action giveUp);
}
