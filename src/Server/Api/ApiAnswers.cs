using Google.Protobuf;
using Quillo.Protocol;

namespace Quillo.Server.Api;

/// <summary>What the server says to each kind of request.</summary>
internal sealed class ApiAnswers
{
    private readonly Dictionary<string, Func<IMessage, ApiCall, IMessage>> _answers = [];

    public void Add<TReq, TResp>(Func<TReq, ApiCall, TResp> answer)
        where TReq : IMessage<TReq>
        where TResp : IMessage<TResp> =>
        _answers.Add(typeof(TReq).Name, (request, call) => answer((TReq)request, call));

    /// <summary>Whoever asks for something that no game asks for must know that nothing happens.</summary>
    /// <exception cref="ApiError">The server refuses.</exception>
    public IMessage Answer(APIEntry entry, IMessage request, ApiCall call) => _answers.TryGetValue(entry.Name, out var answer)
        ? answer(request, call)
        : throw new ApiError(ErrorCode.ApiNotExistsError, $"{entry.Name} is of no use here");
}
