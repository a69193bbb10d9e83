using Quillo.Engine.Animation;
using Quillo.Engine.Objects;
using Quillo.Game.Level.Devices;

namespace Quillo.Game.Level.Desk;

/// <summary>
/// Covers what a level does without. Remembers what was covered when the player last worked in a restaurant, to show what has
/// opened since.
/// </summary>
public sealed class DeskCovers
{
    private readonly Dictionary<int, HashSet<string>> _covered = [];

    /// <summary>Puts the padlock on a cover, or takes it off what the player has and only does not need here.</summary>
    internal static void ShowLock(SceneObject cover, bool isLocked)
    {
        if (cover.Find("Resting") is not { } resting)
            return;
        resting.SetActive(!isLocked);
        cover.Child("Cover").SetActive(isLocked);
    }

    /// <summary>Puts the covers back from which something has been freed; they fly away once the level runs.</summary>
    /// <param name="desk">The desk with its decorations as they should be.</param>
    /// <param name="context">The level. One that the player only repeats shows nothing new.</param>
    internal IReadOnlyList<SceneObject> PutBack(SceneObject desk, LevelCollection context)
    {
        if (!context.IsMainKind || context.LevelId < context.CurrentUnlockLevelId)
            return [];
        var covers = desk.Children.Where(static node => node.Get<Animator>()?.Clips?.Find(Motion.Open) is not null).ToList();
        var before = _covered.GetValueOrDefault(context.MapId) ?? [];
        _covered[context.MapId] = [.. covers.Where(static cover => cover.ActiveSelf).Select(static cover => cover.Name)];
        var opened = covers.FindAll(cover => !cover.ActiveSelf && before.Contains(cover.Name));
        foreach (var cover in opened)
        {
            cover.SetActive(true);
            ShowLock(cover, isLocked: true);
        }

        return opened;
    }
}
