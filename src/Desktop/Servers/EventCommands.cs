using Quillo.Engine.Driving;
using Quillo.Engine.Routines;
using Quillo.Game;
using Quillo.Game.Calendar;
using Quillo.Game.Sdk.Assets.Downloads;
using Quillo.Server;

namespace Quillo.Desktop.Servers;

/// <summary>Lets scripts move events, which come and go by the server's calendar.</summary>
internal static class EventCommands
{
    private const int MostTries = 60;
    private const string Forms = "'event NAME', 'event NAME ending', 'event NAME over' or 'event NAME gone'";

    /// <summary>
    /// "event LuckyDraw": it runs from now on; behind its end, its next round does. "event LuckyDraw ending": its last minute
    /// begins. "event LuckyDraw over": it has ended, and rewards can be fetched. "event LuckyDraw gone": not even that.
    /// </summary>
    public static IEnumerator<Wait?> Event(DriveContext context, IReadOnlyList<string> arguments)
    {
        var calendar = context.Stage.Services.Find<LocalServer>()?.Calendar ?? throw new DriveException("the server is another program's");
        var name = DriveContext.Text(arguments, 0);
        var now = context.Stage.Time.UtcNow;
        var round = calendar.Open(name, now);
        switch (arguments.ElementAtOrDefault(1))
        {
            case null:
                break;
            case "ending":
                calendar.End(name, now.AddMinutes(1), now.AddDays(1));
                break;
            case "over":
                calendar.End(name, now.AddSeconds(-1), now.AddDays(1));
                break;
            case "gone":
                calendar.End(name, now.AddSeconds(-1), now.AddSeconds(-1));
                break;
            default:
                throw new DriveException($"the command is {Forms}");
        }

        // The game may have to log in first, such as after a leap of the clock.
        var isHeard = false;
        for (var tries = 0; !isHeard; tries++)
        {
            if (tries == MostTries)
                throw new DriveException("the game does not hear of events: is it logged in?");
            bool? answer = null;
            Manager<ActivityModel>.Instance.RequestActivityInfosFromServer(anew: true, heard => answer = heard);
            yield return Wait.Until(() => answer is not null);
            isHeard = answer!.Value;
            yield return Wait.Seconds(0.5f);
        }

        yield return Wait.Until(static () => !Manager<DownloadManager>.Instance.IsBusy);
        Manager<ActivityModel>.Instance.CheckActivityResState();
        context.Output.WriteLine($"{round.Id}");
    }
}
