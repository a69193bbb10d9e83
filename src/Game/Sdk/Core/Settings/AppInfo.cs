using Quillo.Engine;

namespace Quillo.Game.Sdk.Core.Settings;

/// <summary>Which build this is. A build server writes the file; without one the values say nothing.</summary>
public sealed record AppInfo
{
    public static AppInfo Instance => Stage.Current.Services.Get(static () => SettingsFile.Read(SettingsJson.Default.AppInfo));

    public string JenkinsBuildNumber { get; set; } = "-1";

    public string GitBranchName { get; set; } = "";
}
