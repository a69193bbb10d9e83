namespace Quillo.Game.Data.Rows.FoodStreet;

/// <summary>A pack sold in the Food Street.</summary>
public sealed class TableFs_Pack : TableBase
{
    public int id;

    public int ShopItemId;
    public int MaxBuyCount;
    public string Discount = "";
    public string CurPrice = "";
    public IReadOnlyList<int> RewardItemList = [];
    public IReadOnlyList<int> RewardItemCountList = [];
    public string Icon = "";

    public override int GetID() => id;
}
