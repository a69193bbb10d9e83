namespace Quillo.Engine.Animation;

/// <summary>The clips of one object, by name.</summary>
public sealed class ClipSet
{
}
