/*
 * Walks a template tree and yields a line of text for each track, following clip or mark that
 * can't work on the node holding the clips. The public Problems goes down the tree and hands each
 * node that has clips to the private one, which follows track paths from that node with Find.
 * Nothing is checked until the result is enumerated.
 */
using Quillo.Engine.Objects;
using Quillo.Engine.Templates;

namespace Quillo.Engine.Animation;

/// <summary>Finds what clips name but a template does not have.</summary>
public static class ClipCheck
{
    /// <summary>One line for each mistake in the clips of a template.</summary>
    public static IEnumerable<string> Problems(TemplateNode root)
    {
        var own = root.Clips is { } clips ? Problems(root, clips) : [];
        return own.Concat(root.Children.SelectMany(Problems));
    }

    private static IEnumerable<string> Problems(TemplateNode node, ClipSet clips)
    {
        foreach (var clip in clips.All.Concat(clips.Skins))
        {
            foreach (var track in clip.Tracks)
            {
                // The later tests need the target, so a track yields one line at most: a missing
                // target hides a missing behaviour, and that hides a 0.
                if (Find(node, track.Path) is not { } target)
                    yield return $"{clip.Source}: '{clip.Name}' moves '{track.Path}', which '{node.Name}' does not have.";
                else if (track.Property.Needs is { } needs && !target.Behaviours.Exists(type => needs(type)))
                    yield return $"{clip.Source}: '{clip.Name}' changes the {track.Property.Name} of '{target.Name}', which has none.";
                else if (IsNothing(target, track.Property.Name))
                    yield return $"{clip.Source}: '{clip.Name}' can't show '{target.Name}', whose own {track.Property.Name} is 0.";
            }

            // Looks among the clips only, so the name of a skin counts as no clip here.
            if (clip.Next is { } next && clips.Find(next) is null)
                yield return $"{clip.Source}: '{clip.Name}' leads to '{next}', which is no clip.";
            foreach (var mark in clip.Marks)
            {
                if (!BehaviourRegistry.KnowsMark(mark.Call))
                    yield return $"{clip.Source}: '{clip.Name}' calls '{mark.Call}', which no behaviour has.";
            }
        }
    }

    /// <summary>A clip multiplies these, and nothing comes of 0.</summary>
    private static bool IsNothing(TemplateNode target, string property) =>
        property is "alpha" or "scale" && target.ObjectValues.Exists(value => value.Name == property && value.Text == "0");

    private static TemplateNode? Find(TemplateNode node, string path)
    {
        if (path.Length == 0)
            return node;
        // 'Panel/Hat' leads to the child Panel, then to its child Hat; once a part is missing,
        // null is carried to the end.
        var at = node;
        foreach (var part in path.Split('/'))
            at = at?.Children.Find(child => child.Name == part);
        return at;
    }
}
