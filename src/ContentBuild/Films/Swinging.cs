using static Quillo.ContentBuild.Films.ClipText;

namespace Quillo.ContentBuild.Films;

/// <summary>The keys of motion that goes to and fro for a time. It rests before and afterwards.</summary>
internal static class Swinging
{
    private const float Tolerance = 0.001f;

    /// <summary>Whether the place changes, and not the picture at that place.</summary>
    public static bool IsMove(FilmSway sway) => sway.What is "x" or "y";

    /// <summary>The track for it.</summary>
    public static string PropertyOf(FilmSway sway) => sway.What switch
    {
        "x" or "y" => "move",
        "turn" => "rotate",
        "sx" or "sy" or "spin" or "mirror" => "scale",
        _ => throw new ContentException($"Nothing of a film can sway by '{sway.What}'."),
    };

    public static IEnumerable<string> KeysOf(FilmSway sway)
    {
        yield return Key(sway.From, ValueAt(sway, side: 0), "hold");
        foreach (var (time, side, ease) in sway is { What: "y", By: < 0 } ? Hops(sway) : Swings(sway))
            yield return Key(time, ValueAt(sway, side), ease);
        yield return Key(sway.To, ValueAt(sway, side: 0), "in-out-sine");
    }

    /// <param name="sway">The motion.</param>
    /// <param name="side">1 on the one side, -1 on the other, 0 at rest.</param>
    private static string ValueAt(FilmSway sway, int side) => sway.What switch
    {
        "x" => Pair(sway.By * side, 0),
        "y" => Pair(0, -sway.By * side),
        "turn" => Number(-sway.By * side),
        "sx" => Pair(1 + (sway.By * side), 1),
        "sy" => Pair(1, 1 + (sway.By * side)),
        _ => Pair(side < 0 ? -1 : 1, 1),
    };

    private static IEnumerable<(float Time, int Side, string Ease)> Swings(FilmSway sway)
    {
        // Whoever spins begins at one side; all others begin in the middle.
        var first = sway.What == "spin" ? sway.Period / 2 : sway.Period / 4;
        var side = sway.What is "spin" or "mirror" ? -1 : 1;
        for (var time = sway.From + first; time < sway.To; time += sway.Period / 2)
        {
            var isFirst = time == sway.From + first && sway.What != "spin";
            yield return (time, side, sway.What == "mirror" ? "hold" : isFirst ? "out-sine" : "in-out-sine");
            side = -side;
        }
    }

    private static IEnumerable<(float Time, int Side, string Ease)> Hops(FilmSway sway)
    {
        for (var time = sway.From; time + sway.Period < sway.To + Tolerance; time += sway.Period)
        {
            yield return (time + (sway.Period / 2), 1, "out-sine");
            yield return (time + sway.Period, 0, "in-sine");
        }
    }
}
