using System.Numerics;
using Quillo.Engine.Audio;
using Quillo.Engine.Content;

namespace Quillo.Engine;

public sealed record StageOptions
{
    public required IAssetSource Assets { get; init; }

    public Vector2 ScreenSize { get; init; } = new(1334, 750);

    /// <summary>Where sound goes; silence when null. The device may open while other things are made ready.</summary>
    public Task<IAudioOutput>? Audio { get; init; }

    /// <summary>The same seed and the same input make the same game.</summary>
    public int Seed { get; init; } = Environment.TickCount;
}
