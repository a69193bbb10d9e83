using Google.Protobuf;
using Quillo.Protocol;

namespace Quillo.Game.Net;

/// <summary>How a request has ended.</summary>
/// <param name="Code">The server's, or what kept the request from it.</param>
/// <param name="Text">Why, when it is an error.</param>
internal sealed record ApiAnswer(ErrorCode Code, string Text = "")
{
    public bool IsSuccess { get; init; } = Code <= ErrorCode.Success;

    /// <summary>The server's answer; errors may have one too.</summary>
    public IMessage? Message { get; init; }

    /// <summary>Milliseconds since 1970, if the server has told them.</summary>
    public ulong? ServerTime { get; init; }

    /// <summary>The device's time when it came. A game that was minimised then hears of it much later.</summary>
    public long ArrivedAt { get; init; }

    /// <summary>Why an answer can't be read.</summary>
    public Exception? Failure { get; init; }
}
