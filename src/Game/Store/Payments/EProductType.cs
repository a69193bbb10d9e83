namespace Quillo.Game.Store.Payments;

/// <summary>How long something bought lasts.</summary>
public enum EProductType
{
    UNKNOWN = -1,

    /// <summary>Used up, and can be bought again.</summary>
    CONSUMABLE = 0,

    /// <summary>Kept for good.</summary>
    NONCONSUMABLE = 1,

    SUBSCRIPTION = 2,
}
