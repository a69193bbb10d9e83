/*
 * Decodes short sounds whole into memory, but plays streams piece by piece: each stays in a list
 * that Update feeds once a frame until it is over. Without regular updates streams get no more
 * data.
 */
using Microsoft.Xna.Framework;

namespace Quillo.Engine.Audio;

/// <summary>Plays through the machine's sound device.</summary>
internal sealed class DeviceOutput(Action<string> log) : IAudioOutput
{
    private readonly List<DeviceStream> _streams = [];

    public bool IsAudible => true;

    public ISound LoadSound(string name, Stream file)
    {
        using var decoder = new VorbisDecoder(file);
        var samples = new byte[decoder.Size];
        // The size read may be less than the buffer, so only that part is handed on.
        var size = decoder.Read(samples, loop: false);
        return new DeviceSound(samples.AsMemory(0, size), decoder.SampleRate, decoder.Channels);
    }

    public IVoice PlayStream(string name, Stream file, bool loop, float volume)
    {
        // A piece may wait for long, and its file may be replaced meanwhile.
        var copy = new MemoryStream();
        using (file)
            file.CopyTo(copy);
        // Copying leaves the position at the end, where the decoder would find nothing.
        copy.Position = 0;
        var stream = new DeviceStream(name, new VorbisDecoder(copy), loop, volume, log);
        _streams.Add(stream);
        return stream;
    }

    public void Update(float realSeconds)
    {
        FrameworkDispatcher.Update();
        // Backwards, so that removing one does not skip the next.
        for (var i = _streams.Count - 1; i >= 0; i--)
        {
            if (_streams[i].IsOver)
                _streams.RemoveAt(i);
            else
                _streams[i].Feed();
        }
    }

    public void Dispose()
    {
        foreach (var stream in _streams)
            stream.Stop();
        _streams.Clear();
    }
}
