using Quillo.Engine.Animation.Tweens;
using Quillo.Engine.Drawing;
using Quillo.Engine.Objects;
using Quillo.Game.Analytics;
using Quillo.Game.Gallery.Shop;
using Quillo.Game.Home.Guides;

namespace Quillo.Game.Gallery.Guides;

/// <summary>
/// Leads newcomers to their first pack, to the page that it has begun, and to the second pack. Each window of the album
/// says when it shows what a lesson may point at.
/// </summary>
public sealed partial class GalleryGuider
{
    /// <summary>Until a window stands still.</summary>
    private const float SecondsToOpen = 0.5f;

    /// <summary>Until the guide before is gone.</summary>
    private const float LaterSeconds = 0.1f;

    private const int AlbumText = 10015;
    private const int HowToPlayText = 10006;
    private const int PacksText = 10007;
    private const int PackText = 10008;
    private const int TableText = 10020;
    private const int BuyText = 10021;
    private const int NewCardText = 10011;
    private const int PrizeText = 10009;
    private const int NextPackText = 10016;
    private const int DoubleText = 10010;

    /// <summary>The first pack has not been opened.</summary>
    public bool CanStartLottery => Album is { ShouldShowIcon: true, NewbieLotteryCount: 0 } && !Guides.IsFinished(GuideStepEnum.E_Gallery);

    /// <summary>The first pack was opened, and the album not looked at since.</summary>
    public bool IsAfterLottery =>
        Album is { ShouldShowIcon: true, NewbieLotteryCount: 1 }
        && Guides.IsFinished(GuideStepEnum.E_Gallery)
        && !Guides.IsFinished(GuideStepEnum.E_GalleryAfterLottery);

    private static GalleryModelManager Album => Manager<GalleryModelManager>.Instance;

    private static WorldGuideManager Guides => Manager<WorldGuideManager>.Instance;

    /// <summary>Points at the album's button at home; false when there is nothing to learn, or no button yet.</summary>
    public bool StartGuiderOnMainUIIcon(SceneObject? button)
    {
        if (!CanStartLottery || !Guides.TryShowGuide(Make(GuideStepEnum.E_Gallery, button, AlbumText, GalleryEntry.OpenAlbum)))
            return false;
        Report(GameEventType.GAME_EVENT_FTE_CARD_LOBBY_START);
        return true;
    }

    public void OnGalleryUIClosed() => EndAwards();

    /// <summary>The album is open.</summary>
    public void StartGuiderSayHow2Play(SceneObject packsButton, Action openShop)
    {
        if (!CanStartLottery)
            return;
        Report(GameEventType.GAME_EVENT_FTE_CARD_LOBBY_TAP_BUTTON);
        packsButton.After(SecondsToOpen, () =>
        {
            Report(GameEventType.GAME_EVENT_FTE_CARD_MAIN_START);
            Guides.TryShowGuide(Tell(GuideStepEnum.E_Gallery, target: null, HowToPlayText, () => StartGuiderOnPackageBtn(packsButton, openShop)) with { Subject = packsButton });
        });
    }

    /// <summary>The card shop is open. The first pack is bought from here.</summary>
    public void StartGuiderOnLotteryWindow(SceneObject pack, SceneObject? table, SceneObject buyButton, Action buy)
    {
        if (!CanStartLottery)
            return;
        Report(GameEventType.GAME_EVENT_FTE_CARD_MAIN_TAP_PACK);
        pack.After(SecondsToOpen, () => Guides.TryShowGuide(Tell(GuideStepEnum.E_Gallery, pack, PackText, () =>
        {
            if (table is null)
                StartGuiderOnLotteryBtn(buyButton, buy);
            else
                Later(table, () => Guides.TryShowGuide(Tell(GuideStepEnum.E_Gallery, table, TableText, () => StartGuiderOnLotteryBtn(buyButton, buy))));
        })));
    }

    /// <summary>The album shows again after the first pack.</summary>
    public void StartGuiderOn1stRestaurant(SceneObject restaurant, Action open)
    {
        if (!IsAfterLottery)
            return;
        restaurant.After(SecondsToOpen, () =>
        {
            Report(GameEventType.GAME_EVENT_FTE_CARD_MAIN_HIGHLIGHT_MAP);
            Guides.TryShowGuide(Make(GuideStepEnum.E_GalleryAfterLottery, restaurant, -1, open));
        });
    }

