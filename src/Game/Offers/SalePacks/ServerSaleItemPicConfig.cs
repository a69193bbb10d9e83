namespace Quillo.Game.Offers.SalePacks;

/// <summary>How a sale shows a reward.</summary>
public sealed class ServerSaleItemPicConfig
{
    public int Id { get; set; }

    public int ItemId { get; set; }

    public string RewardItemPic { get; set; } = "";
}
