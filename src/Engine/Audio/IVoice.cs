namespace Quillo.Engine.Audio;

/// <summary>One sound or piece of music that is being played.</summary>
public interface IVoice
{
    /// <summary>False while paused, and for good once the end was reached.</summary>
    bool IsPlaying { get; }

    bool IsPaused { get; }

    float Volume { get; set; }

    void Pause();

    void Resume();

    /// <summary>
    /// Ends the voice, also one that has reached its end by itself: the output uses it again, so the caller
    /// must forget it.
    /// </summary>
    void Stop();
}
