using Quillo.Engine.Objects;

namespace Quillo.Engine.Animation;

/// <summary>Plays the clips of its object.</summary>
public sealed class Animator : Behaviour
{
    public ClipSet? Clips { get; set; }
}
