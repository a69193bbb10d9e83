using Quillo.Game.Data;

namespace Quillo.Game.Offers.SalePacks;

/// <summary>How a sale shows a reward.</summary>
public sealed class ServerSaleItemPicConfig
{
    public int Id { get; set; }

    [Reward] public int ItemId { get; set; }

    [Sprite("{Atlas}/*")] public string RewardItemPic { get; set; } = "";
}
