namespace Quillo.Engine.Web;

/// <summary>
/// Talks HTTP for one game, whose end aborts whatever still runs. Answers come as the server sent them: nothing is
/// unpacked, and no cookie is kept.
/// </summary>
public sealed class WebTransport : IDisposable
{
    private readonly CancellationTokenSource _closing = new();
    private readonly HttpClient _http;

    public WebTransport()
        : this(connectTimeout: TimeSpan.FromSeconds(5))
    {
    }

    public WebTransport(TimeSpan connectTimeout)
    {
        var handler = new SocketsHttpHandler { ConnectTimeout = connectTimeout, UseCookies = false };
        _http = new HttpClient(handler) { Timeout = Timeout.InfiniteTimeSpan };
    }

    /// <summary>How the game introduces itself to servers.</summary>
    public string UserAgent
    {
        get => _http.DefaultRequestHeaders.UserAgent.ToString();
        set
        {
            _http.DefaultRequestHeaders.Remove("User-Agent");
            _http.DefaultRequestHeaders.TryAddWithoutValidation("User-Agent", value);
        }
    }

    /// <summary>Ends when the answer's head is there; its body is read from the answer.</summary>
    /// <exception cref="WebFailureException">There is no answer.</exception>
    public async Task<WebDownload> OpenAsync(WebCall call, CancellationToken abort = default)
    {
        var limits = new WebLimits(call, abort, _closing.Token);
        try
        {
            using var message = ToMessage(call);
            var answer = await _http.SendAsync(message, HttpCompletionOption.ResponseHeadersRead, limits.Token).ConfigureAwait(false);
            return new WebDownload(answer, limits);
        }
        catch (Exception error)
        {
            using (limits)
                throw limits.Explain(error);
        }
    }

    /// <summary>Sends a request and reads the whole answer.</summary>
    /// <exception cref="WebFailureException">There is no answer, or only a part of one.</exception>
    public async Task<WebAnswer> FetchAsync(WebCall call, CancellationToken abort = default)
    {
        using var download = await OpenAsync(call, abort).ConfigureAwait(false);
        return new WebAnswer(download.Status, download.Headers, await download.ReadAllAsync().ConfigureAwait(false));
    }

    public void Dispose()
    {
        _closing.Cancel();
        _http.Dispose();
    }

    private static HttpRequestMessage ToMessage(WebCall call)
    {
        var message = new HttpRequestMessage(call.Method, call.Address);
        if (call.Body is { } body)
            message.Content = new ReadOnlyMemoryContent(body);
        foreach (var (name, value) in call.Headers)
        {
            if (!message.Headers.TryAddWithoutValidation(name, value))
                message.Content?.Headers.TryAddWithoutValidation(name, value);
        }

        return message;
    }
}
