/*
 * Reads the saved files again and again while a won level is being closed, as if the game had
 * ended at that moment. ReadLeft copies the data folder, opens the copy with a storage of its own
 * and sums up what was won. Each reading must equal the state before the win or the one after it,
 * with no mixture of the two.
 */
using Quillo.Engine.Preferences;
using Quillo.Game.Activities.HalloweenCandy;
using Quillo.Game.Sdk.Core.Ciphers;
using Quillo.Game.Sdk.Storage;
using Quillo.Game.Sdk.Storage.Records.Color;
using Quillo.Game.Sdk.Storage.Records.Common;
using Quillo.Game.Sdk.Storage.Records.Cook;
using Quillo.Game.Sdk.Storage.Records.Main;
using Quillo.Game.Start.Privacy;
using Quillo.Game.Tests.Activities;
using Quillo.Game.Wallets;

namespace Quillo.Game.Tests.Level;

/// <summary>The game ends anywhere between the last plate of a level and the next visit at home.</summary>
public sealed class KilledResultTests : PlayedLevelTest
{
    private const string Name = "preferences";
    private const int Frames = 400;

    private static HalloweenCandyModel Candy => Manager<HalloweenCandyModel>.Instance;

    [Fact]
    public void A_won_level_is_there_with_all_that_it_has_brought_or_not_at_all()
    {
        Play("reach 2011\nupgrade 1");
        EventRounds.Tell("HalloweenCandy", "a", change: static table => table.Replace("0.15", "0.5", StringComparison.Ordinal));
        EventRounds.Tell("WinStreak", "b");
        EventRounds.Tell("PiggyBank", "c");
        Play("robot on\nlevel 2011\nuntil HalloweenCandyGameUI 900\nwait 1500\nrobot off");
        // Without candies the win would not change that count, and the test could not tell whether
        // it was saved along with the rest.
        Assert.True(Level.GetCurrentActivityCount(Candy.ActivityType) > 0, "Nobody has brought candies.");

        var left = new List<Win> { ReadLeft() };
        Play("end won");
        // The number of readings depends on Kills.Count, and the step is at least one frame. A
        // count of 80 gives steps of 5 frames.
        for (var frame = 0; frame < Frames; frame += Math.Max(1, Frames / Kills.Count(80)))
        {
            Host.Run(Math.Max(1, Frames / Kills.Count(80)));
            left.Add(ReadLeft());
            if (frame == Frames / 2)
                Play("gone LevelCompletedUI/Wait\ntap MiddleBG/close");
        }

        var (before, after) = (left[0], left[^1]);
        // Win is a record, so == compares all six values: new coins with old candies would match
        // neither side.
        Assert.All(left, win => Assert.True(win == before || win == after, $"{win} is neither {before} nor {after}"));
        Assert.Equal((Candy.CandyCount, Manager<CoinModel>.Instance.CoinNumber, 2011), (after.Candies, after.Coins, after.Level));
        // Each prize must have grown, or a value that was not saved would go unnoticed.
        Assert.True(after.Candies > before.Candies && after.Coins > before.Coins && after.Streak > before.Streak && after.Spoons > before.Spoons && after.Bank > before.Bank, $"{before}, {after}");
    }

    protected override void AddServices()
    {
        Directory.CreateDirectory(DataFolder);
        var file = new PreferenceFile(Path.Combine(DataFolder, Name));
        // The preferences lie in a real file, since ReadLeft needs something on disk to copy. The
        // privacy terms are marked as agreed beforehand.
        file.SetInt(PrivacyModel.AgreedKey, 1);
        Stage.Services.Set<PreferenceStore>(file);
    }

    /// <summary>What the next game would find if this one ended now.</summary>
    private Win ReadLeft()
    {
        // Works on a copy, so that reading leaves the running game's own files alone.
        var copy = Kills.Copy(DataFolder, Name);
        var preferences = new PreferenceFile(Path.Combine(copy, Name));
        var storage = new StorageManager(preferences, new RijndaelManager(preferences.Secret), static () => 0);
        storage.Init(new StorageCommon(), new StorageMain(), new StorageColor(), new StorageCook());
        var cook = storage.GetStorage<StorageCook>();
        var events = cook.ActivityDataNew;
        // Comes before the folder is deleted, while the preferences still have a place to write
        // to.
        preferences.Flush();
        Directory.Delete(copy, recursive: true);
        return new Win(
            cook.MaxLevel,
            cook.Coin.Values.Sum(static coin => coin.GetValue()),
            events.ActivityHalloweenCandy.Values.Sum(static night => night.CandyCount),
            events.ActivityWinStreak.Values.Sum(static streak => (int)streak.WinLevelContinuousAmount),
            cook.CookingFundBasedScore.GetValueOrDefault("2"),
            events.ActivityPiggyBank.Values.Sum(static bank => bank.AllPiggyBankData.Values.Sum(static one => one.DiamondData)));
    }

    private sealed record Win(int Level, int Coins, int Candies, int Streak, int Spoons, int Bank);
}
