using Microsoft.Xna.Framework.Audio;

namespace Quillo.Engine.Audio;

internal sealed class DeviceVoice(SoundEffectInstance instance, Stack<DeviceVoice> idle) : IVoice
{
    public bool IsPlaying => instance.State == SoundState.Playing;

    public bool IsPaused => instance.State == SoundState.Paused;

    public float Volume
    {
        get => instance.Volume;
        set => instance.Volume = Math.Clamp(value, 0f, 1f);
    }

    public void Start(bool loop, float volume, float pitch)
    {
        // The device counts in octaves and knows one up and one down.
        instance.Pitch = Math.Clamp(MathF.Log2(pitch), -1, 1);
        instance.IsLooped = loop;
        Volume = volume;
        instance.Play();
    }

    public void Pause() => instance.Pause();

    public void Resume()
    {
        if (IsPaused)
            instance.Resume();
    }

    public void Stop()
    {
        // Also gives the device's source back, which a sound that has run out still holds.
        instance.Stop();
        idle.Push(this);
    }
}
