using Quillo.Game.Activities.Endless;
using Quillo.Game.Net;
using Quillo.Game.Sdk.Core.Logging;
using Quillo.Game.Sdk.Storage;
using Quillo.Game.Sdk.Storage.Records.Common;
using Quillo.Protocol;

namespace Quillo.Game.Activities.Ranks;

/// <summary>Who stands where in the rounds of events, as the game server told it last.</summary>
public sealed class RankingModel
{
    private const int Places = 100;

    /// <summary>Those behind the shown places count, too, when it is asked how many do worse.</summary>
    private const int MostEntries = 200;

    /// <summary>By who has asked, too: another player of this device stands elsewhere.</summary>
    private readonly Dictionary<(ulong Player, string Event), SListLeaderboard> _rankList = [];

    private static ulong Player => Manager<StorageManager>.Instance.GetStorage<StorageCommon>().PlayerId;

    /// <summary>The player's own place; null without one.</summary>
    public LeaderboardEntry? GetMe(string eventId) => _rankList.GetValueOrDefault((Player, eventId))?.Me;

    /// <summary>The best hundred, each place once.</summary>
    public IReadOnlyList<LeaderboardEntry> GetEntries(string eventId) =>
        [.. AllEntries(eventId).Take(Places)];

    /// <summary>The share of cooks, in per cent, whose best score is worse than this one; 0 as long as nobody is known.</summary>
    public int GetBeatenShare(string eventId, int score)
    {
        var me = GetMe(eventId)?.LeaderboardEntryId;
        var others = AllEntries(eventId).Where(entry => entry.LeaderboardEntryId != me).ToList();
        return 100 * others.Count(entry => entry.Score < (ulong)score) / (others.Count + 1);
    }

    /// <summary>Asks the server who stands where.</summary>
    /// <param name="eventId">The round.</param>
    /// <param name="ended">Hears whether it has answered.</param>
    public void RequestActivityRankingListFromServer(string eventId, Action<bool> ended) => Manager<APIManager>.Instance.Send<CListLeaderboard, SListLeaderboard>(
        new CListLeaderboard { LeaderboardId = eventId, Count = MostEntries },
        answer =>
        {
            _rankList[(Player, eventId)] = answer;
            KeepPlace(eventId, answer.Me);
            ended(true);
        },
        (code, text, _) =>
        {
            DebugUtil.LogWarning("RequestActivityRankingListFromServer error, error code : {0}, string : {1}", code, text);
            ended(false);
        });

    /// <summary>Sends a new best score.</summary>
    /// <param name="eventId">The round.</param>
    /// <param name="score">The server keeps the higher one.</param>
    /// <param name="ended">Runs when the server has answered, or will not: lists that are asked for from then on know of it.</param>
    public void CommitRankScore(string eventId, int score, Action? ended = null) => Manager<APIManager>.Instance.Send<CUpdateLeaderboard, SUpdateLeaderboard>(
        new CUpdateLeaderboard { LeaderboardId = eventId, Score = $"{score}" },
        answer =>
        {
            // Whoever has sent a score has a place: an answer without one came damaged.
            if (answer.Me is { } me)
                KeepPlace(eventId, me);
            ended?.Invoke();
        },
        (code, text, _) =>
        {
            DebugUtil.LogWarning("CommitRankScore error, error code : {0}, string : {1}", code, text);
            ended?.Invoke();
        });

    private IEnumerable<LeaderboardEntry> AllEntries(string eventId) =>
        _rankList.GetValueOrDefault((Player, eventId))?.LeaderboardEntries.DistinctBy(static entry => entry.Rank) ?? [];

    private static void KeepPlace(string eventId, LeaderboardEntry? me) =>
        Manager<EndlessActivityModel>.Instance.SetMyRankNumCache(eventId, (int?)me?.Rank);
}
