/*
 * Cards are saved straight into the album, then the page of an award is opened in a running home
 * scene and its prize box is tapped. The tests read the outcome from the album's reward states,
 * its marks for new cards and the clip of the box's animator. Frames have to pass between these
 * steps, since windows open, close and animate over time.
 */
using Quillo.Engine.Animation;
using Quillo.Game.Gallery;
using Quillo.Game.Gallery.Cards;
using Quillo.Game.Gallery.Pages;
using Quillo.Game.Gallery.Tables;
using Quillo.Game.Tests.UI;

namespace Quillo.Game.Tests.Gallery;

/// <summary>The pages of awards show the same cards, and each has its own prize for them.</summary>
public sealed class AwardPageTests : HomeTest
{
    private const string Box = "RewardBoxGroup/__ButtonReward";

    private static GalleryModelManager Album => Manager<GalleryModelManager>.Instance;

    private static GalleryConfigManager Tables => Manager<GalleryConfigManager>.Instance;

    [Fact]
    public void Whoever_closes_a_page_has_seen_its_cards()
    {
        var page = Tables.GetRewardConfig(101)!;
        var card = Tables.GetCardConfigs(page).First().CardId;
        Album.SaveCard(card, GalleryCardObtainPosition.Achievement);
        GalleryRestaurantsUIController.Open(page);
        Play("wait 60");
        // Having the page open for 60 frames is not enough: the mark goes when the window closes.
        Assert.True(Album.ShouldShowNewFlag(card));
        Windows.CloseWindow("Gallery/GalleryRestaurantsUI", destroy: true);
        Play("wait 2");
        Assert.False(Album.HasAnyNewCard());
    }

    [Fact]
    public void The_card_that_fills_the_last_menu_pays_for_its_menu_and_then_for_all()
    {
        var (menus, last) = (Tables.CardConfigs.Where(static card => card.GalleryType == GalleryType.RESTAURANT).ToList(), 0);
        // The loop leaves the id of the last saved card in last. By then all restaurant cards are
        // owned, so that card completes its own menu and the set of menus together.
        foreach (var card in menus)
            Album.SaveCard(last = card.CardId, GalleryCardObtainPosition.Lottery);
        // CheckReward works from the cards listed here, so the card has to be added first.
        Album.CardIds4Reward.Add(last);
        Assert.True(Album.CheckReward());
        // Two prizes follow each other in the award window, the menu's and then the one for all
        // menus, so it takes two taps before the window is gone.
        Play("until PublicGetAward\nwait 60\ntap __AcceptButton\nwait 120\ntap __AcceptButton\ngone PublicGetAward");
        Assert.Equal(1, Album.GetRewardState(Tables.RewardConfigs.Single(static prize => prize.IsForAllMenus).RewardId));
    }

    [Fact]
    public void Each_page_pays_its_own_prize()
    {
        var (first, all) = (Tables.GetRewardConfig(101)!, Tables.GetRewardConfig(104)!);
        // Target1 is the number of cards the first page asks for, so exactly enough are saved for
        // its prize and too few for the prize of all menus.
        foreach (var card in Tables.GetCardConfigs(first).Take(first.Target1).ToList())
        {
            Album.SaveCard(card.CardId, GalleryCardObtainPosition.Achievement);
            Album.SaveHasShownNewFlag(card.CardId);
        }

        // On the page for all menus the box must neither move nor pay, although the prize of the
        // first page is ready to be taken. On its own page it opens and changes that one state
        // from 0 to 1.
        Assert.Equal(("", 0, 0), Tap(all));
        Assert.Equal(("__RewardBtn_open", 1, 0), Tap(first));

        (string Clip, int First, int All) Tap(RewardConfig page)
        {
            GalleryRestaurantsUIController.Open(page);
            Play($"until {Box}\nwait 60\ntap {Box}\nwait 60");
            var window = Windows.FindWindow<GalleryRestaurantsUIController>("Gallery")!;
            var clip = window.Object.Find("ROOT/RewardScheduleGroup/Reward/" + Box)!.Get<Animator>()!.State ?? "";
            Windows.CloseWindow("Gallery/GalleryRestaurantsUI", destroy: true);
            // Both states are returned whichever page was tapped, so a prize paid out on the wrong
            // page would show.
            return (clip, Album.GetRewardState(first.RewardId), Album.GetRewardState(all.RewardId));
        }
    }
}
