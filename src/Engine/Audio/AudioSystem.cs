using Quillo.Engine.Content;
using Quillo.Engine.Diagnostics;

namespace Quillo.Engine.Audio;

/// <summary>
/// All that one running game plays. The host gives it an output, silent or not, and calls it once a frame.
/// </summary>
public sealed class AudioSystem(IAssetSource assets, IAudioOutput output, EngineLog log) : IDisposable
{
    /// <summary>The sound for which the music falls silent.</summary>
    private int _fanfare = SoundPool.None;

    public IAudioOutput Output { get; } = output;

    public SoundPool Sounds { get; } = new(assets, output, log);

    public MusicPlayer Music { get; } = new(assets, output, log);

    /// <summary>Plays a sound that wants to be heard alone. The music is silent for it, and then comes back softly.</summary>
    public int PlayAlone(string name) => _fanfare = Sounds.Play(name);

    /// <summary>Ends that sound early, for something else that is to be heard.</summary>
    public void StopAlone() => Sounds.Stop(_fanfare);

    public void Update(float realSeconds)
    {
        Output.Update(realSeconds);
        Sounds.Update(realSeconds);
        Music.IsSilenced = Sounds.IsPlaying(_fanfare);
        Music.Update(realSeconds);
    }

    public void Dispose()
    {
        Sounds.Dispose();
        Music.Dispose();
        Output.Dispose();
    }
}
