/*
 * Gives a new player the first diamonds, coins, energy and boosts, with the amounts taken from the
 * config tables. LoginController passes Grant to StorageManager.RunOnce on its first frame; called
 * directly, it would add everything again. StaticData.Load must have filled GameConfigManager
 * before.
 */
using Quillo.Game.Analytics;
using Quillo.Game.Data.Common;
using Quillo.Game.Data.Rows;
using Quillo.Game.Data.Rows.Settings;
using Quillo.Game.Offers.CookingFund;
using Quillo.Game.Store;
using Quillo.Game.Systems;
using Quillo.Game.Wallets;
using Quillo.Game.World;

namespace Quillo.Game.Start.Login;

/// <summary>What a new player finds in the kitchen.</summary>
public static class StartingResources
{
    public static void Grant()
    {
        var numbers = GlobalSystem<DataVisiter>.Instance;
        var settings = Manager<GameConfigManager>.Instance;
        var reason = new ItemChangeReasonArgs(ItemChangeReason.CreateProfile);
        // The cast drops any fraction of the configured number.
        Manager<DiamondModel>.Instance.AddDiamond((int)numbers.GetGlobalNumberConfig(ColorGlobalNumberConfigKey.NewUserDiamond), reason);
        Manager<CoinModel>.Instance.AddCoin((int)numbers.GetGlobalNumberConfig(ColorGlobalNumberConfigKey.NewUserCoin), reason);
        Manager<EnergyModel>.Instance.AddEnergy(settings.GlobalConfig.MaxUserEnergy, reason);
        Manager<FSModel>.Instance.InitFSEnergy();
        // Each configured boost is passed on, also one whose initial amount is zero.
        foreach (var boost in settings.BoostConfigs)
            Manager<StoreUIModel>.Instance.AddBoost(boost.Id, boost.InitAmount, reason);
        CookingFundModel.MarkCFNewPlayer();
    }
}
