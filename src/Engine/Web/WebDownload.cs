using System.Net.Http.Headers;

namespace Quillo.Engine.Web;

/// <summary>An answer whose body is still on its way. The time-out of its request goes on until it is disposed.</summary>
public sealed class WebDownload : IDisposable
{
    private readonly HttpResponseMessage _answer;
    private readonly WebLimits _limits;
    private Stream? _body;

    internal WebDownload(HttpResponseMessage answer, WebLimits limits)
    {
        _answer = answer;
        _limits = limits;
        Headers = Collect(answer.Headers.NonValidated, answer.Content.Headers.NonValidated);
    }

    public int Status => (int)_answer.StatusCode;

    public bool IsSuccess => _answer.IsSuccessStatusCode;

    /// <summary>All values of each header, by its name in any letter case.</summary>
    public IReadOnlyDictionary<string, IReadOnlyList<string>> Headers { get; }

    /// <summary>How many bytes the body has, if the server says so.</summary>
    public long? Length => _answer.Content.Headers.ContentLength;

    /// <summary>The next bytes of the body; 0 at its end.</summary>
    /// <exception cref="WebFailureException">The rest does not come.</exception>
    public async ValueTask<int> ReadAsync(Memory<byte> target)
    {
        try
        {
            _body ??= await _answer.Content.ReadAsStreamAsync(_limits.Token).ConfigureAwait(false);
            return await _body.ReadAsync(target, _limits.Token).ConfigureAwait(false);
        }
        catch (Exception error)
        {
            throw _limits.Explain(error);
        }
    }

    /// <exception cref="WebFailureException">The rest does not come.</exception>
    public async Task<byte[]> ReadAllAsync()
    {
        try
        {
            return await _answer.Content.ReadAsByteArrayAsync(_limits.Token).ConfigureAwait(false);
        }
        catch (Exception error)
        {
            throw _limits.Explain(error);
        }
    }

    public void Dispose()
    {
        _answer.Dispose();
        _limits.Dispose();
    }

    private static Dictionary<string, IReadOnlyList<string>> Collect(params HttpHeadersNonValidated[] sources) => sources
        .SelectMany(headers => headers)
        .ToDictionary(header => header.Key, IReadOnlyList<string> (header) => [.. header.Value], StringComparer.OrdinalIgnoreCase);
}
