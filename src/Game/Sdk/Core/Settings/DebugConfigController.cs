using Quillo.Engine;

namespace Quillo.Game.Sdk.Core.Settings;

/// <summary>Values with which developers try things out.</summary>
public sealed record DebugConfigController
{
    public static DebugConfigController Instance =>
        Stage.Current.Services.Get(static () => SettingsFile.Read(SettingsJson.Default.DebugConfigController));

    public int MaxEnergy { get; set; } = 5;
}
