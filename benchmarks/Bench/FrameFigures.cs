/*
 * Carries one scene's measured cost from the benchmark window to its callers.
 */
namespace Quillo.Bench;

internal sealed record FrameFigures(double Ratio, double BytesPerFrame, int Batches);
