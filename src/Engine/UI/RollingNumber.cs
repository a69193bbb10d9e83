using Quillo.Engine.Animation.Tweens;
using Quillo.Engine.Objects;
using Quillo.Engine.Text;

namespace Quillo.Engine.UI;

/// <summary>A number that rolls to its new value, so that the player sees what was won or paid.</summary>
public sealed class RollingNumber : Behaviour
{
    private const float Pulse = 1.15f;

    private long _value;
    private Tween? _motion;

    public event Action<long>? Changed;

    /// <summary>The label on this object or below it, unless another one is set.</summary>
    [Authored]
    public Label? Label { get; set; }

    /// <summary>What pulses when the number grows, such as the coin beside it.</summary>
    [Authored]
    public SceneObject? Icon { get; set; }

    [Authored]
    public float Seconds { get; set; } = 0.6f;

    /// <summary>What the label shows now.</summary>
    public long Shown { get; private set; }

    public long Value
    {
        get => _value;
        set
        {
            if (_value == value)
                return;
            var grows = value > _value;
            Go(value);
            if (grows && Icon is { ActiveInTree: true })
                Icon.Stage.Tweens.Sequence().Append(Icon.Transform.SqueezeTo(Pulse, 0.1f)).Append(Icon.Transform.SqueezeTo(1, 0.16f));
        }
    }

    /// <summary>Shows a value at once.</summary>
    public void JumpTo(long value)
    {
        Go(value);
        _motion?.Finish();
        Show(value);
    }

    protected override void OnDisabled()
    {
        _motion?.Stop();
        Show(_value);
    }

    private void Go(long value)
    {
        _value = value;
        _motion?.Stop();
        var from = Shown;
        if (IsRunning)
            _motion = Stage.Tweens.Number(0, 1, Seconds, way => Show(from + (long)Math.Round((value - from) * (double)way)), owner: Object);
        else
            Show(value);
        Changed?.Invoke(value);
    }

    private void Show(long value)
    {
        Shown = value;
        Label ??= Object.GetInTree<Label>();
        Label?.SetNumber(value);
    }
}
