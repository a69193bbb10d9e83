/*
 * Shows the gems of an opened egg, then lets them fly off as the window closes. Open sets the
 * amount through the window's callback, and OnOpenWindow writes it. The animation's marks, a tap
 * and the back button lead to OnSeen, which ends it.
 */
using Quillo.Engine.Animation;
using Quillo.Engine.Drawing;
using Quillo.Engine.Text;
using Quillo.Game.Activities.Windows;
using Quillo.Game.Data.Common.Bonus;
using Quillo.Game.Sounds;
using Quillo.Game.UI.Effects;

namespace Quillo.Game.Activities.WeeklyBundle;

/// <summary>An egg is cracked.</summary>
public sealed class WeeklyBundleRewardController : EventWindow
{
    private const float SecondsOfFlight = 1.2f;

    private int _gems;

    protected override ActivityEntityBaseModel Event => Manager<WeeklyBundleActivityModel>.Instance;

    public static void Open(int gems) => Manager<WeeklyBundleActivityModel>.Instance.OpenWindow<WeeklyBundleRewardController>(window => window._gems = gems);

    public override bool OnBack()
    {
        OnSeen();
        return true;
    }

    [ClipMark]
    public void OnCracked()
    {
        Manager<AudioManager>.Instance.PlaySound(SfxNameConst.general_reward);
        GetItem<Particles>(Root + "Sparkles")!.Play();
        var confetti = GetItem<Particles>(Root + "Confetti")!;
        confetti.Burst = 90;
        confetti.Play();
    }

    [ClipMark]
    public void OnSeen()
    {
        // Several ways lead here, and only the first may count, or the gems would fly twice.
        if (IsLeaving)
            return;
        // Read before closing, so the flight does not need the label's object afterwards.
        var place = GetItem(Root + "Gems")!.Transform.Position;
        Close(() =>
        {
            Manager<EffectManager>.Instance.FlyReward(RewardIds.Gems, _gems, place, SecondsOfFlight);
            Closed?.Invoke();
        });
    }

    protected override void PrivateAwake() => BindEvent("Root", _ => OnSeen());

    protected override void OnOpenWindow()
    {
        GetItem<Label>(Root + "NumText")!.Text = $"+{_gems}";
    }
}
