/*
 * Compares the output's clock with an end time; a pause saves the seconds left, from which
 * resuming sets a new end.
 */
namespace Quillo.Engine.Audio;

internal sealed class SilentVoice(SilentOutput output, double length) : IVoice
{
    /// <summary>
    /// Infinite for a loop, even after a pause.
    /// </summary>
    private double _end = output.Now + length;
    private double _left;

    public bool IsPlaying => !IsPaused && output.Now < _end;

    public bool IsPaused { get; private set; }

    public float Volume { get; set; }

    public void Pause()
    {
        if (!IsPlaying)
            return;
        _left = _end - output.Now;
        IsPaused = true;
    }

    public void Resume()
    {
        if (!IsPaused)
            return;
        _end = output.Now + _left;
        IsPaused = false;
    }

    public void Stop()
    {
        _end = output.Now;
        // Otherwise Resume would start the stopped voice again.
        IsPaused = false;
    }
}
