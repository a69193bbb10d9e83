namespace Quillo.Game.Analytics;

/// <summary>Keeps what the game reports, for people to read.</summary>
public interface IEventRecord
{
    /// <summary>The player's test group, which every entry names; empty for none.</summary>
    string Group { get; set; }

    /// <param name="service">Who reports or counts it, such as "game" or "ads".</param>
    /// <param name="name">What has happened.</param>
    /// <param name="details">No secrets. Entries without a value are left out.</param>
    void Write(string service, string name, params ReadOnlySpan<(string Name, object? Value)> details);

    /// <summary>Puts on the disk what is not there yet.</summary>
    void Flush();

    /// <summary>Keeps the reports that the game server does not have yet, in place of those kept before.</summary>
    void WriteUnsent(ReadOnlySpan<byte> reports);

    /// <summary>What was kept last; empty for nothing.</summary>
    byte[] ReadUnsent();
}
