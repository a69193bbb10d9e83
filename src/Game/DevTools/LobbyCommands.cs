using Quillo.Engine.Driving;
using Quillo.Engine.Routines;
using Quillo.Game.Data;
using Quillo.Game.Home.Buttons;
using Quillo.Game.Lobby.Buttons;

namespace Quillo.Game.DevTools;

/// <summary>What scripts can do with the buttons of the home.</summary>
internal static class LobbyCommands
{
    private const int Hour = 3600;

    /// <summary>"lobby": gives the home a button for every disc there is, as if all features ran at once.</summary>
    public static IEnumerator<Wait?> Lobby(DriveContext context, IReadOnlyList<string> arguments)
    {
        var buttons = Manager<LobbyButtons>.Instance.All;
        foreach (var name in new[] { "daily", "tasks", "album", "bonus", "packs", "bakery", "awards" })
            buttons.Add(Sample(name, LobbyPlace.Yours, waiting: name.Length - 4));
        var hours = 0;
        foreach (var name in new[] { "ride", "combo", "evening", "cup" })
            buttons.Add(Sample(name, LobbyPlace.Event) with { SecondsLeft = Ends(hours += 13) });
        foreach (var name in new[] { "limited", "festival", "pig" })
            buttons.Add(Sample(name, LobbyPlace.Offer) with { SecondsLeft = Ends(hours -= 14) });

        // One is new, so that its badge shows.
        foreach (var button in buttons.Where(static button => button.Name != "Sample_ride"))
            CookingDataUtils.SetStorageExtensionData("Lobby_" + button.Name, "known");
        yield return Wait.Seconds(1);
    }

    private static LobbyButton Sample(string name, LobbyPlace place, int waiting = 0) =>
        new("Sample_" + name, place, "LobbyAtlas/disc-" + name, static () => { })
        {
            Text = name,
            Waiting = () => waiting,
            CanTake = () => name == "daily",
        };

    private static Func<long> Ends(int hours) => () => Math.Max(1, hours) * Hour / 2;
}
