namespace Quillo.Game.Sdk.Core.Settings;

/// <summary>Which servers a build talks to: a release to its own, all others to the ones for tests.</summary>
public enum VersionStatus
{
    RELEASE = 0,
    DEBUG = 1,
    LOCAL = 2,
}
