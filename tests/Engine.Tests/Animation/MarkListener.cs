using Quillo.Engine.Animation;
using Quillo.Engine.Objects;

namespace Quillo.Engine.Tests.Animation;

/// <summary>Does what marks in clips tell it, and writes it down.</summary>
public sealed class MarkListener : Behaviour
{
    public List<string> Heard { get; } = [];

    [ClipMark]
    public void Say(string text) => Heard.Add(text);

    [ClipMark]
    public void Ring() => Heard.Add("ring");

    [ClipMark]
    public void Switch(string state) => Object.Get<Animator>()!.Play(state);

    [ClipMark]
    public void End() => Object.DestroyNow();
}
