using Quillo.Engine.Drawing;
using Quillo.Engine.Text;
using Quillo.Game.App.Audio;
using Quillo.Game.Data;
using Quillo.Game.UI.Windows;

namespace Quillo.Game.Gallery;

/// <summary>Celebrates the prize for a page of the album, which the player has already. Prizes come one after the other.</summary>
public sealed class PublicGetAwardController : UIWindowController
{
    private const string Path = "Common/PublicGetAward";
    private const string Slots = "goods/__Content/ActivityReward";

    public static void Open(RewardConfig reward) => Manager<UIManager>.Instance.OpenCookingWindow(Path, UIWindowType.PopupTip, reward);

    public override bool OnBack()
    {
        Accept();
        return true;
    }

    protected override void PrivateAwake() => BindEvent("__AcceptButton", _ => Accept());

    protected override void OnFirstFrame() => GalleryTopUIController.CheckSortingOrder(Object);

    protected override void OnOpenWindow(object[] arguments)
    {
        if (arguments is not [RewardConfig reward])
            return;
        var place = reward.GalleryType == GalleryType.PUZZLE ? "GalleryPuzzleMainAtlas/" : "GalleryAtlas/";
        GetItem<Image>("__AwardTypeGroup/__GalleryAwardTypeImage")!.Sprite = Stage.Assets.Sprite(place + reward.RestaurantImage, Name);
        GetItem<Label>("__DescriptionText")!.Text = Manager<LocalizationManager>.Instance.GetLocalizedStringWithFormat(
            "&key.UI_gallery_cardbag_reward_tip_2", Manager<LocalizationManager>.Instance.GetLocalizedString(reward.RestaurantName));
        CardFan.Spread(GetItem("Fan")!, reward);
        for (var slot = 1; TryGetItem($"{Slots}{slot}", out var cell); slot++)
            GalleryPrize.Show(cell, reward, slot - 1);
    }

    protected override void OpenWindowAudio() => Manager<AudioManager>.Instance.PlaySound(SfxNameConst.win);

    private void Accept() => Leave(GetItem("__AwardTypeGroup"), closed: static () => Manager<GalleryModelManager>.Instance.CheckReward());
}
