using System.Numerics;
using Quillo.Engine.Animation.Tweens;

namespace Quillo.Engine.Animation;

/// <summary>The value that a track has at a time, and how it gets there from the key before.</summary>
/// <param name="Sprite">The name of the sprite, for tracks that change the picture.</param>
internal readonly record struct ClipKey(float Time, Vector4 Value, string? Sprite, Ease Ease);
