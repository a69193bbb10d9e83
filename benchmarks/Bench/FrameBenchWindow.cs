using System.Diagnostics;
using Microsoft.Xna.Framework;
using Microsoft.Xna.Framework.Graphics;
using Quillo.Engine;
using Quillo.Engine.Drawing.Rendering;

namespace Quillo.Bench;

/// <summary>
/// Draws the same quads in two ways into a tiny picture, so that filling it costs next to nothing and the time is that
/// of the processor's own work.
/// </summary>
internal sealed class FrameBenchWindow : Microsoft.Xna.Framework.Game
{
    private const int Rounds = 40;
    private const int FramesPerRound = 50;

    /// <summary>A process can open a window only once.</summary>
    private static readonly Lazy<FrameBenchWindow> Shared = new(() => new FrameBenchWindow());

    private readonly List<BareQuad> _quads = [];
    private Func<Stage> _begin = null!;
    private FrameFigures _figures = null!;
    private Stage _stage = null!;
    private SceneRenderer _renderer = null!;
    private SpriteBatch _batch = null!;

    private FrameBenchWindow() => _ = new GraphicsDeviceManager(this) { GraphicsProfile = GraphicsProfile.HiDef };

    /// <param name="begin">Makes the scene.</param>
    public static FrameFigures Measure(Func<Stage> begin)
    {
        Shared.Value._begin = begin;
        Shared.Value.RunOneFrame();
        return Shared.Value._figures;
    }

    protected override void Draw(GameTime gameTime)
    {
        using var target = new RenderTarget2D(GraphicsDevice, 16, 9);
        GraphicsDevice.SetRenderTarget(target);
        _quads.Clear();
        using var stage = _stage = _begin();
        using var renderer = _renderer = new SceneRenderer(GraphicsDevice);
        using var batch = _batch = new SpriteBatch(GraphicsDevice);
        RunFrames(300);
        CollectQuads();
        RunBare(300);

        var own = new List<double>();
        var bare = new List<double>();
        var bytes = long.MaxValue;
        for (var round = 0; round < Rounds; round++)
        {
            own.Add(Time(RunFrames));
            bare.Add(Time(RunBare));
            var before = GC.GetAllocatedBytesForCurrentThread();
            RunFrames(FramesPerRound);
            bytes = Math.Min(bytes, GC.GetAllocatedBytesForCurrentThread() - before);
        }

        // The best round of each: whatever else the machine does can only add time.
        _figures = new FrameFigures(own.Min() / bare.Min(), (double)bytes / FramesPerRound, _renderer.BatchCount);
        GraphicsDevice.SetRenderTarget(null);
    }

    private static double Time(Action<int> work)
    {
        var began = Stopwatch.GetTimestamp();
        work(FramesPerRound);
        return Stopwatch.GetElapsedTime(began).TotalMilliseconds;
    }

    private void RunFrames(int frames)
    {
        for (var i = 0; i < frames; i++)
        {
            _stage.Update();
            _stage.EndFrame();
            _renderer.Draw(_stage.Drawing);
        }
    }

    private void RunBare(int frames)
    {
        for (var i = 0; i < frames; i++)
        {
            _batch.Begin(SpriteSortMode.Deferred, BlendState.AlphaBlend, SamplerState.LinearClamp);
            foreach (var quad in _quads)
                _batch.Draw(quad.Texture, quad.Place, quad.Source, Color.White, 0, Vector2.Zero, quad.Scale, SpriteEffects.None, 0);
            _batch.End();
        }
    }

    /// <summary>The scene's quads from back to front, as one would draw them by hand.</summary>
    private void CollectQuads()
    {
        foreach (var graphic in _stage.Drawing.Items)
        {
            foreach (var run in graphic.Mesh.Runs)
            {
                var texture = run.Page.Texture(GraphicsDevice);
                for (var quad = run.First; quad < run.First + run.Count; quad++)
                    _quads.Add(BareQuad.Of(graphic, graphic.Mesh.Vertices.Slice(quad * 4, 4), texture));
            }
        }
    }
}
