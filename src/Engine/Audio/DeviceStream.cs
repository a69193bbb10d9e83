using Microsoft.Xna.Framework.Audio;

namespace Quillo.Engine.Audio;

/// <summary>
/// A long piece, decoded in small parts a little ahead of the ear. The lead is long enough to outlast the
/// loading of a scene.
/// </summary>
internal sealed class DeviceStream : IVoice
{
    private const float PartSeconds = 0.1f;
    private const int PartsAhead = 25;
    private const int PartsPerFrame = 2;

    private readonly string _name;
    private readonly VorbisDecoder _decoder;
    private readonly DynamicSoundEffectInstance _instance;
    private readonly byte[] _part;
    private readonly bool _loop;
    private readonly Action<string> _log;
    private bool _decoded;

    public DeviceStream(string name, VorbisDecoder decoder, bool loop, float volume, Action<string> log)
    {
        _name = name;
        _decoder = decoder;
        _loop = loop;
        _log = log;
        _part = new byte[(int)(decoder.SampleRate * PartSeconds) * decoder.Channels * sizeof(short)];
        _instance = new DynamicSoundEffectInstance(decoder.SampleRate, (AudioChannels)decoder.Channels);
        Volume = volume;

        // The device gives out the sources of ended sounds again, with the pitch that those had.
        _instance.Pitch = 0;
        Feed();
        _instance.Play();
    }

    /// <summary>The end was reached, or the voice was stopped.</summary>
    public bool IsOver { get; private set; }

    public bool IsPlaying => !IsOver && _instance.State == SoundState.Playing;

    public bool IsPaused => !IsOver && _instance.State == SoundState.Paused;

    public float Volume
    {
        get => _instance.Volume;
        set => _instance.Volume = Math.Clamp(value, 0f, 1f);
    }

    public void Feed()
    {
        for (var i = 0; i < PartsPerFrame && !_decoded && _instance.PendingBufferCount < PartsAhead; i++)
            DecodePart();
        if (_decoded && _instance.PendingBufferCount == 0)
            Stop();
    }

    public void Pause()
    {
        if (IsPlaying)
            _instance.Pause();
    }

    public void Resume()
    {
        if (IsPaused)
            _instance.Resume();
    }

    public void Stop()
    {
        if (IsOver)
            return;
        IsOver = true;
        _instance.Stop();
        _instance.Dispose();
        _decoder.Dispose();
    }

    private void DecodePart()
    {
        try
        {
            var size = _decoder.Read(_part, _loop);
            _decoded = size < _part.Length;
            if (size > 0)
                _instance.SubmitBuffer(_part, 0, size);
        }
        catch (InvalidDataException error)
        {
            _decoded = true;
            _log($"{_name} breaks off: {error.Message}");
        }
    }
}
