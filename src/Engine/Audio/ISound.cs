namespace Quillo.Engine.Audio;

/// <summary>A short sound, ready to be played any number of times at once.</summary>
public interface ISound : IDisposable
{
    /// <param name="loop">Whether it plays until it is stopped.</param>
    /// <param name="volume">0 to 1.</param>
    /// <param name="pitch">How much faster and higher than recorded: 2 is an octave up.</param>
    IVoice Play(bool loop, float volume, float pitch = 1);
}
