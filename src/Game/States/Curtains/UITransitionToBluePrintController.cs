using Quillo.Engine.Animation;
using Quillo.Engine.Routines;
using Quillo.Game.UI.Windows;

namespace Quillo.Game.States.Curtains;

/// <summary>A blueprint that is unrolled over the screen and rolled up again. Nothing starts it yet.</summary>
public sealed class UITransitionToBluePrintController : UIWindowController
{
    private const string Clip = "UI_transition_02";

    /// <summary>How long the open blueprint shows, in seconds; 0 when there is none.</summary>
    public static float GetAnimationLength() =>
        Manager<UIManager>.Instance.GetOpenedWindow<UITransitionToBluePrintController>()?.Animator.LengthOf(Clip) ?? 0;

    private Animator Animator => Object.Get<Animator>()!;

    public static IEnumerator<Wait?> StartAnimation()
    {
        if (Manager<UIManager>.Instance.OpenHomeWindow(UINameConst.UITransitionToBluePrint) is not UITransitionToBluePrintController window)
            yield break;
        window.Animator.Play(Clip);
        yield return Wait.Seconds(GetAnimationLength());
        window.CloseWindowWithinUIMgr(destroy: true);
    }

    protected override void PrivateAwake()
    {
    }
}
