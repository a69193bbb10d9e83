/*
 * Reveals the boost that came out of the box. OnOpenWindow fills in its picture and name and
 * starts a delay; until that has set _isOut, OnBack ignores taps, and afterwards it closes the
 * window.
 */
using Quillo.Engine.Animation.Tweens;
using Quillo.Engine.Drawing;
using Quillo.Engine.Text;
using Quillo.Game.Activities.Windows;
using Quillo.Game.Sounds;

namespace Quillo.Game.Activities.MysteryBox;

/// <summary>The lid flies off, and the raccoon jumps out with a boost.</summary>
public sealed class MysteryBoxGetBuffRewardController : EventWindow
{
    private const float SecondsUntilJump = 1.15f;

    private bool _isOut;

    protected override ActivityEntityBaseModel Event => Box;

    private static MysteryBoxActivityModel Box => Manager<MysteryBoxActivityModel>.Instance;

    /// <summary>Nobody misses the moment by a tap that was meant for the level.</summary>
    public override bool OnBack()
    {
        // The answer is true here as well, so the caller can't tell an ignored tap from one that
        // closes.
        if (!_isOut)
            return true;
        Manager<AudioManager>.Instance.PlaySound(SfxNameConst.button_s);
        Close();
        return true;
    }

    /// <summary>
    /// OnBack plays the click itself, and only when it closes; with the binding's own sound,
    /// ignored taps would click too.
    /// </summary>
    protected override void PrivateAwake() => BindEvent("Root", _ => OnBack(), playSound: false);

    protected override void OnOpenWindow()
    {
        if (Box.ActivedBoost is { } boost)
        {
            GetItem<Image>(Root + "Boost/Icon")!.Sprite = Stage.Assets.Sprite(MysteryBoxActivityModel.GetBoostPicture(boost), Name);
            GetItem<Label>(Root + "Name")!.Text = MysteryBoxActivityModel.GetBoostName(boost);
        }

        // This runs without a boost as well, since only _isOut lets OnBack close the window.
        Object.After(SecondsUntilJump, () =>
        {
            _isOut = true;
            Manager<AudioManager>.Instance.PlaySound(SfxNameConst.sfx_mysterybox_get);
        });
    }
}
