namespace Quillo.Game.Sdk.Storage;

public sealed record InstallAttribution(
    string TrackerName,
    string Network,
    string Campaign,
    string AdGroup,
    string Creative,
    string ClickLabel);
