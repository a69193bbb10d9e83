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

/// <summary>Celebrates a card that an achievement has brought. It is opened with an <see cref="EnterGalleryAchievementRewardParm"/>.</summary>
public sealed class GalleryAchievementRewardController : UIWindowController
{
    /// <summary>Raised when the player has seen the card.</summary>
    public const string ClosedEvent = "GALLERY_ACHIEVEMENT_CLOSED";

    private int _cardId;

    public override bool OnBack()
    {
        Close();
        return true;
    }

    protected override void PrivateAwake() => BindEvent("Root", _ => Close());

    protected override void OnOpenWindow(object[] arguments)
    {
        if (arguments is not [EnterGalleryAchievementRewardParm parm, ..] || Manager<GalleryConfigManager>.Instance.GetCardConfig(parm.CardId) is not { } card)
            return;
        _cardId = card.CardId;
        GalleryCardCellController.Create(GetItem("Root/Card")!).Init(card, GalleryCardCellController.DisplayType.Info);
        GetItem<Label>("Root/Line")!.Text = Texts.Get(card.CardDes, parm.NeedNum);
        Manager<GalleryGuider>.Instance.StartGuiderAchievement(GetItem("Root/Card")!);
    }

    protected override void OnFirstFrame() => GalleryTopUIController.CheckSortingOrder(Object);

    protected override void OpenWindowAudio() => Manager<AudioManager>.Instance.PlaySound(SfxNameConst.general_reward);

    /// <summary>The card may have filled a page. In the lesson about such cards, the player takes the prize in the album.</summary>
    private void Close() => Leave(GetItem("Root"), closed: () =>
    {
        Manager<EventDispatcher>.Instance.DispatchEvent(new BaseEvent(ClosedEvent));
        if (Manager<GalleryGuider>.Instance.HasAchievementCard)
            return;
        Manager<GalleryModelManager>.Instance.CardIds4Reward.Add(_cardId);
        Manager<GalleryModelManager>.Instance.CheckReward();
    });
}
