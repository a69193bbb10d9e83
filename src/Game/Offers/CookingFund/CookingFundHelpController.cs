/*
 * Leads the button, the back action and the listener set by ListenEverywhere to one exit, OnBack,
 * which leaves through Root.
 */
using Quillo.Game.UI.Common;
using Quillo.Game.UI.Windows;

namespace Quillo.Game.Offers.CookingFund;

/// <summary>Shows how the golden spoon goes.</summary>
public sealed class CookingFundHelpController : UIWindowController
{
    public override bool OnBack()
    {
        Leave(GetItem("Root"));
        return true;
    }

    protected override void PrivateAwake()
    {
        BindEvent("Root/Button", _ => OnBack());
        Object.ListenEverywhere(() => OnBack());
    }
}
