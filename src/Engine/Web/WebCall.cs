namespace Quillo.Engine.Web;

public sealed record WebCall(string Address)
{
    public HttpMethod Method { get; init; } = HttpMethod.Get;

    public IReadOnlyDictionary<string, string> Headers { get; init; } = new Dictionary<string, string>();

    /// <summary>What is sent along, as it is.</summary>
    public ReadOnlyMemory<byte>? Body { get; init; }

    /// <summary>For the whole exchange, until the last byte of the answer.</summary>
    public TimeSpan Timeout { get; init; } = TimeSpan.FromSeconds(60);
}
