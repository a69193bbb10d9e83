using Quillo.Engine;
using Quillo.Engine.Animation.Tweens;
using Quillo.Engine.Drawing;
using Quillo.Engine.Objects;
using Quillo.Engine.Routines;
using Quillo.Game.Analytics;
using Quillo.Game.Events;
using Quillo.Game.Gallery.Awards;
using Quillo.Game.Gallery.Cards;
using Quillo.Game.Gallery.Pages;
using Quillo.Game.Gallery.Shop;
using Quillo.Game.Home.Guides;
using Quillo.Game.UI.Windows;

namespace Quillo.Game.Gallery.Guides;

/// <summary>The lesson about the first card that comes with an award: where it lies, and how to earn the next one.</summary>
public sealed partial class GalleryGuider
{
    private const int AwardWonText = 10012;
    private const int AwardCardText = 10013;

    private GalleryCardsShelfController? _awards;
    private GalleryCardCellController? _firstAward;

    public GalleryGuider() =>
        Manager<EventDispatcher>.Instance.AddEventListener(GalleryAchievementRewardController.ClosedEvent, OnAchievementClosed);

    /// <summary>The lesson has begun, and the album was not closed since.</summary>
    public bool HasAchievementCard { get; private set; }

    /// <summary>The player knows the album, but not the cards that awards bring.</summary>
    public bool IsStartAchievementRecordAvailable =>
        Album.ShouldShowIcon
        && Guides.IsFinished(GuideStepEnum.E_Gallery)
        && Guides.IsFinished(GuideStepEnum.E_GalleryAfterLottery)
        && !Guides.IsFinished(GuideStepEnum.E_GalleryAchievementCard);

    /// <summary>The player has read such a card, and does not know yet where to earn another one.</summary>
    public bool IsStartNextAchievementRecordAvailable =>
        Album.ShouldShowIcon
        && Guides.IsFinished(GuideStepEnum.E_Gallery)
        && Guides.IsFinished(GuideStepEnum.E_GalleryAfterLottery)
        && Guides.IsFinished(GuideStepEnum.E_GalleryAchievementCard)
        && !Guides.IsFinished(GuideStepEnum.E_GalleryNextAchievementCard);

    private bool IsInAwardLesson => HasAchievementCard && IsStartAchievementRecordAvailable;

    /// <summary>An award has brought a card, which shows in a window of its own.</summary>
    public void StartGuiderAchievement(SceneObject card)
    {
        if (!IsStartAchievementRecordAvailable)
            return;
        HasAchievementCard = true;
        card.After(SecondsToOpen, () =>
        {
            Report(GameEventType.GAME_EVENT_FTE_ACHIEVEMENT_START);
            var words = TellOfAward(target: null, AwardWonText, static () => { });
            Guides.TryShowGuide(words with { Subject = card, Look = words.Look with { Surroundings = Rect.Around(card.Transform) } });
        });
    }

    /// <summary>The album is open.</summary>
    public void StartGuiderAchievementClickTab(SceneObject tab, Action turnToIt)
    {
        if (!IsInAwardLesson)
            return;
        Report(GameEventType.GAME_EVENT_FTE_ACHIEVEMENT_LOBBY_TAP_BUTTON);
        tab.After(SecondsToOpen, () => PointAtAward(GameEventType.GAME_EVENT_FTE_ACHIEVEMENT_HIGHLIGHT_TAB, tab, turnToIt));
    }

    /// <summary>The album shows its awards.</summary>
    public void StartGuiderOn1stSubAchievement(SceneObject goal, Action open)
    {
        if (IsInAwardLesson)
            goal.After(SecondsToOpen, () => Guides.TryShowGuide(Make(GuideStepEnum.E_GalleryAchievementCard, goal, -1, open)));
    }

    /// <summary>All cards of awards stand on their shelves. The new one is the one to look at.</summary>
    public void StartGuiderAchievementClick1stCard(GalleryCardsShelfController shelves)
    {
        if (!IsInAwardLesson || (shelves.Cells.FirstOrDefault(static cell => cell.IsNewCard()) ?? shelves.Cells.FirstOrDefault()) is not { } card)
            return;
        (_awards, _firstAward) = (shelves, card);
        Report(GameEventType.GAME_EVENT_FTE_ACHIEVEMENT_TAP_TAB);
        card.Object.After(SecondsToOpen, () =>
        {
            Report(GameEventType.GAME_EVENT_FTE_ACHIEVEMENT_HIGHLIGHT_CARD_1);
            Guides.TryShowGuide(PointAtCard(GuideStepEnum.E_GalleryAchievementCard, card));
        });
    }

