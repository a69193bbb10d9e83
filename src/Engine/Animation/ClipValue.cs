using System.Numerics;
using Quillo.Engine.Drawing;

namespace Quillo.Engine.Animation;

/// <summary>Anything that a clip can set: up to four numbers, or a sprite.</summary>
internal readonly record struct ClipValue(Vector4 Numbers, Sprite? Sprite = null);
