namespace Quillo.Engine.Drawing.Rendering;

/// <summary>A stretch of the shared vertex array, in quads.</summary>
internal readonly record struct SlotRun(int First, int Capacity);
