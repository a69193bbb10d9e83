using Quillo.Engine.Audio;
using Quillo.Engine.Content;
using Quillo.Engine.Diagnostics;

namespace Quillo.Engine.Tests.Audio;

/// <summary>
/// A silent game with four files: "blip" lasts 0.25 s, "tone" 2 s, "tune" 2.1 s, and "broken" is no sound at all.
/// </summary>
public abstract class AudioFixture : IDisposable
{
    private const float Frame = 1f / 60f;

    protected AudioFixture()
    {
        Assets = new FolderAssets(Path.Combine(AppContext.BaseDirectory, "Audio"));
        var log = new EngineLog();
        log.Written += entry => Log.Add(entry.Text);
        var output = new SilentOutput();
        output.Asked += Asked.Add;
        Audio = new AudioSystem(Assets, output, log);
        Audio.Sounds.Load("Files");
    }

    protected FolderAssets Assets { get; }

    protected AudioSystem Audio { get; }

    protected List<string> Log { get; } = [];

    protected List<SoundRequest> Asked { get; } = [];

    public void Dispose()
    {
        Audio.Dispose();
        GC.SuppressFinalize(this);
    }

    protected void Wait(float seconds)
    {
        for (var frame = 0; frame < (int)MathF.Round(seconds / Frame); frame++)
            Audio.Update(Frame);
    }
}
