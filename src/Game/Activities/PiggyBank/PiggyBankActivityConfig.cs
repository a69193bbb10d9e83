using Quillo.Game.Data;
using Quillo.Game.Data.Common;
using Quillo.Game.Data.Common.Store;

namespace Quillo.Game.Activities.PiggyBank;

/// <summary>A piggy bank: what it takes, and what it costs to crack it.</summary>
public sealed class PiggyBankActivityConfig
{
    public string Id { get; set; } = "";

    /// <summary>The event shows to players who have come this far. Only that of the first bank counts.</summary>
    [Level] public int UnlockLevel { get; set; }

    public IReadOnlyList<int> OpenType { get; set; } = [];
    [OpeningLevel] public IReadOnlyList<int> OpenTypeParam { get; set; } = [];

    /// <summary>The gems that the player finds in it.</summary>
    public int RewardBegin { get; set; }

    /// <summary>From this many gems on it can be cracked.</summary>
    public int RewardDown { get; set; }

    /// <summary>With this many it is full.</summary>
    public int RewardUp { get; set; }

    [Product] public int ShopItemId { get; set; }

    /// <summary>The price, where the store does not know it.</summary>
    public string CurPrice { get; set; } = "";

    /// <summary>In seconds.</summary>
    public long LiveTime { get; set; }

    /// <summary>Whether it is empty again when its time is over.</summary>
    public bool IsTimeoutClear { get; set; }

    /// <summary>What a won level brings: from the first number up to, but not including, the second.</summary>
    public IReadOnlyList<int> RandomDropDiamond { get; set; } = [];

    public ShopConfig GetShopConfig() => Manager<GameConfigManager>.Instance.GetShopConfig(ShopItemId);
}
