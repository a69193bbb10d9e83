namespace Quillo.Engine.Hosting;

/// <summary>
/// Hears of every press and release of the left mouse button. The framework only tells what is down at the moment: it
/// would miss a tap on a touchpad, which is over before the next frame.
/// </summary>
internal sealed unsafe class ClickWatch : SdlWatch
{
    private readonly Action<int, int, bool> _report;

    /// <param name="report">Is told the place in the window, and whether the button went down.</param>
    public ClickWatch(Action<int, int, bool> report)
    {
        _report = report;
        Start();
    }

    protected override void Hear(void* happened)
    {
        var button = (SdlButtonEvent*)happened;
        if (button->IsLeftButton)
            _report(button->X, button->Y, button->IsDown);
    }
}
