using Quillo.Engine.Objects;

namespace Quillo.Game.Home.Guides;

/// <summary>The place for a button that skips a whole guide. It does nothing yet: a few taps beside a guide end it.</summary>
public sealed class GuideSkip : Behaviour
{
    public void Show()
    {
    }

    public void Hide()
    {
    }

    public void OnSkip()
    {
    }
}
