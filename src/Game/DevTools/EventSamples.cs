using System.Text.Json;
using Quillo.Game.Activities;
using Quillo.Game.Calendar;
using Quillo.Game.Data.Common.Progress;
using Quillo.Protocol;

namespace Quillo.Game.DevTools;

/// <summary>Lets an event run whose windows are to be seen, also where no server sends it.</summary>
internal static class EventSamples
{
    private const ulong Hour = 3_600_000;

    /// <param name="folder">The event's; nothing happens for a folder without an event, or when it runs already.</param>
    public static void Run(string folder)
    {
        using var table = typeof(EventSamples).Assembly.GetManifestResourceStream($"Quillo.Game.Events.{TableOf(folder)}.json");
        if (table is null || Manager<ActivityList>.Instance.All.Any(activity => activity.GetResFolder() == folder && IsRunning(activity)))
            return;
        using var rows = JsonDocument.Parse(table, new JsonDocumentOptions { CommentHandling = JsonCommentHandling.Skip, AllowTrailingCommas = true });
        if (!Enum.TryParse<EActivityType>(rows.RootElement.GetProperty("Type").GetString(), out _))
            return;
        var now = (ulong)Clock.ServerNow;
        Manager<ActivityModel>.Instance.ParseActivityServerData(new SGetResActivities
        {
            Activities =
            {
                new ResActivity
                {
                    ActivityId = folder + "-sample",
                    ActivityType = rows.RootElement.GetProperty("Type").GetString(),
                    Config = JsonSerializer.Serialize(rows.RootElement.GetProperty("Config")),
                    StartTime = now - Hour,
                    EndTime = now + (62 * Hour),
                    RewardEndTime = now + (62 * Hour),
                },
            },
        });
    }

    /// <summary>The server tells of the next round before it begins.</summary>
    private static bool IsRunning(ActivityEntityBaseModel activity) => activity.StartTime < Clock.ServerNow && activity.GetActivityLeftTime() > 0;

    /// <summary>The race calls its windows by another name than the server.</summary>
    private static string TableOf(string folder) => folder == "CollectChallenge" ? "CollectionRank" : folder;
}
