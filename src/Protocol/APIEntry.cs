using Google.Protobuf;

namespace Quillo.Protocol;

/// <summary>Where and how one kind of request goes to the game server.</summary>
/// <param name="Name">The name of the request's class.</param>
/// <param name="Method">Tells requests apart that share a path. All travel as POST.</param>
/// <param name="Uri">The path, from its slash on.</param>
/// <param name="Request">Reads the request.</param>
/// <param name="Response">Reads its answer.</param>
public sealed record APIEntry(string Name, string Method, string Uri, MessageParser Request, MessageParser Response)
{
    /// <summary>In seconds; a client that is more patient may wait longer.</summary>
    public int Timeout { get; init; } = 10;

    /// <summary>Large requests are compressed.</summary>
    public bool Gzip { get; init; }

    /// <summary>It needs no login.</summary>
    public bool IgnoreAuth { get; init; }

    /// <summary>"ws" and "wss" prefer the push channel while it is open.</summary>
    public string Scheme { get; init; } = "https";
}
