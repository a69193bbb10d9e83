namespace Quillo.Services.Ads;

/// <summary>What may be wrong with the street's videos.</summary>
public enum AdFault
{
    None,

    /// <summary>They load for ever.</summary>
    Loading,

    /// <summary>There are none.</summary>
    Empty,

    /// <summary>They load, but can't be shown.</summary>
    Failing,
}
