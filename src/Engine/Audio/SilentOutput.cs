namespace Quillo.Engine.Audio;

/// <summary>
/// Plays nothing, but keeps time: a sound ends when it would have ended. Remembers all that was asked for.
/// </summary>
public sealed class SilentOutput : IAudioOutput
{
    private readonly List<SoundRequest> _requests = [];

    public bool IsAudible => false;

    /// <summary>Every sound and piece of music since the start, in order.</summary>
    public IReadOnlyList<SoundRequest> Requests => _requests;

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
        _requests.Add(new SoundRequest(name, loop, volume));
        return new SilentVoice(this, loop ? double.PositiveInfinity : length) { Volume = volume };
    }

    private static float ReadLength(Stream file)
    {
        using (file)
            return OggLength.ReadSeconds(file);
    }
}
