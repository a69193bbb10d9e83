/*
 * Collects the figures that EventSender attaches to a BiEventQuillo5 report. Take runs when the
 * report is added, not when it is sent, so a report that waits for the server keeps the state of
 * its own moment. Take fills in what needs no save, and Add reads the rest from the storage and
 * the live models.
 */
using Quillo.Game.Data.ConfigHub;
using Quillo.Game.Gallery;
using Quillo.Game.Offers.CookingFund;
using Quillo.Game.Sdk.Core.Device;
using Quillo.Game.Sdk.Storage;
using Quillo.Game.Sdk.Storage.Records.Common;
using Quillo.Game.Sdk.Storage.Records.Cook;
using Quillo.Game.Sdk.Storage.Records.Main;
using Quillo.Game.Wallets;
using Quillo.Game.World;
using Quillo.Protocol;

namespace Quillo.Game.Start.Reports;

/// <summary>How the player stands while something happens.</summary>
internal static class PlayerSnapshot
{
    public static BiEventQuillo5.Types.Common Take()
    {
        var snapshot = new BiEventQuillo5.Types.Common
        {
            ClientVersion = DeviceHelper.GetAppVersion(),
            Platform = DeviceHelper.GetPlatformString(),
            UserGroups = { Manager<ConfigHubManager>.Instance.GetStatusInfo().ToDictionary() },
        };
        // Before the storage is initialised, or without one, the report still goes out, with only
        // version, platform and user groups set.
        if (Manager<StorageManager>.Instance is { Inited: true } storage)
            Add(snapshot, storage);
        return snapshot;
    }

    private static void Add(BiEventQuillo5.Types.Common snapshot, StorageManager storage)
    {
        var player = storage.GetStorage<StorageCommon>();
        snapshot.PlayerId = player.PlayerId;
        snapshot.Language = player.Locale;
        // Counted in US cents, so 499 means 4.99 dollars.
        snapshot.Revenue = player.RevenueUSDCents;
        snapshot.ActiveDays = (int)player.ActiveData.TotalActiveDays;
        snapshot.HighestLevel = Manager<ClientMgr>.Instance.MainMaxLevel;
        // Integer division drops the last three digits of the level id: 2015 gives map 2, and an
        // id below 1000 gives 0.
        snapshot.CurrentMap = Manager<ClientMgr>.Instance.CurrLevelId / 1000;
        snapshot.RoomId = storage.GetStorage<StorageMain>().HomeData.CurrentRoom;
        snapshot.Diamond = Manager<DiamondModel>.Instance.DiamondNumber;
        snapshot.Coin = Manager<CoinModel>.Instance.CoinNumber;
        snapshot.Energy = Manager<EnergyModel>.Instance.EnergyNumber;
        snapshot.Star = Manager<StarModel>.Instance.StarNumber;
        snapshot.FsEnergy = Manager<FSEnergyModel>.Instance.EnergyNumber;
        snapshot.FsStar = Manager<FSStarModel>.Instance.StarNumber;
        snapshot.FsCrepe = Manager<FSCrepeModel>.Instance.CrepeNumber;
        snapshot.HourlyBonusLevel = storage.GetStorage<StorageCook>().HourlyBonusLevel;
        snapshot.CfPoint1 = CookingFundModel.GetKnownScore(1);
        snapshot.CfPoint2 = CookingFundModel.GetKnownScore(2);
        snapshot.CfPoint3 = CookingFundModel.GetKnownScore(3);
        // Entries carry no star number, so their order is their meaning: index 0 holds the count
        // for one star. Skipping a star without cards would shift those after it.
        for (var star = 1; star <= GalleryModelManager.StarLevels; star++)
            snapshot.CardsByStar.Add(Manager<GalleryModelManager>.Instance.GetMyCardsCount(star));
    }
}
