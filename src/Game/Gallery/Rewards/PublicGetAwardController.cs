/*
 * Shows a page's prize in a popup window. Open hands the prize row to the window through the setup
 * callback, and OnOpenWindow then writes the text, picks one of two page layouts and fills the
 * prize slots. The accept button and the back key both end in Accept, which leaves the window and
 * has the album model check for rewards once it is closed.
 */
using Quillo.Engine.Drawing;
using Quillo.Engine.Text;
using Quillo.Game.Data.Languages;
using Quillo.Game.Gallery.Bar;
using Quillo.Game.Gallery.Tables;
using Quillo.Game.Sounds;
using Quillo.Game.UI.Windows;

namespace Quillo.Game.Gallery.Rewards;

/// <summary>Celebrates the prize for a page of the album, which the player has already. Prizes come one after the other.</summary>
public sealed class PublicGetAwardController : UIWindowController
{
    private RewardConfig? _reward;

    private const string Path = "Common/PublicGetAward";
    private const string Slots = "goods/__Content/ActivityReward";

    public static void Open(RewardConfig reward) => 
        Manager<UIManager>.Instance.OpenCookingWindow<PublicGetAwardController>(Path, UIWindowType.PopupTip, window => window._reward = reward);

    public override bool OnBack()
    {
        Accept();
        return true;
    }

    protected override void PrivateAwake() => BindEvent("__AcceptButton", _ => Accept());

    protected override void OnFirstFrame() => GalleryTopUIController.CheckSortingOrder(Object);

    protected override void OnOpenWindow()
    {
        if (_reward is not { } reward)
            return;
        // A prize for all menus has no single restaurant to name, so it takes a plain key.
        // Otherwise the restaurant's name is looked up first and then put into the sentence.
        GetItem<Label>("__DescriptionText")!.Text = reward.IsForAllMenus
            ? "&key.UI_album_all_menus_tip"
            : Texts.Get("&key.UI_gallery_cardbag_reward_tip_2", Texts.Get(reward.RestaurantName));
        ShowPage(reward);
        // Slots are named from 1 while the prize lists count from 0, so ActivityReward1 shows
        // entry 0. The loop ends at the first missing slot, so a gap in the names would leave
        // later slots unfilled. Slots beyond the end of the list are hidden by GalleryPrize.Show.
        for (var slot = 1; TryGetItem($"{Slots}{slot}", out var cell); slot++)
            GalleryPrize.Show(cell, reward, slot - 1);
    }

    /// <summary>A big picture shows whole, any other page with its cards around what it stands for.</summary>
    private void ShowPage(RewardConfig reward)
    {
        var isPuzzle = reward.GalleryType == GalleryType.PUZZLE;
        GetItem("Whole")!.SetActive(isPuzzle);
        GetItem("__AwardTypeGroup")!.SetActive(!isPuzzle);
        if (isPuzzle)
        {
            GetItem<Image>("Whole/Picture")!.Sprite = reward.GetPuzzleCompletedSprite();
            return;
        }

        GetItem<Image>("__AwardTypeGroup/__GalleryAwardTypeImage")!.Sprite = Stage.Assets.Sprite("GalleryAtlas/" + reward.RestaurantImage, Name);
        CardFan.Spread(GetItem("Fan")!, reward);
    }

    protected override void OpenWindowAudio() => Manager<AudioManager>.Instance.PlaySound(SfxNameConst.win);

    private void Accept() => Leave(GetItem("__AwardTypeGroup"), closed: static () => Manager<GalleryModelManager>.Instance.CheckReward());
}
