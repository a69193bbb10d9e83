using Google.Protobuf;
using Quillo.Protocol;

namespace Quillo.Server.Api;

/// <summary>What the server says to each kind of request.</summary>
internal sealed class ApiAnswers
{
    private static readonly Dictionary<string, ErrorCode> Refusals = new()
    {
        [nameof(CAutoSendUserComplainMessage)] = ErrorCode.ApiNotExistsError,
        [nameof(CCheckClaimMail)] = ErrorCode.ApiNotExistsError,
        [nameof(CCheckClaimMails)] = ErrorCode.ApiNotExistsError,
        [nameof(CBindEmail)] = ErrorCode.ApiNotExistsError,
        [nameof(CDeleteAccount)] = ErrorCode.ApiNotExistsError,
    };

    private readonly Dictionary<string, Func<IMessage, ApiCall, IMessage>> _answers = [];

    public void Add<TReq, TResp>(Func<TReq, ApiCall, TResp> answer)
        where TReq : IMessage<TReq>
        where TResp : IMessage<TResp> =>
        _answers.Add(typeof(TReq).Name, (request, call) => answer((TReq)request, call));

    /// <summary>
    /// Whoever asks for what the server does not have yet gets an empty answer. Whoever wants to change it must know
    /// that nothing happens.
    /// </summary>
    /// <exception cref="ApiError">The server refuses.</exception>
    public IMessage Answer(APIEntry entry, IMessage request, ApiCall call)
    {
        if (_answers.TryGetValue(entry.Name, out var answer))
            return answer(request, call);
        if (Refusals.TryGetValue(entry.Name, out var code))
            throw new ApiError(code, $"{entry.Name} is of no use yet");
        return entry.Response.ParseFrom(ByteString.Empty);
    }
}
