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

    public override bool OnBack()
    {
        Leave(GetItem("Root"));
        return true;
    }

    protected override void PrivateAwake() => BindEvent("Root", _ => Leave(GetItem("Root")));

    protected override void OnOpenWindow(object[] arguments)
    {
        if (arguments is not [EnterGalleryAchievementRewardParm parm, ..] || Manager<GalleryConfigManager>.Instance.GetCardConfig(parm.CardId) is not { } card)
            return;
        GetItem<Image>(Card + "Frame")!.Sprite = Stage.Assets.Sprite($"GalleryAtlas/card-frame-{card.CardStar}", Name);
        GetItem<Image>(Card + "Picture")!.Sprite = card.GetNormalSprite();
        GetItem<Label>(Card + "Name")!.Text = card.CardName;
        GetItem<Label>("Root/Line")!.Text = card.CardDes;
        for (var star = 1; star <= MostStars; star++)
            GetItem($"{Card}Stars/Star{star}")!.SetActive(star <= card.CardStar);
    }

    protected override void OpenWindowAudio() => Manager<AudioManager>.Instance.PlaySound(SfxNameConst.general_reward);
}
