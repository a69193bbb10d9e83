using Quillo.Game.Ads;
using Quillo.Game.Data.Maps;
using Quillo.Game.Data.Maps.Kitchen;
using Quillo.Game.Data.Worlds;
using Quillo.Game.Wallets;

namespace Quillo.Game.World.Upgrades;

/// <summary>What a thing of the kitchen does now and would do after its next step.</summary>
public sealed class UpgradeDetailModel
{
    /// <summary>A video pays for less than this many gems would.</summary>
    private const int GemsOfVideo = 10;

    public UpgradeDetailModel(UpgradeShopItemModel item)
    {
        TheItemModel = item;
        Refresh();
    }

    public UpgradeShopItemModel TheItemModel { get; }

    /// <summary>The level for which the values are.</summary>
    public int Level { get; private set; }

    /// <summary>What guests pay; null for a thing that nobody buys.</summary>
    public (int From, int To)? Coin { get; private set; }

    /// <summary>Seconds of cooking.</summary>
    public (float From, float To)? Time { get; private set; }

    /// <summary>The plates, bowls or racks beside the cookers, which hold what those have made or will get.</summary>
    public (int From, int To)? Trench { get; private set; }

    /// <summary>How many pans, ovens or pots there are, without the plates and bowls beside them.</summary>
    public (int From, int To)? Devices { get; private set; }

    /// <summary>How the player can pay for the next step with coins.</summary>
    public UpgradeButtonType ButtonType { get; private set; }

    /// <summary>The missing coins would cost as many gems as the step alone: then it takes no coins.</summary>
    public bool TakesOnlyGems { get; private set; }

    /// <summary>The coins that the player has for it.</summary>
    public int UseCoin { get; private set; }

    /// <summary>The gems that stand in for the others.</summary>
    public int UseDiamond { get; private set; }

    public int MissingCoins { get; private set; }

    public void Refresh()
    {
        var row = TheItemModel.StaticData;
        var level = Level = TheItemModel.Level;
        var next = Math.Min(level + 1, UpgradeConfig.MaxLevel);
        var map = Manager<MapConfigManager>.Instance.MapConfigDict[TheItemModel.Mapid];

        Coin = row.FoodIds is [var id, ..] && map.GetFoodConfigByFoodId(id) is { Price.Count: > UpgradeConfig.MaxLevel } food
            ? (food.Price[level], food.Price[next])
            : null;
        Time = row.AreaIds.SelectMany(map.GetAreaConfigs).FirstOrDefault() is { PhaseTime1.Count: > UpgradeConfig.MaxLevel } cooker
            ? (cooker.PhaseTime1[level], cooker.PhaseTime1[next])
            : null;

        // What only a later level brings is not there yet, however good the device is.
        var reached = Math.Max(Manager<ClientMgr>.Instance.CurrLevelId, Manager<ClientMgr>.Instance.CurrentMaxLevel);
        var places = row.AreaIds
            .Select(map.GetUnlockRegionConfigByAreaId)
            .OfType<UnlockRegionConfig>()
            .Where(place => place.LevelId <= reached && (place.LevelRange is not [var first, ..] || first <= reached))
            .ToList();
        Trench = Count([.. places.Where(place => map.GetAreaConfigs(place.Id).Count == 0)]);
        Devices = Count([.. places.Where(place => map.GetAreaConfigs(place.Id).Count > 0)]);
        RefreshPrice();

        (int From, int To)? Count(List<UnlockRegionConfig> regions)
        {
            // A level that is played again does without what came later, unless it has no use for the thing at all.
            var there = regions.FindAll(place => place.LevelRange is not [var first, ..] || first <= TheItemModel.LevelToPlay);
            if (there.Exists(place => place.Level <= level))
                regions = there;
            return regions.Count > 0 ? (regions.Count(place => place.Level <= level), regions.Count(place => place.Level <= next)) : null;
        }
    }

    private void RefreshPrice()
    {
        var rate = Manager<WorldConfigManager>.Instance.GetWorldMapConfig(TheItemModel.Mapid)?.CoinGemExchangeRate ?? 1;
        UseCoin = Math.Min(Manager<CoinModel>.Instance.CoinNumber, TheItemModel.CastCoin);
        MissingCoins = TheItemModel.CastCoin - UseCoin;
        UseDiamond = (MissingCoins + rate - 1) / rate;
        var gemsAlone = TheItemModel.GetUpgradeDiamondCount();
        if (Manager<DiamondModel>.Instance.DiamondNumber >= Math.Min(UseDiamond, gemsAlone))
            ButtonType = UpgradeButtonType.Upgrade;
        else if (MissingCoins < rate * GemsOfVideo && Manager<AdLogicManager>.Instance.ShouldShowRV(RewardedVideoPositionEnum.E_UpgradeCook))
            ButtonType = UpgradeButtonType.WatchAndFind;
        else
            ButtonType = UpgradeButtonType.FindCoin;

        TakesOnlyGems = UseDiamond >= gemsAlone && ButtonType != UpgradeButtonType.WatchAndFind;
        if (TakesOnlyGems)
            (UseCoin, UseDiamond) = (0, gemsAlone);
    }
}
