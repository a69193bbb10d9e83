namespace Quillo.Game.Net.Push;

/// <summary>Opens lines on which a server can speak first.</summary>
public interface IPushLines
{
    /// <param name="server">The server's address.</param>
    /// <param name="query">Tells it who calls. It holds the player's token and must not be written anywhere.</param>
    /// <param name="listener">Hears everything, on whatever thread.</param>
    IPushLine Open(Uri server, IReadOnlyDictionary<string, string> query, IPushListener listener);
}
