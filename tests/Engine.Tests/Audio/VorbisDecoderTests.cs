/*
 * Decodes two sound files once in one go and again as a loop in uneven pieces, and compares the
 * bytes. A file cut short must fail in the constructor with InvalidDataException.
 */
using System.Runtime.InteropServices;
using Quillo.Engine.Audio;

namespace Quillo.Engine.Tests.Audio;

public sealed class VorbisDecoderTests : AudioFixture
{
    [Theory]
    [InlineData("Files/tone.ogg")]
    [InlineData("Files/tune.ogg")]
    public void A_loop_has_no_seam(string path)
    {
        using var whole = new VorbisDecoder(Assets.Open(path)!);
        // The spare 4096 bytes show that a read without loop stops at the end of the sound and not
        // at the end of the buffer.
        var once = new byte[whole.Size + 4096];
        Assert.Equal(whole.Size, whole.Read(once, loop: false));

        using var looped = new VorbisDecoder(Assets.Open(path)!);
        var twice = new byte[whole.Size * 2];
        // Three sevenths, rounded down to a multiple of 4 (430 becomes 428), so the third read
        // runs across the seam.
        var part = (int)(looped.Size * 3 / 7) & ~3;
        for (var at = 0; at < twice.Length; at += part)
            looped.Read(twice.AsSpan(at, Math.Min(part, twice.Length - at)), loop: true);

        var size = (int)whole.Size;
        Assert.Equal(once.AsSpan(0, size), twice.AsSpan(0, size));
        Assert.Equal(once.AsSpan(0, size), twice.AsSpan(size));
        // Two silent results would be equal too, so some sample must be loud.
        Assert.Contains(MemoryMarshal.Cast<byte, short>(once).ToArray(), sample => sample > 4_000);
    }

    [Fact]
    public void A_file_that_breaks_off_is_a_fault_of_the_file()
    {
        using var file = new MemoryStream();
        using (var source = Assets.Open("Files/tone.ogg")!)
            source.CopyTo(file);
        file.SetLength(2000);

        Assert.Throws<InvalidDataException>(() => new VorbisDecoder(file));
    }
}
