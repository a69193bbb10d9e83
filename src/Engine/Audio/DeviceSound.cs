using Microsoft.Xna.Framework.Audio;

namespace Quillo.Engine.Audio;

/// <summary>
/// A decoded sound and the voices that have played it, kept for the next time.
/// </summary>
internal sealed class DeviceSound(ReadOnlyMemory<byte> samples, int sampleRate, int channels) : ISound
{
    private readonly Stack<DeviceVoice> _idle = new();
    private ReadOnlyMemory<byte> _samples = samples;
    private SoundEffect? _effect;

    public IVoice Play(bool loop, float volume, float pitch = 1)
    {
        // Decoded on any thread, but handed to the device on the main one.
        _effect ??= Upload();
        if (!_idle.TryPop(out var voice))
            voice = new DeviceVoice(_effect.CreateInstance(), _idle);
        voice.Start(loop, volume, pitch);
        return voice;
    }

    public void Dispose() => _effect?.Dispose();

    private SoundEffect Upload()
    {
        var effect = new SoundEffect(_samples.ToArray(), sampleRate, (AudioChannels)channels);
        _samples = default;
        return effect;
    }
}
