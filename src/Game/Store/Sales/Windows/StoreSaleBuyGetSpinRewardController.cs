/*
 * Presents one prize of the wheel in a popup and, once that has closed, starts its flight from the
 * middle. Open stores the prize in the window, and OnOpenWindow fills the plate and the amount
 * from it. Both the clip's mark and the back button end in OnClosePanel, so the flight follows
 * either way.
 */
using Quillo.Engine.Animation;
using Quillo.Engine.Text;
using Quillo.Game.Data.Common;
using Quillo.Game.Data.Common.Bonus;
using Quillo.Game.Sounds;
using Quillo.Game.UI.Effects;
using Quillo.Game.UI.Windows;

namespace Quillo.Game.Store.Sales.Windows;

/// <summary>Shows a prize of the wheel for a moment, and lets it fly to where the player keeps such things.</summary>
public sealed class StoreSaleBuyGetSpinRewardController : UIWindowController
{
    private const float SecondsOfFlight = 1.2f;

    private StoreSaleBuyGetSpinSpinConfig? _prize;

    public static void Open(StoreSaleBuyGetSpinSpinConfig prize) =>
        Manager<UIManager>.Instance.OpenWindowIn<StoreSaleBuyGetSpinRewardController>("Common", UIWindowType.PopupTip, window => window._prize = prize);

    [ClipMark]
    public void OnClosePanel() => Leave(GetItem("Root"), closed: () =>
    {
        if (_prize is { } prize)
            Manager<EffectManager>.Instance.FlyReward(prize.Type, prize.Value, System.Numerics.Vector2.Zero, SecondsOfFlight);
    });

    public override bool OnBack()
    {
        OnClosePanel();
        return true;
    }

    protected override void PrivateAwake()
    {
    }

    protected override void OnOpenWindow()
    {
        // Without a prize the plate stays as it was loaded, and closing starts no flight.
        if (_prize is not { } prize)
            return;
        var reward = Manager<GameConfigManager>.Instance.GetRewardConfigById(prize.Type)!;
        ServedPrize.Show(GetItem("Root/Prize")!, prize);
        GetItem<Label>("Root/QuantityText")!.Text = RewardsConfig.ParseRewardNumText(reward, prize.Value);
    }

    protected override void OpenWindowAudio() => Manager<AudioManager>.Instance.PlaySound(SfxNameConst.shopsale_spin_show);
}
