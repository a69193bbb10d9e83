/*
 * Tests the card packs, page prizes, table checks and spinning table of the gallery against small
 * tables of its own. The constructor writes those tables as a JSON asset, has GalleryConfigManager
 * read it and only then starts the album, so each test begins with the same eleven cards. The
 * tests draw through GalleryUtils and compare the cards with the counters of GalleryModelManager
 * and with the save. The tables are shaped so that luck hardly matters, and a changed number there
 * can upset several tests.
 */
using System.Text.Json;
using Quillo.Game.Gallery;
using Quillo.Game.Gallery.Tables;
using Quillo.Game.Sdk.Storage.Records.Cook;
using Quillo.Game.Wallets;

namespace Quillo.Game.Tests.Gallery;

public sealed class PackTests : GameTest
{
    /// <summary>
    /// Pack 1 has LevelMake 3 and CardMake 2, so two of its cards must have at least this many
    /// stars.
    /// </summary>
    private const int Good = 3;
    /// <summary>
    /// Also written as cardBagLevel, beside a cardBagNum of 4: a card of this rank is due in the
    /// fourth pack at the latest.
    /// </summary>
    private const int Great = 5;

    public PackTests()
    {
        // The star weights are a billion, 100,000 and 1, which leaves three stars about one chance
        // in 10,000. Good cards therefore come from the rules of the pack and not from the draw.
        // The asset must be in place before InitConfigs reads it.
        Assets[GalleryConfigManager.Path + ".json"] = JsonSerializer.Serialize(
            new GalleryTables
            {
                ControlConfigs =
                [
                    new ControlConfig { Id = "cardBagLevel", Arguments = $"{Great}" },
                    new ControlConfig { Id = "cardBagNum", Arguments = "4" },
                    new ControlConfig { Id = "cardBagNewPlayer", Arguments = "7,8" },
                ],
                CardConfigs =
                [
                    .. Enumerable.Range(1, 8).Select(static id => Person(id, stars: 1)),
                    Person(9, Good),
                    Person(10, Good),
                    Person(11, Great),
                ],
                CardBagConfigs =
                [
                    new CardBagConfig { CardBagId = 1, BagPrice = "300", PicType = [2], PicProbability = [1], CardMake = 2, LevelMake = Good },
                    new CardBagConfig { CardBagId = 7, CardId = [1, 9, 404] },
                    new CardBagConfig { CardBagId = 8, CardId = [1, 2], BagPrice = "5" },
                ],
                StarControlConfigs =
                [
                    new StarControlConfig { Id = 1, StarProbability = 1_000_000_000 },
                    new StarControlConfig { Id = Good, StarProbability = 100_000 },
                    new StarControlConfig { Id = Great, StarProbability = 1 },
                ],
                RewardConfigs =
                [
                    new RewardConfig { RewardId = 1, PicType = 3, CardType = 5, Target1 = 1 },
                    new RewardConfig { RewardId = 2, PicType = 3, CardType = 5, Target1 = 3 },
                ],
            },
            GalleryJson.Default.GalleryTables);
        Manager<GalleryConfigManager>.Instance.InitConfigs();
        Album.Init();
    }

    private static GalleryModelManager Album => Manager<GalleryModelManager>.Instance;

    [Fact]
    public void Newcomers_open_their_own_packs_first()
    {
        Assert.Equal(7, Album.GetCardBagConfig().CardBagId);
        // Pack 7 lists 1, 9 and 404, but no card 404 exists, so two cards come out. Pack 8 then
        // gives card 1 again, now as owned, beside the new card 2.
        Assert.Equal([(1, false), (9, false)], GalleryUtils.Lottery().Select(static card => (card.CardConfig.CardId, card.HaveBeenOwned)));
        Assert.Equal([(1, true), (2, false)], GalleryUtils.Lottery().Select(static card => (card.CardConfig.CardId, card.HaveBeenOwned)));
        // The two newcomer packs raise only their own counter. The wait for a great card still
        // stands at 0, and pack 1 is the next to open.
        Assert.Equal((1, 2, 0), (Album.GetCardBagConfig().CardBagId, Album.NewbieLotteryCount, Album.LotteryCount));
    }

