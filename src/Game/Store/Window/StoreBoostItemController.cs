/*
 * Draws one boost cell of the store and passes its taps to the store model. Setting BoostId
 * redraws the cell, and the store window calls Refresh again when purchases or sales change.
 * Refresh reads name, price, lock and count anew from the model, so the id is the sole state kept
 * here. The tap handlers read that id at the moment of the tap.
 */
using Quillo.Engine.Drawing;
using Quillo.Engine.Objects;
using Quillo.Engine.Text;
using Quillo.Game.Data.Languages;
using Quillo.Game.Sdk.Core.Utilities;
using Quillo.Game.Sounds;
using Quillo.Game.UI.Common;
using Quillo.Game.UI.Notices;
using Quillo.Game.UI.Tips;
using Quillo.Game.UI.Windows;

namespace Quillo.Game.Store.Window;

/// <summary>A boost on its shelf. The first one of a kind may be free.</summary>
public sealed class StoreBoostItemController : Behaviour, IStoreCell
{
    private int _boostId;

    /// <summary>
    /// The id must belong to a boost with a config, because the setter redraws at once and reads
    /// its image, name and cost.
    /// </summary>
    public int BoostId
    {
        get => _boostId;
        set
        {
            _boostId = value;
            Refresh();
        }
    }

    private static StoreUIModel Store => Manager<StoreUIModel>.Instance;

    private SceneObject Icon => Object.Find("icon/icon")!;

    public void Refresh()
    {
        var boost = Store.GetBoostConfig(BoostId);
        var (isOpen, isFree) = (Store.IsBoostUnlocked(BoostId), Store.IsBoostFreeBuy(BoostId));
        Icon.Get<Image>()!.Sprite = Stage.Assets.Sprite("UIStore/" + boost.Image, nameof(StoreBoostItemController));
        Icon.Alpha = isOpen ? 1 : 0.5f;
        Object.Find("Number")!.Get<Label>()!.Text = boost.Name;
        Object.Find("icon/Gain")!.SetActive(isOpen);
        Object.Find("icon/Gain")!.Get<Label>()!.Text = Utils.FormatTimes(boost.BuyCount);
        Object.Find("icon/Lock")!.SetActive(!isOpen);
        Object.Find("ButtonUnlock")!.SetActive(!isOpen);
        Object.Find("ButtonFree")!.SetActive(isFree);
        // Paying needs a boost that is unlocked and not free. While isFree holds, ButtonFree
        // stands here instead.
        Object.Find("Button")!.SetActive(isOpen && !isFree);
        Object.Find("Button/BurronText_Green")!.Get<Label>()!.Text = $"{boost.CostDiamond}";
        // The badge stays hidden for a locked boost and for a count of 0, though its number is
        // written either way.
        Object.Find("icon/YouHave_Number")!.SetActive(isOpen && Store.BoostCount(BoostId) > 0);
        Object.Find("icon/YouHave_Number/Number2")!.Get<Label>()!.Text = $"{Store.BoostCount(BoostId)}";
    }

    protected override void OnCreated()
    {
        Object.Listen("Button", OnClickBuy);
        Object.Listen("ButtonFree", OnClickFree);
        Object.Listen("ButtonUnlock", OnClickLocked);
        Object.Listen("icon", OnClickGoods);
    }

    private void OnClickBuy()
    {
        // The gain is shown when BuyBoost returns true; a refused purchase stays silent. The
        // analytics data comes from the store window above this cell, or is null without one.
        if (Store.BuyBoost(BoostId, Object.GetAbove<StoreUIController>()?.IAPBIPara))
            ShowGain();
    }

    private void OnClickFree()
    {
        Store.TakeFreeBoost(BoostId);
        ShowGain();
    }

    private void OnClickLocked()
    {
        Notice3Controller.Open(Store.GetBoostConfig(BoostId));
    }

    private void OnClickGoods()
    {
        StoreMotion.Hop(Object.Find("icon")!);
        (Manager<UIManager>.Instance.OpenCookingWindow("Common/TipBox", UIWindowType.PopupTip) as TipBoxController)
            ?.ShowTipMsg(Texts.Get(Store.GetBoostConfig(BoostId).Use), Icon);
    }

    private void ShowGain()
    {
        Play(SfxNameConst.gain_diamond);
        CommonUtils.TweenBuyBoost(Icon.Transform);
    }

    private static void Play(string sound) => Manager<AudioManager>.Instance.PlaySound(sound);
}
