namespace Quillo.Engine.Audio;

/// <summary>
/// Plays nothing, but keeps time: a sound ends when it would have ended.
/// </summary>
public sealed class SilentOutput : IAudioOutput
{
    /// <summary>A sound or a piece of music would begin now.</summary>
    public event Action<SoundRequest>? Asked;

    public bool IsAudible => false;

    /// <summary>The seconds that have passed.</summary>
    internal double Now { get; private set; }

    public ISound LoadSound(string name, Stream file) => new SilentSound(this, name, ReadLength(file));

    public IVoice PlayStream(string name, Stream file, bool loop, float volume) =>
        Play(name, ReadLength(file), loop, volume);

    public void Update(float realSeconds) => Now += realSeconds;

    public void Dispose()
    {
    }

    internal IVoice Play(string name, float length, bool loop, float volume)
    {
        Asked?.Invoke(new SoundRequest(name, loop, volume));
        return new SilentVoice(this, loop ? double.PositiveInfinity : length) { Volume = volume };
    }

    private static float ReadLength(Stream file)
    {
        using (file)
            return OggLength.ReadSeconds(file);
    }
}
