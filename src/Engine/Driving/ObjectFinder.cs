using Quillo.Engine.Drawing;
using Quillo.Engine.Objects;

namespace Quillo.Engine.Driving;

/// <summary>Finds objects as a person would point at them: by the last parts of their path, the frontmost first.</summary>
public sealed class ObjectFinder(Stage stage)
{
    private const string CloneEnding = "(Clone)";

    /// <summary>The frontmost shown object at a path, or null.</summary>
    public SceneObject? FindShown(string path) => Find(path, shownOnly: true);

    /// <summary>The frontmost object at a path; hidden ones only when nothing is shown there.</summary>
    public SceneObject? Find(string path) => FindShown(path) ?? Find(path, shownOnly: false);

    private SceneObject? Find(string path, bool shownOnly)
    {
        var parts = path.Split('/');
        var best = default(SceneObject);
        var bestOrder = int.MinValue;
        foreach (var root in stage.Scene.Roots)
            Search(root, parts, shownOnly, ref best, ref bestOrder);
        return best;
    }

    private static void Search(SceneObject at, string[] parts, bool shownOnly, ref SceneObject? best, ref int bestOrder)
    {
        if (shownOnly && !at.ActiveInTree)
            return;
        if (Matches(at, parts))
        {
            var order = at.GetAbove<Canvas>()?.Order ?? 0;
            if (order >= bestOrder)
                (best, bestOrder) = (at, order);
        }

        foreach (var child in at.Children)
            Search(child, parts, shownOnly, ref best, ref bestOrder);
    }

    private static bool Matches(SceneObject candidate, string[] parts)
    {
        var at = candidate;
        for (var i = parts.Length - 1; i >= 0; i--, at = at.Parent)
        {
            if (at is null || !IsCalled(at.Name, parts[i]))
                return false;
        }

        return true;
    }

    private static bool IsCalled(string name, string wanted) =>
        name == wanted || (name.EndsWith(CloneEnding, StringComparison.Ordinal) && name[..^CloneEnding.Length] == wanted);
}
