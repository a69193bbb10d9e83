using Quillo.Engine.Drawing;
using Quillo.Engine.Text;
using Quillo.Game.App.Audio;
using Quillo.Game.UI.Windows;

namespace Quillo.Game.Gallery;

/// <summary>Celebrates a card that an achievement has brought. It is opened with an <see cref="EnterGalleryAchievementRewardParm"/>.</summary>
public sealed class GalleryAchievementRewardController : UIWindowController
{
    private const string Card = "Root/Card/";
    private const int MostStars = 5;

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
        GetItem<Image>(Card + "Frame")!.Sprite = Stage.Assets.Sprite($"GalleryAtlas/card-frame-{card.CardStar}", Name);
        GetItem<Image>(Card + "Picture")!.Sprite = card.GetNormalSprite();
        GetItem<Label>(Card + "Name")!.Text = card.CardName;
        GetItem<Label>("Root/Line")!.Text = card.CardDes;
        for (var star = 1; star <= MostStars; star++)
            GetItem($"{Card}Stars/Star{star}")!.SetActive(star <= card.CardStar);
    }

    protected override void OpenWindowAudio() => Manager<AudioManager>.Instance.PlaySound(SfxNameConst.general_reward);

    /// <summary>The card may have filled a page.</summary>
    private void Close() => Leave(GetItem("Root"), closed: () =>
    {
        Manager<GalleryModelManager>.Instance.CardIds4Reward.Add(_cardId);
        Manager<GalleryModelManager>.Instance.CheckReward();
    });
}
