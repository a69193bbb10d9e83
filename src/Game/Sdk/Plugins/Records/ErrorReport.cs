namespace Quillo.Game.Sdk.Plugins.Records;

/// <summary>What a player or the game itself reports when something went wrong.</summary>
public sealed record ErrorReport(string Reason, string Description = "")
{
    public string LogFilePath { get; init; } = "";

    public IReadOnlyList<string> StackTrace { get; init; } = [];

    public string GameVersion { get; init; } = "";

    public ErrorUrgency UrgentLevel { get; init; } = ErrorUrgency.Error;

    public string UserId { get; init; } = "";

    public string UserContact { get; init; } = "";

    public long UtcTimeInSeconds { get; init; }
}