    /// <summary>A page shows its new cards.</summary>
    public void StartGuiderOnNewCard(SceneObject card, SceneObject prize, SceneObject packsButton, Action openShop)
    {
        if (!IsAfterLottery)
            return;
        Report(GameEventType.GAME_EVENT_FTE_CARD_MAIN_TAP_MAP);
        card.After(SecondsToOpen, () => Guides.TryShowGuide(Tell(GuideStepEnum.E_GalleryAfterLottery, card, NewCardText, () =>
            Later(prize, () =>
            {
                Report(GameEventType.GAME_EVENT_FTE_CARD_MAP_NEW);
                Guides.TryShowGuide(Tell(GuideStepEnum.E_GalleryAfterLottery, prize, PrizeText, () => EndGuiderGalleryAfterLottery(packsButton, openShop)));
            }))));
    }

    /// <summary>A card has come for the second time; its mark tells what it is worth.</summary>
    public void StartGuider1stRepeatedCard(SceneObject mark, SceneObject card)
    {
        if (Guides.IsRunning || Guides.IsFinished(GuideStepEnum.E_Gallery1stRepeatedCard))
            return;
        mark.After(SecondsToOpen, () =>
        {
            Report(GameEventType.GAME_EVENT_FTE_CARD_FRAGEMENT);

            // Whoever is about to tap on sees it only for a moment, and should not see it after each pack.
            var words = Tell(GuideStepEnum.E_Gallery1stRepeatedCard, mark, DoubleText, static () => { });
            if (Guides.TryShowGuide(words with { Look = words.Look with { Surroundings = Rect.Around(card.Transform) } }))
                Guides.SaveStep(GuideStepEnum.E_Gallery1stRepeatedCard);
        });
    }

    private static void StartGuiderOnPackageBtn(SceneObject packsButton, Action openShop) => Later(packsButton, () =>
    {
        Report(GameEventType.GAME_EVENT_FTE_CARD_MAIN_HIGHLIGHT_PACK);
        Guides.TryShowGuide(Make(GuideStepEnum.E_Gallery, packsButton, PacksText, openShop));
    });

    private static void StartGuiderOnLotteryBtn(SceneObject buyButton, Action buy) => Later(buyButton, () =>
    {
        Report(GameEventType.GAME_EVENT_FTE_CARD_PACK_HIGHLIGHT_BUY);
        Guides.TryShowGuide(Make(GuideStepEnum.E_Gallery, buyButton, BuyText, () =>
        {
            Report(GameEventType.GAME_EVENT_FTE_CARD_PACK_TAP_BUY);
            buy();
        }) with { IsSave = true });
    });

    private static void EndGuiderGalleryAfterLottery(SceneObject packsButton, Action openShop) => Later(packsButton, () =>
    {
        Report(GameEventType.GAME_EVENT_FTE_CARD_MAP_COLLECTION_REWARD);
        Guides.TryShowGuide(Make(GuideStepEnum.E_GalleryAfterLottery, packsButton, NextPackText, () =>
        {
            Report(GameEventType.GAME_EVENT_FTE_CARD_MAP_FREE_PACK);
            openShop();
        }) with
        {
            IsSave = true,
            ForceGuide = false,
            CallbackOutside = static () =>
            {
                Report(GameEventType.GAME_EVENT_FTE_CARD_MAP_FREE_PACK);
                Guides.SaveStep(GuideStepEnum.E_GalleryAfterLottery);
            },
        });
    });

    private static void Later(SceneObject target, Action show) => target.After(LaterSeconds, show);

    /// <summary>A hand shows where to tap.</summary>
    private static WorldGuideData Make(GuideStepEnum step, SceneObject? target, int text, Action inside) => new(step, target, inside)
    {
        TutorialId = text,
        IsSave = false,
        Look = new GuideLook { HasCircle = true },
    };

    /// <summary>Any tap goes on.</summary>
    private static WorldGuideData Tell(GuideStepEnum step, SceneObject? target, int text, Action goOn) => new(step, target, goOn)
    {
        TutorialId = text,
        IsSave = false,
        HasArrow = false,
        Look = new GuideLook { CanTouchAnywhere = true },
    };

    private static void Report(GameEventType type) => QuilloBI.SendGameEvent(type);
}
