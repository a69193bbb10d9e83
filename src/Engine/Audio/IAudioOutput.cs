namespace Quillo.Engine.Audio;

/// <summary>
/// What the game's sound comes out of: a device, or nothing at all.
/// </summary>
public interface IAudioOutput : IDisposable
{
    /// <summary>False when nobody listens, so that nothing needs to be decoded ahead.</summary>
    bool IsAudible { get; }

    /// <summary>
    /// Takes a short sound in whole. May be called on any thread; closes the file.
    /// </summary>
    /// <exception cref="InvalidDataException">The file cannot be read.</exception>
    ISound LoadSound(string name, Stream file);

    /// <summary>
    /// Starts a long piece that is decoded while it plays. Closes the file.
    /// </summary>
    /// <exception cref="InvalidDataException">The file cannot be read.</exception>
    IVoice PlayStream(string name, Stream file, bool loop, float volume);

    /// <summary>Call once a frame with the real time that has passed.</summary>
    void Update(float realSeconds);
}
