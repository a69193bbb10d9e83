/*
 * An album of two cards and two prizes is built for each test, with values small enough to follow
 * by hand. The constructor writes the table, loads it, initialises the album and starts listening
 * for new cards, in that order, because the album needs the card configs. The tests then save
 * cards from different sources and check the album, the fragments in DebrisModel, the reported
 * events and the log of item changes.
 */
using System.Text.Json;
using Quillo.Game.Analytics;
using Quillo.Game.Events;
using Quillo.Game.Gallery;
using Quillo.Game.Gallery.Cards;
using Quillo.Game.Gallery.Tables;
using Quillo.Game.Sdk.Storage.Records.Cook;

namespace Quillo.Game.Tests.Gallery;

public sealed class CardTests : GameTest
{
    /// <summary>
    /// Ids of the cards announced as new, filled by the listener once a frame has delivered the
    /// events.
    /// </summary>
    private readonly List<int> _told = [];

    public CardTests()
    {
        Assets[GalleryConfigManager.Path + ".json"] = JsonSerializer.Serialize(
            new GalleryTables
            {
                CardConfigs =
                [
                    new CardConfig { CardId = 7, PicType = 3, CardType = 5, MapRoom = -1, CardStar = 2, CardChipType = 1, CardChip = 20, CardChipReward = 4 },
                    new CardConfig { CardId = 8, PicType = 1, CardType = 2, MapRoom = 1201, CardStar = 5, CardChipType = 2, CardChip = 9, CardChipReward = 3 },
                ],
                RewardConfigs =
                [
                    new RewardConfig { RewardId = 1, PicType = 1, CookingPlace = "1201", CardType = 2, Target1 = 1 },
                    new RewardConfig { RewardId = 2, PicType = 1, CardType = 3, Target1 = 1 },
                ],
            },
            GalleryJson.Default.GalleryTables);
        Manager<GalleryConfigManager>.Instance.InitConfigs();
        Album.Init();
        Manager<EventDispatcher>.Instance.AddEventListener(
            GalleryModelManager.NewCardEvent, raised => _told.Add(((GalleryGetNewCardEvent<CardConfig>)raised).CardConfig.CardId));
    }

    private static GalleryModelManager Album => Manager<GalleryModelManager>.Instance;

    private static DebrisModel Fragments => Manager<DebrisModel>.Instance;

    [Fact]
    public void A_new_card_comes_into_the_album_and_a_second_one_breaks_into_fragments()
    {
        // The result tells what happened: -1 for a card the tables don't know, 0 for one that is
        // new in the album, otherwise the fragments a duplicate turned into, here the
        // CardChipReward of 4.
        Assert.Equal(-1, Album.SaveCard(99, GalleryCardObtainPosition.Achievement));
        Assert.Equal(0, Album.SaveCard(7, GalleryCardObtainPosition.Achievement));
        Assert.Equal(4, Album.SaveCard(7, GalleryCardObtainPosition.Lottery, new CardBagConfig { CardBagId = 12 }));
        // Events wait for the next frame, so without this step nothing would have been told.
        Host.Step();

        Assert.Equal([7], _told);
        // The counts are by stars: card 7 has two, and its duplicate adds no second card. Its chip
        // type 1 pays in blue fragments, and red stays at 0.
        Assert.Equal((1, 4, 0), (Album.GetMyCardsCount(2), Fragments.GetValue(GalleryDebrisType.Blue), Fragments.GetValue(GalleryDebrisType.Red)));
        // The duplicate is logged as fragments, not as a card, and a lottery card carries the id
        // of its pack as the first detail.
        Assert.Equal(
            [(Item.Card, ItemChangeReason.Achievement, ""), (Item.Fragment, ItemChangeReason.BuyCardBag, "12")],
            Manager<GameEventLog>.Instance.ItemChanges.Select(static change => (change.Item, change.Reason.Reason, change.Reason.Data1)));
        Assert.Equal([7], Album.Cards.GetCardConfigs(GalleryType.ACHIEVEMENT, -1, GalleryCardType.ACHIEVEMENT)!.Select(static card => card.CardId));
    }

    [Fact]
    public void Fragments_pay_for_a_card()
    {
        Fragments.Add(GalleryDebrisType.Red, 10, default);
        // Taking a card for fragments costs its CardChip of 9, so 10 red ones leave 1. The
        // following Cost of 2 is then refused.
        Assert.Equal(0, Album.SaveCard(8, GalleryCardObtainPosition.Debris));
        Assert.Equal(1, Fragments.GetValue(GalleryDebrisType.Red));
        Assert.False(Fragments.Cost(GalleryDebrisType.Red, 2, default));
        // Adding yellow fragments reports success, yet their value stays at 0.
        Assert.True(Fragments.Add(GalleryDebrisType.Yellow, 2, default));
        Assert.Equal(0, Fragments.GetValue(GalleryDebrisType.Yellow));
    }

    [Fact]
    public void A_full_menu_counts_for_the_prize_of_all_menus()
    {
        var all = Manager<GalleryConfigManager>.Instance.GetRewardConfig(2)!;
        // Prize 2 names no restaurant and counts full menus instead of cards. Card 8 is the whole
        // menu of 1201, so saving it raises the count from 0 to 1, which meets the target of 1.
        Assert.Equal((0, false), (Album.CurrentCards(all), Album.HasAvailableReward(GalleryType.RESTAURANT)));
        Album.SaveCard(8, GalleryCardObtainPosition.Lottery);
        Assert.Equal((1, true), (Album.CurrentCards(all), Album.HasAvailableReward(all, Album.CurrentCards(all))));
    }

    [Fact]
    public void A_card_is_new_until_the_player_has_looked_at_it()
    {
        Album.SaveCard(8, GalleryCardObtainPosition.Spin);
        Assert.True(Album.ShouldShowNewFlag(8) && Album.HasAnyNewCard(GalleryType.RESTAURANT) && !Album.HasAnyNewCard(GalleryType.ACHIEVEMENT));
        Album.SaveHasShownNewFlag(8);
        // Card 7 isn't owned, and marking it as seen must not bring it into the album as something
        // new.
        Album.SaveHasShownNewFlag(7);
        Assert.False(Album.HasAnyNewCard());
    }

    [Fact]
    public void The_album_follows_a_save_that_was_replaced()
    {
        // The cards are written into the save behind the album's back, so it learns of them
        // through Init. Card 404 has no config and is left out of the counts.
        Save<StorageCook>().Gallery.CardsDict[7] = new StorageGalleryCard { CardId = 7 };
        Save<StorageCook>().Gallery.CardsDict[404] = new StorageGalleryCard { CardId = 404 };
        Album.Init();
        Assert.Equal((1, 0), (Album.GetMyCardsCount(2), Album.GetMyCardsCount(5)));
    }
}
