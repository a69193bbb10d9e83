using System.Runtime.InteropServices;

namespace Quillo.Engine.Drawing.Rendering;

/// <summary>Quads that are drawn in one go, since they share a texture and a camera.</summary>
public sealed class DrawBatch
{
    internal List<Member> Members { get; } = [];

    internal Rect Bounds { get; private set; } = Rect.Nothing;

    public TexturePage Page { get; private set; } = null!;

    public Camera Camera { get; private set; } = null!;

    /// <summary>The first quad in the list's vertices.</summary>
    public int First { get; internal set; }

    public int Count { get; internal set; }

    internal void Reset(TexturePage page, Camera camera)
    {
        Page = page;
        Camera = camera;
        Bounds = Rect.Nothing;
    }

    internal void Add(Graphic graphic, int run, in Rect place)
    {
        Members.Add(new Member(graphic, run, place));
        Bounds = Bounds.With(place);
    }

    /// <summary>Whether something in this batch lies where the place is, so that it must stay below.</summary>
    internal bool Covers(in Rect place)
    {
        if (!Bounds.Overlaps(place))
            return false;
        foreach (var member in CollectionsMarshal.AsSpan(Members))
        {
            if (member.Place.Overlaps(place))
                return true;
        }

        return false;
    }

    internal readonly record struct Member(Graphic Graphic, int Run, Rect Place);
}
