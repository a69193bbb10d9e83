using System.Globalization;
using System.Runtime.InteropServices;
using System.Text.RegularExpressions;
using Quillo.Engine;
using Quillo.Game.Sdk.Core.Native;
using Quillo.Game.Sdk.Storage;
using Quillo.Game.Sdk.Storage.Records.Common;

namespace Quillo.Game.Sdk.Core.Device;

/// <summary>What servers and layouts want to know of the device.</summary>
public static partial class DeviceHelper
{
    private const int BytesInMegabyte = 1 << 20;

    public static string GetOSName() => RuntimeInformation.OSDescription;

    public static string GetOSVersion() => GetOSName();

    /// <summary>6 for "Linux 6.8.0"; 0 when the system does not say.</summary>
    public static int MainOSVersion => ParseOSVersion(GetOSName()).Main;

    public static int SecondaryOSVersion => ParseOSVersion(GetOSName()).Secondary;

    /// <summary>The first two numbers in the name of a system, such as 6 and 8 of "Linux 6.8.0"; 0 for one that is not there.</summary>
    public static (int Main, int Secondary) ParseOSVersion(string name)
    {
        var numbers = Numbers().Match(name).Value.Split('.', StringSplitOptions.RemoveEmptyEntries);
        return (Number(0), Number(1));

        int Number(int place) => int.TryParse(numbers.ElementAtOrDefault(place), CultureInfo.InvariantCulture, out var number) ? number : 0;
    }

    public static string GetResolution() =>
        string.Create(CultureInfo.InvariantCulture, $"{Stage.Current.Screen.Size.X:0} x {Stage.Current.Screen.Size.Y:0}");

    /// <summary>Nobody needs to know it.</summary>
    public static string GetLocalIp() => "0.0.0.0";

    /// <summary>No link starts the game with parameters.</summary>
    public static string GetSchemeParams() => "";

    public static string GetAppVersion() => OrvaneNativeBridge.VersionName;

    /// <summary>In megabytes.</summary>
    public static long GetTotalMemory() => GC.GetGCMemoryInfo().TotalAvailableMemoryBytes / BytesInMegabyte;

    public static string GetDeviceModel() => $"{RuntimeInformation.OSArchitecture} PC";

    public static string GetCPU() => $"{RuntimeInformation.ProcessArchitecture}, {Environment.ProcessorCount} cores";

    public static string GetDeviceType() => OrvaneNativeBridge.DeviceType;

    /// <summary>The one that the save keeps. It stays when the platform knows the device by another name.</summary>
    public static string GetDeviceId()
    {
        var storage = Manager<StorageManager>.Instance;
        if (!storage.Inited)
            return OrvaneNativeBridge.DeviceId;
        var common = storage.GetStorage<StorageCommon>();
        if (string.IsNullOrEmpty(common.DeviceId))
            common.DeviceId = OrvaneNativeBridge.DeviceId;
        return common.DeviceId;
    }

    /// <summary>The platform's code in the messages to the game server.</summary>
    public static int GetPlatform() => 3;

    public static string GetPlatformString() => "Google";

    public static string GetUserAgent() => $"Quillo/{GetPlatformString()}/{GetAppVersion()}";

    public static NetworkStatus GetNetworkStatus() => Manager<Reachability>.Instance.Status;

    public static string GetTimezone() => TimeZoneInfo.Local.StandardName;

    public static float GetScreenWHRate() => Stage.Current.Screen.Size.X / Stage.Current.Screen.Size.Y;

    /// <summary>The shape of a tablet's screen.</summary>
    public static bool IsWideScreenDevice() => GetScreenWHRate() <= 1.5f;

    [GeneratedRegex(@"[\d.]*\d[\d.]*")]
    private static partial Regex Numbers();
}
