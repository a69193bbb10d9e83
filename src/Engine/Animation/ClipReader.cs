using System.Xml.Linq;
using Quillo.Engine.Animation.Tweens;
using Quillo.Engine.Templates;

namespace Quillo.Engine.Animation;

/// <summary>
/// Reads the "Clips" element of a template:
/// <code>
/// &lt;Clips play="idle" from="Kit/MotionWindow"&gt;
///   &lt;Clip name="appear" next="idle"&gt;
///     &lt;Track of="Panel" scale="0:0.8 0.16:1.05 0.26:1" alpha="0:0 0.1:1:out-quad"/&gt;
///     &lt;Mark at="0.2" call="OnShown" text="x"/&gt;
///   &lt;/Clip&gt;
///   &lt;Skin name="chef"&gt;&lt;Track of="Hat" active="true"/&gt;&lt;/Skin&gt;
/// &lt;/Clips&gt;
/// </code>
/// A key is a time in seconds, a value, and the ease with which the value gets there if it is not that of its track or
/// clip. A text without a time holds for the whole clip; a first key later than 0 is reached from what shows when the
/// clip starts. "every" repeats the keys of a track at a pace of its own, "once" does not repeat them in a clip that
/// loops, and "after" makes them later. "play" names what plays by itself, each clip on a layer of its own. "from" takes
/// in the clips of a file; its top element lists the values that a user may give, with their defaults, as in kit pieces.
/// </summary>
internal sealed class ClipReader(Func<string, XElement?> load)
{
    private static readonly string[] TrackSettings = ["of", "ease", "every", "after", "once"];

    /// <param name="element">The element that holds the clips.</param>
    /// <param name="scope">Fills in the values of a kit piece.</param>
    /// <param name="inherited">Clips that the object has already; new ones of the same name replace them.</param>
    public ClipSet Read(XElement element, TemplateScope scope, ClipSet? inherited)
    {
        if (Text(element, "from", scope) is { } path)
        {
            inherited = ReadFile("UI/" + path, name => Text(element, name, scope), inherited)
                ?? throw Values(element, scope).Error($"There are no clips in '{path}'.");
        }

        var clips = new ClipSet(inherited);
        foreach (var child in element.Elements())
        {
            switch (child.Name.LocalName)
            {
                case "Clip":
                    clips.Add(ReadClip(child, scope));
                    break;
                case "Skin":
                    clips.AddSkin(ReadClip(child, scope));
                    break;
                default:
                    throw Values(child, scope).Error($"'{child.Name.LocalName}' is neither Clip nor Skin.");
            }
        }

        if (Text(element, "play", scope) is { } first)
        {
            clips.First = first.Split(' ', StringSplitOptions.RemoveEmptyEntries)
                .Select(name => clips.Find(name) ?? throw Values(element, scope).Error($"There is no clip '{name}' to play."))
                .ToArray();
        }
        else
        {
            clips.First = clips.First.Select(clip => clips.Find(clip.Name)!).ToArray();
        }

        return clips;
    }

    /// <summary>Reads a file of clips that several templates share; null when there is none.</summary>
    /// <param name="path">The file's path without ending.</param>
    /// <param name="given">The values that its user gives, by name.</param>
    /// <param name="inherited">Clips that the object has already.</param>
    public ClipSet? ReadFile(string path, Func<string, string?> given, ClipSet? inherited)
    {
        var file = path + TemplateReader.Ending;
        if (load(file) is not { Name.LocalName: "Clips" } root)
            return null;
        var values = root.Attributes().ToDictionary(value => value.Name.LocalName, value => given(value.Name.LocalName) ?? value.Value);
        return Read(root, new TemplateScope(file, values, [], outer: null), inherited);
    }

