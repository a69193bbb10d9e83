using System.Numerics;
using Quillo.Engine.Animation.Tweens;
using Quillo.Engine.Objects;

namespace Quillo.Engine.UI.Looks;

/// <summary>Slides the knob of a switch from one side to the other.</summary>
public sealed class SlidingKnob : Behaviour
{
    private const float Seconds = 0.14f;

    [Authored]
    public SceneObject? Knob { get; set; }

    /// <summary>How far from the middle the knob stands.</summary>
    [Authored]
    public float Travel { get; set; }

    protected override void OnCreated()
    {
        if (Object.Get<Toggle>() is not { } toggle)
            return;
        toggle.Changed += Slide;
        if (Knob is not null)
            Knob.Transform.AnchoredPosition = Place(toggle.IsOn);
    }

    private void Slide(bool isOn)
    {
        Knob?.StopTweens();
        if (IsRunning)
            Knob?.Transform.MoveAnchoredTo(Place(isOn), Seconds);
        else if (Knob is not null)
            Knob.Transform.AnchoredPosition = Place(isOn);
    }

    private Vector2 Place(bool isOn) => new(isOn ? Travel : -Travel, Knob!.Transform.AnchoredPosition.Y);
}
