/*
 * Plays the breaking of the bank: marks in the window's animation clip call the shake, the crack,
 * the count and finally OnReady, which lets Claim work. On waking, it closes the bank's other two
 * windows and takes over the main one's Closed callback. Claim, reached by a tap or the back key,
 * closes this window; Fly then sends the gems off and runs that callback. Gems only feeds what is
 * shown, as nothing here adds to the player's balance.
 */
using System.Numerics;
using Quillo.Engine.Animation;
using Quillo.Engine.Drawing;
using Quillo.Engine.Text;
using Quillo.Game.Activities.Windows;
using Quillo.Game.Data.Common.Bonus;
using Quillo.Game.Sounds;
using Quillo.Game.Store;
using Quillo.Game.UI.Effects;
using Quillo.Game.UI.Windows;

namespace Quillo.Game.Activities.PiggyBank;

/// <summary>The piggy bank breaks. The player has his gems already, and sees them fly to the wallet.</summary>
public sealed class PiggyBankRewardController : EventWindow
{
    private const float SecondsToCount = 0.5f;
    private const float SecondsOfFlight = 1.2f;

    public int Gems { get; set; }
    private bool _isReady;

    /// <inheritdoc/>
    public override bool IsGround => false;

    protected override ActivityEntityBaseModel Event => Piggy;

    private static PiggyBankActivityModel Piggy => Manager<PiggyBankActivityModel>.Instance;

    /// <summary>
    /// Returns true even while Claim still ignores the key, so an early press changes nothing.
    /// </summary>
    public override bool OnBack()
    {
        Claim();
        return true;
    }

    [ClipMark]
    public void OnShaken()
    {
        Manager<AudioManager>.Instance.PlaySound(SfxNameConst.sfx_piggybank_shake);
        PiggyFigure.Shake(GetItem(Root + "Pig/Piggy")!);
    }

    [ClipMark]
    public void OnCracked()
    {
        Manager<AudioManager>.Instance.PlaySound(SfxNameConst.sfx_piggybank_smash);
        GetItem<Particles>(Root + "Gems")!.Play();
        GetItem<Particles>(Root + "Shards")!.Play();
    }

    [ClipMark]
    public void OnCounted()
    {
        Manager<AudioManager>.Instance.PlaySound(SfxNameConst.sfx_piggybank_getreward);
        var confetti = GetItem<Particles>(Root + "Confetti")!;
        confetti.Burst = 90;
        confetti.Play();
        // Counts from 0 to Gems in half a second; ShowCount cuts off fractions, so 12.7 on the way
        // reads "+12".
        Stage.Tweens.Number(0, Gems, SecondsToCount, ShowCount, owner: Object);
    }

    /// <summary>A tap goes on from now on: nobody should miss the moment by one that came too early.</summary>
    [ClipMark]
    public void OnReady() => _isReady = true;

    protected override void PrivateAwake()
    {
        // Silent here because Claim plays the button sound itself, and only once a tap counts.
        BindEvent("Root", _ => Claim(), playSound: false);
        Manager<UIManager>.Instance.FindWindow<PiggyBankWarningController>("PiggyBank")?.CloseWindowWithinUIMgr(destroy: true);
        if (Manager<UIManager>.Instance.FindWindow<PiggyBankMainUIController>("PiggyBank") is not { } bank)
            return;
        // Handed over before the main window is destroyed, so that Fly can still call whoever
        // waits for it.
        Closed = bank.Closed;
        bank.CloseWindowWithinUIMgr(destroy: true);
    }

    protected override void OnOpenWindow()
    {
        ShowCount(0);
    }

    private void ShowCount(float gems) => GetItem<Label>(Root + "NumText")!.Text = $"+{(int)gems}";

    private void Claim()
    {
        if (!_isReady)
            return;
        Manager<AudioManager>.Instance.PlaySound(SfxNameConst.button_s);
        // Read before closing, since Fly runs as the closing callback and needs a starting point
        // without the picture.
        var place = GetItem(Root + "DiamondImage")!.Transform.Position;
        Close(() => Fly(place));
    }

    private void Fly(Vector2 from)
    {
        Manager<StoreUIModel>.Instance.CheckVerifyUnfulfilledPayments();
        Manager<EffectManager>.Instance.FlyReward(RewardIds.Gems, Gems, from, SecondsOfFlight);
        Closed?.Invoke();
    }
}
