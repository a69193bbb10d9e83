namespace Quillo.ContentBuild.Building;

/// <summary>Tells whoever waits for a long build how far it is.</summary>
public sealed class BuildProgress(TextWriter log, int total)
{
    private const int LongBuild = 100;
    private const int Step = 5;

    private readonly Lock _gate = new();
    private int _done;
    private int _told;

    public void Advance()
    {
        lock (_gate)
        {
            var percent = ++_done * 100L / total;
            if (total < LongBuild || percent < _told + Step)
                return;

            _told += Step;
            log.WriteLine($"Content: {_told} %");
        }
    }
}
