/*
 * Carries one attribution answer, which StorageCommonRefresh copies into the save's marketing
 * record.
 */
namespace Quillo.Game.Sdk.Storage.Device;

public sealed record InstallAttribution(
    string TrackerName,
    string Network,
    string Campaign,
    string AdGroup,
    string Creative,
    string ClickLabel);
