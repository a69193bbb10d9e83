/*
 * Runs the window for one page of the album. Open hands the window its reward, PrivateAwake binds
 * the buttons and events, and OnOpenWindow fills in the title, picture and shelves, calls Refresh
 * and starts ShowNewCard, which waits for the shelves and then starts the guides. Refresh sets the
 * bar, the count and the box, and keeps in _canTake whether the prize can be taken. OnClickReward
 * goes by that flag, so a change in cards or rewards must pass through Refresh before a click
 * counts it.
 */
using Quillo.Engine.Animation;
using Quillo.Engine.Drawing;
using Quillo.Engine.Routines;
using Quillo.Engine.Text;
using Quillo.Engine.UI;
using Quillo.Game.Analytics;
using Quillo.Game.Events;
using Quillo.Game.Gallery.Guides;
using Quillo.Game.Gallery.Rewards;
using Quillo.Game.Gallery.Shop;
using Quillo.Game.Gallery.Tables;
using Quillo.Game.UI.Windows;

namespace Quillo.Game.Gallery.Pages;

/// <summary>A page of the album with its cards, and the prize for all of them.</summary>
public sealed class GalleryRestaurantsUIController : UIWindowController
{
    private const string Path = "Gallery/GalleryRestaurantsUI";
    private const string Schedule = "ROOT/RewardScheduleGroup/Reward/";
    private const string Box = Schedule + "RewardBoxGroup/";

    private RewardConfig _reward = new();
    private bool _canTake;
    private PrizeTip _tip = null!;

    private static GalleryModelManager Album => Manager<GalleryModelManager>.Instance;

    public static void Open(RewardConfig reward) => 
        Manager<UIManager>.Instance.OpenCookingWindow<GalleryRestaurantsUIController>(Path, UIWindowType.PopupTip, window => window._reward = reward);

    public override bool OnBack()
    {
        Leave(GetItem("ROOT"));
        return true;
    }

    protected override void PrivateAwake()
    {
        BindEvent("ROOT/Book/__backBtn", _ => Leave(GetItem("ROOT")));
        BindEvent("ROOT/__cardPackageBtn", _ => OpenShop());
        BindEvent(Box + "__ButtonReward", _ => OnClickReward());
        _tip = PrizeTip.Make(GetItem("ROOT/__GalleryTipReward")!, GetItem(Box + "__ButtonReward")!);
        Object.Hear(Refresh, GalleryModelManager.NewCardEvent, GalleryModelManager.RewardsEvent);
    }

    protected override void OnOpenWindow()
    {
        if (_reward is not { } reward)
            return;
        (Album.BiGalleryPuzzleType, Album.BiGalleryMapRoom) = (reward.GalleryPuzzleType, reward.GalleryMapRoom);
        GetItem<Label>("ROOT/Book/Title/Text")!.Text = reward.RestaurantName;
        GetItem<Image>(Schedule + "View/House")!.Sprite = Stage.Assets.Sprite("GalleryAtlas/" + reward.RestaurantImage, Name);
        // Only awards change the paper; for other types the sprite stays as the window has it.
        if (reward.GalleryType == GalleryType.ACHIEVEMENT)
            GetItem<Image>("ROOT/Book/__ScrollView/Paper")!.Sprite = Stage.Assets.Sprite("AlbumAtlas/paper-grape", Name);
        var shelves = GetItem("ROOT/Book/__ScrollView")!.Add<GalleryCardsShelfController>();
        shelves.Init(Manager<GalleryConfigManager>.Instance.GetCardConfigs(reward));
        Refresh();
        // Needs shelves.Init first, as the routine waits for the shelves to be filled.
        StartRoutine(ShowNewCard(shelves));
    }

    /// <summary>
    /// Takes back what OnOpenWindow set, so that the album no longer points at this page.
    /// </summary>
    protected override void OnCloseWindow(bool destroy)
    {
        (Album.BiGalleryPuzzleType, Album.BiGalleryMapRoom) = (-1, -1);
    }

    private IEnumerator<Wait?> ShowNewCard(GalleryCardsShelfController shelves)
    {
        yield return Wait.Until(() => shelves.IsFilled);
        var guider = Manager<GalleryGuider>.Instance;
        // Without a new card to scroll to, this guide is not started.
        if (shelves.Scroll2NewCard() is { } card)
            guider.StartGuiderOnNewCard(card.Object, GetItem(Box + "__ButtonReward")!, GetItem("ROOT/__cardPackageBtn")!, OpenShop);
        if (_reward.GalleryType == GalleryType.ACHIEVEMENT)
            guider.StartGuiderAchievementClick1stCard(shelves);
    }

    private void OpenShop() => GalleryFunctionsListPanelController.Open(_reward.GalleryType);

    private void Refresh()
    {
        var current = Album.CurrentCards(_reward);
        var target = _reward.Target1;
        _canTake = Album.HasAvailableReward(_reward, current);
        GetItem<ProgressBar>(Schedule + "__SliderFood")!.Value = target > 0 ? (float)current / target : 0;
        // The count stops at the target: 14 cards of 12 read 12/12.
        GetItem<Label>(Box + "__ScheduleTextFood")!.Text = $"{Math.Min(current, target)}/{target}";
        var box = GetItem<Animator>(Box + "__ButtonReward")!;
        // A full page without a prize to take shows its box open. A page that is not full gets no
        // animation.
        if (_canTake)
            box.Play("__RewardBtn_loop");
        else if (target > 0 && current >= target)
            box.Play("__RewardBtn_open");
    }

    /// <summary>Takes the prize, or shows what it will be. Some pages show the same cards, but each has a prize of its own.</summary>
    private void OnClickReward()
    {
        // Sent for either outcome, before it is decided whether the prize is taken or the tip
        // shown.
        QuilloBI.SendGameEvent(GameEventType.GAME_EVENT_ALBUM_VIEW_REWARD, $"{_reward.RewardId}");
        if (!_canTake)
        {
            _tip.Toggle(_reward);
            return;
        }

        _tip.Hide();
        Album.AcceptReward(_reward);
        // Reads _canTake anew, so that the next click does not go by the value from before the
        // prize was taken.
        Refresh();
    }
}
