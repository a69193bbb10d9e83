/*
 * A pack is bought in one game, which is killed after a given number of frames, and a second game
 * starts from the files left behind. The loop in the test moves the end further back each round,
 * while BuyAndEnd and Start do the two halves. Whatever the moment, the second game must own all
 * five cards or none, and once the open prizes are taken, coins and gems must match exactly.
 */
using Quillo.Game.Gallery;
using Quillo.Game.Gallery.Cards;
using Quillo.Game.Gallery.Tables;
using Quillo.Game.Sdk.Core.Settings;
using Quillo.Game.Sdk.Storage;
using Quillo.Game.Tests.Net;
using Quillo.Game.Tests.Store;
using Quillo.Game.UI.Windows;
using Quillo.Game.Wallets;

namespace Quillo.Game.Tests.Gallery;

/// <summary>The game ends somewhere between the payment for a pack and the last of three prizes that its cards have earned.</summary>
public sealed class KilledPackTests : ServerTest
{
    private const int Coins = 1000;
    private const int Price = 500;
    /// <summary>
    /// Windows are sent back every tenth frame, so a step of eleven shifts the end by one frame
    /// against that rhythm: 0, 11, 22 and so on.
    /// </summary>
    private const int FramesBetweenEnds = 11;

    /// <summary>The last cards of two restaurants and of a big picture, and two others.</summary>
    private static readonly int[] InPack = [1111, 2011, 1210, 2004, 4112];

    private static readonly int[] Prizes = [1, 2, 201];

    private static GalleryModelManager Album => Manager<GalleryModelManager>.Instance;

    private static GalleryConfigManager Tables => Manager<GalleryConfigManager>.Instance;

    private ServerAccess Access => new(Server.Address.TrimEnd('/'), Secret);

    [Fact]
    public void What_is_paid_is_in_the_album_and_prizes_come_once()
    {
        var (paid, unpaid, taken) = (0, 0, new HashSet<int>());
        // An outcome is -1 for an unpaid pack, otherwise the number of prizes already received, 0
        // to 3. The loop goes on until four different outcomes have been seen.
        for (var frames = 0; taken.Count <= Prizes.Length; frames += FramesBetweenEnds)
        {
            var folder = Directory.CreateTempSubdirectory("packs").FullName;
            var (left, gems) = BuyAndEnd(folder, frames);
            using (var next = Start(left))
            {
                var owned = InPack.Count(Album.IsMyCard);
                var had = Prizes.Count(static prize => Album.GetRewardState(prize) > 0);
                // Payment and cards belong together, so part of a pack would mean the save was
                // written halfway.
                Assert.True(owned == 0 || owned == InPack.Length, $"{owned} cards after {frames} frames");
                if (owned == 0)
                    unpaid++;
                else
                    paid++;
                taken.Add(owned == 0 ? -1 : had);
                // Prizes received before the end must not be paid again here, and the missing ones
                // must still be available. Either mistake would show in the totals below.
                TakePrizes();
                var expected = owned == 0 ? [] : Prizes.Select(Tables.GetRewardConfig).ToList();
                // A paid pack leaves 1000 - 500 = 500 coins plus what the three prizes hold of
                // reward 102, and the gems grow by their reward 101. An unpaid one leaves both as
                // they were.
                Assert.Equal(
                    (Coins - (owned == 0 ? 0 : Price) + expected.Sum(static prize => CountOf(prize!, 102)), gems + expected.Sum(static prize => CountOf(prize!, 101))),
                    (Manager<CoinModel>.Instance.CoinNumber, next.Gems));
            }

            Directory.Delete(folder, recursive: true);
            Directory.Delete(left, recursive: true);
        }

        Assert.True(unpaid > 0 && paid > 10, $"{unpaid} ends before the pack was saved, {paid} behind");
    }

    private (string Left, int Gems) BuyAndEnd(string folder, int frames)
    {
        using var game = Start(folder);
        // Price and cards are changed in the loaded config, so this has to follow Start, which
        // loads the tables.
        var pack = Tables.GetCardBagConfig(101)!;
        (pack.BagPrice, pack.CardId) = ($"{Price}", InPack);
        Manager<CoinModel>.Instance.SetCoin(Coins, disEvent: false);
        foreach (var card in Tables.CardConfigs.Where(static card => card.MapRoom is 1201 or 1202 || card.GalleryPuzzleType == 1))
        {
            // Everything else in the two restaurants and the picture is owned beforehand, so the
            // pack completes three prizes at once.
            if (!InPack.Contains(card.CardId))
                Album.SaveCard(card.CardId, GalleryCardObtainPosition.Achievement);
        }

        // The state before the purchase has to be on disk, or a game killed at frame 0 would leave
        // nothing to compare with.
        game.Get<StorageManager>().SaveAndFlush();
        var gems = game.Gems;
        GalleryUtils.ClickLottery(pack, guide: false);
        for (var frame = 0; frame < frames; frame++)
        {
            game.Step();
            // Going back now and then closes the windows that wait for the player, so the sequence
            // of cards and prizes moves on.
            if (frame % 10 == 9)
                Manager<UIManager>.Instance.Back();
        }

        return (game.Kill(), gems);
    }

    private StoreGame Start(string folder)
    {
        var game = new StoreGame(Access, folder, new StepRecord());
        game.Step();
        // The album is built from the save and the card configs, so the game's first step and the
        // tables come before it.
        Tables.InitConfigs();
        Album.Init();
        return game;
    }

    /// <summary>In the album, the player takes what is still there.</summary>
    private static void TakePrizes()
    {
        // The list is complete before the first prize is accepted, because accepting changes the
        // states that the filter reads.
        foreach (var prize in Tables.RewardConfigs.Where(static prize => Album.HasAvailableReward(prize, Album.CurrentCards(prize))).ToList())
            Album.AcceptReward(prize);
    }

    /// <summary>
    /// Ids and amounts are parallel lists matched by position: ids 102, 101 with amounts 50, 2 give
    /// 50 for reward 102. An id that occurs twice is added up, and an absent one gives 0.
    /// </summary>
    private static int CountOf(RewardConfig prize, int reward) =>
        prize.Reward1.Zip(prize.Reward1num).Where(thing => thing.First == reward).Sum(static thing => thing.Second);
}
