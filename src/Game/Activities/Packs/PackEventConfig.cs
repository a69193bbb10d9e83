using Quillo.Game.Data;

namespace Quillo.Game.Activities.Packs;

/// <summary>A pack that is sold for money, a few times in each round.</summary>
public sealed class PackEventConfig
{
    public int Id { get; set; }

    /// <summary>Ids of rewards, the most of it first.</summary>
    [Reward] public IReadOnlyList<int> RewardItemList { get; set; } = [];
    public IReadOnlyList<int> RewardItemCountList { get; set; } = [];
    [Product] public int ShopId { get; set; }

    /// <summary>The lowest ones show first when there are more packs than places.</summary>
    public int UiPushOrder { get; set; }
    public int BuyLimited { get; set; }
    public string Discount { get; set; } = "";
    [Sprite("UIStore/*")] public string PackUI { get; set; } = "";

    public IReadOnlyList<(int Id, int Count)> Rewards => [.. RewardItemList.Zip(RewardItemCountList)];
}
