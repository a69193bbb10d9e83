/*
 * Gives costs and rewards one way to read and set holdings by number, whichever wallet or save
 * field keeps them. GetRes, Write and ItemOf each map the id on their own, and an id without a
 * case counts as a boost, so a new currency must be added to all three. SetRes ties them together:
 * it reads the old amount, writes the new one, books the difference and then tells displays.
 */
using Quillo.Engine;
using Quillo.Engine.Drawing;
using Quillo.Game.Analytics;
using Quillo.Game.Data.Rows;
using Quillo.Game.Events;
using Quillo.Game.Sdk.Storage;
using Quillo.Game.Sdk.Storage.Records.Cook;
using Quillo.Game.Sdk.Storage.Records.Main;
using Quillo.Game.Systems;

namespace Quillo.Game.Wallets;

/// <summary>Everything that the player holds, by the ids that costs and rewards name.</summary>
public sealed class UserData : GlobalSystem<UserData>
{
    private static StorageCook Cook => Manager<StorageManager>.Instance.GetStorage<StorageCook>();

    private static StorageMain Main => Manager<StorageManager>.Instance.GetStorage<StorageMain>();

    /// <summary>
    /// Food Street energy, FsStrength, is not among them.
    /// </summary>
    public static bool IsFsCurrency(int resourceId) =>
        (ResourceId)resourceId is ResourceId.FsStar or ResourceId.FsCrepe or ResourceId.FsBento;

    /// <summary>Null for what has no picture.</summary>
    public Sprite? GetResourceIcon(int resourceId, bool isBig = false) =>
        GlobalSystem<DataVisiter>.Instance.GetItemConfigs().FirstOrDefault(row => row.id == resourceId) is { } item
            ? Stage.Current.Assets.Sprite("UIIconAll/" + (isBig ? item.pic_res_big : item.pic_res), nameof(GetResourceIcon))
            : null;

    /// <summary>
    /// Energy is the counted amount, even while it is unlimited. RemoveAd reads as 1 or 0, and a
    /// boost that the save doesn't list as 0.
    /// </summary>
    public int GetRes(int resourceId) => (ResourceId)resourceId switch
    {
        ResourceId.Coin => Manager<CoinModel>.Instance.CoinNumber,
        ResourceId.Diamond => Manager<DiamondModel>.Instance.DiamondNumber,
        ResourceId.Strength => Manager<EnergyModel>.Instance.EnergyNumber,
        ResourceId.Star => Manager<StarModel>.Instance.StarNumber,
        ResourceId.RemoveAd => Main.RemoveAd ? 1 : 0,
        ResourceId.FsStrength => Manager<FSEnergyModel>.Instance.EnergyNumber,
        ResourceId.FsStar => Manager<FSStarModel>.Instance.StarNumber,
        ResourceId.FsCrepe => Manager<FSCrepeModel>.Instance.CrepeNumber,
        ResourceId.FsBento => Manager<FSBentoModel>.Instance.BentoNumber,
        _ => Cook.BoostsData.GetValueOrDefault($"{resourceId}"),
    };

    /// <summary>Sets what the player holds; whoever pays has compared it with the price before.</summary>
    public void SetRes(int resourceId, int count, ItemChangeReasonArgs reason)
    {
        // Must be read before the write, since the booking needs the difference: 12 stars set to 5
        // are booked as -7 with 5 left.
        var old = GetRes(resourceId);
        Write(resourceId, count);
        // The setters used by Write for stars, crepes and bentos don't book, so the change is
        // booked here. A difference of 0 still goes to the reports, but raises no
        // WalletBookedEvent.
        Ledger.Book(ItemOf(resourceId), count - old, count, reason);
        // Comes last, so that listeners who call GetRes find the new amount.
        Manager<EventDispatcher>.Instance.DispatchEvent(new HoldingsChangedEvent());
    }

    private static void Write(int resourceId, int count)
    {
        switch ((ResourceId)resourceId)
        {
            case ResourceId.Coin:
                Manager<CoinModel>.Instance.SetCoin(count, disEvent: true);
                break;
            case ResourceId.Diamond:
                Manager<DiamondModel>.Instance.SetDiamondNumber(count);
                break;
            case ResourceId.Strength:
                // Goes through SetEnergy, not straight to the save, because that starts the refill
                // clock when the amount drops below the maximum.
                Manager<EnergyModel>.Instance.SetEnergy(count);
                break;
            case ResourceId.Star:
                Manager<StarModel>.Instance.SetStarNumber(count);
                break;
            case ResourceId.RemoveAd:
                Main.RemoveAd = true;
                break;
            case ResourceId.FsStrength:
                Manager<FSEnergyModel>.Instance.SetEnergy(count);
                break;
            case ResourceId.FsStar:
                Manager<FSStarModel>.Instance.SetStarNumber(count);
                break;
            case ResourceId.FsCrepe:
                Manager<FSCrepeModel>.Instance.SetCrepeNumber(count);
                break;
            case ResourceId.FsBento:
                Manager<FSBentoModel>.Instance.SetBentoNumber(count);
                break;
            default:
                // Boosts are keyed by their id as text; GetRes must build the same key.
                Cook.BoostsData[$"{resourceId}"] = count;
                break;
        }
    }

    /// <summary>
    /// All boosts share one item, so the item alone doesn't tell which boost was booked.
    /// </summary>
    public static Item ItemOf(int resourceId) => (ResourceId)resourceId switch
    {
        ResourceId.Coin => Item.Coin,
        ResourceId.Diamond => Item.Diamond,
        ResourceId.Strength => Item.Energy,
        ResourceId.Star => Item.Star,
        ResourceId.FsStrength => Item.Fsenergy,
        ResourceId.FsStar => Item.Fsstar,
        ResourceId.FsCrepe => Item.Fscrepe,
        ResourceId.FsBento => Item.Fsbento,
        _ => Item.Boost,
    };
}
