using System.Text.Json.Serialization;
using Quillo.Game.Sdk.Storage;
using Quillo.Game.Sdk.Storage.Records.Cook;

namespace Quillo.Game.Data.Common.Cooking;

/// <summary>A boost. The id is its kind, so ids run from 1 to 10.</summary>
public sealed class BoostConfig
{
    public int Id { get; set; }
    [Text] public string Name { get; set; } = "";
    public int Duration { get; set; }

    /// <summary>The level that unlocks the boost.</summary>
    [Level] public int UnlockLevel { get; set; }

    /// <summary>Gems for one purchase.</summary>
    public int CostDiamond { get; set; }

    /// <summary>Boosts in one purchase.</summary>
    public int BuyCount { get; set; }

    public string DescCn { get; set; } = "";
    [Sprite("UIStore/*")] public string Image { get; set; } = "";

    /// <summary>Not 0 when the store offers the boost.</summary>
    public int CanBuy { get; set; }

    [Text] public string Desc { get; set; } = "";

    /// <summary>What it does in the Food Street, where that differs.</summary>
    [Text] public string StreetDesc { get; set; } = "";

    public bool IsFreeinTutorial { get; set; }
    public int InitAmount { get; set; }

    /// <summary>The place in the store; below 0 for last.</summary>
    public int Index { get; set; }

    [JsonIgnore]
    public int Order => Index < 0 ? int.MaxValue : Index;

    /// <summary>What it does for the player where they are.</summary>
    [JsonIgnore]
    public string Use => StreetDesc.Length > 0 && IFoodStreet.Current is { IsInFSHome: true } ? StreetDesc : Desc;

    /// <summary>The player has received some with a paid offer.</summary>
    [JsonIgnore]
    public bool IsBought => GetBoostFromIAPCount(Id) > 0;

    public static int GetBoostFromIAPCount(int id) =>
        Manager<StorageManager>.Instance.GetStorage<StorageCook>().BoostsFromIAPData.GetValueOrDefault($"{id}");
}
