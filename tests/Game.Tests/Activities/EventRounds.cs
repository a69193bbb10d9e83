using System.Text.Json;
using System.Text.RegularExpressions;
using Quillo.Game.Calendar;
using Quillo.Protocol;

namespace Quillo.Game.Tests.Activities;

/// <summary>Lets rounds of events begin and end, as the game server does, with their own tables or changed ones.</summary>
internal static partial class EventRounds
{
    private const long Hour = 3_600_000;

    /// <param name="folder">The event, by its folder.</param>
    /// <param name="id">The round; each has its own record in the save.</param>
    /// <param name="end">In hours from now.</param>
    /// <param name="change">Changes its table before it is sent.</param>
    /// <param name="rewards">For how many hours after that what was won can still be fetched.</param>
    public static void Tell(string folder, string id = "a", int end = 1, Func<string, string>? change = null, int rewards = 0)
    {
        using var file = typeof(ActivityModel).Assembly.GetManifestResourceStream($"Quillo.Game.Events.{folder}.json")!;
        using var json = JsonDocument.Parse(file, new JsonDocumentOptions { CommentHandling = JsonCommentHandling.Skip });
        var config = LaterLevel().Replace(JsonSerializer.Serialize(json.RootElement.GetProperty("Config")), "1101");
        var now = Clock.ServerNow;
        Manager<ActivityModel>.Instance.ParseActivityServerData(new SGetResActivities
        {
            Activities =
            {
                new ResActivity
                {
                    ActivityId = id,
                    ActivityType = json.RootElement.GetProperty("Type").GetString(),
                    Config = change is null ? config : change(config),
                    StartTime = (ulong)(now - (2 * Hour)),
                    EndTime = (ulong)(now + (end * Hour)),
                    RewardEndTime = (ulong)(now + ((end + rewards) * Hour)),
                },
            },
        });
    }

    /// <summary>Some events open with a later level than 10-1. Tests are about what happens then.</summary>
    [GeneratedRegex("(?<=\"(OpenTypeParam\":\\[|PlayerMinLevel\":|MinLevel\":))20[1-4]1\\b")]
    private static partial Regex LaterLevel();
}
