using Quillo.Game.Sdk.Plugins.Records;

namespace Quillo.Game.Sdk.Plugins.Roles;

/// <summary>Takes the logs of games that went wrong.</summary>
public interface ILogProvider : IServiceProvider
{
    void SendLog(string logFilePath);

    void SendErrorReport(ErrorReport report);
}
