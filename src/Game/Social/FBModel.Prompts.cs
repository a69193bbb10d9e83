/*
 * Decides whether the window that asks for a heart, or the one that asks to sign in, may open, and
 * keeps in the save when they did. The two checks change nothing but the log. For the heart, the
 * caller records the day with RecordLikeUsPopToday, or the check would pass again; PopFBLoginFirst
 * records its own.
 */
using Quillo.Game.Data.Common;
using Quillo.Game.Data.Common.Progress;
using Quillo.Game.Net.Accounts;
using Quillo.Game.Sdk.Core.Logging;
using Quillo.Game.Sdk.Core.Utilities;
using Quillo.Game.Sdk.Storage;
using Quillo.Game.Sdk.Storage.Records.Cook;
using Quillo.Game.UI.Common;
using Quillo.Game.World;

namespace Quillo.Game.Social;

/// <summary>When the game may ask for a heart on its page, or ask who has no account yet to sign in.</summary>
public sealed partial class FBModel
{
    private static StorageCook Save => Manager<StorageManager>.Instance.GetStorage<StorageCook>();

    private static GlobalConfig Settings => Manager<GameConfigManager>.Instance.GlobalConfig;

    private static bool HasAccount => Manager<AccountManager>.Instance.HasBindFacebook;

    public bool ShouldShowFBBindingIcon => !HasAccount;

    /// <summary>At most once a day, after a won level, until the player has given their heart.</summary>
    public bool ShouldPopUpFBLikeUs()
    {
        // Conditions are tested one by one and the first that fails is logged, so the log names
        // one reason even when several apply.
        if (!Manager<ClientMgr>.Instance.LastLevelSuccess)
            return Deny("Like Us: the last level was not won.");
        if (!CommonUtils.IsLevelUnlocked(Settings.LikeUsUnlockLevel))
            return Deny($"Like Us: level {Settings.LikeUsUnlockLevel} is not won yet.");
        if (!HasAccount)
            return Deny("Like Us: no account is bound.");
        if (Save.LikeUsData.IsLiked)
            return Deny("Like Us: the player has given their heart.");
        if (IsToday(Save.LikeUsData.Dt))
            return Deny($"Like Us: has opened today, at {Save.LikeUsData.Dt}.");
        DebugUtil.Log("Like Us: may open.");
        return true;
    }

    public void RecordLikeUsPopToday() => Save.LikeUsData.Dt = Clock.DeviceNow;

    public void LikeUs() => Save.LikeUsData.IsLiked = true;

    /// <summary>The same for signing in.</summary>
    public bool IsShouldPopFBLoginFirst()
    {
        if (HasAccount)
            return false;
        if (!Manager<ClientMgr>.Instance.LastLevelSuccess)
            return Deny("FBLogin: the last level was not won.");
        if (!CommonUtils.IsLevelUnlocked(Settings.FacebookLoginUnlockLevel))
            return Deny($"FBLogin: level {Settings.FacebookLoginUnlockLevel} is not won yet.");
        return !IsToday(Save.FacebookLoginLastPopTime);
    }

    /// <returns>False when the window can't be opened.</returns>
    public bool PopFBLoginFirst(Action onCloseOver)
    {
        if (!FBLoginFirstController.Open("lobby", onCloseOver))
            return false;
        // Stored after the window has opened, so that a failed try does not use up the day.
        Save.FacebookLoginLastPopTime = Clock.DeviceNow;
        return true;
    }

    /// <summary>
    /// Times are kept in milliseconds but compared in seconds: 90,500,000 becomes 90,500. Both come
    /// from the device's clock.
    /// </summary>
    private static bool IsToday(long milliseconds) => Utils.IsSameDay(milliseconds / 1000, Clock.DeviceNow / 1000);

    /// <summary>
    /// Logs why and gives false, so that a check can refuse in one return.
    /// </summary>
    private static bool Deny(string reason)
    {
        DebugUtil.Log(reason);
        return false;
    }
}
