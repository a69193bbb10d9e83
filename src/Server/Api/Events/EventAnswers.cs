using Google.Protobuf;
using Quillo.Protocol;

namespace Quillo.Server.Api.Events;

/// <summary>Keeps what games report, for people who want to know how the game is played.</summary>
internal sealed class EventAnswers(ServerDatabase data)
{
    private const int LargestBatch = 500;

    /// <summary>More than a hundred hours of play; older reports go first.</summary>
    private const int Capacity = 50_000;

    /// <summary>In bytes, however few reports that are: anybody on this machine can send some.</summary>
    private const long Room = 32 << 20;

    private const string RemoveOldest = """
        DELETE FROM events WHERE rowid <= (
            SELECT max(id) FROM (SELECT rowid AS id, sum(length(body)) OVER (ORDER BY rowid DESC) AS room FROM events) WHERE room > $0)
        """;

    /// <summary>So much may come until all is counted again.</summary>
    private const int Reserve = 4 << 20;

    private long _free;

    public void AddTo(ApiAnswers answers) => answers.Add<CSendEvents, SSendEvents>(Keep);

    private SSendEvents Keep(CSendEvents request, ApiCall call)
    {
        if (request.BiEvents.Count > LargestBatch)
            throw new ApiError(ErrorCode.ParameterError, "too many events at once");
        foreach (var happened in request.BiEvents)
            Keep(happened, call);
        data.Run("DELETE FROM events WHERE rowid <= (SELECT MAX(rowid) FROM events) - $0", Capacity);
        MakeRoom(request.CalculateSize());
        return new SSendEvents();
    }

    /// <summary>Counts all that is kept only now and then: when what has come since may have filled the room.</summary>
    private void MakeRoom(int arrived)
    {
        _free -= arrived;
        if (_free >= 0)
            return;
        data.Run(RemoveOldest, Room - Reserve);
        _free = Reserve;
    }

    /// <summary>
    /// A batch whose answer got lost comes again. What is too long to be real goes by: the game would send it for ever, and nothing
    /// behind it would arrive.
    /// </summary>
    private void Keep(BiEvent happened, ApiCall call)
    {
        if (happened.EventId.Length > TextLimit.Name || happened.CalculateSize() > TextLimit.Report)
            return;
        data.Run(
            "INSERT OR IGNORE INTO events (id, player_id, created_at, received_at, body) VALUES ($0, $1, $2, $3, $4)",
            happened.EventId,
            (long)(happened.Quillo5?.Common?.PlayerId ?? 0),
            (long)happened.CreatedAt,
            call.Now,
            happened.ToByteArray());
    }
}
