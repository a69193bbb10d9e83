namespace Quillo.Engine.Web;

/// <summary>All that may end a request early, and the answer to what did.</summary>
internal sealed class WebLimits : IDisposable
{
    private readonly string _address;
    private readonly CancellationTokenSource _time;
    private readonly CancellationTokenSource _any;
    private readonly CancellationToken _abort;
    private readonly CancellationToken _closing;

    public WebLimits(WebCall call, CancellationToken abort, CancellationToken closing)
    {
        _address = call.Address;
        _abort = abort;
        _closing = closing;
        _time = new CancellationTokenSource(call.Timeout);
        _any = CancellationTokenSource.CreateLinkedTokenSource(abort, closing, _time.Token);
    }

    public CancellationToken Token => _any.Token;

    public WebFailureException Explain(Exception error) => new(ReasonOf(error), _address, error);

    public void Dispose()
    {
        _any.Dispose();
        _time.Dispose();
    }

    private WebFailure ReasonOf(Exception error)
    {
        if (_abort.IsCancellationRequested || _closing.IsCancellationRequested)
            return WebFailure.Aborted;
        if (_time.IsCancellationRequested)
            return WebFailure.TimedOut;

        // The only limit that is not ours is the one for the connection.
        return error is OperationCanceledException ? WebFailure.ConnectionTimedOut : WebFailure.Error;
    }
}
