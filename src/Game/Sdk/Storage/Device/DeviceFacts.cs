namespace Quillo.Game.Sdk.Storage.Device;

/// <summary>What the save tells the game server about the device.</summary>
/// <param name="Platform">The platform's code in the messages to the game server.</param>
/// <param name="DeviceType">As the device names its kind.</param>
/// <param name="DeviceModel">As the device names its model.</param>
/// <param name="TotalMemory">In megabytes.</param>
/// <param name="VersionCode">The program's own; it grows with every release.</param>
public sealed record DeviceFacts(int Platform, string DeviceType, string DeviceModel, long TotalMemory, int VersionCode);
