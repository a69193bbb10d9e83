/*
 * Draws one upgrade item as a grid tile and plays its unlock and level-up motions. Init hands over
 * the model and Refresh redraws from it, without reloading the model from the save. When the model
 * stands at WillUnlock, Refresh starts the unpacking, which marks the item as introduced and ends
 * in another Refresh that finds it unlocked. The active Cookerbox part doubles as the flag that an
 * unpacking is running.
 */
using System.Numerics;
using Quillo.Engine.Animation;
using Quillo.Engine.Animation.Tweens;
using Quillo.Engine.Drawing;
using Quillo.Engine.Objects;
using Quillo.Engine.Text;
using Quillo.Engine.UI;
using Quillo.Game.Data.Languages;
using Quillo.Game.Data.Worlds;
using Quillo.Game.Sounds;
using Quillo.Game.UI.Common;
using Quillo.Game.UI.Notices;

namespace Quillo.Game.World.Upgrades;

/// <summary>A food or a device as a tile of a grid: how far it has come, or that it is still locked.</summary>
public sealed class UpgradeItemController : Behaviour
{
    private const float UnlockDelay = 0.5f;

    public UpgradeShopItemModel TheItemModel { get; private set; } = null!;

    public int ID => TheItemModel.ID;

    private Button ItemBtn => Object.Get<Button>()!;

    public void Init(UpgradeShopItemModel item)
    {
        TheItemModel = item;
        Refresh();
    }

    public void Refresh()
    {
        // What is being unpacked shows itself when the box is gone.
        if (Part("Cookerbox").ActiveSelf)
            return;
        var isLocked = TheItemModel.ItemState == UpgradeShopItemState.Locked;
        // An item at the top level that still waits to be unpacked does not count as best, so its
        // star appears only after the unpacking.
        var isBest = TheItemModel is { ItemState: UpgradeShopItemState.Unlock, IsMaxLevel: true };
        // Each full redraw clears the recommendation, so a caller that wants it must call
        // ShowRecommend after Refresh.
        ShowRecommend(false);
        ShowPicture(isLocked);
        Part("Star").SetActive(isBest);
        Part("State").SetActive(!isBest);
        UIUtils.SetImage(Part("State"), isLocked ? "UICommon/button_grey_3" : "UICommon/button_green_2");
        var world = Manager<WorldConfigManager>.Instance.GetWorldConfig(Manager<ClientMgr>.Instance.CurrWorldId)!;
        UIUtils.SetImage(Part("State/Image"), isLocked ? "UICommon/icon_lock" : "UIIconAll/" + world.LevelTopCoinImage);
        SetTextUI(isLocked);
        // Comes last because the animation hides the picture and the state that the lines above
        // have just shown.
        if (TheItemModel.ItemState == UpgradeShopItemState.WillUnlock)
            PlayWillUnlockAnim(UnlockDelay);
    }

    public void ShowRecommend(bool isShown) => Part("Recommend").SetActive(isShown);

    public void SetTextUI(bool isLocked)
    {
        var row = TheItemModel.StaticData;
        Part("State/Text_Gray").SetActive(isLocked);
        Part("State/Text").SetActive(!isLocked);
        // The numbers are experience held over experience needed for the next step: 30 held with a
        // row asking 50 gives "EXP:30/50".
        Part("State/Text").Get<Label>()!.Text = $"LV:{row.Level} EXP:{TheItemModel.CookerExp}/{row.CookerExp}";
    }

    /// <summary>Unpacks the thing, which the player has not seen yet.</summary>
    /// <param name="delay">Seconds until it begins.</param>
    public void PlayWillUnlockAnim(float delay)
    {
        // Without an animator nothing is hidden and the item is not marked as introduced, so it
        // stays at WillUnlock.
        if (Object.Get<Animator>() is not { } animator)
            return;
        Part("State").SetActive(false);
        Part("CookerImage").SetActive(false);
        Part("Cookerbox").SetActive(true);
        // With the delay of 0.5 that Refresh passes, the sounds come at 1.3 and 1.5 seconds and
        // the final redraw at 1.75.
        Begin(animator, "unlock", delay)
            .Wait(0.8f).Call(static () => Play(SfxNameConst.upgrade))
            .Wait(0.2f).Call(() =>
            {
                End(animator, "unlock");
                Play(SfxNameConst.upgrade_unlock);
            })
            .Wait(0.25f).Call(() =>
            {
                // The box must go first, or Refresh would return at its opening check and leave
                // picture and state hidden.
                Part("Cookerbox").SetActive(false);
                Refresh();
            });
    }

    /// <summary>Shows that the thing has got better.</summary>
    /// <param name="delay">Seconds until it begins.</param>
    public void PlayUpLevelAnim(float delay)
    {
        if (Object.Get<Animator>() is not { } animator)
            return;
        Play(SfxNameConst.upgrade_unlock);
        Begin(animator, "doupgrade", delay)
            .Call(static () => Play(SfxNameConst.upgrade))
            .Wait(1).Call(() => End(animator, "doupgrade"));
    }

    public void OnClick()
    {
        if (TheItemModel.ItemState == UpgradeShopItemState.Locked)
        {
            Play(SfxNameConst.upgrade_locked);
            Notice3Controller.Open(
                TheItemModel.StaticData.Name,
                "UpgradeCommon/upgrade_icon_parcel",
                Texts.Get("&key.UI_tip_unlock_lv_text", CommonUtils.GetDisplayIDByLevelId(TheItemModel.UnlockLevelId)));
        }
        else if (TheItemModel.IsMaxLevel)
        {
            UpgradeUI3Controller.Open(new UpgradeDetailModel(TheItemModel));
        }
    }

    protected override void OnCreated() => ItemBtn.Clicked += OnClick;

    private static void Play(string sound) => Manager<AudioManager>.Instance.PlaySound(sound);

    /// <summary>The tile takes no taps until the motion has ended.</summary>
    private Sequence Begin(Animator animator, string motion, float delay)
    {
        // Held from the start, so that an Init during the delay cannot get a different item marked
        // as introduced.
        var item = TheItemModel;
        ItemBtn.Interactable = false;
        return Stage.Tweens.Sequence(Object).Wait(delay).Call(() =>
        {
            animator.Set(motion, true);
            // This also reloads the model, which moves it from WillUnlock to Unlock; otherwise the
            // closing Refresh would start the unpacking again.
            item.SaveIntroduced();
        });
    }

    private void End(Animator animator, string motion)
    {
        animator.Set(motion, false);
        ItemBtn.Interactable = true;
    }

    private void ShowPicture(bool isLocked)
    {
        var picture = Part("CookerImage");
        // Brings back the picture that PlayWillUnlockAnim hid.
        picture.SetActive(true);
        picture.Transform.Scale = Vector2.One;
        if (isLocked)
            UIUtils.SetImage(picture, "UpgradeCommon/upgrade_icon_parcel");
        else
            KitchenPictures.Show(picture.Get<Image>()!, TheItemModel.Mapid, TheItemModel.StaticData);
    }

    /// <summary>
    /// Paths are relative to the tile and must match its tree, as callers use the result without a
    /// null check.
    /// </summary>
    private SceneObject Part(string path) => Object.Find(path)!;
}
