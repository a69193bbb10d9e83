using Quillo.Engine.Animation.Tweens;
using Quillo.Engine.Drawing;
using Quillo.Engine.Objects;

namespace Quillo.Engine.UI;

/// <summary>
/// Shows a value from 0 to 1 as a bar, a ring or whatever its fill is. Values beyond are kept and drawn as the
/// nearest.
/// </summary>
public class ProgressBar : Behaviour, IUpdate
{
    private const float Near = 0.0005f;

    private float _value;
    private float _shown;
    private float _speed;
    private bool _hasBegun;

    /// <summary>Tells of every change of the value.</summary>
    public event Action<float>? Changed;

    /// <summary>Tells how much is drawn, in every frame in which that changes.</summary>
    public event Action<float>? ShownChanged;

    [Authored]
    public float Value
    {
        get => _value;
        set
        {
            if (_value == value)
                return;
            _value = value;
            if (Glide <= 0 || !_hasBegun)
                Show(value);
            Changed?.Invoke(value);
        }
    }

    /// <summary>The picture that is cut to the value.</summary>
    [Authored]
    public Image? Fill { get; set; }

    /// <summary>What stands where the fill ends, such as a knob.</summary>
    [Authored]
    public SceneObject? Mark { get; set; }

    /// <summary>How far the mark stays away from both ends.</summary>
    [Authored]
    public float MarkEdge { get; set; }

    /// <summary>About how many seconds the bar takes to reach a new value.</summary>
    [Authored]
    public float Glide { get; set; }

    /// <summary>What is drawn now, 0 to 1.</summary>
    public float Shown => Math.Clamp(_shown, 0, 1);

    /// <summary>Goes to a value without gliding.</summary>
    public void JumpTo(float value)
    {
        Value = value;
        Show(value);
    }

    public void Update()
    {
        var goal = Math.Clamp(_value, 0, 1);
        if (_shown == goal)
            return;
        var next = Easing.Follow(_shown, goal, ref _speed, Glide, Stage.Time.Delta);
        Show(MathF.Abs(next - goal) < Near ? goal : next);
    }

    protected override void OnEnabled() => Show(_value);

    /// <summary>What is set before the first frame is where the bar starts, not a change to be seen.</summary>
    protected override void OnFirstFrame()
    {
        _hasBegun = true;
        Show(_value);
    }

    private void Show(float value)
    {
        _shown = Math.Clamp(value, 0, 1);
        if (value == _value)
            _speed = 0;
        if (Fill is not null)
            Fill.Fill = _shown;
        if (Mark is not null)
            PlaceMark(Mark.Transform);
        ShownChanged?.Invoke(_shown);
    }

    private void PlaceMark(Transform mark)
    {
        var axis = Fill?.FillMode == FillMode.BottomToTop ? 1 : 0;
        var place = mark.LocalPosition;
        place[axis] = Transform.Corner[axis] + MarkEdge + ((Transform.Size[axis] - (2 * MarkEdge)) * _shown);
        mark.LocalPosition = place;
    }
}
