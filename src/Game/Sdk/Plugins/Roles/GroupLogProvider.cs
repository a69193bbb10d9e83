/*
 * Hands each log path and error report to the group's members in the order they were added; an
 * empty group does nothing.
 */
using Quillo.Game.Sdk.Plugins.Records;

namespace Quillo.Game.Sdk.Plugins.Roles;

public sealed class GroupLogProvider : GroupServiceProvider<ILogProvider>
{
    public void SendLog(string logFilePath)
    {
        foreach (var service in AllService)
            service.SendLog(logFilePath);
    }

    public void SendErrorReport(ErrorReport report)
    {
        foreach (var service in AllService)
            service.SendErrorReport(report);
    }
}
