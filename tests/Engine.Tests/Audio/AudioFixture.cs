using Quillo.Engine.Audio;
using Quillo.Engine.Content;
using Quillo.Engine.Diagnostics;

namespace Quillo.Engine.Tests.Audio;

/// <summary>
/// A silent game with three files: "blip" lasts 0.25 s, "tone" 2 s, and "broken" is no sound at all.
/// </summary>
public abstract class AudioFixture : IDisposable
{
    private const float Frame = 1f / 60f;

    private readonly SilentOutput _output = new();

    protected AudioFixture()
    {
        Assets = new FolderAssets(Path.Combine(AppContext.BaseDirectory, "Audio"));
        var log = new EngineLog();
        log.Written += entry => Log.Add(entry.Text);
        Audio = new AudioSystem(Assets, _output, log);
        Audio.Sounds.Load("Files");
    }

    protected FolderAssets Assets { get; }

    protected AudioSystem Audio { get; }

    protected List<string> Log { get; } = [];

    protected IReadOnlyList<SoundRequest> Asked => _output.Requests;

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