    /// <summary>By mere luck, such cards would hardly ever come here.</summary>
    [Fact]
    public void Each_pack_holds_its_good_cards_and_a_great_one_ends_a_long_wait()
    {
        // Marks both newcomer packs as opened, so that the draws below come from pack 1.
        Save<StorageCook>().Gallery.CardBagNewPlayer.Add(7);
        Save<StorageCook>().Gallery.CardBagNewPlayer.Add(8);
        for (var pack = 1; pack <= 12; pack++)
        {
            var stars = GalleryUtils.Lottery().Select(static card => card.CardConfig.CardStar).ToList();
            Assert.Equal((GalleryUtils.LOTTERY_CARDS, 2), (stars.Count, stars.Count(static star => star >= Good)));
            // Packs 1 to 3 raise LotteryCount to 3, pack 4 brings the great card and sets it back
            // to 0, and pack 5 starts again at 1. The great card is one of the two good ones, not
            // a third.
            Assert.Equal((pack % 4 == 0, pack % 4), (stars.Contains(Great), Album.LotteryCount));
        }
    }

    [Fact]
    public void Prizes_of_a_page_come_one_after_the_other()
    {
        var prizes = Manager<GalleryConfigManager>.Instance.RewardConfigs;
        // Progress 1 meets the target of reward 1 and leaves reward 2, with target 3, as the next
        // one.
        Assert.Equal((1, 2), (Album.GetAvailableRewardModel(prizes, 1)?.Config.RewardId, Album.GetNextRewardConfig(prizes, 1)?.RewardId));
        Assert.Null(Album.GetNextRewardConfig(prizes, 3));
        // With reward 1 saved, progress 3 yields reward 2, while progress 2 falls short of its
        // target.
        Save<StorageCook>().Gallery.RewardsDict[1] = new StorageGalleryReward { RewardId = 1, Target = 1 };
        Assert.Equal(2, Album.GetAvailableRewardModel(prizes, 3)?.Config.RewardId);
        Assert.Null(Album.GetAvailableRewardModel(prizes, 2));
    }

    /// <summary>Such tables from the remote configuration change nothing.</summary>
    [Fact]
    public void Tables_that_could_not_be_shown_are_told_apart()
    {
        var broken = new GalleryTables
        {
            ControlConfigs = [new ControlConfig { Id = "cardBagLevel", Arguments = "5" }, new ControlConfig { Id = "cardBagNum", Arguments = "many" }],
            CardConfigs = [new CardConfig { CardId = 1, CardStar = 6 }],
            RewardConfigs = [new RewardConfig { CookingPlace = "the diner" }, new RewardConfig { Reward1 = [101] }],
            RotaryTableConfigs = [new RotaryTableConfig { RotaryTableProbability = [1, 2] }],
        };
        // One name is expected for each fault, in this order. The missing card bags count as a
        // fault too, and the two rewards are reported separately.
        Assert.Equal(["control", "cardbag", "card", "reward", "reward", "rotarytable"], GalleryRules.Check(broken).Select(static fault => fault.Table));
    }

    [Fact]
    public void A_card_table_on_which_nothing_can_win_takes_no_coins()
    {
        var table = new RotaryTableConfig
        {
            RotaryTablePrice = "100",
            RotaryTableType = [2],
            RotaryTableRewardId = [1],
            RotaryTableRewardNum = [3],
            RotaryTableProbability = [0],
        };
        ExpectsProblems = true;
        Manager<CoinModel>.Instance.SetCoin(100, disEvent: false);
        // The only plate has weight 0 and cannot win, so the result is null and the price of 100
        // stays in the wallet.
        Assert.Null(GalleryUtils.CheckSpinResult(table));
        Assert.Equal(100, Manager<CoinModel>.Instance.CoinNumber);

        // With weight 1 the only plate is sure to win, and the spin takes 100 of the 100 coins.
        table.RotaryTableProbability = [1];
        Assert.Equal(3, GalleryUtils.CheckSpinResult(table)!.GalleryLotteryModels!.Count);
        Assert.Equal(0, Manager<CoinModel>.Instance.CoinNumber);

        // A plate with a pack that is no more gives cards of the one on sale, and no other reward of that number.
        (table.RotaryTablePrice, table.RotaryTableRewardId) = ("0", [404]);
        Assert.Equal(3, GalleryUtils.CheckSpinResult(table)!.GalleryLotteryModels!.Count);
    }

    /// <summary>
    /// These cards share one Probability and PicType 2, the type pack 1 draws from, so among them
    /// only the stars matter.
    /// </summary>
    private static CardConfig Person(int id, int stars) =>
        new() { CardId = id, PicType = 2, MapRoom = -1, CardType = 4, CardStar = stars, Probability = 1, CardChipType = 1, CardChipReward = 2 };
}