    /// <summary>A card of an award shows large.</summary>
    public void StartGuiderAchievementCard(SceneObject words, SceneObject closeButton, Action close)
    {
        if (!IsInAwardLesson || _awards is null)
            return;
        Report(GameEventType.GAME_EVENT_FTE_ACHIEVEMENT_TAP_CARD_1);
        words.After(SecondsToOpen, () => Guides.TryShowGuide(TellOfAward(words, AwardCardText, () => StartGuiderAchievementCloseInfo(closeButton, close))));
    }

    /// <summary>A card of an award shows large that is still to be earned; its button leads to a level.</summary>
    public void StartGuiderNextAchievement(SceneObject levelButton, Action findLevel)
    {
        if (!IsStartNextAchievementRecordAvailable || _awards is null)
            return;
        Report(GameEventType.GAME_EVENT_FTE_ACHIEVEMENT_TAP_CARD_2);
        levelButton.After(SecondsToOpen, () =>
        {
            Report(GameEventType.GAME_EVENT_FTE_ACHIEVEMENT_CARD_2);
            Guides.TryShowGuide(Make(GuideStepEnum.E_GalleryNextAchievementCard, levelButton, -1, findLevel) with { IsSave = true });
            EndAwards();
        });
    }

    private static void PointAtAward(GameEventType shown, SceneObject target, Action tapped)
    {
        Report(shown);
        Guides.TryShowGuide(Make(GuideStepEnum.E_GalleryAchievementCard, target, -1, tapped));
    }

    private static WorldGuideData PointAtCard(GuideStepEnum step, GalleryCardCellController card) =>
        Make(step, card.Object, -1, card.OnClickInfo);

    private static WorldGuideData TellOfAward(SceneObject? target, int text, Action goOn) =>
        Tell(GuideStepEnum.E_GalleryAchievementCard, target, text, goOn) with { Look = new GuideLook { CanTouchAnywhere = true, IsTransparent = true } };

    private void OnAchievementClosed(BaseEvent raised)
    {
        if (IsInAwardLesson)
            Stage.Current.Routines.Start(PointAtAlbum());
    }

    /// <summary>Awards are taken in a window of their own, behind which the album's button lies.</summary>
    private IEnumerator<Wait?> PointAtAlbum()
    {
        yield return Wait.Until(() => !IsInAwardLesson
            || (!Guides.IsRunning && IHomeWindow.Opened is { IsInFront: true }));
        if (IsInAwardLesson && GalleryEntry.FindButton(IHomeWindow.Opened?.Object) is { } button)
            PointAtAward(GameEventType.GAME_EVENT_FTE_ACHIEVEMENT_LOBBY_HIGHLIGHT_BUTTON, button, GalleryEntry.OpenAlbum);
    }

    private void StartGuiderAchievementCloseInfo(SceneObject closeButton, Action close) => Later(closeButton, () =>
    {
        Report(GameEventType.GAME_EVENT_FTE_ACHIEVEMENT_CARD_1);
        Guides.TryShowGuide(Make(GuideStepEnum.E_GalleryAchievementCard, closeButton, -1, () =>
        {
            close();
            StartGuiderNextAchievement();
        }) with { IsSave = true });
    });

    /// <summary>Points at the nearest card that is still to be earned.</summary>
    private void StartGuiderNextAchievement()
    {
        if (!IsStartNextAchievementRecordAvailable || _awards is not { } shelves || shelves.FindMissingBeside(_firstAward!) is not { } next)
            return;
        Report(GameEventType.GAME_EVENT_FTE_ACHIEVEMENT_CLOSE_CARD_1);
        next.Object.After(SecondsToOpen, () =>
        {
            shelves.ScrollTo(next);
            Report(GameEventType.GAME_EVENT_FTE_ACHIEVEMENT_HIGHLIGHT_CARD_2);
            Guides.TryShowGuide(PointAtCard(GuideStepEnum.E_GalleryNextAchievementCard, next));
        });
    }

    private void EndAwards()
    {
        HasAchievementCard = false;
        (_awards, _firstAward) = (null, null);
    }
}
