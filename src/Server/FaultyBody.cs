/*
 * Stands between an answer and its real body stream, and applies the faults that are set: a delay,
 * a changed first byte, or an end before all is sent. All data goes through the asynchronous
 * write, which asks Limit how many bytes may pass and counts those sent.
 */
using Microsoft.AspNetCore.Http;

namespace Quillo.Server;

/// <summary>The body of an answer on a line that is slow, breaks or garbles.</summary>
internal sealed class FaultyBody(HttpContext context, ServerFaults faults) : Stream
{
    /// <summary>
    /// Taken at construction, so this object must be made before it replaces the response's body,
    /// or it would write to itself.
    /// </summary>
    private readonly Stream _line = context.Response.Body;
    private long _sent;

    public override bool CanRead => false;

    public override bool CanSeek => false;

    public override bool CanWrite => true;

    public override long Length => throw new NotSupportedException();

    public override long Position { get => throw new NotSupportedException(); set => throw new NotSupportedException(); }

    public override async ValueTask WriteAsync(ReadOnlyMemory<byte> buffer, CancellationToken cancellationToken = default)
    {
        // Clamped before the cast, so that neither an unlimited answer nor a negative limit gives
        // a wrong count.
        var left = (int)Math.Clamp(Limit() - _sent, 0, buffer.Length);
        // A copy, so that the change below doesn't touch the caller's buffer.
        var bytes = buffer[..left].ToArray();
        if (faults.Spoils && _sent == 0 && left > 0)
            bytes[0]++;
        // 500 bytes at 1000 a second wait half a second before they go out.
        if (faults.BytesPerSecond > 0)
            await Task.Delay(TimeSpan.FromSeconds((double)left / faults.BytesPerSecond), cancellationToken).ConfigureAwait(false);

        await _line.WriteAsync(bytes, cancellationToken).ConfigureAwait(false);
        // Pushes out the permitted part before the cut is reported.
        await _line.FlushAsync(cancellationToken).ConfigureAwait(false);
        _sent += left;
        if (left < buffer.Length)
            throw new IOException("The line is cut on purpose.");
    }

    public override Task WriteAsync(byte[] buffer, int offset, int count, CancellationToken cancellationToken) =>
        WriteAsync(buffer.AsMemory(offset, count), cancellationToken).AsTask();

    public override Task FlushAsync(CancellationToken cancellationToken) => _line.FlushAsync(cancellationToken);

    public override void Write(byte[] buffer, int offset, int count) => throw new NotSupportedException();

    public override void Flush() => throw new NotSupportedException();

    public override int Read(byte[] buffer, int offset, int count) => throw new NotSupportedException();

    public override long Seek(long offset, SeekOrigin origin) => throw new NotSupportedException();

    public override void SetLength(long value) => throw new NotSupportedException();

    /// <summary>How much of this answer may pass. It ends where the file ends, and may begin in its middle.</summary>
    private double Limit()
    {
        if (faults.CutsAt is not { } share || context.Response.ContentLength is not { } length)
            return double.MaxValue;
        var whole = context.Response.Headers.ContentRange.ToString() is { Length: > 0 } range
            ? long.Parse(range[(range.LastIndexOf('/') + 1)..])
            : length;
        // For 1000 bytes cut at 0.5, a request that resumes at 400 has a length of 600 and may get
        // 500 - 400 = 100 bytes. One that resumes at 600 gets -100, which the caller turns into
        // none.
        return Math.Floor(whole * share) - (whole - length);
    }
}
