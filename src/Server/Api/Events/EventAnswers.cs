using Google.Protobuf;
using Quillo.Protocol;

namespace Quillo.Server.Api.Events;

/// <summary>Keeps what games report, for people who want to know how the game is played.</summary>
internal sealed class EventAnswers(ServerDatabase data)
{
    private const int LargestBatch = 500;

    /// <summary>More than a hundred hours of play; older reports go first.</summary>
    private const int Capacity = 50_000;

    public void AddTo(ApiAnswers answers) => answers.Add<CSendEvents, SSendEvents>(Keep);

    private SSendEvents Keep(CSendEvents request, ApiCall call)
    {
        if (request.BiEvents.Count > LargestBatch)
            throw new ApiError(ErrorCode.ParameterError, "too many events at once");
        foreach (var happened in request.BiEvents)
            Keep(happened, call);
        data.Run("DELETE FROM events WHERE rowid <= (SELECT MAX(rowid) FROM events) - $0", Capacity);
        return new SSendEvents();
    }

    /// <summary>A batch whose answer got lost comes again.</summary>
    private void Keep(BiEvent happened, ApiCall call)
    {
        TextLimit.Check(TextLimit.Name, happened.EventId);
        TextLimit.Check(TextLimit.Report, happened.CalculateSize());
        data.Run(
            "INSERT OR IGNORE INTO events (id, player_id, created_at, received_at, body) VALUES ($0, $1, $2, $3, $4)",
            happened.EventId,
            (long)(happened.Quillo5?.Common?.PlayerId ?? 0),
            (long)happened.CreatedAt,
            call.Now,
            happened.ToByteArray());
    }
}
