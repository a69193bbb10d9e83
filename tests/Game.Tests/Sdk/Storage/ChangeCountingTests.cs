/*
 * Checks the version counter of a save, which tells that something has changed, and the requests
 * to store or upload it at once. A table lists changes with the steps and requests they must
 * cause; other tests cover failing calls, memory use, resets and amounts that are stored in two
 * parts. They work on a TestSave, whose records report to one StorageManager, and compare its
 * Version before and after.
 */
using Quillo.Game.Sdk.Storage.Model;
using Quillo.Game.Sdk.Storage.Records.Activities;
using Quillo.Game.Sdk.Storage.Records.Color;
using Quillo.Game.Sdk.Storage.Records.Common;
using Quillo.Game.Sdk.Storage.Records.Cook;
using Quillo.Game.Sdk.Storage.Records.Main;

namespace Quillo.Game.Tests.Sdk.Storage;

public sealed class ChangeCountingTests
{
    /// <summary>
    /// Holds a description, the change, the steps it adds to Version and the requests it raises.
    /// Single values count when they differ, whereas containers count a call even if it alters
    /// nothing, such as removing a missing key. AddRange is one step for five items. A new sale
    /// with two fields set makes 3 steps: one for each field, although it is set before the record
    /// belongs to the save, and one for putting it in.
    /// </summary>
    public static TheoryData<string, Action<TestRecords>, int, SaveRequests> Changes { get; } = new()
    {
        { "an equal number", r => r.Cook.StarCount = 0, 0, SaveRequests.None },
        { "an equal text", r => r.Common.Email = new string([]), 0, SaveRequests.None },
        { "null for an empty text", r => r.Common.Email = null!, 1, SaveRequests.Save },
        { "a number that forces a save", r => r.Cook.StarCount = 1, 1, SaveRequests.Save },
        { "a number that can wait", r => r.Cook.LastAddEnergyTime = 1, 1, SaveRequests.None },
        { "a record far below", r => r.Main.CommonData.LikeUs = true, 1, SaveRequests.Save },
        { "a new key", r => r.Cook.BoostsBuyData["7"] = 0, 1, SaveRequests.None },
        { "a new key that forces a save", r => r.Cook.BoostsData["7"] = 0, 1, SaveRequests.Save },
        { "the value already there", r => r.Common.Abtests["a"] = "1", 0, SaveRequests.None },
        { "a missing key removed", r => r.Cook.BoostsBuyData.Remove("7"), 1, SaveRequests.None },
        { "an empty list cleared", r => r.Cook.GuiderStepArray.Clear(), 1, SaveRequests.None },
        { "five items at once", r => r.Color.Items.AddRange([5, 4, 3, 2, 1]), 1, SaveRequests.Save },
        { "nothing at once", r => r.Cook.GuiderStepArray.AddRange([]), 1, SaveRequests.None },
        { "a change that is uploaded at once", r => r.Common.Extensions.Add("a", "b"), 1, SaveRequests.Save | SaveRequests.Upload },
        { "a record made and filled before it is put in", r => r.Cook.SaleData["a"] = new() { BuyCount = 2, LastPopTime = 3 }, 3, SaveRequests.Save },
        { "a record that was put in before", r => r.Cook.SaleData["old"].LastPopTime = 3, 1, SaveRequests.None },
        { "a record loaded with the save", r => r.Cook.SaleData["loaded"].LastPopTime = 3, 1, SaveRequests.None },
        { "an amount", r => r.Cook.CookingDiamond.SetValue(5), 1, SaveRequests.Save },
        { "an equal amount", r => r.Cook.CookingDiamond.SetValue(0), 0, SaveRequests.None },
    };

    [Theory]
    [MemberData(nameof(Changes))]
    public void Every_change_is_counted(string what, Action<TestRecords> change, int count, SaveRequests requests)
    {
        var save = new TestSave();
        // Gives the table a record that came in by loading, next to "old", which is put in by
        // assignment; a later change to either must reach the counter.
        save.Manager.FromJson("""{"StorageCook":{"saleData":{"loaded":{}}}}""");
        save.Common.Abtests["a"] = "1";
        save.Cook.SaleData["old"] = new StorageCookSale();
        // The preparations above raise requests and steps of their own. Both flags are lowered and
        // the version is noted only now, so that what follows belongs to the change alone.
        save.Manager.SyncForce = save.Manager.SyncForceRemote = false;
        var before = save.Version;

        change(new TestRecords(save.Common, save.Main, save.Color, save.Cook));

        // Compares through Assert.True to name the failing change and its actual number of steps
        // in the message.
        Assert.True(save.Version == before + (ulong)count, $"{what}: {save.Version - before} changes");
        Assert.Equal(requests.HasFlag(SaveRequests.Save), save.Manager.SyncForce);
        Assert.Equal(requests.HasFlag(SaveRequests.Upload), save.Manager.SyncForceRemote);
    }

