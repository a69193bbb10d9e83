namespace Quillo.Engine.Hosting;

/// <summary>
/// Hears of links that the system gives to the running program. macOS does so even with the one that has started it, where
/// other systems start the program again for each. The framework only passes on what was dropped on the window.
/// </summary>
internal sealed unsafe class LinkWatch : SdlWatch
{
    private readonly Action<string> _report;

    public LinkWatch(Action<string> report)
    {
        _report = report;
        Start();
    }

    protected override void Hear(void* happened)
    {
        if (((SdlDropEvent*)happened)->Target is { } target)
            _report(target);
    }
}
