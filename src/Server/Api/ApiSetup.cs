namespace Quillo.Server.Api;

/// <summary>What the game server keeps its state in, and what it shares with its games.</summary>
/// <param name="DatabaseFile">Made when it is missing.</param>
/// <param name="Secret">Enciphers all messages; asked for at the first of them. Not empty.</param>
/// <param name="Clock">The time that players see.</param>
public sealed record ApiSetup(string DatabaseFile, Func<string> Secret, Func<DateTimeOffset> Clock)
{
    /// <summary>Hears what went wrong with the state, on whatever thread.</summary>
    public Action<string> Warn { get; init; } = static _ => { };

    /// <summary>Only one installation plays here: a device that nobody knows is the same one, which has lost its name.</summary>
    public bool IsForOneGame { get; init; }

    /// <summary>Where a game keeps all that it has, for players who want to take their kitchen along.</summary>
    public string GameFolder { get; init; } = "quillo";

    internal string PictureFolder => Path.Combine(Path.GetDirectoryName(DatabaseFile)!, "pictures");

    public override string ToString() => DatabaseFile;
}
