using Quillo.Game.Analytics;

namespace Quillo.Game.Tests.Analytics;

/// <summary>Remembers, as a disk would, what the server does not have yet.</summary>
internal sealed class KeptReports : IEventRecord
{
    private byte[] _unsent = [];

    public string Group { get; set; } = "";

    public void Write(string service, string name, params ReadOnlySpan<(string Name, object? Value)> details)
    {
    }

    public void Flush()
    {
    }

    public void WriteUnsent(ReadOnlySpan<byte> reports) => _unsent = reports.ToArray();

    public byte[] ReadUnsent() => _unsent;
}
