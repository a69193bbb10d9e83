/*
 * Shows a range of the bundle's file as a read-only stream that can seek. Each stream keeps its
 * own position and passes absolute offsets to Bundle.Read, so streams over one handle don't move
 * each other. Disposing it tells the bundle that one reader fewer is left.
 */
namespace Quillo.Engine.Content.Bundles;

/// <summary>One file of a bundle. It keeps the bundle's file open, though the bundle itself may be closed.</summary>
internal sealed class BundleFileStream(Bundle bundle, long start, int length) : Stream
{
    private long _position;
    private bool _isOver;

    public override bool CanRead => true;

    public override bool CanSeek => true;

    public override bool CanWrite => false;

    public override long Length => length;

    public override long Position
    {
        get => _position;
        set => _position = value;
    }

    public override int Read(Span<byte> buffer)
    {
        ObjectDisposedException.ThrowIf(_isOver, this);
        // With 10 bytes left and a buffer of 64 this gives 10; at or past the end it gives 0,
        // which callers take as the end.
        var left = (int)Math.Clamp(length - _position, 0, buffer.Length);
        var count = left == 0 ? 0 : bundle.Read(buffer[..left], start + _position);
        _position += count;
        return count;
    }

    public override int Read(byte[] buffer, int offset, int count) => Read(buffer.AsSpan(offset, count));

    /// <summary>
    /// The switch binds tighter than the plus, so Seek(-10, SeekOrigin.End) in a file of 100 bytes
    /// goes to 90.
    /// </summary>
    public override long Seek(long offset, SeekOrigin origin) => _position = offset + origin switch
    {
        SeekOrigin.Begin => 0,
        SeekOrigin.Current => _position,
        _ => length,
    };

    public override void Flush()
    {
    }

    public override void SetLength(long value) => throw new NotSupportedException();

    public override void Write(byte[] buffer, int offset, int count) => throw new NotSupportedException();

    protected override void Dispose(bool disposing)
    {
        // Reading that nobody ends ends with the handle's own finalizer.
        if (!_isOver && disposing)
            bundle.EndReading();
        // Makes a second Dispose harmless: EndReading must run once per stream, or the count of
        // readers would drop too far.
        _isOver = true;
        base.Dispose(disposing);
    }
}
