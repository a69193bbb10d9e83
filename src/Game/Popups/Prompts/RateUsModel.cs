using Quillo.Game.Data.Common;
using Quillo.Game.Sdk.Core.Utilities;
using Quillo.Game.Sdk.Storage;
using Quillo.Game.Sdk.Storage.Records.Cook;
using Quillo.Game.UI.Common;
using Quillo.Game.World;

namespace Quillo.Game.Popups.Prompts;

/// <summary>When the game may ask the player how they like it.</summary>
public sealed class RateUsModel
{
    public static RateUsModel Instance => Manager<RateUsModel>.Instance;

    private static StorageCookRateUs Save => Manager<StorageManager>.Instance.GetStorage<StorageCook>().RateUsData;

    /// <summary>At most once a day, after a won level, until the player has answered.</summary>
    public bool ShouldPopUpRateUs() =>
        Manager<ClientMgr>.Instance.LastLevelSuccess
        && CommonUtils.IsLevelUnlocked(Manager<GameConfigManager>.Instance.GlobalConfig.RateUsUnlockLevel)
        && !Save.Finished
        && !Utils.IsSameDay(Save.LastPopUpTime / 1000, Clock.DeviceNow / 1000);

    /// <param name="onCloseOver">Runs when the player is done with it.</param>
    /// <returns>Whether it has opened.</returns>
    public bool PopUpRateUs(Action? onCloseOver = null)
    {
        if (!RateUsController.Open(onCloseOver))
            return false;
        Save.LastPopUpTime = Clock.DeviceNow;
        return true;
    }

    /// <summary>The player has given their stars, and is not asked again.</summary>
    public void Finish() => Save.Finished = true;
}
