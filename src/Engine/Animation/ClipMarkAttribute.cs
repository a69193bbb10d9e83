namespace Quillo.Engine.Animation;

/// <summary>
/// An operation that a mark in a clip may call by its name, on the object that plays the clip. It takes nothing, or
/// the text of the mark. The code that calls it is generated at build time.
/// </summary>
[AttributeUsage(AttributeTargets.Method)]
public sealed class ClipMarkAttribute : Attribute;
