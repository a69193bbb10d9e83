/*
 * Runs WebTransport against a LocalServer on a temporary folder, and against a listener that never
 * answers, to check answers and failure reasons. xUnit makes a new instance for each test case,
 * awaits InitializeAsync before it and DisposeAsync after it, so server faults set in one case do
 * not reach the next. FailureOf turns an expected exception into its reason.
 */
using System.Net;
using System.Net.Sockets;
using Quillo.Engine.Web;
using Quillo.Server;

namespace Quillo.Engine.Tests.Web;

public sealed class WebTransportTests : IAsyncLifetime
{
    private static readonly TimeSpan Moment = TimeSpan.FromMilliseconds(50);

    private readonly DirectoryInfo _files = Directory.CreateTempSubdirectory("web");
    private readonly LocalServer _server;
    private readonly WebTransport _web = new();

    public WebTransportTests()
    {
        _server = new LocalServer(_files.CreateSubdirectory("given").FullName);
        File.WriteAllText(Path.Combine(_files.FullName, "given", "ten.ab"), "0123456789");
        // It lies beside the served folder, so the row with %5C, an encoded backslash, must end in
        // 404 and not in this text.
        File.WriteAllText(Path.Combine(_files.FullName, "outside"), "secret");
    }

    public Task InitializeAsync() => _server.StartAsync();

    [Theory]
    [InlineData("GET", "ten.ab", null, 200, "0123456789", 10)]
    [InlineData("HEAD", "ten.ab", null, 200, "", 10)]
    [InlineData("GET", "ten.ab", "bytes=4-10", 206, "456789", 6)]
    [InlineData("GET", "ten.ab", "bytes=10-10", 416, "", 0)]
    [InlineData("GET", "eleven", null, 404, "", 0)]
    [InlineData("GET", "..%5Coutside", null, 404, "", 0)]
    [InlineData("POST", "ten.ab", null, 405, "", 0)]
    public async Task An_answer_has_a_status_headers_and_a_body(string method, string file, string? range, int status, string text, int length)
    {
        var call = new WebCall(_server.Address + file) { Method = new HttpMethod(method) };
        if (range is not null)
            call = call with { Headers = new Dictionary<string, string> { ["Range"] = range } };
        // Ten bytes end at index 9: bytes=4-10 is cut to 4-9 and gives six, while bytes=10-10
        // begins behind the end and gives 416.
        var answer = await _web.FetchAsync(call);
        Assert.Equal((status, text), (answer.Status, answer.Text));
        // HEAD has no body but still names the length GET would have, 10.
        Assert.Equal([length.ToString()], answer.Headers["content-length"]);
    }

    [Fact]
    public async Task A_request_ends_with_its_true_reason()
    {
        // Port 0 lets the system choose a free one. Nobody accepts the connection, but the system
        // completes it, so a request can be sent and then waits.
        using var silent = new TcpListener(IPAddress.Loopback, 0);
        silent.Start();
        var silence = new WebCall($"http://{silent.LocalEndpoint}/");

        Assert.Equal(WebFailure.TimedOut, await FailureOf(silence with { Timeout = Moment }));
        // The caller gives up here, and that must be told apart from the call's own timeout above.
        using var abort = new CancellationTokenSource(Moment);
        Assert.Equal(WebFailure.Aborted, await FailureOf(silence, abort.Token));

        // A safe connection needs an answer before anything can be asked.
        using (var hasty = new WebTransport(connectTimeout: Moment))
            Assert.Equal(WebFailure.ConnectionTimedOut, await FailureOf(new WebCall($"https://{silent.LocalEndpoint}/"), web: hasty));

        // With the listener gone the connection is refused. "nowhere" is no absolute address and
        // ends with the same reason.
        silent.Stop();
        Assert.Equal(WebFailure.Error, await FailureOf(silence));
        Assert.Equal(WebFailure.Error, await FailureOf(new WebCall("nowhere")));
        // The same call gave Error a moment ago, so Aborted comes from the disposal. DisposeAsync
        // disposes _web again, which Dispose has to bear.
        _web.Dispose();
        Assert.Equal(WebFailure.Aborted, await FailureOf(silence));
    }

    [Fact]
    public async Task A_body_that_breaks_off_is_no_success()
    {
        var call = new WebCall(_server.Address + "ten.ab");
        // 0.6 of ten bytes lets six through before the break.
        _server.Faults.CutsAt = 0.6;
        using var download = await _web.OpenAsync(call);
        var block = new byte[100];
        var received = 0;
        var failure = await Assert.ThrowsAsync<WebFailureException>(async () =>
        {
            // A plain end of the stream would return 0 and leave the loop without an exception,
            // which fails the test.
            while (await download.ReadAsync(block.AsMemory(received)) is > 0 and var count)
                received += count;
        });
        Assert.Equal((WebFailure.Error, 6), (failure.Reason, received));
        Assert.Equal(WebFailure.Error, await FailureOf(call));

        _server.Faults.CutsAt = null;
        // Ten bytes at one a second far outlast the 50 milliseconds of the call.
        _server.Faults.BytesPerSecond = 1;
        Assert.Equal(WebFailure.TimedOut, await FailureOf(call with { Timeout = Moment }));
    }

    public async Task DisposeAsync()
    {
        _web.Dispose();
        await _server.DisposeAsync();
        _files.Delete(recursive: true);
    }

    private async Task<WebFailure> FailureOf(WebCall call, CancellationToken abort = default, WebTransport? web = null) =>
        (await Assert.ThrowsAsync<WebFailureException>(() => (web ?? _web).FetchAsync(call, abort))).Reason;
}
