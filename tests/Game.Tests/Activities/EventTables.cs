using System.Text.Json;
using Quillo.Game.Calendar;
using Quillo.Game.Net;
using Quillo.Protocol;

namespace Quillo.Game.Tests.Activities;

/// <summary>Lets the server say that an event runs, with its own table.</summary>
internal static class EventTables
{
    public const long Hour = 3_600_000;

    /// <param name="name">The event's folder.</param>
    /// <param name="round">Each has its own record in the save.</param>
    /// <param name="end">In hours from now.</param>
    /// <param name="rewardEnd">The same; with the end when left out.</param>
    /// <param name="change">What the server's table has in place of the usual one's text.</param>
    public static void Run(string name, string round = "a", long end = 240, long? rewardEnd = null, (string Old, string New)? change = null)
    {
        using var file = typeof(ActivityModel).Assembly.GetManifestResourceStream($"Quillo.Game.Events.{name}.json")!;
        using var json = JsonDocument.Parse(file, new JsonDocumentOptions { CommentHandling = JsonCommentHandling.Skip });
        var config = JsonSerializer.Serialize(json.RootElement.GetProperty("Config"));
        var now = (long)Manager<APIManager>.Instance.GetServerTime();
        Manager<ActivityModel>.Instance.ParseActivityServerData(new SGetResActivities
        {
            Activities =
            {
                new ResActivity
                {
                    ActivityId = $"{name}-{round}",
                    ActivityType = json.RootElement.GetProperty("Type").GetString(),
                    Config = change is var (old, changed) ? config.Replace(old, changed, StringComparison.Ordinal) : config,
                    StartTime = (ulong)(now - Hour),
                    EndTime = (ulong)(now + (end * Hour)),
                    RewardEndTime = (ulong)(now + ((rewardEnd ?? end) * Hour)),
                },
            },
        });
    }
}
