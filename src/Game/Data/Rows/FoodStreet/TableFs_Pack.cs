/*
 * Describes one pack by its product, price text and rewards, with reward ids and their counts in
 * two separate lists that start empty instead of null.
 */
namespace Quillo.Game.Data.Rows.FoodStreet;

/// <summary>A pack sold in the Food Street.</summary>
public sealed class TableFs_Pack : TableBase
{
    public int id;

    [Product] public int ShopItemId;
    public int MaxBuyCount;
    [Text] public string Discount = "";
    public string CurPrice = "";
    [Reward] public IReadOnlyList<int> RewardItemList = [];
    public IReadOnlyList<int> RewardItemCountList = [];
    [Sprite("UIStore/*")] public string Icon = "";

    public override int GetID() => id;
}
