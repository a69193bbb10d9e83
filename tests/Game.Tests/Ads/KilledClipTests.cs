/*
 * Checks that the reward of a clip is in the saved preferences as soon as its tick shows, and what
 * becomes of the button when a clip fails or is left early. Watch reads the save shortly before
 * and after the tick through ReadLeft, which loads a copy as a new game would. AddServices
 * therefore keeps the preferences in a real file. Street.Fault decides whether a clip comes, and
 * has to be set before the button is tapped.
 */
using Quillo.Engine.Driving;
using Quillo.Engine.Objects;
using Quillo.Engine.Preferences;
using Quillo.Game.Sdk.Core.Ciphers;
using Quillo.Game.Sdk.Plugins.Ads;
using Quillo.Game.Sdk.Storage;
using Quillo.Game.Sdk.Storage.Records.Color;
using Quillo.Game.Sdk.Storage.Records.Common;
using Quillo.Game.Sdk.Storage.Records.Cook;
using Quillo.Game.Sdk.Storage.Records.Main;
using Quillo.Game.Start.Privacy;
using Quillo.Game.Tests.Home;
using Quillo.Game.Tests.UI;
using Quillo.Services;
using Quillo.Services.Ads;

namespace Quillo.Game.Tests.Ads;

/// <summary>A clip pays at its tick. The game may be closed there, and a clip may be left before or never come.</summary>
public sealed class KilledClipTests : HomeTest
{
    private const string Name = "preferences";
    /// <summary>
    /// The same number begins the work in the room and finds its node in the save.
    /// </summary>
    private const int Lamp = 10101;
    private const string UntilTheNextIsReady = "wait 180";
    /// <summary>
    /// Closes the clip before its tick and confirms that in the notice, so the clip was begun but
    /// has earned nothing.
    /// </summary>
    private const string Leave = """
        until Film/Close
        wait 30
        tap Film/Close
        until notice/ButtonObject/MapButton
        wait 30
        tap notice/ButtonObject/MapButton
        wait 180
        """;

    public KilledClipTests()
    {
        Play($"reach 3031\n{UntilTheNextIsReady}");
        Stage.Time.Shift = TimeSpan.FromDays(1);
    }

    /// <summary>
    /// The registered ads, cast to their own class so that a test can set a fault.
    /// </summary>
    private StreetVideos Street => (StreetVideos)Stage.Services.Find<IAdMediation>()!;

    [Fact]
    public void A_watched_clip_has_paid_and_saved_at_its_tick()
    {
        Watch("open Common/DailyBounsUI\nwait 60\ntap DoubleBonusButton", static save => save.GetStorage<StorageCook>().LastClaimDailyBonusDay);
        Play("key Escape\nwait 60\nkey Escape\ngone DailyBounsUI");

        Watch("open Common/UITVReward\nwait 60\ntap Root/ButtonGroup/WatchButton", static save => save.GetStorage<StorageMain>().CommonData.TVRewardCount);
        Play("key Escape\nuntil Notice4/Button\nwait 30\ntap Notice4/Button\nwait 240\nkey Escape\ngone ButtonGroup/WatchButton");

        Play($"set 1001 300\ntap CleanButton\n{Furnishing.Agree}\n{Furnishing.Begin(Lamp)}\nuntil FurnitureItem2\nwait 30\ntap FurnitureItem2");
        // The gain looked for is the change in HadState of the lamp's node.
        Watch("wait 60\ntap DecisionMakingGroup/VideoButton", static save => save.GetStorage<StorageMain>().HomeData.Nodes[Lamp].HadState);
    }

