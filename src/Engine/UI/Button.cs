namespace Quillo.Engine.UI;

/// <summary>Calls its listeners when it is clicked.</summary>
public sealed class Button : PressControl
{
    private Action? _clicked;

    /// <summary>Whether a click does anything.</summary>
    public bool IsHeard => _clicked is not null;

    public event Action Clicked
    {
        add => _clicked += value;
        remove => _clicked -= value;
    }

    /// <summary>Makes this the only listener.</summary>
    public void SetListener(Action? listener) => _clicked = listener;

    /// <summary>Runs the listeners as a click would, also while the button is not interactable.</summary>
    public void Click() => _clicked?.Invoke();

    protected override void OnClick() => Click();
}
