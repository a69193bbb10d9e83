using Quillo.Game.Offers.Pobing;
using Quillo.Game.Sdk.Storage;
using Quillo.Game.Sdk.Storage.Records.Cook;
using Quillo.Game.Tests.UI;

namespace Quillo.Game.Tests.Offers;

public sealed class ElephantTests : HomeTest
{
    [Fact]
    public void He_comes_at_the_second_return_from_a_level_on_a_day()
    {
        var save = Manager<StorageManager>.Instance.GetStorage<StorageCook>();
        var packs = Manager<PobingManager>.Instance;
        Play("reach 2011\n" + WonLevel(1011) + "\nuntil UIDecorationMain/PlayButton 900");
        (save.NewChefEndTime, save.ActivityDataNew.StoragePobing.PobingStartTime) = (1, Clock.DeviceNow);
        packs.InitPobingStartTimeAndActiveState();
        Assert.Equal([false, true, false], new[] { 1, 2, 3 }.Select(returns =>
        {
            (save.ActivityDataNew.StoragePobing.ExclusiveBackRoomCount, save.ActivityDataNew.StoragePobing.IsOpenedExclusive) = (returns, false);
            return packs.TryOpenExclusivePackUI(static () => { });
        }));
    }

    [Fact]
    public void Whoever_stays_once_may_leave_unasked()
    {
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
}