    private static Clip ReadClip(XElement element, TemplateScope scope)
    {
        var values = Values(element, scope);
        var tracks = new List<ClipTrack>();
        var marks = new List<ClipMark>();
        var ease = ReadEase(element, scope, Ease.InOutSine);
        foreach (var child in element.Elements())
        {
            if (child.Name.LocalName == "Track")
                ReadTracks(child, scope, ease, tracks);
            else if (child.Name.LocalName == "Mark")
                marks.Add(ReadMark(child, scope));
            else
                throw Values(child, scope).Error($"'{child.Name.LocalName}' is neither Track nor Mark.");
        }

        marks.Sort(static (one, other) => one.Time.CompareTo(other.Time));
        var end = Math.Max(
            tracks.Select(static track => track.After + track.Keys[^1].Time).DefaultIfEmpty().Max(),
            marks.Select(static mark => mark.Time).DefaultIfEmpty().Max());
        var length = Text(element, "length", scope) is { } text ? values.Float(text) : end;
        if (marks.Count > 0 && marks[^1].Time > length)
            throw values.Error($"The mark '{marks[^1].Call}' stands behind the end of the clip.");
        return new Clip
        {
            Name = Text(element, "name", scope) ?? throw values.Error("A clip needs a name."),
            Length = length,
            Loops = Text(element, "loop", scope) is { } loop && values.Bool(loop),
            Next = Text(element, "next", scope),
            When = Text(element, "when", scope),
            Marks = marks,
            Tracks = tracks,
            Source = scope.PlaceOf(element).ToString(),
        };
    }

    private static ClipMark ReadMark(XElement element, TemplateScope scope)
    {
        var values = Values(element, scope);
        var call = Text(element, "call", scope) ?? throw values.Error("A mark needs the name of what it calls.");
        return new ClipMark(values.Float(Text(element, "at", scope) ?? "0"), call, Text(element, "text", scope) ?? "");
    }

    /// <summary>Each attribute that is no setting is a track of its own.</summary>
    private static void ReadTracks(XElement element, TemplateScope scope, Ease ease, List<ClipTrack> tracks)
    {
        var values = Values(element, scope);
        ease = ReadEase(element, scope, ease);
        var every = values.Float(Text(element, "every", scope) ?? "0");
        if (Text(element, "once", scope) is { } once && values.Bool(once))
            every = float.PositiveInfinity;
        var after = values.Float(Text(element, "after", scope) ?? "0");
        foreach (var attribute in element.Attributes())
        {
            var name = attribute.Name.LocalName;
            if (TrackSettings.Contains(name) || scope.Fill(attribute.Value) is not { } text)
                continue;
            var property = ClipProperty.Find(name);
            var keys = text.Split((char[])[' ', '\n', '\t'], StringSplitOptions.RemoveEmptyEntries)
                .Select(key => ReadKey(key, property, ease, values))
                .ToArray();
            if (keys.Length == 0)
                throw values.Error($"'{name}' has no keys.");
            for (var i = 1; i < keys.Length; i++)
            {
                if (keys[i].Time < keys[i - 1].Time)
                    throw values.Error($"The keys of '{name}' are not in the order of their times.");
            }

            tracks.Add(new ClipTrack(Text(element, "of", scope) ?? "", property, keys, every, after));
        }
    }

    private static ClipKey ReadKey(string text, ClipProperty property, Ease ease, PlainValues values)
    {
        var parts = text.Split(':');
        var time = parts.Length > 1 ? values.Float(parts[0]) : 0;
        var value = parts.Length > 1 ? parts[1] : parts[0];
        if (parts.Length > 2)
            ease = values.Enum<Ease>(parts[2]);
        if (property.Jumps)
            ease = Ease.Hold;
        return property.Read is { } read
            ? new ClipKey(time, read(values, value), null, ease)
            : new ClipKey(time, default, value, ease);
    }

    private static Ease ReadEase(XElement element, TemplateScope scope, Ease usual) =>
        Text(element, "ease", scope) is { } text ? Values(element, scope).Enum<Ease>(text) : usual;

    private static string? Text(XElement element, string name, TemplateScope scope) =>
        element.Attribute(name) is { } attribute ? scope.Fill(attribute.Value) : null;

    private static PlainValues Values(XElement element, TemplateScope scope) => new(scope.PlaceOf(element));
}
