using Quillo.Game.UI.Common;
using Quillo.Game.UI.Windows;

namespace Quillo.Game.UI.Rewards;

/// <summary>A gift that opens by itself before the rewards show.</summary>
public sealed class GiftGroupController : UIWindowController
{
    private const float OpenSeconds = 1.3f;

    public override bool IsDarkening => true;

    /// <param name="cb">Shows the rewards.</param>
    public void Init(Action cb)
    {
        Manager<UIManager>.Instance.Root.EnableTouch(false, this);
        StartRoutine(CommonUtils.DelayWork(OpenSeconds, () =>
        {
            CloseWindowWithinUIMgr(destroy: true);
            Manager<UIManager>.Instance.Root.EnableTouch(true, this);
            cb();
        }));
    }

    /// <summary>The player has to wait.</summary>
    public override bool OnBack() => true;

    protected override void PrivateAwake() => IsPlayDefaultCloseAudio = false;
}
