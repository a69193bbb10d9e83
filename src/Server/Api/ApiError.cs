using Google.Protobuf;
using Quillo.Protocol;

namespace Quillo.Server.Api;

/// <summary>Ends a request without a change, and tells the game why.</summary>
/// <param name="answer">What the game should know all the same.</param>
internal sealed class ApiError(ErrorCode code, string message, IMessage? answer = null) : Exception(message)
{
    public ErrorCode Code { get; } = code;

    public IMessage? Answer { get; } = answer;
}
