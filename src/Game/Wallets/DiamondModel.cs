using Quillo.Game.Analytics;

namespace Quillo.Game.Wallets;

/// <summary>Gems.</summary>
public sealed class DiamondModel : Wallet
{
    public int DiamondNumber => Amount;

    protected override int Amount
    {
        get
        {
            MergeOldGems();
            return Save.CookingDiamond.GetValue();
        }
        set
        {
            MergeOldGems();
            Save.CookingDiamond.SetValue(value);
        }
    }

    protected override Item Item => Item.Diamond;

    protected override string? LogName => "diamond";

    public void SetDiamondNumber(int num) => Amount = num;

    /// <param name="num">How many.</param>
    /// <param name="reason">Where they come from.</param>
    /// <param name="disEvent">Whether displays of gems follow now.</param>
    /// <param name="iapPara">The purchase, when they were bought with money.</param>
    public bool AddDiamond(int num, ItemChangeReasonArgs reason, bool disEvent = true, BIIAPExtra? iapPara = null)
    {
        if (!Add(num, reason, disEvent))
            return false;
        if (iapPara is not null)
            QuilloBI.SendEvent(iapPara.Delivered(Item.Diamond, num, data3: ""));
        return true;
    }

    public bool CostDiamond(int num, ItemChangeReasonArgs reason, bool disEvent = true) => Cost(num, reason, disEvent);

    protected override WalletChangedEvent MakeEvent(int current, int change) => new DiamondChangedEventd(current, change);

    /// <summary>Saves of the first versions keep their gems elsewhere.</summary>
    private static void MergeOldGems()
    {
        if (Save.MergedDiamond)
            return;
        Save.CookingDiamond.SetValue(Save.Diamond);
        Save.MergedDiamond = true;
    }
}
