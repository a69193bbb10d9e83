using Quillo.Engine.Objects;

namespace Quillo.Engine.UI;

/// <summary>On or off. In a group, only one is on, and a click never switches the last one off.</summary>
public sealed class Toggle : PressControl
{
    private Action<bool>? _changed;
    private Action<bool>? _listener;
    private bool _isOn;
    private ToggleGroup? _group;

    /// <summary>Tells of every real change, also one by code.</summary>
    public event Action<bool> Changed
    {
        add => _changed += value;
        remove => _changed -= value;
    }

    [Authored]
    public bool IsOn
    {
        get => _isOn;
        set
        {
            if (_isOn == value)
                return;
            _isOn = value;
            ShowState();
            if (value)
                Group?.SwitchOffOthers(this);
            _changed?.Invoke(value);
            _listener?.Invoke(value);
        }
    }

    /// <summary>What shows only while the toggle is on.</summary>
    [Authored]
    public SceneObject? OnLook { get; set; }

    /// <summary>What shows only while the toggle is off.</summary>
    [Authored]
    public SceneObject? OffLook { get; set; }

    /// <summary>The group on an object above, unless another one is set.</summary>
    public ToggleGroup? Group
    {
        get => _group ??= Object.Parent?.GetAbove<ToggleGroup>();
        set => _group = value;
    }

    /// <summary>Takes the place of the listener that was set before. What belongs to the toggle itself, such as its knob, still hears.</summary>
    public void SetListener(Action<bool>? listener) => _listener = listener;

    protected override void OnCreated()
    {
        base.OnCreated();
        ShowState();
    }

    protected override void OnClick()
    {
        if (!_isOn || Group is null or { AllowsNone: true })
            IsOn = !_isOn;
    }

    private void ShowState()
    {
        OnLook?.SetActive(_isOn);
        OffLook?.SetActive(!_isOn);
    }
}
