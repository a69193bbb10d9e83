namespace Quillo.Game.Store.Payments;

/// <summary>How far a payment has come. One that is fulfilled is forgotten.</summary>
public enum PaymentStatus
{
    PREPARED = 0,
    BEFORE_VERIFIED = 1,
    VERIFIED = 2,

    /// <summary>The server does not believe the receipt: nothing is delivered.</summary>
    VERIFYFAILED = 3,

    FULFILLED = 4,
}