    [Fact]
    public void The_button_of_a_clip_that_paid_nothing_does_not_stay_lit_and_dead()
    {
        // One that never came does not count.
        Street.Fault = AdFault.Failing;
        // A clip that fails ends in a notice. The button is tapped again further down, so it must
        // have outlived the failure.
        Play("open Common/DailyBounsUI\nwait 60\ntap DoubleBonusButton\nuntil notice/ButtonObject/RetryButton\nwait 30\ntap notice/ButtonObject/RetryButton\nwait 180");
        Street.Fault = AdFault.None;
        Play($"tap DoubleBonusButton\n{Leave}");
        // A clip that was left has used up the button: it is gone, not lit without effect.
        Assert.Null(Find("DoubleBonusButton"));
        Play("tap DailyBounsUI/Button/NextButton\nwait 90\nkey Escape\ngone DailyBounsUI");

        Play($"open Common/DailyTask\nwait 60\ntap RightButton/AdsButton\n{Leave}");
        Assert.Null(Find("RightButton/AdsButton"));
        Assert.NotNull(Find("RightButton/UndoneButton"));
    }

    /// <summary>Its button comes where the player is about to collect the gift.</summary>
    [Fact]
    public void A_clip_that_has_just_come_does_not_begin_by_a_tap_for_the_gift_of_the_day()
    {
        Street.Fault = AdFault.Failing;
        // The button goes while there is no clip and comes back with the next one. The script
        // stops as soon as it is back, so the next tap falls right on its return.
        Play("open Common/DailyBounsUI\nwait 60\ntap DoubleBonusButton\nuntil notice/ButtonObject/RetryButton\nwait 30\ntap notice/ButtonObject/RetryButton\ngone DoubleBonusButton\nuntil DoubleBonusButton");
        Street.Fault = AdFault.None;
        // This early tap must start nothing. The one after the wait must start the clip, which
        // shows that the button is held back only briefly.
        Play("tap DoubleBonusButton\nwait 60");
        Assert.Null(Find("Film/Close"));
        Play("tap DoubleBonusButton\nuntil Film/Close");
    }

    protected override void AddServices()
    {
        // The folder has to exist before the preferences can be written into it.
        Directory.CreateDirectory(DataFolder);
        LocalServices.AddTo(Stage, DataFolder);
        var file = new PreferenceFile(Path.Combine(DataFolder, Name));
        file.SetInt(PrivacyModel.AgreedKey, 1);
        // Set after LocalServices, so that this file is the store found later. ReadLeft casts the
        // store to PreferenceFile and relies on it.
        Stage.Services.Set<PreferenceStore>(file);
    }

    private SceneObject? Find(string path) => new ObjectFinder(Stage).FindShown(path);

    /// <summary>Starts a clip, and looks what the save has gained at its tick.</summary>
    private void Watch<T>(string start, Func<StorageManager, T> look)
    {
        // The tick must not have come by the end of "wait 840": a reward already in the first
        // reading would make both readings equal and fail the test.
        Play($"{UntilTheNextIsReady}\n{start}\nuntil Film/Close\nwait 840");
        var before = look(ReadLeft());
        Play("until Film/Close/Tick 120\nwait 2");
        Assert.NotEqual(before, look(ReadLeft()));
        // The tick is still on the screen, so the save was made before the clip was closed.
        Assert.NotNull(Find("Film/Close/Tick"));
    }

    /// <summary>What the next game would find if this one ended now.</summary>
    private StorageManager ReadLeft()
    {
        ((PreferenceFile)Stage.Services.Find<PreferenceStore>()!).Flush();
        // Works on a copy, so the second StorageManager cannot write into the files of the running
        // game. The flush before it brings them up to date.
        var copy = Kills.Copy(DataFolder, Name);
        var preferences = new PreferenceFile(Path.Combine(copy, Name));
        // Takes the secret from the copied preferences, as the save was enciphered with it.
        var storage = new StorageManager(preferences, new RijndaelManager(preferences.Secret), static () => 0);
        storage.Init(new StorageCommon(), new StorageMain(), new StorageColor(), new StorageCook());
        preferences.Flush();
        // The copy is gone when the storage is returned, so a look can only read what Init has
        // loaded.
        Directory.Delete(copy, recursive: true);
        return storage;
    }
}
