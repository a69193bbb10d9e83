/*
 * Opens the places where gems and energy are bought, if the moment allows it. AreOpen refuses
 * during a guide and while the store stands open on its Purchase tab; both Open methods add the
 * condition of the home's window and otherwise do nothing.
 */
using Quillo.Game.Analytics;
using Quillo.Game.Home.Guides;
using Quillo.Game.Lobby.Window;
using Quillo.Game.Offers.Energy;
using Quillo.Game.Store.Window;
using Quillo.Game.Systems;
using Quillo.Game.UI.Common;
using Quillo.Game.UI.CurrencyBar;
using Quillo.Game.UI.Notices;
using Quillo.Game.UI.Windows;
using Quillo.Game.Wallets;
using Quillo.Game.World;

namespace Quillo.Game.Lobby.Buttons;

/// <inheritdoc/>
public sealed class Refills : IRefills
{
    private static FSModel Street => Manager<FSModel>.Instance;

    /// <summary>Whoever is being shown the home is not led elsewhere by a slip of the finger.</summary>
    public bool AreOpen =>
        !GlobalSystem<GuideSubSystem>.Instance.IsShowingGuide()
        && StoreUIController.Opened is not { TabType: StoreUIController.StoreType.Purchase };

    /// <summary>
    /// "is not false" lets null through: with no home window open there is nothing to object, and
    /// only an explicit false blocks buying.
    /// </summary>
    private bool IsBuyingOpen => AreOpen && UIDecorationMainController.Opened?.IfCanClickButton() is not false;

    public void OpenGems()
    {
        if (!IsBuyingOpen)
            return;
        var placement = Street.IsInFSHome
            ? MonetizationIAPEventPlacement.PLACEMENT_FS_LOBBY_DIAMOND_INDICATOR
            : MonetizationIAPEventPlacement.PLACEMENT_LOBBY_DIAMOND_INDICATOR;
        StoreUIController.Open(StoreUIController.StoreType.Purchase, placement, StoreUIController.Position.hud);
    }

    public void OpenEnergy(EnergyWallet energy)
    {
        if (!IsBuyingOpen)
            return;
        // Full energy brings a notice in place of the shop.
        if (energy.IsEnergyFull)
            CommonUtils.OpenCommonConfirmWindow(new NoticeUIData { DescString = "&key.UI_energy_full_and_no_need_buy_text" });
        else
            BuyEnergyController.Open(UIWindowType.Normal);
    }
}
