namespace Quillo.Server.Api.Payments;

/// <summary>How far a player has ever come at the till.</summary>
internal enum TillVisit
{
    None,
    LeftWithoutPaying,
    Paid,
}
