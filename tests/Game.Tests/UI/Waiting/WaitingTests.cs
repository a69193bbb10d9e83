/*
 * Runs the waiting window through real frames to check when it catches touches, when its look
 * appears and how it ends. Tests open it through WaitingManager or Global, let frames pass with
 * Host.Run, and look the window up by path again at each use of Spinner.
 */
using Quillo.Game.UI.Common;
using Quillo.Game.UI.Waiting;
using Quillo.Game.UI.Windows;

namespace Quillo.Game.Tests.UI.Waiting;

public sealed class WaitingTests : HomeTest
{
    private static WaitingController? Spinner => Windows.GetOpenedWindowByPath<WaitingController>("Common/Waiting");

    private static WaitingManager Waiting => Manager<WaitingManager>.Instance;

    [Fact]
    public void Touches_are_caught_at_once_and_the_spinner_shows_later_even_while_time_stands_still()
    {
        // With the scale at zero, the look appears only if the delay counts unscaled time.
        Stage.Time.Scale = 0;
        Waiting.OpenWindow(timeOut: 10, delay: 0.5f);
        Host.Run(2);
        Assert.Same(Spinner!.Object, Stage.Drawing.Hit(Stage.Screen.Size / 2)!.Object);
        Assert.False(Spinner.Object.Find("__Look")!.ActiveSelf);
        Host.Run(32);
        Assert.True(Spinner.Object.Find("__Look")!.ActiveSelf);
    }

    [Fact]
    public void A_spinner_that_nobody_closes_hides_and_comes_back_in_front()
    {
        Waiting.OpenWindow(timeOut: 1);
        var first = Spinner;
        Host.Run(62);
        Assert.False(first!.IsOpen);

        Windows.OpenHomeWindow(UINameConst.UIMsgBox);
        Waiting.OpenWindow(timeOut: 1);
        Host.Run(2);
        // The window that timed out is used again, and the hit shows that it now lies before the
        // message box opened in between.
        Assert.Same(first, Spinner);
        Assert.Same(first.Object, Stage.Drawing.Hit(Stage.Screen.Size / 2)!.Object);
        Assert.True(Windows.Back());
        Assert.True(first.IsOpen);

        Waiting.CloseWindow();
        Assert.Null(Spinner);
        Waiting.CloseWindow();
    }

    [Fact]
    public void A_wait_in_vain_is_told_once()
    {
        var told = 0;
        Global.ShowUIWaiting(timeout: 1, () => told++);
        Host.Run(55);
        // 55 frames fall short of the one second; 115 pass it.
        Assert.Equal((true, 0), (Global.IsUIWaiting(), told));
        Host.Run(60);
        Assert.Equal((false, 1), (Global.IsUIWaiting(), told));
    }
}
