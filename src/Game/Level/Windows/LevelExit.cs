using Quillo.Game.Ads;
using Quillo.Game.Sdk.Storage;
using Quillo.Game.Sdk.Storage.Records.Cook;
using Quillo.Game.Sounds;
using Quillo.Game.World;

namespace Quillo.Game.Level.Windows;

/// <summary>The way home from the windows of a level.</summary>
internal static class LevelExit
{
    /// <summary>The player leaves a level that was not won.</summary>
    public static void GoHome(EnterWorldParm parm)
    {
        Manager<ClientMgr>.Instance.BeforeEnterWorld(parm);
        CountVisit();
    }

    /// <summary>Offers that suit players who come home from a level count these visits.</summary>
    public static void CountVisit()
    {
        var save = Manager<StorageManager>.Instance;

        // To close the window of an ended level is no play: its player may have gone on elsewhere since.
        save.AttendedUntil = 0;
        save.GetStorage<StorageCook>().ActivityDataNew.StoragePobing.ExclusiveBackRoomCount++;
    }

    /// <summary>The player hears how the level went, and then the tune of the kitchen again until they leave.</summary>
    public static void Conclude(LevelCollection level, bool isWon)
    {
        level.GameUICtr.ResetComboUI();
        Manager<AudioManager>.Instance.PlayAlone(isWon ? SfxNameConst.win : SfxNameConst.lose);
    }

    /// <summary>The home learns that the player comes from a level. Whoever has lost it may find an offer there.</summary>
    public static void Remember(bool isWon)
    {
        if (!isWon)
            AllowOffer();
        Manager<ClientMgr>.Instance.IsLastLevelSuccess = isWon;
        Manager<ClientMgr>.Instance.IsFinishLevelJustNow = true;
    }

    /// <summary>The home may have a box or a clip for the player when they get there.</summary>
    public static void AllowOffer()
    {
        var ads = Manager<AdLogicManager>.Instance;
        if (ads.ShouldShowInterstitial(InterstitialEnumeration.E_ReturnChooseScene, withBI: true))
            ads.ReturnChooseSceneState = true;
    }
}
