/*
 * Prices a pack of points: paying DiamondCost gems adds Score points.
 */
namespace Quillo.Game.Offers.CookingFund;

/// <summary>Points for gems.</summary>
public sealed class CFSaleScoreConfig
{
    public int Id { get; set; }
    public int Score { get; set; }
    public int DiamondCost { get; set; }
}
