namespace Quillo.Engine.Audio;

/// <summary>A short sound, ready to be played any number of times at once.</summary>
public interface ISound : IDisposable
{
    IVoice Play(bool loop, float volume);
}
