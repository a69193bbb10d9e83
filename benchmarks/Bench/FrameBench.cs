using Quillo.Engine;

namespace Quillo.Bench;

/// <summary>What a frame of the busy scene costs the processor, against bare calls for the same quads.</summary>
internal static class FrameBench
{
    private static readonly Lazy<FrameFigures> Figures = new(() => FrameBenchWindow.Measure(Begin));

    public static double Frame() => Figures.Value.Ratio;

    public static double Allocation() => Figures.Value.BytesPerFrame;

    public static double Batches() => Figures.Value.Batches;

    private static Stage Begin()
    {
        var stage = new Stage(new StageOptions { Assets = new BusyScene(), Seed = 1 });
        BusyScene.Make(stage);
        return stage;
    }
}
