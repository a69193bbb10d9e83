using System.Reflection;

namespace Quillo.Game.Sdk.Core;

/// <summary>What the platform knows of this program and its device.</summary>
public static class OrvaneNativeBridge
{
    private static readonly Version Version = Assembly.GetExecutingAssembly().GetName().Version!;

    /// <summary>As players read it, such as "1.4.2".</summary>
    public static string VersionName => Version.ToString(3);

    /// <summary>Grows with every release.</summary>
    public static int VersionCode => (Version.Major * 10_000) + (Version.Minor * 100) + Version.Build;

    public static string DeviceType => "Desktop";

    /// <summary>The same for as long as the game is installed. It says nothing of the machine or its owner.</summary>
    public static string DeviceId => Manager<InstallationSecrets>.Instance.TextFor("device");
}
