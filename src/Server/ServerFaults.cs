using System.Collections.Concurrent;
using Quillo.Protocol;

namespace Quillo.Server;

/// <summary>What a developer lets go wrong, to see what the game makes of it. It may change while the server runs.</summary>
public sealed class ServerFaults
{
    private readonly Lazy<ConcurrentDictionary<string, ErrorCode>> _refusals = new(static () => []);

    /// <summary>Every connection breaks at once.</summary>
    public bool IsOffline { get; set; }

    /// <summary>Takes every request and answers none.</summary>
    public bool Hangs { get; set; }

    /// <summary>How long every answer waits.</summary>
    public TimeSpan Latency { get; set; }

    /// <summary>No more than this is sent on each connection; 0 for no limit.</summary>
    public int BytesPerSecond { get; set; }

    /// <summary>Transfers break when this share of a file has been sent, from whatever byte they began.</summary>
    public double? CutsAt { get; set; }

    /// <summary>Files arrive with a wrong byte in them.</summary>
    public bool Spoils { get; set; }

    /// <summary>The game server answers the next request of this name with an error, and does nothing.</summary>
    public void Refuse(string request, ErrorCode code) => _refusals.Value[request] = code;

    /// <summary>Lets one thing go wrong as it usually would.</summary>
    public void Set(ServerFault fault)
    {
        IsOffline = fault == ServerFault.Offline;
        Hangs = fault == ServerFault.Hung;
        Latency = fault == ServerFault.Slow ? TimeSpan.FromSeconds(1) : TimeSpan.Zero;
        BytesPerSecond = fault == ServerFault.Slow ? 500_000 : 0;
        CutsAt = fault == ServerFault.Cut ? 0.6 : null;
        Spoils = fault == ServerFault.Spoilt;
    }

    internal bool TouchBodies => BytesPerSecond > 0 || CutsAt is not null || Spoils;

    internal ErrorCode? TakeRefusal(string request) => _refusals.Value.TryRemove(request, out var code) ? code : null;
}
