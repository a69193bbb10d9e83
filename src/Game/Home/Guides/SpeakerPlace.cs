using System.Numerics;
using Quillo.Engine.Drawing;

namespace Quillo.Game.Home.Guides;

/// <summary>Finds whoever speaks a place near what they speak of, and never over it.</summary>
internal static class SpeakerPlace
{
    private const float Gap = 14;
    private const float Margin = 16;

    /// <param name="screen">The size of the screen, around whose middle all places are.</param>
    /// <param name="subject">What has to stay in sight.</param>
    /// <param name="speaker">The size of the speaker with the words.</param>
    public static Vector2 Find(Vector2 screen, in Rect subject, Vector2 speaker)
    {
        var reach = (speaker / 2) + new Vector2(Gap);
        var room = Vector2.Max(((screen - speaker) / 2) - new Vector2(Margin), Vector2.Zero);
        var beside = Vector2.Clamp(subject.Centre, -room, room);
        var (above, below) = (beside with { Y = subject.Max.Y + reach.Y }, beside with { Y = subject.Min.Y - reach.Y });
        var isLow = subject.Centre.Y < 0;
        Span<Vector2> places =
        [
            isLow ? above : below,
            isLow ? below : above,
            beside with { X = subject.Max.X + reach.X },
            beside with { X = subject.Min.X - reach.X },
        ];
        foreach (var place in places)
        {
            if (Vector2.Clamp(place, -room, room) == place)
                return place;
        }

        // Where nothing is free, the far end of the screen hides least.
        return beside with { Y = isLow ? room.Y : -room.Y };
    }
}
