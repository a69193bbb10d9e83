namespace Quillo.Engine.Animation;

/// <summary>Advances the clips of all shown objects once a frame.</summary>
internal sealed class ClipRunner(Stage stage)
{
    private readonly List<ClipHost?> _hosts = [];
    private bool _hasGaps;

    public void Add(ClipHost host) => _hosts.Add(host);

    public void Remove(ClipHost host)
    {
        _hosts[_hosts.IndexOf(host)] = null;
        _hasGaps = true;
    }

    /// <summary>Objects that are shown meanwhile start in the next frame.</summary>
    public void Advance()
    {
        var count = _hosts.Count;
        for (var i = 0; i < count; i++)
        {
            if (_hosts[i] is { } host)
                stage.Guard(host, static host => host.Advance());
        }

        if (!_hasGaps)
            return;
        _hosts.RemoveAll(static host => host is null);
        _hasGaps = false;
    }
}
