using Quillo.Game.Activities.Achievements;
using Quillo.Game.Gallery;
using Quillo.Game.Home.Guides;

namespace Quillo.Game.Tests.Gallery;

public sealed class AlbumGuideTests : WholeGameTest
{
    private const string Heed = "until GuideOverlay/Mask 600\nwait 20\nobey\nwait 10\n";

    private static WorldGuideManager Guides => Manager<WorldGuideManager>.Instance;

    [Fact]
    public void Newcomers_are_led_to_their_first_cards_and_later_to_those_of_awards()
    {
        Play("until PlayButton\nwait 60\ntap PlayButton\nuntil UIDecorationMain/PlayButton 2000");
        TakeDailyGift();
        Play("reach 1083\nguides on\nopen Gallery/GalleryUI");

        // What the album is, the shop, the pack, the table, and the button that opens the pack.
        Play(string.Concat(Enumerable.Repeat(Heed, 5)) + """
            until Stage/__openBtn 200
            tap Stage/__openBtn
            until Buttons/__NextButton 600
            wait 30
            tap Buttons/__NextButton
            """);
        Assert.Equal((true, 1), (Guides.IsFinished(GuideStepEnum.E_Gallery), Manager<GalleryModelManager>.Instance.NewbieLotteryCount));

        // The page that has begun, a new card, the prize, and the next pack.
        Play(string.Concat(Enumerable.Repeat(Heed, 4)) + "until GalleryFunctionsListPanel 200\nkey Escape\nwait 30\nkey Escape\nwait 30\nkey Escape\nwait 60");
        Assert.True(Guides.IsFinished(GuideStepEnum.E_GalleryAfterLottery));

        Play("achieve 10 3");
        Assert.True(Manager<AchievementModel>.Instance.ClaimReward("10"));
        Play(Heed + "wait 30\ntap GalleryAchievementReward/Root\ngone GalleryAchievementReward\nopen Gallery/GalleryUI");

        // The tab, the goal, the card, what it says, its window's button; then a card that is missing, and the way to earn it.
        Play(string.Concat(Enumerable.Repeat(Heed, 7)));
        Assert.True(Guides.IsFinished(GuideStepEnum.E_GalleryAchievementCard) && Guides.IsFinished(GuideStepEnum.E_GalleryNextAchievementCard));
        Play("until LevelProperty 200");
    }

    [Fact]
    public void The_album_leads_on_whoever_comes_back_but_not_for_ever()
    {
        const string Look = "open Gallery/GalleryUI\nuntil GuideOverlay/Mask 600\nwait 20\nkey Escape\nwait 20\nkey Escape\ngone GalleryUI 200\n";
        Play("until PlayButton\nwait 60\ntap PlayButton\nuntil UIDecorationMain/PlayButton 2000");
        TakeDailyGift();
        Play("reach 1083\nguides on\n" + Look);
        Assert.False(Guides.IsFinished(GuideStepEnum.E_Gallery));
        Play(Look);
        Assert.True(Guides.IsFinished(GuideStepEnum.E_Gallery));
    }
}
