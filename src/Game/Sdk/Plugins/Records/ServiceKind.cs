namespace Quillo.Game.Sdk.Plugins.Records;

/// <summary>What a plug-in is good for.</summary>
public enum ServiceKind
{
    Unknown = 0,
    OSUtil = 1,
    Pay = 2,
    UserLogin = 3,
    Ads = 4,
    DataStat = 5,
    Log = 6,
}
