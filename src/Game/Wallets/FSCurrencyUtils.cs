/*
 * Routes reads and changes of "the currency here" to the star, crepe or bento wallet. Each call
 * asks Current anew, so the target follows the player's room and nothing is cached. A new currency
 * needs a case in each of the four members below, or it falls through to the defaults.
 */
using Quillo.Game.Analytics;
using Quillo.Game.Data;

namespace Quillo.Game.Wallets;

/// <summary>The money of the Food Street restaurant to which the player's room belongs.</summary>
public static class FSCurrencyUtils
{
    /// <summary>
    /// Without a Food Street this is 0, which matches no wallet: the number reads 0, setting does
    /// nothing, adding and paying return false.
    /// </summary>
    public static ResourceId Current => (ResourceId)(IFoodStreet.Current?.GetCurrentFSCurrencyId() ?? 0);

    public static int CurrencyNumber => Current switch
    {
        ResourceId.FsStar => Manager<FSStarModel>.Instance.StarNumber,
        ResourceId.FsCrepe => Manager<FSCrepeModel>.Instance.CrepeNumber,
        ResourceId.FsBento => Manager<FSBentoModel>.Instance.BentoNumber,
        _ => 0,
    };

    /// <summary>Sets it without a report, and tells no display.</summary>
    public static void SetCurrencyNumber(int num)
    {
        switch (Current)
        {
            case ResourceId.FsStar:
                Manager<FSStarModel>.Instance.SetStarNumber(num);
                break;
            case ResourceId.FsCrepe:
                Manager<FSCrepeModel>.Instance.SetCrepeNumber(num);
                break;
            case ResourceId.FsBento:
                Manager<FSBentoModel>.Instance.SetBentoNumber(num);
                break;
        }
    }

    /// <summary>
    /// With disEvent false only the display event is left out; the change is still booked in the
    /// Ledger.
    /// </summary>
    public static bool AddCurrency(int count, ItemChangeReasonArgs reason, bool disEvent) => Current switch
    {
        ResourceId.FsStar => Manager<FSStarModel>.Instance.AddStar(count, reason, disEvent),
        ResourceId.FsCrepe => Manager<FSCrepeModel>.Instance.AddCrepe(count, reason, disEvent),
        ResourceId.FsBento => Manager<FSBentoModel>.Instance.AddBento(count, reason, disEvent),
        _ => false,
    };

    /// <summary>
    /// Returns false, with nothing changed, for a count below 1 or above what the wallet holds.
    /// </summary>
    public static bool CostCurrency(int count, ItemChangeReasonArgs reason, bool disEvent) => Current switch
    {
        ResourceId.FsStar => Manager<FSStarModel>.Instance.CostStar(count, reason, disEvent),
        ResourceId.FsCrepe => Manager<FSCrepeModel>.Instance.CostCrepe(count, reason, disEvent),
        ResourceId.FsBento => Manager<FSBentoModel>.Instance.CostBento(count, reason, disEvent),
        _ => false,
    };
}