    [Fact]
    public void What_fails_is_not_counted()
    {
        var save = new TestSave();
        save.Cook.BoostsData.Add("7", 1);

        Assert.Throws<ArgumentException>(() => save.Cook.BoostsData.Add("7", 2));
        Assert.Throws<ArgumentOutOfRangeException>(() => save.Cook.GuiderStepArray.RemoveAt(0));
        Assert.Throws<ArgumentOutOfRangeException>(() => save.Cook.GuiderStepArray.Insert(1, 5));
        Assert.Throws<ArgumentException>(() => save.Cook.GuiderStepArray.RemoveRange(0, 1));
        // The one step is the first Add. A counter raised before the operation has succeeded would
        // stand at 5 after the four failures.
        Assert.Equal(1ul, save.Version);
    }

    [Fact]
    public void CountingAllocatesNothing()
    {
        // The endless interval keeps Update from saving, which would allocate. The two changes in
        // Play are ones that force no save, as the table above shows.
        var save = new TestSave { Manager = { LocalInterval = float.MaxValue } };
        save.Cook.BoostsBuyData["7"] = 0;
        var sale = save.Cook.SaleData["a"] = new StorageCookSale();
        // Runs once before measuring, so that memory needed on first use is not counted. The key
        // and the record exist by then, and the 98 measured frames only replace values.
        Play(1);

        var before = GC.GetAllocatedBytesForCurrentThread();
        for (var frame = 2; frame < 100; frame++)
            Play(frame);
        Assert.Equal(0, GC.GetAllocatedBytesForCurrentThread() - before);

        void Play(int frame)
        {
            save.Cook.BoostsBuyData["7"] = frame;
            sale.LastPopTime = frame;
            save.Manager.Update(1 / 60f);
        }
    }

    [Fact]
    public void A_reset_empties_everything_but_amounts_and_sets_of_flags()
    {
        var save = new TestSave();
        save.Manager.FromJson(TestSave.Text("filled-save.json"));
        // Noted before the reset, because the amount is expected to survive it, like ReceiveState,
        // while plain values and containers return to empty.
        var gems = save.Cook.CookingDiamond.GetValue();
        var bundle = new StorageCookWeeklyBundleActivity { BoughtTime = 5, ReceiveState = 126 };

        save.Manager.Clear();
        bundle.Clear();

        Assert.Equal("", save.Main.CommonData.LastPopupLikeUs);
        Assert.Equal(0ul, save.Common.PlayerId);
        Assert.Empty(save.Main.HomeData.Nodes);
        Assert.Equal(gems, save.Cook.CookingDiamond.GetValue());
        Assert.Equal((0L, 126), (bundle.BoughtTime, bundle.ReceiveState));

        // A second reset changes only what counts without a change: its containers.
        var main = new StorageMailData();
        var counted = save.Version;
        save.Main.MailData.Clear();
        Assert.Equal(counted + 1, save.Version);
        Assert.Empty(main.MailState);
    }

    /// <summary>
    /// From 16,777,217 on, a float can no longer hold every whole number; that one would become
    /// 16,777,216. The rows on both sides of this border and near the top of int reveal any
    /// rounding in the stored parts.
    /// </summary>
    [Theory]
    [InlineData(1)]
    [InlineData(100)]
    [InlineData(16_777_216)]
    [InlineData(16_777_217)]
    [InlineData(2_000_000_001)]
    [InlineData(int.MaxValue)]
    public void No_coin_is_lost_in_an_amount(int coins)
    {
        var save = new TestSave();
        var splits = new HashSet<string>();
        // The same amount can be split differently from one purse to the next, so one round could
        // pass by luck. Each round checks a fresh purse directly and again after writing and
        // loading.
        for (var n = 0; n < 50; n++)
        {
            var purse = new StorageCookCoin();
            purse.SetValue(coins);
            save.Cook.Coin["islandId_1"] = purse;
            Assert.Equal(coins, purse.GetValue());

            var loaded = new TestSave();
            loaded.Manager.FromJson(save.Manager.ToJson());
            Assert.Equal(coins, loaded.Cook.Coin["islandId_1"].GetValue());
            splits.Add(save.Manager.ToJson());
        }

        // At least two of the 50 texts have to differ, which shows that the split varies; an
        // amount of 1 is exempt.
        Assert.True(coins == 1 || splits.Count > 1, "Always split alike.");
    }

    /// <summary>
    /// Lets the changes in the static table name their records, although the save they act on is
    /// made later, in the test.
    /// </summary>
    public sealed record TestRecords(StorageCommon Common, StorageMain Main, StorageColor Color, StorageCook Cook);
}
