using Quillo.Engine.Objects;
using Quillo.Engine.Routines;
using Quillo.Engine.Text;
using Quillo.Game.UI.Common;
using Quillo.Game.UI.Windows;

namespace Quillo.Game.UI.Tips;

/// <summary>Short messages that rise and fade. The window goes some seconds after the last one.</summary>
public sealed class UIPublicTextFlyController : UIWindowController
{
    private const float LateCloseTime = 5;
    private const int MaxMsgCount = 10;

    private SceneObject _template = null!;
    private Routine? _lateClose;
    private int _count;

    /// <param name="msg">A text, or its key.</param>
    public static void Popup(string msg) =>
        (Manager<UIManager>.Instance.OpenHomeWindow(UINameConst.UIPublicTextFly) as UIPublicTextFlyController)?.Show(msg);

    /// <summary>The back key is for what lies below.</summary>
    public override bool OnBack() => false;

    protected override void PrivateAwake()
    {
        IsPlayDefaultOpenAudio = false;
        IsPlayDefaultCloseAudio = false;
        _template = GetItem("Animator")!;
        _template.SetActive(false);
    }

    private void Show(string msg)
    {
        if (_count == MaxMsgCount)
            return;
        _count++;
        var copy = _template.Clone();
        copy.GetInTree<Label>()!.Text = msg;
        copy.SetActive(true);
        _lateClose?.Stop();
        _lateClose = StartRoutine(CommonUtils.DelayWork(LateCloseTime, () => CloseWindowWithinUIMgr(destroy: true)));
    }
}
