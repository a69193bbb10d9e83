/*
 * Checks that a deed at home leaves play which the server hasn't got. The theory takes a name from
 * Deeds, prepares a game in which each of the deeds is possible, makes the save pass for one the
 * server knows, and runs the deed. HasUnsentPlay has to be false just before the deed and true
 * some time after it.
 */
using Quillo.Game.Activities.ThanksGiving;
using Quillo.Game.Ads;
using Quillo.Game.Home;
using Quillo.Game.Sdk.Storage;
using Quillo.Game.Sdk.Storage.Records.Cook;
using Quillo.Game.Systems;
using Quillo.Game.Tests.Activities;
using Quillo.Game.Tests.UI;
using Quillo.Game.UI.Common;
using Quillo.Game.World;
using Quillo.Services;

namespace Quillo.Game.Tests.Start;

/// <summary>What no wallet shows would be missed, too, when another computer's save took the place of this one.</summary>
public sealed class PlayAtHomeTests : HomeTest
{
    private const int LivingRoom = 10001;
    private const int Lamp = 10101;

    /// <summary>
    /// The theory gets only the key and looks the action up here, so a new entry becomes a test
    /// case by itself. The actions run inside the test, when the managers exist.
    /// </summary>
    private static readonly Dictionary<string, Action> Deeds = new()
    {
        ["another style"] = static () => Rooms.FinishRoomNode(LivingRoom, Lamp, 1),
        ["a step for experience"] = static () => Manager<ClientMgr>.Instance.EneterUpgradeShop(1).ShopItemList.First(static item => item.HasEnoughExp).UpgradeWithCookerExp(),
        ["a biscuit for leaves"] = static () => Manager<ThanksGivingActivityModel>.Instance.Sell(Manager<ThanksGivingActivityModel>.Instance.Cards[0]),
        ["a box of the Food Street"] = OpenBoxInStreet,
        ["a style for a clip"] = static () => Manager<AdLogicManager>.Instance.TryShowRewardedVideo(RewardedVideoPositionEnum.E_VrGetItem, pay: static () => Rooms.GiveStyle(Lamp, 2)),
    };

    public static TheoryData<string> Names => [.. Deeds.Keys];

    private static LevelManager Rooms => GlobalSystem<LevelManager>.Instance;

    private static StorageManager Save => Manager<StorageManager>.Instance;

    [Theory]
    [MemberData(nameof(Names))]
    public void Whatever_the_player_gets_or_chooses_is_asked_about(string deed)
    {
        Play("reach 3031");
        EventRounds.Tell("ThanksGiving");
        // Style 0 comes first, so that "another style", which finishes the same node with 1,
        // changes something.
        Rooms.FinishRoomNode(LivingRoom, Lamp, 0);
        // Enough experience for each item: "a step for experience" takes the first with
        // HasEnoughExp, and First throws if there is none.
        foreach (var item in Manager<ClientMgr>.Instance.EneterUpgradeShop(1).ShopItemList)
            Save.GetStorage<StorageCook>().UpgradeData.MapUpgradeData["1"].CookerExps[$"{item.ID}"] = 1000;
        Play("wait 200");
        // Makes the local version count as the server's, so that the changes above aren't unsent
        // any more.
        Save.Versions = SaveVersions.OfServer(Save.Versions.LocalVersion);
        Play("wait 60");
        Assert.False(Save.HasUnsentPlay);
        Deeds[deed]();
        Play("wait 1100");
        Assert.True(Save.HasUnsentPlay);
    }

    private static void OpenBoxInStreet()
    {
        Manager<FSModel>.Instance.IsInFSHome = true;
        var player = Manager<ClientMgr>.Instance;
        player.UnlockRoundByLevelId(CommonUtils.GetFirstLevelIdInRound(player.CurrentMaxRoundId + 1), keycount: 0, checkNewRestaurant: false);
    }

    protected override void AddServices() => LocalServices.AddTo(Stage, DataFolder);
}
