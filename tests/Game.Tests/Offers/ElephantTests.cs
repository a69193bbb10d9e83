/*
 * Checks when the window BigPrizePack greets a player who returns from a level, and how it lets
 * them go. BeginHisDays opens the period in which it may come, and the count of returns in the
 * save then decides. The tests set that count by hand instead of playing several levels.
 */
using Quillo.Game.Offers.Pobing;
using Quillo.Game.Sdk.Storage;
using Quillo.Game.Sdk.Storage.Records.Activities;
using Quillo.Game.Sdk.Storage.Records.Cook;
using Quillo.Game.Tests.UI;
using Quillo.Services;

namespace Quillo.Game.Tests.Offers;

public sealed class ElephantTests : HomeTest
{
    private static StoragePobing Save => Manager<StorageManager>.Instance.GetStorage<StorageCook>().ActivityDataNew.StoragePobing;

    [Fact]
    public void He_comes_at_the_second_return_from_a_level_on_a_day()
    {
        Play("reach 2011\n" + WonLevel(1011) + "\nuntil UIDecorationMain/PlayButton 900");
        BeginHisDays();
        // The opened mark is cleared in each round. Otherwise the window opened at the second
        // return could be the reason for the refusal at the third.
        Assert.Equal([false, true, false], new[] { 1, 2, 3 }.Select(static returns =>
        {
            (Save.ExclusiveBackRoomCount, Save.IsOpenedExclusive) = (returns, false);
            return Manager<PobingManager>.Instance.TryOpenExclusivePackUI(static () => { });
        }));
    }

    /// <summary>Other offers wait until the player has closed the next level, and most play it.</summary>
    [Fact]
    public void Whoever_wants_the_next_level_meets_him_before_it()
    {
        Play("reach 2011");
        FurnishRoom();
        BeginHisDays();
        // One return is already counted, so the level won next brings the second, at which he
        // comes.
        Save.ExclusiveBackRoomCount = 1;
        Play($"""
            {WonLevel(2011, "NextButton")}
            until BigPrizePack 900
            gone LevelProperty/ROOT 1
            wait 90
            key Escape
            until Notice/notice
            wait 60
            tap ButtonObject/RetryButton
            until LevelProperty/ROOT
            """);
    }

    [Fact]
    public void Whoever_stays_once_may_leave_unasked()
    {
        // The first Escape brings the question, the second closes only the question, and the third
        // must close the window without asking again.
        Play("""
            open Common/BigPrizePack
            wait 60
            key Escape
            until Notice
            wait 60
            key Escape
            gone Notice
            wait 30
            key Escape
            gone BigPrizePack
            """);
    }

    protected override void AddServices() => LocalServices.AddTo(Stage, DataFolder);

    private static void BeginHisDays()
    {
        Manager<StorageManager>.Instance.GetStorage<StorageCook>().NewChefEndTime = 1;
        // The start has to be in the save before InitPobingStartTimeAndActiveState is called,
        // which works out from it whether his days are on.
        Save.PobingStartTime = Clock.DeviceNow;
        Manager<PobingManager>.Instance.InitPobingStartTimeAndActiveState();
    }
}
