/*
 * Looks for leaks by opening and closing two windows over and over, then comparing the number of
 * objects and tweens and checking through weak references that the closed windows can be
 * collected.
 */
using System.Runtime.CompilerServices;
using Quillo.Game.UI.Common;
using Quillo.Game.UI.Notices;
using Quillo.Game.UI.Windows;

namespace Quillo.Game.Tests.UI.Windows;

public sealed class ManyWindowsTests : HomeTest
{
    [Fact]
    public void A_thousand_windows_leave_nothing_behind()
    {
        // The home's buttons come a second after the home.
        Host.Run(70);
        var opened = new List<WeakReference>();
        // Ten rounds come first, so that whatever is made once and kept is already part of the
        // counts being compared.
        OpenAndClose(10, opened);
        var (objects, tweens) = (CountObjects(), Stage.Tweens.Count);
        OpenAndClose(1000, opened);
        Assert.Equal((objects, tweens), (CountObjects(), Stage.Tweens.Count));

        // What has changed is remembered until the next picture is drawn.
        Stage.Drawing.Prepare();
        GC.Collect();
        GC.WaitForPendingFinalizers();
        GC.Collect();
        Assert.InRange(opened.Count(window => window.IsAlive), 0, 3);
    }

    /// <summary>
    /// Not inlined, so that no local of this method can keep a window alive when the caller
    /// collects garbage.
    /// </summary>
    [MethodImpl(MethodImplOptions.NoInlining)]
    private void OpenAndClose(int times, List<WeakReference> opened)
    {
        for (var i = 0; i < times; i++)
        {
            CommonUtils.OpenCommonConfirmWindow(new NoticeUIData { DescString = "Again" });
            opened.Add(new WeakReference(Windows.GetOpenedWindowByPath<UIWindow>("Common/Notice")));
            Windows.OpenHomeWindow(UINameConst.UIWaiting);
            Host.Run(2);
            Windows.CloseWindow(UINameConst.UIWaiting, destroy: true);
            Windows.CloseWindow("Common/Notice", destroy: true);
            Host.Run(1);
        }
    }
}
