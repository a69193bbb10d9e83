using Quillo.Game.Analytics;
using Quillo.Game.Events;
using Quillo.Game.Sdk.Storage;
using Quillo.Game.Sdk.Storage.Records.Cook;

namespace Quillo.Game.Wallets;

/// <summary>Coins. Unlike other wallets, this one takes any change and never falls below 0.</summary>
public sealed class CoinModel
{
    private const string Purse = "islandId_1";

    public int CoinNumber => Save.Coin.GetValueOrDefault(Purse)?.GetValue() ?? 0;

    private static StorageCook Save => Manager<StorageManager>.Instance.GetStorage<StorageCook>();

    /// <param name="num">The new amount.</param>
    /// <param name="disEvent">Whether displays of coins follow now.</param>
    public void SetCoin(int num, bool disEvent)
    {
        var old = CoinNumber;
        num = Math.Max(0, num);
        if (!Save.Coin.TryGetValue(Purse, out var purse))
            Save.Coin[Purse] = purse = new StorageCookCoin();
        purse.SetValue(num);
        Manager<EventDispatcher>.Instance.DispatchEvent(new CoinChangedEvent(num, num - old, disEvent));
    }

    public bool AddCoin(int addNum, ItemChangeReasonArgs reason, bool disEvent = true)
    {
        SetCoin((int)Math.Clamp((long)CoinNumber + addNum, 0, int.MaxValue), disEvent);
        Ledger.Book(Item.Coin, addNum, CoinNumber, reason);
        return true;
    }

    /// <summary>Pays at least 1 coin; false when there are too few.</summary>
    public bool CostCoin(int costNum, ItemChangeReasonArgs reason)
    {
        if (costNum < 1 || CoinNumber < costNum)
            return false;
        SetCoin(CoinNumber - costNum, disEvent: true);
        Ledger.Book(Item.Coin, -costNum, CoinNumber, reason);
        return true;
    }
}
