/*
 * Shows a won card with the line about its achievement, then passes the card on to the album's
 * reward check. Open hands over the parm, from which OnOpenWindow fills the window and starts the
 * guide. Back and a tap on Root both end in Close, whose follow-up work waits in the callback
 * given to Leave.
 */
using Quillo.Engine.Text;
using Quillo.Game.Data.Languages;
using Quillo.Game.Events;
using Quillo.Game.Gallery.Bar;
using Quillo.Game.Gallery.Cards;
using Quillo.Game.Gallery.Guides;
using Quillo.Game.Gallery.Tables;
using Quillo.Game.Sounds;
using Quillo.Game.UI.Windows;

namespace Quillo.Game.Gallery.Awards;

/// <summary>Celebrates a card that an achievement has brought.</summary>
public sealed class GalleryAchievementRewardController : UIWindowController
{
    /// <summary>Raised when the player has seen the card.</summary>
    public const string ClosedEvent = "GALLERY_ACHIEVEMENT_CLOSED";

    private EnterGalleryAchievementRewardParm? _parm;

    public static bool Open(EnterGalleryAchievementRewardParm parm) =>
        Manager<UIManager>.Instance.OpenWindowIn<GalleryAchievementRewardController>("Gallery", UIWindowType.PopupTip, window => window._parm = parm) is not null;

    public override bool OnBack()
    {
        Close();
        return true;
    }

    protected override void PrivateAwake() => BindEvent("Root", _ => Close());

    protected override void OnOpenWindow()
    {
        // Without a parm or a known card, the card, the line and the guide are all skipped.
        if (_parm is null || Manager<GalleryConfigManager>.Instance.GetCardConfig(_parm.CardId) is not { } card)
            return;
        GalleryCardCellController.Create(GetItem("Root/Card")!).Init(card, GalleryCardCellController.DisplayType.Info);
        GetItem<Label>("Root/Line")!.Text = Texts.Get(card.CardDes, _parm.NeedNum);
        Manager<GalleryGuider>.Instance.StartGuiderAchievement(GetItem("Root/Card")!);
    }

    protected override void OnFirstFrame() => GalleryTopUIController.CheckSortingOrder(Object);

    protected override void OpenWindowAudio() => Manager<AudioManager>.Instance.PlaySound(SfxNameConst.general_reward);

    /// <summary>The card may have filled a page. In the lesson about such cards, the player takes the prize in the album.</summary>
    private void Close() => Leave(GetItem("Root"), closed: () =>
    {
        // This only queues the event: listeners run in the dispatcher's Update, after the rest of
        // this callback, and with no listener it is dropped.
        Manager<EventDispatcher>.Instance.DispatchEvent(new BaseEvent(ClosedEvent));
        if (Manager<GalleryGuider>.Instance.HasAchievementCard)
            return;
        // The card is listed before CheckReward runs, so that the check can take it into account.
        Manager<GalleryModelManager>.Instance.CardIds4Reward.Add(_parm!.CardId);
        Manager<GalleryModelManager>.Instance.CheckReward();
    });
}
