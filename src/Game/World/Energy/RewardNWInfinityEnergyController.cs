using Quillo.Game.Analytics;
using Quillo.Game.UI.Common;
using Quillo.Game.UI.Windows;
using Quillo.Game.Wallets;

namespace Quillo.Game.World.Energy;

/// <summary>Gives the player an hour of unlimited energy.</summary>
public sealed class RewardNWInfinityEnergyController : UIWindowController
{
    private const string Panel = "RewardNWInfinityEnergy";
    private const int Hour = 3_600_000;

    private Action? _onCloseOver;

    /// <summary>The hour begins at once: a game that ends while the window shows has given it.</summary>
    /// <param name="reason">Why the player gets it.</param>
    /// <param name="onCloseOver">Runs when they have closed the window.</param>
    public static void Open(ItemChangeReasonArgs reason, Action? onCloseOver)
    {
        Manager<UIManager>.Instance.OpenWindowIn<RewardNWInfinityEnergyController>("Common", UIWindowType.PopupTip, window => window._onCloseOver = onCloseOver);
        Manager<EnergyModel>.Instance.SetEnergyUnlimitedTime(Hour, reason);
    }

    public override bool OnBack()
    {
        OnBtnOk();
        return true;
    }

    protected override void PrivateAwake()
    {
        BindEvent(Panel + "/Button", _ => OnBtnOk());
        BindEvent(Panel + "/close", _ => OnBtnOk());
    }

    protected override void OnOpenWindow() => CommonUtils.TweenOpen(GetItem(Panel)!.Transform);

    private void OnBtnOk() => Leave(GetItem(Panel), closed: _onCloseOver);
}
