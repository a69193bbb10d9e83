using Quillo.Game.Analytics;
using Quillo.Game.Sounds;
using Quillo.Game.Store.Window;
using Quillo.Game.World;

namespace Quillo.Game.Offers.NewChef;

/// <summary>Tells that gems come in greater numbers, and leads to the store.</summary>
public abstract class NewChefNoticeController() : OfferWindow("Root", "TopGroup/__CloseButton", "BottomGroup/CheckButton")
{
    protected override long? SecondsLeft => Manager<NewChefModel>.Instance.SecondsLeft;

    protected override void OpenWindowAudio() => Manager<AudioManager>.Instance.PlaySound(SfxNameConst.sfx_sale_popup);

    /// <summary>What comes next waits until the player has left the store.</summary>
    protected override void Buy()
    {
        var next = TakeContinuation();
        Leave(GetItem(Root), closed: () => StoreUIController.Open(
            StoreUIController.StoreType.Purchase,
            new BIIAPExtra { Placement = MonetizationIAPEventPlacement.PLACEMENT_NEW_CHEF, Data1 = $"{Manager<ClientMgr>.Instance.CurrentMaxLevel}" },
            StoreUIController.Position.lobby,
            onCloseOver: next));
    }
}
